using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

/// <summary>The banlists of the running program. See <see cref="BanlistStore"/>.</summary>
public static class BanlistManager
{
    private static BanlistStore Store => DataFolder.Current.GameData.Banlists;

    public static IReadOnlyList<Banlist> Banlists => Store.Lists;

    /// <summary>The place of the list "N/A", which forbids nothing.</summary>
    [Contract] public static int emptyListIndex => Store.EmptyListIndex;

    public static Banlist currentBanList { get => Store.Current; set => Store.Current = value; }

    /// <inheritdoc cref="BanlistStore.Marking"/>
    public static Banlist MarkingBanlist => Store.Marking;

    public static Banlist currentVexillumBanList => Store.CurrentCredit;

    [Contract] public static void Initialize() => Store.Initialize();

    [Contract] public static Task InitializeAsync() => Task.Run(Store.Initialize);

    public static void InitializeForVexillum() => Store.InitializeCreditFormat();

    [Contract] public static Task InitializeForVexillumAsync() => Task.Run(Store.InitializeCreditFormat);

    /// <summary>The place of a list, or 0.</summary>
    [Contract] public static int GetIndex(uint hash) => Math.Max(0, IndexOf(list => list.Hash == hash));

    /// <summary>The place of a list, or 0.</summary>
    public static int GetIndexByName(string name) => Math.Max(0, IndexOf(list => list.Name == name));

    public static string GetName(uint hash) =>
        Banlists.FirstOrDefault(list => list.Hash == hash)?.Name ?? Loc.Text("Unknown Banlist");

    /// <summary>The list, or "N/A".</summary>
    public static Banlist GetByName(string name) => Banlists.FirstOrDefault(list => list.Name == name) ?? Store.Empty;

    /// <summary>The list, or "N/A".</summary>
    public static Banlist GetByHash(uint hash) => Banlists.FirstOrDefault(list => list.Hash == hash) ?? Store.Empty;

    [Contract] public static List<string> GetAllNames(bool includeVexillum) =>
        [.. Banlists.Where(list => includeVexillum || !list.isCredit).Select(list => list.Name)];

    [Contract] public static List<string> GetAllVexillumNames() => [.. Banlists.Where(list => list.isCredit).Select(list => list.Name)];

    private static int IndexOf(Predicate<Banlist> wanted) => Banlists.ToList().FindIndex(wanted);
}
