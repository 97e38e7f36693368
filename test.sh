#!/usr/bin/env bash
# Restores, builds and runs all tests.
set -euo pipefail
cd "$(dirname "$0")"
dotnet build RuvAzor.slnx
dotnet test --solution RuvAzor.slnx --no-build "$@"
