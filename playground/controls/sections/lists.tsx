/*
 * Shows the table with sorting, row selection, several looks, a search over many rows and pulling
 * down to refresh. The examples draw on one set of 5,000 computed rows, either cut to the first
 * six or filtered by a search text. Selection, search text and refresh state live in holders
 * around the tables, and the rows are derived from them again at each change.
 */
import { lists } from "../../../src/ui/controls/lists";
import type { SortFunction } from "../../../src/ui/controls/lists/sort-rows";
import type { TableRow } from "../../../src/ui/controls/lists/table-data";
import { textFields } from "../../../src/ui/controls/text-fields";
import { control, Held, type Section } from "../section";

/**
 * The keys match those of the cells below and, for two columns, those of the sort functions.
 */
const columns = [
  { key: "place", text: "Place" },
  { key: "player", text: "Player" },
  { key: "country", text: "Country" },
  { key: "prize", text: "Prize" },
];
const names = ["Ada", "Boris", "Chen", "Dora", "Emil", "Fatma", "Goran", "Hana", "Ivo", "Julia", "Karim"];
const countries = ["Norway", "Brazil", "Japan", "Kenya", "Chile", "Canada", "Greece"];

/**
 * The rows are computed, so they are the same at each load. Index 1 gives place 1 + 1 = 2, player
 * "Boris7919", country "Brazil" and prize 4729 / 100 = 47.29. The multipliers share no factor with
 * their moduli, so players and prizes do not repeat, and their order differs from that of the
 * places. The rowKey sits on the first cell alone.
 */
const rows = Array.from(
  { length: 5000 },
  (_, index): TableRow => [
    { key: "place", text: index + 1, rowKey: `player-${index}` },
    { key: "player", text: `${names[index % names.length]}${(index * 7919) % 10_000}` },
    { key: "country", text: countries[index % countries.length] },
    { key: "prize", text: ((index * 104_729) % 100_000) / 100 },
  ],
);

/**
 * Compares as numbers, so 9 comes before 10, which a comparison as text would turn round. A cell
 * that is absent or not numeric yields NaN, so this suits number columns alone.
 */
const byNumber: SortFunction = ({ columnA, columnB }) => Number(columnA?.text) - Number(columnB?.text);
const sortFunctions = { place: byNumber, prize: byNumber };

/** Some rows, each with its own state. */
const few = (selected?: unknown) =>
  rows
    .slice(0, 6)
    .map(([first, ...cells], index) => [
      { ...first!, selected: first!.rowKey === selected, disabled: index === 4 },
      ...cells,
    ]);

/**
 * Pairs of colour and variant.
 */
const LOOKS = [
  ["blue", "default"],
  ["blue_white", "default"],
  ["black", "default"],
  ["black", "default_phone"],
] as const;

export default {
  controls: [lists, textFields],
  examples: {
    "Sorts itself; a tap selects a row, the fifth is disabled": () => {
      // A tap stores the rowKey, and few() then marks the row whose first cell has that key. It
      // copies this cell before adding the state, so the shared rows stay as they are. At the
      // start "player-2" selects place 3, and index 4 disables place 5.
      const Table = control("TABLE");
      return (
        <Held<unknown> initial="player-2">
          {(selected, change) => (
            <Table
              columns={columns}
              list={few(selected)}
              sortable
              sortFunctions={sortFunctions}
              onRowClick={({ rowKey }) => change(rowKey)}
            />
          )}
        </Held>
      );
    },
    "In the looks of widgets": () => {
      const Table = control("TABLE");
      // Black occurs twice, so the key needs the variant as well.
      return LOOKS.map(([color, variant]) => (
        <p key={color + variant}>
          {`${color} ${variant}`}
          <Table color={color} variant={variant} columns={columns} list={few("player-2")} sortable />
        </p>
      ));
    },
    "5,000 rows and a search": () => {
      // The filter runs over all 5,000 rows whenever the text changes and ignores case, so
      // "boris7919" finds place 2. An empty text is contained in any name and keeps all rows.
      const Table = control("TABLE");
      const Input = control("INPUT");
      return (
        <Held initial="">
          {(text, change) => (
            <>
              <Input placeholder="Player" value={text} onChange={(value) => change(String(value))} />
              <div style="height: 25em">
                <Table
                  columns={columns}
                  list={rows.filter(([, player]) => String(player?.text).toLowerCase().includes(text.toLowerCase()))}
                  sortable
                  sortFunctions={sortFunctions}
                  useLazyList
                />
              </div>
            </>
          )}
        </Held>
      );
    },
    "As a list; pull it down to refresh": () => {
      // Called without a key, few() selects nothing, as no rowKey is undefined.
      const Table = control("TABLE");
      return (
        <div style="height: 20em">
          <Held initial={false}>
            {(refreshing, change) => (
              <Table
                type="list"
                columns={columns}
                list={few()}
                pullDownToRefresh
                pullDownActive={refreshing}
                onPullDown={() => {
                  // The table shows the refresh through pullDownActive, so the state has to be set
                  // here and taken back by the timer after 1.5 seconds. The rows themselves stay
                  // the same.
                  change(true);
                  setTimeout(() => change(false), 1500);
                }}
              />
            )}
          </Held>
        </div>
      );
    },
  },
} satisfies Section;
