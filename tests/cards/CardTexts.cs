using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tests.Cards;

/// <summary>The cards and scripts of content/ as they are written there, so that a change needs no build.</summary>
internal sealed class CardTexts : ICardSource, IScriptSource
{
    private static readonly string Content = Path.Combine(Repository.Root, "content");

    // Expansions have the same folders. Their cards take the place of others.
    private static readonly string[] Folders = [Content, .. Directory.GetDirectories(Path.Combine(Content, "expansions")).Order()];

    private readonly Dictionary<int, CardData> cards = [];
    private readonly Dictionary<int, string> names = [];

    private CardTexts()
    {
        var strings = Folders.Select(folder => Path.Combine(folder, "strings.conf")).Prepend(Path.Combine(Content, "data/Data/locales/en-US/strings.conf"));
        var sets = new SetNames(new StringTable(string.Join('\n', strings.Where(File.Exists).Select(File.ReadAllText))));
        var reader = new CardFileReader(sets, []);
        foreach (var file in FilesIn("cards", "*.txt"))
            foreach (var entry in reader.Read(Path.GetFileName(file), File.ReadAllText(file))) Add(entry);
    }

    public static CardTexts All { get; } = new();

    /// <summary>The codes of all cards that have a script.</summary>
    public static IEnumerable<int> Scripted =>
        FilesIn("script", "c*.lua").Select(file => Path.GetFileNameWithoutExtension(file)[1..])
            .Where(name => name.All(char.IsAsciiDigit)).Select(int.Parse);

    public bool TryGet(int code, out CardData card) => cards.TryGetValue(code, out card);

    public byte[]? Read(string name)
    {
        var path = Folders.Select(folder => Path.Combine(folder, name)).FirstOrDefault(File.Exists);
        return path == null ? null : File.ReadAllBytes(path);
    }

    public string NameOf(int code) => names.GetValueOrDefault(code, code.ToString());

    /// <summary>Takes the whole name or its beginning, if only one card begins so.</summary>
    public int CodeOf(string name)
    {
        var found = names.Where(card => card.Value.Equals(name, StringComparison.OrdinalIgnoreCase)).ToList();
        if (found.Count == 0) found = [.. names.Where(card => card.Value.StartsWith(name, StringComparison.OrdinalIgnoreCase))];
        return found.Count > 0 && found.TrueForAll(card => card.Value == found[0].Value)
            ? found.Min(card => card.Key)
            : throw new FormatException($"\"{name}\" names {found.Count} cards: {string.Join("; ", found.Select(card => card.Value))}");
    }

    private static IEnumerable<string> FilesIn(string folder, string pattern) =>
        Folders.Select(content => Path.Combine(content, folder)).Where(Directory.Exists).SelectMany(place => Directory.EnumerateFiles(place, pattern));

    private void Add(CardEntry entry)
    {
        var card = entry.Card;
        var isLink = ((CardType)card.Type & CardType.Link) != 0;
        names[card.Id] = entry.Name.English;
        cards[card.Id] = new CardData
        {
            Code = card.Id, Alias = card.Alias, Setcode = card.Setcode, Type = (CardType)card.Type, Level = card.Level,
            Attribute = (CardAttribute)card.Attribute, Race = (CardRace)card.Race, Attack = card.Attack, Defense = card.Defense,
            LScale = card.LScale, RScale = card.RScale, LinkMarker = isLink ? (CardLinkMarker)card.LinkMarker : 0,
        };
    }
}
