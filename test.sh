#!/usr/bin/env bash
# Restores, builds and runs all tests.
set -euo pipefail
cd "$(dirname "$0")"

# One test exchanges data with this library; where it is missing, the test is skipped.
if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null && ! grep -q 'liblzf\.so\.1' <<<"$(ldconfig -p)"; then
    { apt-get -qq update && apt-get -qq install -y liblzf1; } >/dev/null || echo "liblzf1 could not be installed"
fi

dotnet build RuvAzor.slnx
dotnet test --solution RuvAzor.slnx --no-build "$@"
