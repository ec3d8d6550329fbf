using Corvane3.Loop;
using Corvane3.Utility;

namespace Corvane3;

/// <summary>Names for replays that are saved by themselves.</summary>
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

    /// <summary>Returns false if the new name is no file name or is taken, or the file cannot be moved.</summary>
    public static bool Rename(string name, string newName)
    {
        if (name == newName) return true;
        if (!SafeName.IsSafe(newName) || ReplayExists(newName)) return false;
        try
        {
            File.Move(PathOf(name), PathOf(newName));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The replay {name} cannot be renamed", failure);
            return false;
        }
    }

    private static string PathOf(string name) => DataFolder.Current.PathOf(Program.PATH_REPLAY + name + Program.EXPANSION_ZRP3D);
}
