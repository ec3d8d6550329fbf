using System.Text.Json;

namespace Corvane3.Tools.Lab;

/// <summary>Checks that the files which a player would miss are still whole.</summary>
internal static class PlayerFiles
{
    /// <summary>Says what is wrong with the first damaged file of the current data folder, or null.</summary>
    public static string? FindDamage()
    {
        var data = DataFolder.Current;
        (string Folder, string Pattern, Func<string, bool> IsWhole)[] kinds =
        [
            (Program.PATH_DECK, "*" + Program.EXPANSION_ZDK, IsDeck),
            (Program.PATH_DATA, "config.conf", path => File.ReadLines(path).All(line => line == "" || line.Contains("->", StringComparison.Ordinal))),
            (Program.PATH_DATA, "*.json", IsJson),
            (Program.PATH_REPLAY, "*" + Program.EXPANSION_ZRP3D, IsRecord),
        ];
        return (from kind in kinds
                where Directory.Exists(data.PathOf(kind.Folder))
                from path in Directory.GetFiles(data.PathOf(kind.Folder), kind.Pattern, SearchOption.AllDirectories)
                where !kind.IsWhole(path)
                select $"{Path.GetRelativePath(data.Root, path)} is damaged").FirstOrDefault();
    }

    /// <summary>True if the file is a deck. A new deck is an empty file.</summary>
    private static bool IsDeck(string path) => File.ReadAllLines(path) is var lines && (lines is [] || lines.Contains("#main") && lines.Contains("!side"));

    private static bool IsJson(string path)
    {
        try
        {
            JsonDocument.Parse(File.ReadAllText(path), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }).Dispose();
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>Packets of a kind, a length and a body fill the file exactly.</summary>
    private static bool IsRecord(string path)
    {
        const int headLength = 1 + sizeof(int);
        var (bytes, at) = (File.ReadAllBytes(path), 0L);
        while (at + headLength <= bytes.Length) at += headLength + BitConverter.ToUInt32(bytes, (int)at + 1);
        return at == bytes.Length;
    }
}
