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

    public static bool ReplayExists(string name) => File.Exists(DataFolder.Current.PathOf(Program.PATH_REPLAY + name + Program.EXPANSION_ZRP3D));
}
