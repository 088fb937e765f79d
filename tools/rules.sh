#!/usr/bin/env bash
# Finds what no compiler finds: waits that hold temporaries, and files that the formatter would change.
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
if ! git ls-files '*.cpp' '*.h' | xargs -r -P 8 -n 40 clang-format --dry-run -Werror 2>build/format.log; then
    head -n 20 build/format.log >&2
    printf 'Run clang-format -i on these files.\n' >&2
    exit 1
fi
