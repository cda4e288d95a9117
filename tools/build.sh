# What building needs. Sourced by the scripts in the root, with the project's folder in $root.

say() { echo "$*" >&2; }

# Without ICU, which a bare system lacks, the SDK would refuse to run.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_NOLOGO=1

# Says why nothing can be built here, if that is so.
can_build() {
    command -v dotnet >/dev/null || { say "Quellmarch needs the .NET SDK 10: https://dotnet.microsoft.com/download"; return 1; }
    foreign=$root
    if mkdir -p "$root/artifacts/bin" "$root/artifacts/obj" 2>/dev/null; then
        foreign=$(find "$root/artifacts/bin" "$root/artifacts/obj" ! -writable -print -quit 2>/dev/null)
        [ -n "$foreign" ] || return 0
    fi
    say "The game must be built, but $(id -un) can't write to $foreign."
    [ ! -d "$root/artifacts" ] || say "If it was started with sudo before: sudo chown -R $(id -un) '$root/artifacts'"
    return 1
}

files_as_they_are() { (cd "$root" && find "$@" -type f -exec stat -c '%n %s %y' {} + 2>/dev/null | sort); }

# Builds a project for play, unless all is as it was after the last good build.
build_release() {
    program=artifacts/bin/${1##*/}/release
    last_build=$root/artifacts/bin/${1##*/}/last-build
    sources=$(files_as_they_are src "$1" content/settings Directory.* global.json .editorconfig)
    [ -s "$last_build" ] && [ "$sources $(files_as_they_are "$program")" = "$(cat "$last_build")" ] && return 0

    can_build || return 1
    [ -d "$root/$program" ] || say "Building the game. The first time takes a minute."
    output=$(cd "$root" && dotnet build "$1" -c Release -v quiet --nologo 2>&1) || { say "$output"; return 1; }
    echo "$sources $(files_as_they_are "$program")" >"$last_build"
}
