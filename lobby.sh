#!/usr/bin/env bash
# Starts a lobby, where players meet, at http://127.0.0.1:5001; builds it first when something has changed.
# ./lobby.sh --backup FILE copies the data of the lobby, also while it runs.
set -euo pipefail
cd "$(dirname "$0")"
[ "$(uname -m)" = aarch64 ] && machine=arm64 || machine=x64
program=src/Lobby/bin/Debug/net10.0/linux-$machine/Lobby

fail() { echo "$1" >&2; exit 1; }

command -v dotnet >/dev/null || fail "The lobby needs the .NET SDK 10: https://dotnet.microsoft.com/download"
if [ ! -x "$program" ] || [ -n "$(find src/Lobby src/Core src/DataModel *.props -newer "$program" -type f \
        -not -path '*/bin/*' -not -path '*/obj/*' -not -name '*.json' -print -quit)" ]; then
    dotnet build src/Lobby -v quiet -clp:NoSummary || fail "The lobby could not be built."
    touch "$program"
fi

backup=()
[ "${1:-}" = --backup ] && { backup=("$1" "${2:?--backup needs a file}"); shift 2; }
exec "$program" "${backup[@]}" --contentRoot "$PWD/src/Lobby" --GameDataFolder content "$@"
