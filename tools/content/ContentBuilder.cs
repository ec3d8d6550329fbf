using System.IO.Compression;
using System.Text;
using System.Text.Json;
using Corvane3.Data;

namespace Corvane3.Tools.Content;

/// <summary>
/// Makes the data that the program brings along from what is written as text in content/: a data folder, ready to use,
/// the archive of it that the first start unpacks, and what is read from beside the program.
/// </summary>
public sealed class ContentBuilder(string source, string target)
{
    public const string Archive = "data.zip";
    public const string RelatedCards = "RelatedCards.json";

    /// <summary>The folder in the data folder for players who make cards.</summary>
    private const string Guide = "Make Your Own Cards";

    private const string Note = "Built from content/. The next build replaces this whole folder.";
    private const string PackTable = "CREATE TABLE pack(id INTEGER, number TEXT, name TEXT, rarity TEXT, date TEXT);";
    private static readonly string[] Languages = [Language.English, Language.SimplifiedChinese];

    private readonly List<ContentException> problems = [];
    private readonly CardIndex cards = new();

    // Cards of expansions that take the place of others.
    private readonly List<CardEntry> overriding = [];

    /// <summary>The data folder that was built.</summary>
    public string DataFolder => Path.Combine(target, "data");

    public int CardCount => cards.All.Count;

    /// <summary>Builds everything. What is wrong with the texts is the result; then nothing is packed.</summary>
    public IReadOnlyList<ContentException> Build()
    {
        ClearTarget();
        var sets = SetNamesWith("");
        var packs = Pack.ReadAll("packs.txt", ReadText("packs.txt"), problems);
        foreach (var card in ReadCards("cards", sets))
        {
            if (!cards.Add(card)) problems.Add(card.Source.Problem($"the code {card.Card.Id} is taken by \"{cards.Find(card.Card.Id)!.Name.English}\""));
        }
        var checks = new CardChecks(cards, [sets, SetNamesWith("", Language.SimplifiedChinese)], packs);
        problems.AddRange(cards.All.SelectMany(checks.Check));

        CopyData();
        WriteCharacters();
        WriteCards();
        foreach (var expansion in FoldersIn("expansions")) WriteExpansion(expansion, packs);
        WriteLists(packs);
        WriteGuide(packs); // its cards are not the game's, so no list names them
        if (Directory.Exists(PathOf("script"))) Zip(PathOf("script"), Path.Combine(DataFolder, "Data/script.zip"), "script/");
        if (problems.Count == 0) Zip(DataFolder, Path.Combine(target, Archive), "");
        return problems;
    }

    /// <summary>Empties the target folder, but only if it has the note of an earlier build, so that no other files are lost.</summary>
    private void ClearTarget()
    {
        var note = Path.Combine(target, "README.txt");
        if (Directory.Exists(target))
        {
            if (Directory.EnumerateFileSystemEntries(target).Any() && (!File.Exists(note) || File.ReadAllText(note) != Note))
                throw new IOException($"{target} holds files that were not built from content/.");
            Directory.Delete(target, recursive: true);
        }
        WriteText(note, Note);
    }

    private List<CardEntry> ReadCards(string folder, SetNames sets)
    {
        var reader = new CardFileReader(sets, problems);
        return [.. FilesBelow(folder).Where(file => file.EndsWith(".txt", StringComparison.Ordinal)).SelectMany(file => reader.Read(file, ReadText(file)))];
    }

    /// <summary>Takes everything over as it is; only decks are written with names there.</summary>
    private void CopyData()
    {
        var decks = new DeckText(cards, problems);
        foreach (var file in FilesBelow("data"))
        {
            var copy = Path.Combine(target, file);
            if (file.EndsWith(".deck", StringComparison.Ordinal))
                WriteText(Path.ChangeExtension(copy, DeckFiles.Extension), '\uFEFF' + decks.Build(file, ReadText(file)));
            else CopyFile(file);
        }
    }

    /// <summary>Copies a file. A painting becomes a picture.</summary>
    private void CopyFile(string file)
    {
        var copy = Path.Combine(target, file);
        if (file.EndsWith(Painting.Extension, StringComparison.Ordinal))
            WriteBytes(Path.ChangeExtension(copy, ".jpg"), Painting.Paint(file, ReadText(file), problems));
        else WriteBytes(copy, File.ReadAllBytes(PathOf(file)));
    }

