#!/usr/bin/env bash
# Starts the archives of ./release where players would. Each must bring up a duel; pictures of it are in build/release/check.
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
  debootstrap --variant=minbase --include="$(awk 'NF { print $2 }' <<< "$libraries" | paste -sd,),libssl3" bookworm "$root" >"$output/root.txt" &&
    touch "$root/ready"
}

check_linux() {
  make_root || return 1
  rm -rf "$root/opt" && mkdir "$root/opt" && tar -xzf "$here"/build/release/Glyphmoor-*-linux-x64.tar.gz -C "$root/opt" || return 1
  mkdir -p "$root/tmp/.X11-unix"
  reach_duel "$output/linux.txt" unshare --mount bash -c 'mount --bind /tmp/.X11-unix "$0/tmp/.X11-unix" && mount -t proc proc "$0/proc" && exec chroot "$0" "$@"' \
    "$root" /usr/bin/env -i HOME=/root DISPLAY="$DISPLAY" LIBGL_ALWAYS_SOFTWARE=1 /opt/Glyphmoor/Glyphmoor --picture /opt/duel.png &&
    mv "$root/opt/duel.png" "$output/linux.png"
}

check_windows() {
  rm -rf "$output/windows" && unzip -q "$here"/build/release/Glyphmoor-*-win-x64.zip -d "$output/windows" || return 1
  export WINEPREFIX=$output/wine WINEDEBUG=-all
  WINEDLLOVERRIDES='mscoree,mshtml=' wineboot -i >/dev/null 2>&1 # without the offer to download more
  DOTNET_EnableWriteXorExecute=0 reach_duel "$output/windows.txt" \
    wine "$output/windows/Glyphmoor/Glyphmoor.exe" --data "Z:$output/data" --picture "Z:$output/windows.png"
}

mkdir -p "$output"
open_virtual_display
failed=0
for system in linux windows; do
  if [ $system = linux ]; then tool=debootstrap; else tool=wine; fi
  if ! command -v $tool >/dev/null; then
    echo "$system: not tried, since $tool is not installed"
  elif check_$system; then
    echo "$system: reaches a duel, see $output/$system.png"
  else
    echo "$system: does not reach a duel"
    failed=1
  fi
done
exit $failed
