namespace Corvane3.Tools.Content;

/// <summary>A pack that cards are released in. The date stands as it was written.</summary>
internal sealed record Pack(string Id, string Date, string Name)
{
    /// <summary>Reads lines such as "GLS 2024-03-07 Dawn of the Glasswrights".</summary>
    public static Dictionary<string, Pack> ReadAll(string file, string text, List<ContentException> problems)
    {
        var packs = new Dictionary<string, Pack>();
        foreach (var (source, line) in ContentText.Blocks(file, text).SelectMany(block => block))
        {
            if (line.Split(' ', 3) is not [var id, var date, var name]) problems.Add(source.Problem("expected the pack's short name, its date and its name"));
            else if (!packs.TryAdd(id, new Pack(id, date, name))) problems.Add(source.Problem($"there are two packs \"{id}\""));
        }
        return packs;
    }
}
