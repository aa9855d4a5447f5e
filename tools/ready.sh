# Sourced by ./play, ./check and ./preview: builds what has changed and brings the content up to date.
cd "$(dirname "${BASH_SOURCE[0]}")/.." || exit 1
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

stop() { echo "$*" >&2; exit 1; }

dotnet --list-sdks 2>/dev/null | grep -qE '^[1-9][0-9]\.' || stop "The .NET 10 SDK is needed: https://dotnet.microsoft.com/download"

# build PROJECT...: release builds, skipped while no source is newer than the last one.
build() {
    local project stamp log
    for project; do
        stamp="built/.steps/build-$(basename "$project")"
        [ -f "$stamp" ] && [ -z "$(find src tools tests ./*.props \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit)" ] && continue
        mkdir -p built/.steps
        touch "$stamp.new"
        log=$(dotnet build "$project" -c Release -v q 2>&1) || { echo "$log" | grep -E 'error' | sort -u | head -n 30 >&2; stop "The build failed."; }
        mv "$stamp.new" "$stamp"
    done
}

# Fails when anything is missing or broken.
content() { build tools/Content && dotnet tools/Content/bin/Release/net10.0/Content.dll; }

# The app starts without a broken picture, but not without its letters.
content_to_play() { content || [ -d built/fonts ] || exit 1; }
