# Read by release and test: makes an archive of the game with all that it needs.

releases=$here/build/release

# Publishes the game for a runtime such as linux-x64, packs it and leaves the file's name in $archive.
# At the top a player finds the program and little else; on macOS the program is an app with everything in it.
make_archive() { # runtime [options of dotnet publish]
  local runtime=$1 version folder=$releases/$1 top game
  shift
  version=$(sed -n 's:.*<Version>\(.*\)</Version>.*:\1:p' "$here/Directory.Build.props")
  top=$folder/Glyphmoor game=$folder/Glyphmoor/game
  [[ $runtime != osx-* ]] || game=$top/Glyphmoor.app/Contents/MacOS
  rm -rf "$folder"
  dotnet publish "$here/client/Corvane3.Client.csproj" -c Release -r "$runtime" --self-contained -p:ForPlayers=true "$@" \
    -o "$game" -v quiet || return 1
  find "$folder" -name '*.pdb' -delete # half of the size: native libraries bring theirs
  find "$game" -regextype posix-extended -regex '.*/(lib)?(createdump|mscordaccore|mscordbi|coreclrtraceptprovider|Microsoft.DiaSymReader)[^/]*' -delete
  copy_licences "$game" "$top/licences" || return 1

  archive=$releases/Glyphmoor-$version-$runtime
  rm -f "$archive".*
  cp "$here/tools/release/start-${runtime%%-*}.txt" "$top/How to start.txt"
  case $runtime in
    win-*)
      archive+=.zip
      sed -i '1s/^/\xef\xbb\xbf/; s/$/\r/' "$top/How to start.txt" # as every Notepad reads it
      dotnet msbuild "$here/tools/release/zip.proj" -nologo -v:quiet -p:Folder="$folder" -p:Archive="$archive.part" && mv "$archive.part" "$archive"
      return ;;
    osx-*)
      mkdir "$game/../Resources"
      cp "$here/tools/release/Glyphmoor.icns" "$game/../Resources"
      sed "s/VERSION/$version/" "$here/tools/release/Info.plist" >"$game/../Info.plist" ;;
    *) # not at the top, where some desktops would show a second program
      cp "$here/client/Glyphmoor.png" "$here/tools/release/Glyphmoor.desktop" "$game" ;;
  esac
  archive+=.tar.gz
  tar -czf "$archive.part" -C "$folder" --owner=0 --group=0 Glyphmoor && mv "$archive.part" "$archive" # half of one is none
}

# One file for each library. Packages without a text of their own name a common licence, unless there is one for them here.
copy_licences() { # game's folder, target
  local -x LC_ALL=C.UTF-8 # in Turkish, "LICENSE" has another small i
  local packages package name about text texts=$here/tools/release/licences
  packages=$(dotnet nuget locals global-packages --list)
  packages=${packages#*: }
  mkdir "$2"
  cp "$texts/natives.txt" "$2/lua-and-sdl.txt"
  sed -nE 's/.*"path": "([^"]+)".*/\1/p; s/^ *"runtimepack\.([^"]+)": \{$/\L\1/p' "$1/Glyphmoor.deps.json" | sort -u | while read -r package; do
    name=${package%/*}
    about=$(tr -d '\r' <"$packages/$package/$name.nuspec")
    {
      echo "$name ${package#*/}"
      sed -nE 's:.*<authors>(.*)</authors>.*:By \1:p; /<copyright>/{s:.*<copyright>(.*)</copyright>.*:\1:; /copyright|©/I!s/^/Copyright /; p}' <<< "$about"
      text=$(find "$packages/$package" -maxdepth 1 -iname 'licen[cs]e*' -o -maxdepth 1 -iname '*notices*')
      if [ -e "$texts/${name%%.*}.txt" ]; then
        text=$texts/${name%%.*}.txt
      elif [[ ${text,,} != *licen[cs]e* ]]; then
        text+=$'\n'$texts/$(sed -nE 's:.*<license type="expression">(.*)</license>.*:\1:p' <<< "$about").txt
      fi
      sort <<< "$text" | while read -r text; do [ -z "$text" ] || { echo; cat "$text" || exit 1; }; done
    } >"$2/$name.txt" || { echo "There is no licence text for $name." >&2; exit 1; }
  done
}

# Starts the game with the first puzzle, until it says how that is won. Slow machines may take their time.
reach_duel() { # log, the command and its arguments so far
  local log=$1 game reached=1
  shift
  timeout --foreground -k 10 300 "$@" -s "01 The First Blow" >"$log" 2>&1 &
  game=$!
  while sleep 0.5 && kill -0 $game 2>/dev/null; do
    grep -aq 'then attack with your monster' "$log" && reached=0 && break
  done
  sleep "${seconds_to_watch:-2}" # for a last picture
  kill $game 2>/dev/null
  wait $game
  [ $reached -eq 0 ] || tail -n 30 "$log"
  return $reached
}
