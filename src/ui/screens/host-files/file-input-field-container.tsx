import { View } from "../../../runtime/components/view";
import type { ModelEvents } from "../../../runtime/models/base-model";
import { withScope } from "../../../runtime/registry-access";
import {
  FileInputField,
  type FileInputFieldProps,
  type FileInputFieldState,
} from "../../controls/files/file-input-field";
import type { FileData } from "./file-input-model";

export interface HostFileInputFieldProps extends FileInputFieldProps {
  /** The scope of all widgets. */
  scopeName: string;
  /** Names the field towards the native client; one that has none gets its own. */
  fileInputKey?: string;
}

interface State extends FileInputFieldState {
  fileInputKey: string;
}

let lastKey = 0;

class ScopeFileInputField extends FileInputField<HostFileInputFieldProps, State> {
  getScopeName(): string {
    return this.props.scopeName;
  }
}

/**
 * Lets the player choose a file with the native client's own picker. The client checks and reads the file and tells the
 * player what is wrong with it: the owner hears of a file when it is there.
 */
export class PokerWidgetFileInputFieldContainer extends withScope(ScopeFileInputField) {
  override createInitialState(): State {
    return { ...super.createInitialState(), fileInputKey: this.props.fileInputKey || `${++lastKey}-file-input` };
  }

  override afterMount(): void {
    super.afterMount();
    this.getScopeModel("POKER_WIDGET_FILE_INPUT_MODEL")?.addListener("FILE_INPUT_CHANGED", this.onFileInputChanged);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.getScopeModel("POKER_WIDGET_FILE_INPUT_MODEL")?.removeListener("FILE_INPUT_CHANGED", this.onFileInputChanged);
  }

  private readonly onFileInputChanged = (change: ModelEvents["FILE_INPUT_CHANGED"]): void => {
    if (change.fileInputKey === this.state.fileInputKey) {
      const { image, file, fileName } = change.fileData as FileData;
      // The page may be reading another one, which is no longer wanted.
      this.resetFile();
      this.props.onCompleteReadFile?.(image || file);
      this.setState({ fileName });
      this.props.onChange?.({ fileName });
    }
  };

  isQT(): boolean {
    return this.getParentScopeParam("wrapper") === "qt";
  }

  /** Without a native client the page's own file input does the work. */
  useNative(): boolean {
    return !this.isQT();
  }

  override onUploadButtonClick(): void {
    if (this.isQT() && !this.isDisabled()) {
      this.sendScopeNotification("PW_SELECT_FILE", {
        fileInputKey: this.state.fileInputKey,
        acceptFormats: this.getAcceptArray(),
        maxSize: this.getMaxFileSize(),
      });
    }
  }

  override renderInputField() {
    return this.useNative() ? super.renderInputField() : null;
  }

  /** With no file input in it the button itself takes the keyboard. */
  override renderUploadButton() {
    if (this.useNative()) {
      return super.renderUploadButton();
    }
    const Button = this.getComponent("Button");
    return (
      <View className="upload-button-block">
        <Button
          className="upload-button"
          contentClassName="upload-button-content"
          disable={this.isDisabled()}
          tabIndex={this.props.tabIndex}
          onTouchTap={this.onTouchTap}
        >
          {this.renderUploadButtonContentChildren()}
        </Button>
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetFileInputFieldContainer: typeof PokerWidgetFileInputFieldContainer;
  }
}
