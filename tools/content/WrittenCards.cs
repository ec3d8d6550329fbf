using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Rules;

namespace Corvane3.Tools.Content;

/// <summary>The cards and scripts of content/ as they are written there, so that a change needs no build.</summary>
public sealed class WrittenCards : ICardSource, IScriptSource
{
    // Expansions have the same folders. Their cards take the place of others.
    private readonly string[] folders;

    private readonly Dictionary<int, CardData> cards = [];
    private readonly Dictionary<int, string> names = [];
    private readonly Dictionary<int, string> texts = [];
    private readonly SetNames sets;

    /// <param name="more">Folders of packs that are not the game's, below the first one.</param>
    public WrittenCards(string content, params IEnumerable<string> more)
    {
        folders = [content, .. Directory.GetDirectories(Path.Combine(content, "expansions")).Order(), .. more.Select(folder => Path.Combine(content, folder))];
        var strings = folders.Select(folder => Path.Combine(folder, "strings.conf")).Prepend(Path.Combine(content, "data/Data/locales/en-US/strings.conf"));
        Strings = new StringTable(string.Join('\n', strings.Where(File.Exists).Select(File.ReadAllText)));
        sets = new SetNames(Strings);
        foreach (var entry in CardFiles.SelectMany(EntriesIn)) Add(entry);
    }

    public StringTable Strings { get; }

    public IEnumerable<int> Codes => cards.Keys;

    public IEnumerable<string> CardFiles => FilesIn("cards", "*.txt");

    /// <summary>The codes of all cards that have a script.</summary>
    public IEnumerable<int> Scripted =>
        FilesIn("script", "c*.lua").Select(file => Path.GetFileNameWithoutExtension(file)[1..])
            .Where(name => name.All(char.IsAsciiDigit)).Select(int.Parse);

    /// <summary>Duels run as in the game, where scripts count as tried: their instructions are not counted, and they run when they are first needed.</summary>
    public bool TrustsScripts { get; init; }

    public bool IsTrusted(string name) => TrustsScripts;

    public bool TryGet(int code, out CardData card) => cards.TryGetValue(code, out card);

    public byte[]? Read(string name)
    {
        var path = folders.Select(folder => Path.Combine(folder, name)).FirstOrDefault(File.Exists);
        return path == null ? null : File.ReadAllBytes(path);
    }

    public string NameOf(int code) => names.GetValueOrDefault(code, code.ToString());

    /// <summary>The English text as the database holds it.</summary>
    public string TextOf(int code) => texts.GetValueOrDefault(code, "");

    /// <summary>The first code of each name: some cards have several pictures.</summary>
    private Dictionary<string, int> CodesByName => field ??= names.GroupBy(card => card.Value, card => card.Key, StringComparer.OrdinalIgnoreCase)
        .ToDictionary(same => same.Key, Enumerable.Min, StringComparer.OrdinalIgnoreCase);

    /// <summary>Takes a code, the whole name or its beginning, if only one card begins so.</summary>
    public int CodeOf(string name)
    {
        if ((int.TryParse(name, out var code) && names.ContainsKey(code)) || CodesByName.TryGetValue(name, out code)) return code;
        var found = names.Where(card => card.Value.StartsWith(name, StringComparison.OrdinalIgnoreCase)).ToList();
        if (found.Count == 0) throw new FormatException($"there is no card \"{name}\"");
        return found.TrueForAll(card => card.Value == found[0].Value)
            ? found.Min(card => card.Key)
            : throw new FormatException($"\"{name}\" names {found.Count} cards: {string.Join("; ", found.Select(card => card.Value))}");
    }

    /// <summary>The cards of a cards file, or every copy in a deck that is written with names or codes (.deck).</summary>
    public List<int> CodesIn(string file)
    {
        if (!file.EndsWith(".deck", StringComparison.Ordinal)) return [.. EntriesIn(file).Select(entry => entry.Card.Id)];
        var codes = new List<int>();
        foreach (var line in File.ReadLines(file))
            if (line.Trim().Split(' ', 2) is [var number, var name] && int.TryParse(number, out var copies))
                codes.AddRange(Enumerable.Repeat(CodeOf(name), copies));
        return codes;
    }

    private IEnumerable<CardEntry> EntriesIn(string file) => new CardFileReader(sets, []).Read(Path.GetFileName(file), File.ReadAllText(file));

    private IEnumerable<string> FilesIn(string folder, string pattern) =>
        folders.Select(content => Path.Combine(content, folder)).Where(Directory.Exists).SelectMany(place => Directory.GetFiles(place, pattern).Order());

    private void Add(CardEntry entry)
    {
        var card = entry.Card;
        var isLink = ((CardType)card.Type & CardType.Link) != 0;
        names[card.Id] = entry.Name.English;
        texts[card.Id] = CardTexts.Layout(entry, Language.English);
        cards[card.Id] = new CardData
        {
            Code = card.Id, Alias = card.Alias, Setcode = card.Setcode, Type = (CardType)card.Type, Level = card.Level,
            Attribute = (CardAttribute)card.Attribute, Race = (CardRace)card.Race, Attack = card.Attack, Defense = card.Defense,
            LScale = card.LScale, RScale = card.RScale, LinkMarker = isLink ? (CardLinkMarker)card.LinkMarker : 0,
        };
    }
}
