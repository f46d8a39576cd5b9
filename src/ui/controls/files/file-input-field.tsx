import clsx from "clsx";
import type { ComponentChildren, TargetedEvent } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Text, View } from "../../../runtime/components/view";
import { say } from "../../say";
import { ignoreSecondTap } from "../second-tap";

const IMAGES = ["image/*", ".mock"];

export interface FileInputFieldProps {
  className?: string;
  name?: string;
  /** What the owner holds of a file: while there is anything, the field counts as filled in. */
  value?: unknown;
  /** Shown until the player chooses a file here. */
  fileName?: string;
  emptyFileText?: string;
  buttonText?: string;
  /** Either all images, or all videos, or a list of MIME types. */
  acceptFormats?: readonly string[];
  /** In bytes. */
  maxFileSize?: number;
  disabled?: boolean;
  tabIndex?: number;
  /** A chosen file's name, "" when it turns out to be of no use. */
  onChange?: (file: { fileName: string }) => void;
  onStartReadFile?: (file: File) => void;
  /** The content as a data address. */
  onCompleteReadFile?: (content: string) => void;
  /** A refused file, with the reason for the player. */
  onReadFileError?: (error: { text: string }) => void;
}

export interface FileInputFieldState {
  fileName: string | null;
}

/** Lets the player choose a file, checks it and reads it. */
export class FileInputField<P = object, S = object> extends BaseComponent<
  P & FileInputFieldProps,
  S & FileInputFieldState
