using Corvane3;

namespace Auton;

/// <summary>Reads lists of AI opponents.</summary>
public static class BotWrapper
{
    /// <summary>One AI opponent: its arguments, and the flags by which a random choice finds it.</summary>
    public sealed record BotInfo(string name, string command, string desc, string[] flags);

    /// <summary>Reads a file with four lines for each opponent, the first of which starts with "!". Lines between the opponents are skipped.</summary>
    public static List<BotInfo> ReadBots(string path = "bot.conf")
    {
        var bots = new List<BotInfo>();
        using var lines = File.ReadLines(DataFolder.Current.PathOf(path)).Select(line => line.Trim()).GetEnumerator();
        while (lines.MoveNext())
            if (lines.Current.StartsWith('!')) bots.Add(new BotInfo(lines.Current, Next(), Next(), Next().Split(' ')));
        return bots;

        string Next() => lines.MoveNext() ? lines.Current : "";
    }

    /// <summary>The arguments of a random opponent with this flag; empty if there is none.</summary>
    [Contract] public static string GetRandomBot(IEnumerable<BotInfo> bots, string flag)
    {
        var fitting = bots.Where(bot => bot.flags.Contains(flag)).ToArray();
        return fitting.Length == 0 ? "" : fitting[Random.Shared.Next(fitting.Length)].command;
    }
}
