using System.Runtime.CompilerServices;
using System.Text.Json;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Answers which cards print level 0, have a frame of their own, share a cut-in or end a duel in their own way.</summary>
public static class SpecialCards
{
    public const string PATH_JSON = "Data/SpecialCards.json";

    private static readonly ConditionalWeakTable<DataFolder, Lazy<SpecialCardLists>> Loaded = [];

    public enum FinalAttackType
    {
        Normal,
        Card89631139,
        Card46986414,
        Card74677422,
        Card10000000,
        Card10000010,
        Card10000020,
    }

    public enum CardFrameType
    {
        Normal,
        Card10000000,
        Card10000010,
        Card10000020,
        Card69890967,
        Card6007213,
        Card32491822,
    }

    /// <summary>The lists, read once when first used: several threads that paint cards may ask at the same time.</summary>
    public static SpecialCardLists Lists => Loaded.GetValue(DataFolder.Current, static folder => new(() => Read(folder))).Value;

    /// <summary>Reads the file anew, or writes it with the defaults when there is none.</summary>
    [Contract] public static void Initialize() => Loaded.AddOrUpdate(DataFolder.Current, new(Read(DataFolder.Current)));

    [Contract] public static void SaveJson(SpecialCardLists lists) => Save(DataFolder.Current, lists);

    public static bool Contains(List<int>? codes, int code) => codes?.Contains(code) == true;

    public static bool IsLevelZeroMonster(Card card) => Contains(Lists.LevelZeroMonsters, card.GetOriginalID());

    public static CardFrameType GetFrameType(Card card)
    {
        var lists = Lists;
        return (CardFrameType)FirstWith(card.Id, lists.FrameCard10000000, lists.FrameCard10000010, lists.FrameCard10000020,
            lists.FrameCard69890967, lists.FrameCard6007213, lists.FrameCard32491822);
    }

    /// <summary>Duels do not ask this: their final attacks go by the lists in <see cref="Settings"/>.</summary>
    [Contract] public static FinalAttackType GetFinalAttackType(int code)
    {
        var lists = Lists;
        return (FinalAttackType)FirstWith(CardsManager.Get(code).GetOriginalID(), lists.FinalAttackCard89631139, lists.FinalAttackCard46986414,
            lists.FinalAttackCard74677422, lists.FinalAttackCard10000000, lists.FinalAttackCard10000010, lists.FinalAttackCard10000020);
    }

    /// <summary>The code whose cut-in the card uses.</summary>
    public static int GetOriginalCutinCode(int code)
    {
        foreach (var (original, sharing) in Lists.SameCutins ?? [])
        {
            if (Contains(sharing, code)) return original;
        }
        return code;
    }

    /// <summary>The place of the first list with the code, counted from 1; 0 when none has it.</summary>
    private static int FirstWith(int code, params ReadOnlySpan<List<int>?> lists)
    {
        for (var i = 0; i < lists.Length; i++)
        {
            if (Contains(lists[i], code)) return i + 1;
        }
        return 0;
    }

    private static SpecialCardLists Read(DataFolder folder)
    {
        var path = folder.PathOf(PATH_JSON);
        if (!File.Exists(path))
        {
            var defaults = new SpecialCardLists();
            Save(folder, defaults);
            return defaults;
        }
        try
        {
            return Parse(File.ReadAllText(path));
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException)
        {
            folder.Notices.RouteUpstream("Failed to parse SpecialCards.json: " + failure.Message);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
        }
        return new SpecialCardLists();
    }

    /// <summary>What the file says of cut-ins is added to what is known; every other list replaces its default.</summary>
    private static SpecialCardLists Parse(string text)
    {
        if (text.Trim() is "" or "null") return new SpecialCardLists();
        var lists = Json.Read<SpecialCardLists>(text);
        if (lists.SameCutins is not { } read) return lists;
        var all = new SpecialCardLists().SameCutins!;
        foreach (var (original, sharing) in read) all[original] = sharing;
        lists.SameCutins = all;
        return lists;
    }

    private static void Save(DataFolder folder, SpecialCardLists lists)
    {
        var path = folder.PathOf(PATH_JSON);
        try { Json.SaveToFile(path, lists); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            folder.ReportNoAccess(path, failure);
        }
    }
}
