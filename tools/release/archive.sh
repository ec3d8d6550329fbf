# Read by release and test: makes an archive of the game with all that it needs.

# Publishes the game for a runtime such as linux-x64, packs it and leaves the file's name in $archive.
make_archive() { # runtime [options of dotnet publish]
  local runtime=$1 version folder=$here/build/release/$1
  shift
  version=$(sed -n 's:.*<Version>\(.*\)</Version>.*:\1:p' "$here/Directory.Build.props")
  rm -rf "$folder"
  dotnet publish "$here/client/Corvane3.Client.csproj" -c Release -r "$runtime" --self-contained "$@" \
    -o "$folder/Glyphmoor" -v quiet || return 1
  find "$folder" -name '*.pdb' -delete # half of the size: native libraries bring theirs
  copy_licences "$runtime" "$folder/Glyphmoor"

  archive=$here/build/release/Glyphmoor-$version-$runtime
  rm -f "$archive".*
  case $runtime in
    win-*)
      archive+=.zip
      sed 's/$/\r/' "$here/tools/release/start-win.txt" >"$folder/Glyphmoor/How to start.txt"
      (cd "$folder" && zip -q -r "$archive" Glyphmoor) ;;
    *)
      archive+=.tar.gz
      cp "$here/tools/release/start-${runtime%%-*}.txt" "$folder/Glyphmoor/How to start.txt"
      tar -czf "$archive" -C "$folder" --owner=0 --group=0 Glyphmoor ;;
  esac
}

# One file for each library. Packages without a text of their own name a common licence.
copy_licences() { # runtime folder
  local packages package name about text
  packages=$(dotnet nuget locals global-packages --list)
  packages=${packages#*: }
  mkdir "$2/licences"
  cp "$here/tools/release/licences/natives.txt" "$2/licences/lua-and-sdl.txt"
  sed -nE 's/.*"path": "([^"]+)".*/\1/p; s/^ *"runtimepack\.([^"]+)": \{$/\L\1/p' "$2/Glyphmoor.deps.json" | sort -u | while read -r package; do
    name=${package%/*}
    about=$(tr -d '\r' <"$packages/$package/$name.nuspec")
    {
      echo "$name ${package#*/}"
      sed -nE 's:.*<copyright>(.*)</copyright>.*:\1:p; s:.*<authors>(.*)</authors>.*:By \1:p' <<< "$about"
      text=$(find "$packages/$package" -maxdepth 1 -iname 'licen[cs]e*' -o -maxdepth 1 -iname '*notices*')
      [[ ${text,,} == *licen[cs]e* ]] || text+=$'\n'$here/tools/release/licences/$(sed -nE 's:.*<license type="expression">(.*)</license>.*:\1:p' <<< "$about").txt
      sort <<< "$text" | while read -r text; do [ -z "$text" ] || { echo; cat "$text"; }; done
    } >"$2/licences/$name.txt"
  done
}

# Starts the game with the first puzzle, until it says how that is won. Slow machines may take their time.
reach_duel() { # log, the command and its arguments so far
  local log=$1 game reached=1
  shift
  timeout -k 10 300 "$@" -s "01 The First Blow" >"$log" 2>&1 &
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
