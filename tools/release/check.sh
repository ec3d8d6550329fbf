#!/usr/bin/env bash
# Starts archives of the game where players would. Each must bring up a duel; pictures of it are in build/release/check.
# Of an archive for macOS it checks what can be seen without a Mac.
set -uo pipefail
here=$(readlink -f "$(dirname "$0")/../..")
. "$here/tools/setup.sh"
. "$here/tools/release/archive.sh"
output=$here/build/release/check
seconds_to_watch=15 # until cards and companions are painted
root=$here/build/release/root

# A bare Debian with what every desktop has: a display, OpenGL, ICU, OpenSSL.
make_root() {
  [ ! -e "$root/ready" ] || return 0
  rm -rf "$root"
  debootstrap --variant=minbase --include="$(awk 'NF { print $2 }' <<< "$sdk_libraries$libraries" | paste -sd,)" bookworm "$root" >"$output/root.txt" &&
    touch "$root/ready"
}

check_linux() { # archive
  make_root || return 1
  rm -rf "$root/opt" && mkdir "$root/opt" && tar -xzf "$1" -C "$root/opt" || return 1
  mkdir -p "$root/tmp/.X11-unix"
  reach_duel "$output/linux.txt" unshare --mount bash -c 'mount --bind /tmp/.X11-unix "$0/tmp/.X11-unix" && mount -t proc proc "$0/proc" && exec chroot "$0" "$@"' \
    "$root" /usr/bin/env -i HOME=/root DISPLAY="$DISPLAY" LIBGL_ALWAYS_SOFTWARE=1 /opt/Glyphmoor/Glyphmoor --picture /opt/duel.png &&
    mv "$root/opt/duel.png" "$output/linux.png"
}

check_windows() { # archive
  rm -rf "$output/windows" && unzip -q "$1" -d "$output/windows" || return 1
  export WINEPREFIX=$output/wine WINEDEBUG=-all
  WINEDLLOVERRIDES='mscoree,mshtml=' wineboot -i >/dev/null 2>&1 # without the offer to download more
  DOTNET_EnableWriteXorExecute=0 reach_duel "$output/windows.txt" \
    wine "$output/windows/Glyphmoor/Glyphmoor.exe" --data "Z:$output/data" --picture "Z:$output/windows.png"
}

check_macos() { # archive
  local app=$output/macos/Glyphmoor/Glyphmoor.app/Contents file code=0
  rm -rf "$output/macos" && mkdir "$output/macos" && tar -xzf "$1" -C "$output/macos" || return 1
  [ -x "$app/MacOS/$(value_of CFBundleExecutable)" ] || { echo "the app has no program"; code=1; }
  [ "$(head -c 4 "$app/Resources/$(value_of CFBundleIconFile)")" = icns ] || { echo "the app has no icon"; code=1; }
  while read -r file; do
    is_signed_for_arm "$file" || { echo "${file##*/} does not run on Apple's processors, or is not signed"; code=1; }
  done < <(find "$app" -name '*.dylib' -o -name Glyphmoor -type f)
  return $code
}

value_of() { # key of the app's Info.plist
  sed -n "/<key>$1</{n;s/.*<string>\(.*\)<.*/\1/p}" "$app/Info.plist"
}

# Such a program or library has a command "code signature" (1d) in its head. A file for several processors lists where each one's part begins.
is_signed_for_arm() { # file
  local start=0
  [[ $(od -An -tx4 -N4 "$1") != *bebafeca ]] ||
    start=$(od -An -v -tu4 --endian=big -j8 -N100 -w20 "$1" | awk '$1 == 16777228 { print $3; exit }')
  [[ $(od -An -tx4 -j "${start:-0}" -N8 "$1") == *"feedfacf 0100000c" ]] &&
    [[ $(od -An -v -tx4 -j $((start + 32)) -N8192 -w8 "$1") == *"0000001d 00000010"* ]]
}

mkdir -p "$output"
open_virtual_display
failed=0
for archive in "$@"; do
  case $archive in
    *-linux-x64.tar.gz) system=linux tools=debootstrap ;;
    *-win-x64.zip) system=windows tools='wine unzip' ;;
    *-osx-arm64.tar.gz) system=macos tools=od ;;
    *) echo "${archive##*/}: not tried"; continue ;;
  esac
  if ! type $tools &>/dev/null; then
    echo "$system: not tried, since it takes ${tools/ / and }"
  elif ! check_$system "$archive"; then
    echo "$system: fails"
    failed=1
  elif [ $system = macos ]; then
    echo "$system: the app is complete, but was not started"
  else
    echo "$system: reaches a duel, see $output/$system.png"
  fi
done
exit $failed
