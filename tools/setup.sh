# Read by play, test and lab: brings what a bare Debian or Ubuntu machine lacks, and builds what changed.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

# Each line: a file that shows the package is there, and the package (the first name that exists is taken).
needed='
libicuuc.so libicu76|libicu74|libicu72|libicu70|libicu67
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
libharfbuzz-subset.so.0 libharfbuzz-subset0|libharfbuzz0b
'

install_missing() {
  local file names name missing=() wanted
  local known; known=$(ldconfig -p 2>/dev/null || /sbin/ldconfig -p)
  while read -r file names; do
    [ -n "$file" ] && [[ "$known" != *"$file"* ]] && missing+=("$names")
  done <<< "$needed"
  if [ -z "${DISPLAY:-}" ] || [ "${NEEDS_VIRTUAL_DISPLAY:-}" = 1 ]; then
    command -v Xvfb >/dev/null || missing+=("xvfb")
  fi
  [ ${#missing[@]} -eq 0 ] && return 0
  if ! command -v apt-get >/dev/null; then
    echo "Please install first (names as on Debian): ${missing[*]//|*/}" >&2; return 1
  fi
  if [ "$(id -u)" != 0 ]; then
    echo "Please install what is missing, and start again:" >&2
    echo "  sudo apt-get install ${missing[*]//|*/}" >&2; return 1
  fi
  export DEBIAN_FRONTEND=noninteractive
  apt-get update -qq || echo "The package lists could not be renewed; trying with the old ones." >&2
  wanted=()
  for names in "${missing[@]}"; do
    for name in ${names//|/ }; do
      if apt-cache show "$name" >/dev/null 2>&1; then wanted+=("$name"); break; fi
    done
  done
  apt-get install -y -qq --no-install-recommends "${wanted[@]}" >/dev/null
}

need_dotnet() {
  command -v dotnet >/dev/null && return 0
  echo "The .NET 10 SDK is missing: the command 'dotnet' was not found." >&2; return 1
}

# A screen for what must draw: the user's own, or a virtual one that ends with this script.
need_display() {
  [ -n "${DISPLAY:-}" ] && return 0
  local number=90
  while [ -e "/tmp/.X11-unix/X$number" ] || [ -e "/tmp/.X$number-lock" ]; do number=$((number + 1)); done
  Xvfb ":$number" -screen 0 1920x1080x24 -nolisten tcp -noreset >/dev/null 2>&1 &
  virtual_display=$!
  trap 'kill $virtual_display 2>/dev/null' EXIT
  for _ in $(seq 50); do [ -e "/tmp/.X11-unix/X$number" ] && break; sleep 0.1; done
  export DISPLAY=":$number" LIBGL_ALWAYS_SOFTWARE=1
}
