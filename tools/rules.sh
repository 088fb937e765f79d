#!/usr/bin/env bash
# Finds what no compiler finds: waits that hold temporaries, includes from above, and files that the formatter would
# change.
set -euo pipefail
cd "$(dirname "$0")/.."

if ! reason=$(git rev-parse --git-dir 2>&1); then
    printf 'The rules for code are skipped, since git does not know its files:\n%s\n' "$reason" >&2
    exit 0
fi

bad=$(git grep -nE 'co_await [^;]*(\[[^]]*\]|\?|"|std::string)' -- 'src/*.cpp' 'src/*.h' 'tests/*.cpp' ':!src/engine/core/Routine.h' || true)
if [ -n "$bad" ]; then
    printf 'A co_await names a wait, nothing else; work it out before:\n%s\n' "$bad" >&2
    exit 1
fi
# src is a house: README's table lists its floors from the top, and nobody includes from above.
above=$(git grep -n '^#include "' -- src | grep -v '// upwards: ' | awk '
    FNR == NR { if (/^\| `src/) for (++row; match($0, /`src\/[a-z]+/); $0 = substr($0, RSTART + RLENGTH))
        floor[substr($0, RSTART + 5, RLENGTH - 5)] = row
        next }
    { split($0, path, "/"); split($0, quoted, "\""); split(quoted[2], to, "/") }
    path[2] in floor && to[1] in floor && floor[to[1]] < floor[path[2]]' README.md -)
if [ -n "$above" ]; then
    printf 'These include what stands above them in the table of README.md. Move what they need down, or say why behind the include (// upwards: …):\n%s\n' "$above" >&2
    exit 1
fi
if ! git ls-files '*.cpp' '*.h' | xargs -r -P 8 -n 40 clang-format --dry-run -Werror 2>build/format.log; then
    head -n 20 build/format.log >&2
    printf 'Run clang-format -i on these files.\n' >&2
    exit 1
fi
