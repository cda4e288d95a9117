# Builds the programs for the scripts in the root folder, which source this file.

# The build needs no system library for languages, because the game has its own texts.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

require_sdk() {
    command -v dotnet >/dev/null && return
    say "$1 needs the .NET SDK 10: https://dotnet.microsoft.com/download"
    return 1
}

# After a start with sudo, the files belong to root, and the build would only say "Access denied".
require_own_files() {
    [ -d artifacts ] || return 0
    foreign=$(find artifacts -maxdepth 4 ! -user "$(id -un)" -print 2>/dev/null | head -n 1)
    [ "$(id -u)" = 0 ] || [ -z "$foreign" ] && return
    say "$foreign belongs to another user, so the game can't be built. Take it over: sudo chown -R $(id -un) '$PWD/artifacts'"
    return 1
}

# Builds the game, unless nothing has changed since the last successful build. Folders are checked too, because they reveal deleted files.
build_game() {
    require_sdk "The game" || return
    stamp=artifacts/built
    if [ -f "$stamp" ] && [ -f artifacts/bin/Quellmarch/release/Quellmarch.dll ]; then
        newer=$(find src content/settings Directory.* global.json .editorconfig -newer "$stamp" -print 2>/dev/null | head -n 1)
        [ -n "$newer" ] || return 0
    else
        say "Building the game. The first time takes a minute."
    fi
    require_own_files || return
    mkdir -p artifacts && : >"$stamp.new" || { say "Nothing can be written to $PWD/artifacts."; return 1; }
    output=$(dotnet build src/Quellmarch -c Release -v quiet --nologo 2>&1) || { say "$output"; return 1; }
    mv "$stamp.new" "$stamp"
}
