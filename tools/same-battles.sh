#!/bin/sh
# For changes that players mustn't notice. The first call plays all battles and keeps their course in FILE; later calls play them again and
# show what went a different way: tools/same-battles.sh FILE
cd "$(dirname "$0")/.." || exit 1
. tools/build.sh
say() { echo "$1" >&2; }
[ -n "$1" ] || { say "Which file? tools/same-battles.sh FILE"; exit 2; }
build_game || exit 1

game=artifacts/bin/Quellmarch/release/Quellmarch.dll
dotnet "$game" --check >&2 || exit 1 # makes new pictures now, for which all battles would have to wait
courses=$(mktemp -d)
trap 'rm -rf "$courses"' EXIT
{
    sed -n 's/^| \([[:alnum:]]\{1,\}\) |.*/--stage \1 --difficulty Normal/p' docs/against-the-script.md
    for boss in grumble clerk karst; do echo "--stage $boss --difficulty Normal"; done
    echo "--soak 5"
} | xargs -P "$(getconf _NPROCESSORS_ONLN)" -I{} sh -c 'dotnet "$1" $2 --seed 1 >"$3/$2" 2>&1' same "$game" {} "$courses"
(cd "$courses" && tail -n +1 -- *) >"$courses.now"
if [ ! -f "$1" ]; then mv "$courses.now" "$1"; echo "Kept in $1"; exit; fi
diff "$1" "$courses.now" && echo "All battles went the same way."
result=$?
rm "$courses.now"
exit $result
