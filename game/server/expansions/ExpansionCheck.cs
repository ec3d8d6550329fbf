using System.Globalization;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>
/// Looks for mistakes in the expansions that are loaded: in their databases and banlists, and in the scripts of their cards, which join a duel that nobody
/// plays.
/// </summary>
public sealed class ExpansionCheck(DataFolder folder)
{
    private const string Folder = "Expansions/";

    /// <summary>The scripts of a duel share its time, which has to do for large packs on slow computers, too.</summary>
    private const int CardsInDuel = 200;

    private const int MaxProblems = 50;

    /// <summary>What editors make of the name of a banlist or of a table of texts.</summary>
    private const string HiddenText = ".conf" + DataPath.HiddenEnding;

    private FileLookup Files => folder.GameData.Files;

    /// <summary>One report for each pack, and each loose database or banlist. Empty while the player wants no expansions.</summary>
    /// <param name="only">The names of the files to look at; null for all. A hundred packs take seconds.</param>
    public List<ExpansionReport> Run(IReadOnlyCollection<string>? only = null)
    {
        if (!folder.Config.Get(GameOptions.Expansions)) return [];
        var databases = folder.GameData.Resources.GetExpansionDatabases(language: null).ToLookup(database => database.Source, DataPath.Comparer);
        using var engine = CardRules.Of(() => folder);
        return
        [
            .. DataPath.FilesIn(folder.PathOf(Folder)).Select(file => Path.GetFileName(file)).Where(name => only is null || only.Contains(name))
                .Select(name => Folder + name)
                .Where(file => !DataPath.IsSyncConflict(file) && (DataPath.EndsWithAny(file, [".zpk", ".zip", ".cdb", HiddenText]) || IsBanlist(file)))
                .Select(file => Check(file, databases[file], engine)),
        ];
    }

    private ExpansionReport Check(string file, IEnumerable<CardDatabaseFile> databases, ManagedEngine engine)
    {
        var problems = new List<string>(Files.ProblemsOf(file));
        var packed = Files.FilesOf(file).ToList();
        if (DataPath.EndsWithAny(file, [HiddenText])) problems.Add(DataPath.HiddenEndingAdvice(file));
        problems.AddRange(packed.Where(path => DataPath.EndsWithAny(path, [HiddenText])).Select(DataPath.HiddenEndingMistake));
        var (cards, budget) = (new Dictionary<int, Card>(), new CardBudget());
        foreach (var database in databases)
        {
            var name = database.Path == file ? "" : $"{Path.GetFileName(database.Path)}: ";
            CardDatabase.Read(folder.PathOf(database.Path), cards, report: problem => Note(name + problem, problems), budget: budget);
        }
        problems.AddRange(cards.Keys.Select(folder.GameData.Resources.FindDoubledArt).OfType<string>().Select(DataPath.HiddenEndingMistake));
        if (IsBanlist(file)) ReadLoose(file, problems);
        foreach (var list in packed.Where(IsBanlist)) BanlistReader.Read(Files.GetText(list) ?? "", problem => Note(problem, problems));
        TryScripts(cards.Keys.Concat(packed.Select(CodeOfScript).OfType<int>()).Distinct(), engine, problems);
        return new ExpansionReport(Path.GetFileName(file), IsBanlist(file) ? null : cards.Count, [.. problems.Distinct().Take(MaxProblems)]);
    }

    /// <summary>Keeps no more than are shown: a database can have a mistake in each of a million values.</summary>
    private static void Note(string problem, List<string> problems)
    {
        if (problems.Count < MaxProblems && !problems.Contains(problem)) problems.Add(problem);
    }

    /// <summary>Reads a banlist from the disk, where it may be newer than the data that is loaded.</summary>
    private void ReadLoose(string list, List<string> problems)
    {
        try { BanlistReader.Read(DataFile.ReadText(folder.PathOf(list), DataFile.MaxTableLength), problem => Note(problem, problems)); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            problems.Add(Loc.Text("The file can't be read: [?]", failure.Message));
        }
    }

    private static bool IsBanlist(string path) => DataPath.EndsWithAny(path, [BanlistStore.Ending]);

    private static void TryScripts(IEnumerable<int> codes, ManagedEngine engine, List<string> problems)
    {
        foreach (var group in codes.Chunk(CardsInDuel))
        {
            if (problems.Count >= MaxProblems) return; // scripts that never end would take long
            using var duel = engine.CreateDuel(1);
            duel.Problem = problem => Note(problem.Split('\n')[0], problems); // who called whom, below it, is for the log
            foreach (var code in group) duel.AddCard(code, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        }
    }

    private static int? CodeOfScript(string path) =>
        DataPath.StartsWithAny(path, ["script/c"]) && int.TryParse(Path.GetFileNameWithoutExtension(path)[1..], NumberStyles.None, CultureInfo.InvariantCulture,
            out var code) ? code : null;
}
