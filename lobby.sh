#!/usr/bin/env bash
# Starts a lobby, where players meet, and says where it is; builds it first when something has changed.
# ./lobby.sh --backup FILE copies the data of the lobby, also while it runs.
set -euo pipefail
root="$(cd "$(dirname "$0")" && pwd)"
if [ "${1:-}" = --help ]; then
    sed -n '2,3s/^# //p' "$0"
    echo "Settings stand behind it, such as --Urls http://127.0.0.1:5001; src/Lobby/LobbySettings.cs lists them, docs/lobby.md tells more."
    exit
fi
[ "$(uname -m)" = aarch64 ] && machine=arm64 || machine=x64
source "$root/tools/start.sh"
program="$root/src/Lobby/bin/Release/net10.0/linux-$machine/Lobby"

# Its settings are read where they lie.
if is_outdated "$program" src/Lobby src/Core src/DataModel -not -name '*.json'; then
    echo "Building the lobby; the first time takes a minute."
    output=$(dotnet build "$root/src/Lobby" -c Release -v quiet 2>&1) || fail "$output"$'\n'"The lobby could not be built."
    touch "$program"
fi

exec "$program" --contentRoot "$root/src/Lobby" --GameDataFolder "$root/content" "$@"
