using System.Text;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// All banlists: the ordinary ones, then "N/A" that forbids nothing, then those of the credit format.
/// Servers are told an ordinary list by its place, so places never change within a load.
/// </summary>
public sealed class BanlistStore(DataFolder folder, ResourceLayer resources)
{
    /// <summary>The names of banlists in expansions end so.</summary>
    public const string Ending = "lflist.conf";

    private const string Main = "Data/lflist.conf";
    private const string CreditFormat = "Data/lflist_vexillum.conf";
    private const string Merged = "Data/lflist_merged.conf";
    private const string None = "N/A";

    private volatile State state = new([new Banlist { Name = None }], 0, 0);

    public IReadOnlyList<Banlist> Lists => state.Lists;

    public int EmptyListIndex => state.EmptyIndex;

    /// <summary>The list "N/A".</summary>
    public Banlist Empty => state.Lists[state.EmptyIndex];

    /// <summary>The list that decks and cards are judged by.</summary>
    public Banlist Current { get; set; } = new() { Name = None };

    /// <summary>The list by which cards are marked and filtered: the current one, or under "N/A" the first of the game's own, whatever packs bring.</summary>
    public Banlist Marking => Current.Name == None ? state.Lists[state.OwnIndex] : Current;

    /// <summary>The list of the credit format in force.</summary>
    public Banlist CurrentCredit { get; private set; } = new();

    /// <summary>Reads all lists anew, and writes the ordinary ones into one file for servers to read.</summary>
    public void Initialize()
    {
        var texts = resources.GetTextsByExtensions([Ending]);
        List<Banlist> ordinary =
            [.. texts.SelectMany(text => BanlistReader.Read(text, problem => Log.Warn($"Banlist: {problem}"))).Take(BanlistReader.MaxLists)];
        var ownIndex = ordinary.Count;
        if (ReadFile(Main) is { } own)
        {
            texts.Add(own);
            ordinary.AddRange(BanlistReader.Read(own));
        }

        state = new State([.. ordinary, new Banlist { Name = None }], ownIndex, ordinary.Count);
        InitializeCreditFormat();
        WriteMerged(texts);
    }

    /// <summary>Reads the lists of the credit format anew, after a new file has come. All others keep their places.</summary>
    public void InitializeCreditFormat()
    {
        var credit = ReadFile(CreditFormat) is { } text ? BanlistReader.Read(text) : [];
        state = state with { Lists = [.. state.Lists.Take(state.EmptyIndex + 1), .. credit] };
        Current = Empty;
        CurrentCredit = state.Lists.FirstOrDefault(list => list.isCredit) ?? new Banlist();
    }

    private string? ReadFile(string path)
    {
        var place = folder.PathOf(path);
        if (!File.Exists(place)) return null;
        try { return File.ReadAllText(place); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read", failure);
            return null;
        }
    }

    private void WriteMerged(IEnumerable<string> texts)
    {
        var merged = Encoding.UTF8.GetBytes('\uFEFF' + string.Join(Environment.NewLine, texts.SelectMany(BanlistReader.Lines)));
        try { SafeFile.Write(folder.PathOf(Merged), file => file.Write(merged)); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            folder.ReportNoAccess(Merged, failure);
        }
    }

    /// <param name="OwnIndex">The place of the first list that no pack has brought; that of "N/A" if there is none.</param>
    private sealed record State(IReadOnlyList<Banlist> Lists, int OwnIndex, int EmptyIndex);
}