> {
  override state = this.createInitialState();

  /** Reads the file chosen last. One that is aborted reports nothing more. */
  private reader?: FileReader;
  /** What the owner held when the reading began. Some owners drop it then: that is no reason to stop. */
  private replacedValue?: unknown;

  createInitialState(): S & FileInputFieldState {
    return { fileName: null } as S & FileInputFieldState;
  }

  override componentDidMount(): void {
    this.afterMount();
  }

  override componentDidUpdate(
    { value }: Readonly<P & FileInputFieldProps>,
    former: Readonly<FileInputFieldState>,
  ): void {
    const { fileName } = this.state;
    if (fileName && fileName !== former.fileName) {
      say(fileName);
    }
    if (value && !this.props.value && value !== this.replacedValue) {
      this.resetFile();
    }
  }

  override componentWillUnmount(): void {
    this.reader?.abort();
  }

  afterMount(): void {}

  /** For fields that have a picker of their own. Here the page's file input lies over the button and takes the tap. */
  onUploadButtonClick(): void {}

  /** The browser's picker outlives the field: whoever sees another one in its place has not chosen this file. */
  readonly handleChange = ({ currentTarget: input }: TargetedEvent<HTMLInputElement>): void => {
    if (!input.isConnected) {
      return;
    }
    this.readFile(input.files?.[0], input.value.replace(/^.*[\\/]/, ""));
    // Otherwise choosing the same file again would change nothing.
    input.value = "";
  };

  readFile(file: File | undefined, fileName: string): void {
    if (!file) {
      return;
    }
    this.reader?.abort();
    if (!this.checkFileType(file) || !this.checkFileSize(file)) {
      return;
    }
    this.setState({ fileName } as S & FileInputFieldState);
    const reader = new FileReader();
    reader.onload = () => {
      this.replacedValue = undefined;
      this.props.onCompleteReadFile?.(reader.result as string);
    };
    reader.onerror = () => this.onError({ text: this.getLocalizedString("pw-file-unreadable") });
    reader.readAsDataURL(file);
    this.reader = reader;
    this.replacedValue = this.props.value;
    this.props.onStartReadFile?.(file);
    this.props.onChange?.({ fileName });
  }

  resetFile(): void {
    this.reader?.abort();
    this.setState({ fileName: null } as S & FileInputFieldState);
  }

  checkFileType({ type }: File): boolean {
    const formats = this.getAcceptArray();
    const [first, second] = formats;
    let isAccepted = formats.includes(type);
    if (first === "image/*" && (formats.length === 1 || (formats.length === 2 && second === ".mock"))) {
      isAccepted = type.includes("image");
    } else if (first === "video/*" && formats.length === 1) {
      isAccepted = type.includes("video");
    }
    if (!isAccepted) {
      this.onError({ text: this.getLocalizedString("pw-file-wrong-type") });
    }
    return isAccepted;
  }

  checkFileSize({ size }: File): boolean {
    const limit = this.getMaxFileSize();
    const isAccepted = !limit || size <= limit;
    if (!isAccepted) {
      this.onError({ text: this.getLocalizedString("pw-file-too-large") });
    }
    return isAccepted;
  }

  onError(error: { text: string }): void {
    const wasSelected = this.isSelected();
    this.setState({ fileName: "" } as S & FileInputFieldState);
    this.props.onReadFileError?.(error);
    if (wasSelected) {
      // With the error the owner drops the content that it has. A name without content would look like a file.
      this.props.onChange?.({ fileName: "" });
    }
  }

  getAcceptArray(): readonly string[] {
    return this.props.acceptFormats ?? IMAGES;
  }

  getAccept(): string {
    return this.getAcceptArray().join(", ");
  }

  getMaxFileSize(): number {
    return this.props.maxFileSize ?? this.getParam("maxFileSize");
  }

  getFileName(): string {
    return this.state.fileName || this.props.fileName || this.props.emptyFileText || "No file selected";
  }

  getButtonText(): string {
    return this.props.buttonText || "Upload";
  }

  isSelected(): boolean {
    return Boolean(this.state.fileName || this.props.value);
  }

  isDisabled(): boolean {
    return Boolean(this.props.disabled);
  }

  allowChange(): boolean {
    return !this.isDisabled() && Boolean(this.props.onChange);
  }

  get activeFocusTrap(): boolean {
    return Boolean(this.context.activeFocusTrap);
  }

  getTabIndex(): number | undefined {
    return this.activeFocusTrap ? this.props.tabIndex : -1;
  }

  showName(): boolean {
    return !this.showIcon();
  }

  showIcon(): boolean {
    return this.getParam("showIconInsteadOfNameInFileInput");
  }

  renderInputField(): ComponentChildren {
    return (
      <input
        type="file"
        class="file-input"
        name={this.props.name}
        // The browser's own hint would always say that nothing is chosen.
        title={this.getFileName()}
        accept={this.getAccept()}
        tabIndex={this.getTabIndex()}
        disabled={this.isDisabled()}
        onChange={this.allowChange() ? this.handleChange : undefined}
      />
    );
  }

  renderFileName(): ComponentChildren {
    return (
      <View className="file-name-block">
        <View className="file-name-content">
          <View className="file-name">
            <Text className="file-name-text" data-hint>
              {this.getFileName()}
            </Text>
          </View>
        </View>
      </View>
    );
  }

  renderUploadIcon(): ComponentChildren {
    return (
      <View className={clsx("file-upload-icon-block", this.isSelected() && "selected")}>
        <View className="file-upload-icon-content">
          <View className="icon" role="img" aria-label={this.getFileName()} data-hint />
        </View>
      </View>
    );
  }

  renderUploadButtonText(): ComponentChildren {
    return <Text className="upload-button-text">{this.getButtonText()}</Text>;
  }

  renderUploadButtonContentChildren(): ComponentChildren {
    return [this.renderUploadButtonText(), this.renderInputField()];
  }

  renderUploadButton(): ComponentChildren {
    const Panel = this.getComponent("Panel");
    return (
      <View className="upload-button-block">
        <Panel className="upload-button" onTouchTap={this.onTouchTap}>
          <View className="upload-button-content">{this.renderUploadButtonContentChildren()}</View>
        </Panel>
      </View>
    );
  }

  renderContentChildren(): ComponentChildren {
    return [
      this.showName() && this.renderFileName(),
      this.showIcon() && this.renderUploadIcon(),
      this.renderUploadButton(),
    ];
  }

  renderContent(): ComponentChildren {
    return <View className="file-input-field-content">{this.renderContentChildren()}</View>;
  }

  override render() {
    const className = clsx("file-input-field", this.props.className, {
      disabled: this.isDisabled(),
      "use-icon": this.showIcon(),
      "use-name": this.showName(),
    });
    return <View className={className}>{this.renderContent()}</View>;
  }

  /** A double tap would open two pickers, and the file from the first one would be for nobody. */
  protected readonly onTouchTap = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.onUploadButtonClick();
  };
}

declare module "../../../runtime/names/components" {
  interface Components {
    FileInputField: typeof FileInputField;
  }
}
