using System.Collections.Immutable;
using System.Globalization;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Tools.Content;

/// <summary>Adds characters to a data folder that has its decks already: their files, their decks in the library, their rows in "bot.conf".</summary>
internal sealed class CharacterWriter(string dataFolder, SharedBrain brain, List<ContentException> problems)
{
    public const string Easy = "easy";
    private const string ScoringBot = "Smart";

    /// <summary>The words for an opponent's strength, and for the scoring bot's levels.</summary>
    public static readonly ImmutableArray<string> Difficulties = [Easy, "normal", "hard"];

    /// <summary>
    /// What keeps a scoring bot below a hard one: only its strong monsters attack set ones. An easy one has next to no brain, either.
    /// </summary>
    public static IReadOnlyDictionary<string, float> HandicapOf(string level) =>
        level == "hard" ? new Dictionary<string, float>() : new Dictionary<string, float> { ["unknownDefense"] = 1900 };

    private readonly Dictionary<string, string> owners = new(DataPath.Comparer);

    public void Write(IReadOnlyList<CharacterEntry> characters, IEnumerable<string> languages)
    {
        foreach (var character in characters)
        {
            WriteFile(character);
            foreach (var (path, copyOf, source) in character.Decks)
            {
                if (AddDeck(character, path, copyOf) is { } problem) problems.Add(source.Problem(problem));
            }
            CopyCupDecks(character);
            if (IsScoringBot(character)) WriteBrain(character);
        }
        foreach (var language in languages)
            AddBots(characters.Where(character => character.Brain is not null).DistinctBy(character => character.Brain), language);
        WriteCatalog([.. characters.Where(character => character.Number is not null).OrderBy(character => character.Number, StringComparer.Ordinal)]);
    }

    /// <summary>Writes the series, names and profiles of the character screen.</summary>
    private void WriteCatalog(List<CharacterEntry> listed)
    {
        foreach (var twin in listed.GroupBy(entry => entry.Number).SelectMany(same => same.Skip(1)).ToList())
        {
            problems.Add(twin.Source.Problem($"the number {twin.Number} is taken"));
            listed.Remove(twin);
        }
        var series = listed.ToLookup(entry => Characters.SeriesIndexOf(entry.Number!), entry => new SeriesCharacter(entry.Number!, look: entry.LookAddress));
        Save(Characters.SeriesFile, Characters.SeriesNames.Index().ToDictionary(list => list.Item, list => series[list.Index]));
        Save(Characters.NameFile, new DuelistTexts(NPC_NAME: Table(DuelistTexts.NameKey, entry => entry.Name)));
        Save(Characters.ProfileFile, new DuelistTexts(PROFILE: Table(DuelistTexts.ProfileKey, entry => entry.Bio)));

        void Save<T>(string file, T record) => Json.SaveToFile(Path.Combine(dataFolder, file), record);

        Dictionary<string, DuelistTexts.Row?> Table(string key, Func<CharacterEntry, BilingualText> text) => listed.ToDictionary(
            entry => key + entry.Number,
            DuelistTexts.Row? (entry) => new() { [Language.English] = text(entry).English, [Language.SimplifiedChinese] = text(entry).Chinese });
    }

    private static bool IsScoringBot(CharacterEntry entry) => entry.Brain is null or ScoringBot;

    private void WriteFile(CharacterEntry entry)
    {
        var look = entry.LookAddress;
        var knobs = IsScoringBot(entry) ? entry.Knobs.UnionBy(HandicapOf(entry.Level), knob => knob.Key).ToDictionary() : entry.Knobs;
        Json.SaveToFile(Path.Combine(dataFolder, CharacterRegistry.Root, entry.Id, CharacterRegistry.FileName), new Character
        {
            id = entry.Id,
            name = entry.Name.English,
            bio = entry.Bio.English,
            portrait = $"{Character.AddressPrefix}Portrait/{look}",
            avatar = $"{Character.AddressPrefix}Avatar/{look}",
            voiceIds = entry.Number is null ? [] : [$"SN{entry.Number}"],
            decks = [.. entry.Decks.Select(deck => deck.Path).Concat(entry.CupDecks).Select(path => new DeckRef { path = path })],
            strength = entry.Difficulty,
            wins = entry.Wins,
            brain = new BrainConfig { executor = entry.Brain ?? ScoringBot, difficulty = IsScoringBot(entry) ? entry.Level : null, knobs = knobs },
            translations = new() { [Language.SimplifiedChinese] = new(entry.Name.Chinese, entry.Bio.Chinese) },
        });
    }

