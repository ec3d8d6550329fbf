using System.Numerics;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

public static partial class StringHelper
{
    private const int FirstAttribute = 1010;
    private const int FirstRace = 1020;
    private const int FirstMainType = 1050;
    internal const int NormalType = 1054;
    private const int EffectType = 1055;
    private const int RitualType = 1057;
    private const int PendulumType = 1074;
    private const int SpSummonType = 1075;
    private const int LastType = 1076;

    private const long ExtraMonsterZones = 0x60;

    private const int SummonKinds = (int)(CardType.Fusion | CardType.Ritual | CardType.Synchro | CardType.Xyz | CardType.SpSummon | CardType.Link);

    public static string Attribute(int mask, int type = TextTables.Ui) =>
        string.Join('/', Bits(mask, (int)CardAttribute.Count).Select(bit => GetUnsafe(FirstAttribute + bit, type)));

    public static string Race(int mask, int type = TextTables.Ui)
    {
        var names = Bits(mask, (int)CardRace.BlitzformCount).Select(bit =>
            OrUnknown(bit < (int)CardRace.Count ? GetUnsafe(FirstRace + bit, type) : BlitzformRace(bit, type)));
        return FormatRace(OrUnknown(string.Join('/', names)), type);
    }

    /// <summary>The races from bit 26 on, which the string tables lack.</summary>
    public static string BlitzformRace(int race, int type) => IDS.GetRaceText(race, GetLanguage(type));

    public static string FormatRace(string race, int type) => Language.NeedRaceSuffix(GetLanguage(type)) ? race + "族" : race;

    /// <summary>Returns the name of the main type: monster, spell or trap.</summary>
    public static string MainType(int mask, int type = TextTables.Ui) =>
        string.Join('/', Bits(mask, 3).Select(bit => GetUnsafe(FirstMainType + bit, type)));

    /// <summary>What follows the race or the main type: "Synchro/Tuner/Effect".</summary>
    public static string SecondType(int mask, int type = TextTables.Ui)
    {
        var words = new List<string>();
        if ((mask & SummonKinds) != 0)
        {
            if (SummonKind(mask, type) is { } kind) words.Add(GetUnsafe(kind, type));
            mask &= ~SummonKinds;
        }
        if (Take(CardType.Pendulum)) words.Add(GetUnsafe(PendulumType, type));

        string? last = null;
        if (Take(CardType.Normal)) last = GetUnsafe(NormalType, type);
        if (Take(CardType.Effect)) last ??= GetUnsafe(EffectType, type);
        if (Take(CardType.Maximum)) words.Add(IDS.GetTypeText((int)CardType.Maximum, GetLanguage(type)));
        words.AddRange(TypeCodes(mask).Select(code => GetUnsafe(code, type)));
        if (last != null) words.Add(last);

        var line = string.Join('/', words.Where(word => word != ""));
        return line == "" ? GetUnsafe(NormalType, type) : line;

        bool Take(CardType bit)
        {
            var has = (mask & (int)bit) != 0;
            mask &= ~(int)bit;
            return has;
        }
    }

    /// <summary>The zones of a mask, the own side's in the low half: "Your Monster Zone 3, Extra Monster Zone 6".</summary>
    public static string Zone(long mask) => Zone(mask, near: null, far: null);

    /// <summary>The same for those who only watch, with the players' names: "Monster Zone 3 (Dorrel)".</summary>
    public static string Zone(long mask, string? near, string? far)
    {
        // Both players share the extra monster zones, so either side's bits mean the same two.
        mask = mask & ~(ExtraMonsterZones << 16) | mask >> 16 & ExtraMonsterZones;
        var names = new List<string>();
        for (var bit = 0; bit < 32; bit++)
        {
            if ((mask & 1L << bit) != 0) names.Add(ZoneName(bit, bit < 16 ? near : far));
        }
        return string.Join(", ", names);
    }

    private static string ZoneName(int bit, string? owner)
    {
        var blank = Language.GetBlankIfNeed();
        var (side, behind) = owner is null ? (GetUnsafe(bit < 16 ? 102 : 103) + blank, "") : ("", $" ({owner})");
        var index = $"{blank}{bit % 8 + 1}";
        return (bit % 16) switch
        {
            <= 4 => $"{side}{GetUnsafe(1002)}{index}{behind}",
            <= 7 => $"{GetUnsafe(1081)}{index}",
            <= 12 => $"{side}{GetUnsafe(1003)}{index}{behind}",
            13 => $"{side}{GetUnsafe(1008)}{index}{behind}",
            _ => $"{side}{GetUnsafe(1009)}{index}{behind}",
        };
    }

    /// <summary>The name of the place where a card lies.</summary>
    public static string FormatLocation(uint location, uint sequence) => location switch
    {
        1 => Get(1000),
        8 => Get(sequence switch { < 5 => 1003, 5 => 1008, _ => 1009 }),
        <= 256 when BitOperations.IsPow2(location) => Get(1000 + BitOperations.Log2(location)),
        _ => Unknown,
    };

    private static int? SummonKind(int mask, int type)
    {
        if ((mask & (int)CardType.Fusion) != 0 && (mask & (int)CardType.Ritual) != 0) return RitualType;
        foreach (var code in TypeCodes(mask & SummonKinds))
        {
            if (code != SpSummonType || Language.NeedSpSummonString(GetLanguage(type))) return code;
        }
        return null;
    }

    private static IEnumerable<int> TypeCodes(int mask)
    {
        for (var code = NormalType; code <= LastType; code++)
        {
            if ((mask & 1 << code - FirstMainType) != 0) yield return code;
        }
    }

    private static IEnumerable<int> Bits(int mask, int count)
    {
        for (var bit = 0; bit < count; bit++)
        {
            if ((mask & 1 << bit) != 0) yield return bit;
        }
    }

    private static string OrUnknown(string text) => text == "" ? Unknown : text;
}
