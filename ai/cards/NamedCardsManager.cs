using System.Runtime.CompilerServices;
using Corvane3;

namespace Auton.Game.AI;

/// <summary>The card database that all seats of one data folder share.</summary>
public static class NamedCardsManager
{
    private static readonly AsyncLocal<NamedCards?> Entered = new();
    private static readonly ConditionalWeakTable<DataFolder, NamedCards> Loaded = [];

    private static NamedCards OfFolder => Loaded.TryGetValue(DataFolder.Current, out var cards) ? cards : NamedCards.Empty;

    /// <summary>Replaces all cards by those of one database. Throws if the file is missing; the cards then stay as they were.</summary>
    [Contract] public static void Init(string databaseFullPath) => Replace(() => File.Exists(databaseFullPath)
        ? NamedCards.Load([databaseFullPath])
        : throw new FileNotFoundException("Could not find the cards database.", databaseFullPath));

    /// <summary>Loads several databases; later ones take precedence. Throws if the first is damaged. They are read again only if a file has changed.</summary>
    public static void InitForMulti(IReadOnlyList<string> databaseFullPaths)
    {
        if (!OfFolder.IsFresh(databaseFullPaths)) Replace(() => NamedCards.Load(databaseFullPaths));
    }

    public static NamedCard? GetCard(int id) => (Entered.Value ?? OfFolder).Find(id);

    /// <summary>A new list of all cards, which the caller may change.</summary>
    public static List<NamedCard> GetAllCards() => (Entered.Value ?? OfFolder).All();

    /// <summary>Gives the calling code, and all that it starts, its own cards until the result is disposed.</summary>
    public static IDisposable Enter(NamedCards cards)
    {
        var before = Entered.Value;
        Entered.Value = cards;
        return new Visit(before);
    }

    private static void Replace(Func<NamedCards> load)
    {
        try
        {
            Loaded.AddOrUpdate(DataFolder.Current, load());
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException("Could not initialize the cards database. Check the inner exception for more details.", failure);
        }
    }

    private sealed class Visit(NamedCards? before) : IDisposable
    {
        public void Dispose() => Entered.Value = before;
    }
}
