#!/usr/bin/env bash
# Makes content/fonts/ anew: brings the whole fonts as npm packages and cuts them to the characters that the game shows.
# Needs npm, iconv and hb-subset (Debian's libharfbuzz-bin).
set -euo pipefail
fonts=$(cd "$(dirname "$0")/.." && pwd)/content/fonts
work=$(mktemp -d); trap 'rm -rf "$work"' EXIT
cd "$work"

# All characters of an old two-byte character set: the common ones of its language.
characters_of() { # character set, first and last lead byte, first and last trail byte
  local lead trail
  for ((lead = $2; lead <= $3; lead++)); do
    for ((trail = $4; trail <= $5; trail++)); do printf "\\x$(printf %x $lead)\\x$(printf %x $trail)"; done
    echo
  done | iconv -c -f "$1" -t UTF-8
}

bring() { # package and version
  [ -d "$1" ] && return
  mkdir "$1"
  tar xzf "$(npm pack --silent "@expo-google-fonts/$1@$2")" -C "$1" --strip-components 1
  cp "$1/LICENSE_FONT" "$fonts/$1-licence.txt"
}

cut_font() { # package, version, style, new name, characters as options of hb-subset
  bring "$1" "$2"
  hb-subset "$1/$3"/*.ttf "${@:5}" --layout-features='*' --no-hinting --output-file="$fonts/$4.ttf"
}

chinese_and_japanese=$work/han.txt titles=$work/titles.txt japanese=$work/japanese.txt traditional=$work/traditional.txt
characters_of EUC-JP 176 207 161 254 > "$japanese"
characters_of BIG5 164 198 64 254 > "$traditional"
{
  characters_of GB2312 161 247 161 254   # simplified
  characters_of BIG5 161 198 64 254      # traditional, the common half
  characters_of EUC-JP 161 244 161 254   # Japanese
} > "$chinese_and_japanese"
{
  characters_of GB2312 176 247 161 254
  characters_of BIG5 164 198 64 254
  characters_of EUC-JP 176 207 161 254
} > "$titles"
latin=U+0020-024F,U+0300-036F,U+1E00-1EFF,U+2000-206F,U+2070-209F,U+20A0-20BF,U+2100-214F,U+2190-21FF,U+2212,U+2215,U+2248,U+2260-2265
signs=U+0020-00FF,U+0370-03FF,U+0400-045F,U+2010-2044,U+2100-22FF,U+2460-24FF,U+2500-266F,U+3000-30FF,U+31F0-31FF,U+FF00-FFEF

marks=U+3000-30FF,U+FF00-FF60

for weight in 500Medium:Regular 700Bold:Bold; do
  from=${weight%:*} to=${weight#*:}
  cut_font barlow 0.4.1 "$from" "Text-$to" --unicodes=$latin
  cut_font barlow-condensed 0.4.1 "$from" "Narrow-$to" --unicodes=$latin
done
for weight in 400Regular:Regular 700Bold:Bold; do
  from=${weight%:*} to=${weight#*:}
  cut_font cinzel 0.4.2 "$from" "Title-$to" --unicodes=$latin
  cut_font noto-sans-sc 0.4.3 "$from" "Han-$to" --unicodes=$signs --text-file="$chinese_and_japanese"
  cut_font noto-sans-kr 0.4.3 "$from" "Hangul-$to" --unicodes=U+1100-11FF,U+3130-318F,U+AC00-D7A3
  # The common characters as they are written in Japan and in Taiwan; the rare ones come from "Han".
  cut_font noto-sans-jp 0.4.3 "$from" "Japanese-$to" --unicodes=$marks --text-file="$japanese"
  cut_font noto-sans-tc 0.4.3 "$from" "Traditional-$to" --unicodes=$marks --text-file="$traditional"
done
# Titles need one weight.
cut_font noto-serif-sc 0.4.3 600SemiBold TitleHan-Regular --unicodes=$marks --text-file="$titles"
cut_font noto-serif-jp 0.4.3 600SemiBold TitleJapanese-Regular --unicodes=$marks --text-file="$japanese"
ls -l "$fonts"
