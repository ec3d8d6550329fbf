using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Utility;
using Kestrel.Replays;

namespace Corvane3;

/// <summary>Names, renames and deletes replay files.</summary>
public static class ReplayStore
{
    private const int MaxDisambiguationAttempts = 64;

    /// <summary>The time, with a number behind it when that name is taken.</summary>
    public static string NextAutoSaveName()
    {
        var time = Tools.GetTimeString();
        var numbered = Enumerable.Range(2, MaxDisambiguationAttempts - 1).Select(number => $"{time} ({number})");
        return numbered.Prepend(time).FirstOrDefault(name => !ReplayExists(name)) ?? time;
    }

    public static bool ReplayExists(string name) => File.Exists(PathOf(name));

    /// <summary>The name without any extension.</summary>
    public static string BaseName(ReplayInfo replay) => Path.GetFileNameWithoutExtension(replay.filePath);

    /// <summary>Renames a duel record. Returns false if the new name is no file name or is taken, or the file cannot be moved.</summary>
    public static bool Rename(string name, string newName) => Move(PathOf(name), newName);

    public static bool Rename(ReplayInfo replay, string newName) => Move(replay.filePath, newName);

    /// <summary>Tells the player why a replay was refused this name.</summary>
    public static void WarnOfName(string name) =>
        Notify.Warn(Loc.Text(ReplayExists(name) ? "There is already a replay of that name." : "The replay can't be given that name."));

    /// <summary>Where a replay file lies once it has this name.</summary>
    public static string PathAs(string file, string name) => Path.Combine(Path.GetDirectoryName(file)!, name + Path.GetExtension(file));

    public static bool Delete(ReplayInfo replay) => TryChange(replay.filePath, () => File.Delete(replay.filePath));

    /// <summary>Deletes a duel record.</summary>
    public static bool Delete(string name) => TryChange(PathOf(name), () => File.Delete(PathOf(name)));

    private static bool Move(string file, string newName)
    {
        if (!SafeName.IsSafe(newName)) return false;
        if (Path.GetFileNameWithoutExtension(file) == newName) return true;
        var target = PathAs(file, newName);
        var isFree = !File.Exists(target) || DataPath.IsSameEntry(Path.GetFileName(file), Path.GetFileName(target), NamesBeside);
        return isFree && TryChange(file, () => File.Move(file, target));

        IEnumerable<string> NamesBeside() => DataPath.FilesIn(Path.GetDirectoryName(file)!).Select(path => Path.GetFileName(path));
    }

    private static bool TryChange(string file, Action change)
    {
        try
        {
            SafeFile.OnceFree(change);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The replay {Path.GetFileName(file)} cannot be changed", failure);
            return false;
        }
    }

    private static string PathOf(string name) => DataFolder.Current.PathOf(Program.PATH_REPLAY + name + Program.EXPANSION_ZRP3D);
}