    private void WriteCharacters()
    {
        var reader = new CharacterFileReader(problems);
        var characters = FilesBelow("characters").Select(file => reader.Read(file, ReadText(file))).OfType<CharacterEntry>().ToList();
        new CupFileReader(problems).Read(ReadText(CupFileReader.FileName), characters);
        try { new CharacterWriter(DataFolder, new SharedBrain(ReadText("brain.json")), problems).Write(characters, Languages); }
        catch (Exception wrong) when (wrong is JsonException or FormatException or InvalidOperationException)
        {
            problems.Add(new SourceLine("brain.json", 1 + (int)((wrong as JsonException)?.LineNumber ?? 0)).Problem(wrong.Message));
        }
        WriteVoices(characters);
    }

    /// <summary>Writes the voices. Every character with a number has one, if only with the common lines.</summary>
    private void WriteVoices(List<CharacterEntry> characters)
    {
        var scripts = FilesBelow("voices").Where(file => file.EndsWith(".txt", StringComparison.Ordinal))
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => VoiceScript.Read(file, ReadText(file), cards, characters, problems));
        foreach (var card in scripts.Values.SelectMany(script => script.Lines).Select(line => line.Card).OfType<CardEntry>()) card.GiveEditionId();
        var writer = new VoiceWriter(DataFolder, scripts.Remove("common", out var stock) ? stock : new VoiceScript(), Languages);
        foreach (var character in characters.Where(character => character.Number is not null))
            writer.Write(character.Number!, scripts.Remove(character.Id, out var own) ? own : new VoiceScript());
        problems.AddRange(scripts.Keys.Select(id => new SourceLine($"voices/{id}.txt", 1).Problem("no character with a number has this file's name")));
    }

    private void WriteCards()
    {
        foreach (var language in Languages)
        {
            var folder = Path.Combine(DataFolder, "Data/locales", language);
            CardDatabaseWriter.Write(Path.Combine(folder, "cards.cdb"), cards.All.Where(card => !card.Card.IsBlitzformCard()), language);
            CardDatabaseWriter.Write(Path.Combine(folder, "hastel_cards.cdb"), cards.All.Where(card => card.Card.IsBlitzformCard()), language);
        }
    }

    /// <summary>Writes the lists about cards that are files of their own, including the cards of the expansions.</summary>
    private void WriteLists(Dictionary<string, Pack> packs)
    {
        using (var database = new DatabaseWriter(Path.Combine(DataFolder, "Data/pack/packs.db"), PackTable))
        {
            foreach (var (card, print) in cards.All.Concat(overriding).SelectMany(card => card.Prints.Select(print => (card, print))))
            {
                if (packs.TryGetValue(print.Pack, out var pack)) database.Insert("pack", card.Card.Id, print.Number, pack.Name, print.Rarity, pack.Date);
            }
        }

        WriteEditionIds("Data/cards.json", cards.All.Where(card => card.Card.Alias == 0));
        WriteEditionIds("Data/cards_Alt.json", cards.All.Where(card => card.Card.Alias != 0));
        var related = cards.All.Where(card => card.Related.Count > 0)
            .ToDictionary(card => card.Card.Id, card => new { ID = card.Related.Select(name => cards.Find(name)?.Card.Id) });
        WriteJson(Path.Combine(target, RelatedCards), related);
        WriteBanlists("data");
    }

    private void WriteBanlists(string folder)
    {
        foreach (var file in FilesBelow(folder).Where(file => Path.GetFileName(file).StartsWith("lflist", StringComparison.Ordinal)))
            WriteText(Path.Combine(target, file), BanlistText.Build(ReadText(file), cards.All));
    }

    private void WriteEditionIds(string path, IEnumerable<CardEntry> entries)
    {
        var ids = new Dictionary<int, Id2Zdk>();
        foreach (var card in entries.Where(card => card.EditionId != 0))
        {
            if (!ids.TryAdd(card.EditionId, new Id2Zdk(card.EditionId, card.Card.Id)))
                problems.Add(card.Source.Problem($"the edition's id {card.EditionId} is taken by another card"));
        }
        WriteJson(Path.Combine(DataFolder, path), ids);
    }

    private void WriteExpansion(string folder, Dictionary<string, Pack> packs) =>
        Zip(StagePack(folder, packs), Path.Combine(DataFolder, "Expansions", Path.GetFileName(folder) + ".zpk"), "");

    /// <summary>Writes what players need to make cards: the guide, what scripts can do, and a pack to copy from, as loose files.</summary>
    private void WriteGuide(Dictionary<string, Pack> packs)
    {
        if (!Directory.Exists(PathOf("guide"))) return;
        var place = Path.Combine(DataFolder, Guide);
        foreach (var page in FilesBelow("guide").Where(file => file.EndsWith(".md", StringComparison.Ordinal)))
            WriteText(Path.Combine(place, Path.GetFileNameWithoutExtension(page) + ".html"), WebPage.From(ReadText(page)));
        WriteText(Path.Combine(place, "Card Scripts.html"), WebPage.From(ReadText("script/README.md")));
        Directory.Move(StagePack("guide/example", packs), Path.Combine(place, "Example Pack"));
    }

    /// <summary>Writes the files of a pack: its cards a database, its paintings pictures, everything else as it is. Returns their folder.</summary>
    private string StagePack(string folder, Dictionary<string, Pack> packs)
    {
        var name = Path.GetFileName(folder);
        var sets = SetNamesWith(ReadText($"{folder}/strings.conf"));
        var staging = Path.Combine(target, folder);
        var own = ReadCards($"{folder}/cards", sets);
        overriding.AddRange(own.Where(card => !cards.Add(card)));
        var chinese = SetNamesWith(ReadText($"{folder}/strings.{Language.SimplifiedChinese}.conf"), Language.SimplifiedChinese);
        var checks = new CardChecks(cards, [sets, chinese], packs);
        problems.AddRange(own.SelectMany(checks.Check));

        CardDatabaseWriter.Write(Path.Combine(staging, $"{name}.cdb"), own, Language.English);
        CardDatabaseWriter.Write(Path.Combine(staging, $"{name}.{Language.SimplifiedChinese}.cdb"), own, Language.SimplifiedChinese);
        foreach (var file in FilesBelow(folder).Where(file => !file.StartsWith($"{folder}/cards/", StringComparison.Ordinal))) CopyFile(file);
        WriteBanlists(folder);
        return staging;
    }

    private static void WriteText(string path, string text) => WriteBytes(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Writes a file without waiting for the disk, since there are hundreds and all can be built anew.</summary>
    private static void WriteBytes(string path, byte[] bytes) => SafeFile.Write(path, file => file.Write(bytes));

    private static void WriteJson<T>(string path, T value) => WriteText(path, JsonSerializer.Serialize(value));

    /// <summary>
    /// Packs a folder so that the same files always give the same bytes. The archive appears when it is whole: half of one, left by a build that was
    /// ended, would count as up to date.
    /// </summary>
    private static void Zip(string folder, string archive, string prefix) => SafeFile.Write(archive, whole =>
    {
        using var zip = new ZipArchive(whole, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8);
        foreach (var file in FilesIn(folder).Order(StringComparer.Ordinal))
        {
            var entry = zip.CreateEntry(prefix + DataPath.Normalize(Path.GetRelativePath(folder, file)), CompressionLevel.Fastest);
            entry.LastWriteTime = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var from = File.OpenRead(file);
            using var to = entry.Open();
            from.CopyTo(to);
        }
    });

    /// <summary>The first text of a number stays, so an expansion can add names and not change any.</summary>
    private SetNames SetNamesWith(string more, string language = Language.English) =>
        new(new StringTable($"{ReadText($"data/Data/locales/{language}/strings.conf")}\n{more}"));

    private string PathOf(string path) => Path.Combine(source, path);

    private string ReadText(string path) => File.Exists(PathOf(path)) ? File.ReadAllText(PathOf(path)) : "";

    private IEnumerable<string> FilesBelow(string folder) => Directory.Exists(PathOf(folder))
        ? FilesIn(PathOf(folder)).Select(file => DataPath.Normalize(Path.GetRelativePath(source, file))).Order(StringComparer.Ordinal)
        : [];

    /// <summary>All files, but for those that editors and desktops leave beside them.</summary>
    private static IEnumerable<string> FilesIn(string folder) => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Where(file => !Path.GetFileName(file).StartsWith('.') && !file.EndsWith('~'));

    private IEnumerable<string> FoldersIn(string folder) => Directory.Exists(PathOf(folder))
        ? Directory.EnumerateDirectories(PathOf(folder)).Select(path => DataPath.Normalize(Path.GetRelativePath(source, path))).Order(StringComparer.Ordinal)
        : [];
}