    private void WriteBrain(CharacterEntry character)
    {
        var decks = character.Decks.Select(deck => Path.Combine(dataFolder, DeckStore.DeckPath("", deck.Path))).Where(File.Exists)
            .Select(file => new Deck(File.ReadAllText(file), "", ""));
        var rules = brain.For([.. decks.SelectMany(deck => deck.Main.Concat(deck.Extra))], character.Level);
        Json.SaveToFile(Path.Combine(dataFolder, CharacterRegistry.Root, character.Id, "brain.json"), rules);
    }

    /// <summary>Returns what is wrong, or null.</summary>
    private string? AddDeck(CharacterEntry character, string path, string? copyOf)
    {
        if (!path.Split('/', 2).All(SafeName.IsSafe)) return $"\"{path}\" cannot name a file";
        if (!owners.TryAdd(path, character.Id)) return $"the deck \"{path}\" belongs to {owners[path]}";
        var file = Path.Combine(dataFolder, DeckStore.DeckPath("", path));
        if (copyOf is null) return File.Exists(file) ? null : $"there is no deck \"{path}\" in data/Deck";

        var original = Path.Combine(dataFolder, "Data/Auton/Decks", copyOf + DeckFiles.Extension);
        if (!File.Exists(original)) return $"there is no deck \"{copyOf}\" in data/Data/Auton/Decks";
        var deck = new Deck(File.ReadAllText(original), "", "");
        HouseLook.Dress(deck, character.House);
        SafeFile.WriteText(file, '\uFEFF' + deck.GetZDK());
        return null;
    }

    /// <summary>Copies the character's first deck to those for the cups. A missing original has been reported already.</summary>
    private void CopyCupDecks(CharacterEntry character)
    {
        foreach (var path in character.CupDecks)
        {
            var original = Path.Combine(dataFolder, DeckStore.DeckPath("", character.Decks[0].Path));
            if (File.Exists(original)) SafeFile.WriteBytes(Path.Combine(dataFolder, DeckStore.DeckPath("", path)), File.ReadAllBytes(original));
        }
    }

    /// <summary>Adds one row for each executor, the easiest first, before those that are written by hand.</summary>
    private void AddBots(IEnumerable<CharacterEntry> characters, string language)
    {
        var file = Path.Combine(dataFolder, "Data/locales", language, "bot.conf");
        var dialog = language == Language.English ? "default" : language;
        var ordered = characters.OrderBy(character => Difficulties.IndexOf(character.Difficulty)).ThenBy(character => character.Wins);
        var rows = ordered.Select(character => $"""
            !{character.Name.In(language)}
            Name='{character.Name.In(language)}' Deck='{character.Brain}' {DeckOf(character)}Dialog={dialog}
            {character.Bio.In(language)}
            Moor {CultureInfo.InvariantCulture.TextInfo.ToTitleCase(character.Difficulty)}
            """);
        SafeFile.WriteText(file, string.Join("\n\n", rows.Append(File.Exists(file) ? File.ReadAllText(file) : "")));
    }

    /// <summary>The scoring bot plays any deck, so the row says which is the character's; and by the deck it knows whom it plays for.</summary>
    private static string DeckOf(CharacterEntry character) => character.Brain == ScoringBot ? $"DeckFile='{character.Decks[0].Path}' " : "";
}
