#!/usr/bin/env bash
# Starts the game; builds it first when something changed.
set -euo pipefail
cd "$(dirname "$0")"
dotnet run --project src/Desktop -- "$@"
