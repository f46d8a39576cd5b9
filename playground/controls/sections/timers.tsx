/*
 * Shows timers as countdowns, still gauges, bare bars and running text. The container and bar
 * examples get a full time and the time left, in milliseconds, while the text gets a moment to
 * count to or from. What is held is the time left at the last tap, not a value that ticks, so
 * counting is left to the control.
 */
import { timers } from "../../../src/ui/controls/timers";
import { control, Held, type Section } from "../section";

/**
 * Both lie under the 15_000 that the example starts with, so an untouched countdown passes the
 * first after five seconds and the second after ten.
 */
const WARNINGS = { warning_1: 10_000, warning_2: 5_000 };

export default {
  controls: [timers],
  examples: {
    "Fifteen seconds": () => {
      // One `Held` serves all variants, so a tap on one of them sets them all. It switches between
      // 15_000 and 20_000, as the same number again would be no change of the prop.
      const TimerContainer = control("TIMER_CONTAINER");
      return (
        <Held initial={15_000}>
          {(time, change) => (
            <div class="row">
              {["default", "radial", "digital", "digital_radial"].map((variant) => (
                <TimerContainer
                  key={variant}
                  variant={variant}
                  fullTime={20_000}
                  timeLeft={time}
                  intervals={WARNINGS}
                  onTouchTap={() => change(time === 15_000 ? 20_000 : 15_000)}
                  onComplete={() => console.log(`${variant} is over`)}
                />
              ))}
            </div>
          )}
        </Held>
      );
    },
    "Paused by a tap": () => {
      // `since` is the moment of the last tap. Pausing takes the time that ran since then off
      // `timeLeft`; resuming leaves `timeLeft` alone and only renews `since`, so the pause itself
      // isn't counted. Tapped after 10 seconds, 60_000 becomes 50_000; resumed at any later time,
      // it goes on from 50_000.
      const TimerContainer = control("TIMER_CONTAINER");
      return (
        <Held initial={{ paused: false, timeLeft: 60_000, since: Date.now() }}>
          {({ paused, timeLeft, since }, change) => (
            <TimerContainer
              variant="digital_radial"
              fullTime={60_000}
              timeLeft={timeLeft}
              paused={paused}
              onTouchTap={() =>
                change({
                  paused: !paused,
                  timeLeft: paused ? timeLeft : timeLeft - (Date.now() - since),
                  since: Date.now(),
                })
              }
            />
          )}
        </Held>
      );
    },
    // A full time of 100 turns the time left into a percentage, and `paused` keeps it where it is.
    Gauges: () => {
      const TimerContainer = control("TIMER_CONTAINER");
      return (
        <div class="row">
          {[0, 30, 100].map((progress) => (
            <TimerContainer key={progress} fullTime={100} timeLeft={progress} paused />
          ))}
        </div>
      );
    },
    "Bars without a frame": () => {
      const Timer = control("TIMER");
      // Three quarters left, the same for all four bars, so that colour and way of filling are the
      // only differences.
      const times = { fullTime: 60_000, timeLeft: 45_000 };
      return (
        <div class="row">
          <Timer {...times} />
          <Timer {...times} color="red" useReverseTimerFill />
          <Timer {...times} color="yellow" barTransform={false} />
          <Timer {...times} color="yellow" barTransform={false} useReverseTimerFill />
        </div>
      );
    },
    "A text that counts": () => {
      const TimeComponent = control("TimeComponent");
      // One reading of the clock serves all three texts. The first is 90_061_000 ms ahead: one
      // day, one hour, one minute and one second, so each unit has something to show. The second
      // counts up from a second ago, and the third runs out after five seconds.
      const now = Date.now();
      return (
        <div class="row">
          <span>
            Ends in <TimeComponent time={now + 90_061_000} value={now} />
          </span>
          <span>
            Open for <TimeComponent time={now - 1000} countDown={false} />
          </span>
          <span>
            <TimeComponent time={now + 5000} inactiveFormatText={() => "Over"} />
          </span>
        </div>
      );
    },
  },
} satisfies Section;
