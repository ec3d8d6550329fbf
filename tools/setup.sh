# Read by play, test, lab and release: brings what a bare Debian or Ubuntu machine lacks.
# Comes before all that the bash and the tools of macOS do not know.
if [ "$(uname)" != Linux ]; then
  echo "This script needs Linux. Elsewhere the SDK alone starts the game: dotnet run --project client -c Release" >&2
  exit 1
fi
trap 'exit 130' INT # Ctrl-C ends the script, not only the step that runs
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=1
export MSBUILDDISABLENODEREUSE=1 # no builders wait in the background

# A library, and a package that brings it under the same name in every release (libicu72 does not).
sdk_libraries='
libicuuc.so libharfbuzz-icu0
libssl.so openssl
'
libraries='
libX11.so.6 libx11-6
libXext.so.6 libxext6
libXcursor.so.1 libxcursor1
libXi.so.6 libxi6
libXrandr.so.2 libxrandr2
libXss.so.1 libxss1
libXfixes.so.3 libxfixes3
libGL.so.1 libgl1
libGLX_mesa.so.0 libglx-mesa0
libEGL.so.1 libegl1
'

# Makes sure that there are the SDK and all libraries. Who only builds needs none to draw with.
prepare() { # [to-build]
  local known library package needed=$sdk_libraries missing=()
  if ! dotnet --list-sdks 2>/dev/null | grep -qE '^[1-9][0-9]\.'; then
    echo "The .NET 10 SDK is missing. Get it from https://dotnet.microsoft.com/download/dotnet/10.0 and start again." >&2
    exit 1
  fi
  [ "${1:-}" = to-build ] || needed+=$libraries
  known=$(/sbin/ldconfig -p)
  while read -r library package; do
    [[ $known == *"$library"* ]] || missing+=("$package")
  done <<< "$(sed '/^$/d' <<< "$needed")"
  compgen -G '/etc/ssl/certs/*' >/dev/null || missing+=(ca-certificates) # the SDK downloads packages
  if [ "${1:-}" != to-build ]; then
    [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || command -v Xvfb >/dev/null || missing+=(xvfb)
    [ ! -d /dev/snd ] || [[ $known == *libasound.so.2* ]] || missing+=(libasound2-dev)
  fi
  [ ${#missing[@]} -eq 0 ] || install "${missing[@]}" || exit 1
  # Cards with videos keep a still picture without it, which keeps nobody from playing.
  [ "${1:-}" = to-build ] || command -v ffmpeg >/dev/null || [ "$(id -u)" != 0 ] || install ffmpeg
}

install() { # packages
  if [ "$(id -u)" != 0 ] || ! command -v apt-get >/dev/null; then
    printf '%s\n' "Please install what is missing, and start again:" "  sudo apt-get install --no-install-recommends $*" >&2
    return 1
  fi
  echo "Installing $* ..."
  export DEBIAN_FRONTEND=noninteractive
  apt-get update -qq || echo "The package lists could not be renewed; trying with the old ones." >&2
  apt-get install -y -qq --no-install-recommends -o DPkg::Lock::Timeout=300 "$@" >/dev/null
}

# Whether something that the programs are made of is newer than a file. What was deleted shows in its folder.
changed_since() { # file
  [ ! -e "$1" ] || [ -n "$(find "$here"/{loop,rules,game,engine,ai,client,edition,tools,content} "$here"/Directory.* -newer "$1" -print -quit)" ]
}

# Runs what builds while no other script builds in this folder; it then has to look again whether there is something to do.
# Programs that the command starts don't hold the lock, so a compiler that stays in the background keeps nobody waiting.
with_lock() { # command
  local code
  mkdir -p "$here/build" || return 1
  if [ -n "$(find "$here/build" -maxdepth 4 -path "$here/build/release" -prune -o ! -writable -print -quit 2>/dev/null)" ]; then
    printf '%s\n' "You may not write to all of the folder \"build\". If it was used with sudo, this hands it to you:" \
      "  sudo chown -R $(id -un) '$here/build'" >&2
    return 1
  fi
  exec 9>"$here/build/lock"
  flock --nonblock 9 || { echo "Waiting for another build ..." >&2; flock 9; }
  [ -e "$here/build/bin" ] || echo "The first build downloads a few hundred megabytes and takes some minutes." >&2
  "$@" 9>&-
  code=$?
  exec 9>&-
  return $code
}

# A screen for what must draw where nobody looks. It ends with this script.
open_virtual_display() {
  local number
  coproc XVFB { exec setsid Xvfb -displayfd 1 -screen 0 1920x1080x24 -nolisten tcp -noreset 2>/dev/null; }
  trap 'kill $XVFB_PID 2>/dev/null' EXIT
  if ! read -r number <&"${XVFB[0]}"; then
    echo "The virtual display (Xvfb) does not start." >&2
    exit 1
  fi
  export DISPLAY=:$number LIBGL_ALWAYS_SOFTWARE=1
}
