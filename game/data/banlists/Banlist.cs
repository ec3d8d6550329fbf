using System.Numerics;

namespace Corvane3.Duel.ArcanSharp;

/// <summary>
/// How many copies of each card a deck may hold, and in the credit format what each card costs.
/// Duel servers name a list by its hash, so that must come out alike everywhere.
/// </summary>
public sealed class Banlist
{
    private const int NoLimit = 999;

    private readonly List<int>[] byQuantity = [[], [], [], []];
    private readonly Dictionary<int, int> quantities = [];

    [Contract] public IReadOnlyList<int> BannedIds => byQuantity[0];
    [Contract] public IReadOnlyList<int> LimitedIds => byQuantity[1];
    [Contract] public IReadOnlyList<int> SemiLimitedIds => byQuantity[2];
    [Contract] public IReadOnlyList<int> UnlimitedIds => byQuantity[3];

    /// <summary>When set, a card that the list does not name is forbidden.</summary>
    public bool WhitelistOnly { get; private set; }

    public uint Hash { get; private set; } = 0x7DFCEE6A;

    public string Name { get; set; } = "";

    public bool isCredit { get; private set; }

    /// <summary>The first key is the one that a deck's credits are counted by.</summary>
    public OrderedDictionary<string, uint>? CreditLimits { get; private set; }

    public Dictionary<int, Dictionary<string, int>>? CardCredits { get; private set; }

    public void Add(int cardId, int quantity)
    {
        if (quantity is < 0 or > 3) return;
        byQuantity[quantity].Add(cardId);
        // The strictest line about a card counts.
        quantities[cardId] = Math.Min(quantity, quantities.GetValueOrDefault(cardId, quantity));
        var code = (uint)cardId;
        Hash ^= BitOperations.RotateLeft(code, 18) ^ BitOperations.RotateLeft(code, 27 + quantity);
    }

    public void EnableWhitelistMode()
    {
        if (WhitelistOnly) return;
        WhitelistOnly = true;
        Hash ^= 0x0F0F0F0F;
    }

    public void AddCreditLimit(string key, uint limit)
    {
        CreditLimits ??= [];
        if (!CreditLimits.TryAdd(key, limit)) return;
        isCredit = true;
        Hash ^= BitOperations.RotateLeft(limit, 9) ^ BitOperations.RotateLeft(CreditHash(key), 18) ^ 0x221A922A;
    }

    public void AddCardCredit(int cardId, string key, int value)
    {
        CardCredits ??= [];
        if (!CardCredits.TryGetValue(cardId, out var credits)) CardCredits[cardId] = credits = [];
        credits[key] = value;
        isCredit = true;
        Hash ^= BitOperations.RotateLeft((uint)value, 27) ^ BitOperations.RotateLeft((uint)cardId, 18) ^ BitOperations.RotateLeft(CreditHash(key), 9);
    }

    /// <summary>Returns the FNV-1a hash over the low byte of each character.</summary>
    public static uint CreditHash(string s)
    {
        var hash = 0x811C9DC5u;
        foreach (var character in s) hash = (hash ^ (character & 0xFFu)) * 16777619;
        return hash;
    }

    /// <summary>Copies allowed of a card and all its prints together; 999 when the list says nothing.</summary>
    public int GetQuantity(int cardId)
    {
        var alias = CardsManager.Find(cardId)?.Alias ?? 0;
        var code = alias != 0 ? alias : cardId;
        return quantities.TryGetValue(code, out var quantity) ? quantity : WhitelistOnly ? 0 : NoLimit;
    }

    public bool IsCreditBanlist() => CreditLimits is { Count: > 0 } && CardCredits is { Count: > 0 };

    public int GetCredit(int cardId) => IsCreditBanlist() ? GetCredit(cardId, CreditLimits!.GetAt(0).Key) : 0;

    public int GetCredit(int code, string creditKey)
    {
        if (!IsCreditBanlist()) return 0;
        return Own(code) ?? Own(CardsManager.GetAlias(code)) ?? 0;

        int? Own(int card) =>
            CardCredits!.TryGetValue(card, out var credits) && credits.TryGetValue(creditKey, out var credit) ? credit : null;
    }

    public bool CostsTooMuch(IReadOnlyCollection<int> cards) => FindExcess(cards) is not null;

    /// <summary>What the cards cost where that is too much, and what they may cost there. A list may have several limits.</summary>
    public (int Cost, uint Limit)? FindExcess(IReadOnlyCollection<int> cards)
    {
        foreach (var (key, limit) in CreditLimits ?? [])
            if (cards.Sum(code => GetCredit(code, key)) is var cost && cost > limit) return (cost, limit);
        return null;
    }

    /// <summary>"X" for a card that is banned under this very code.</summary>
    public string GetCreditString(int code) =>
        quantities.GetValueOrDefault(code, NoLimit) == 0 ? "X" : GetCredit(code).ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Returns red, green, blue and opacity from 0 to 1.</summary>
    public Vector4 GetCreditColor(int credit)
    {
        if (MainLimit is not { } limit) return CreditColors.Red;
        if (credit < 0 || credit > limit) return CreditColors.Red;
        if (credit == 0) return CreditColors.Gray;
        if (credit <= limit / 10) return CreditColors.Green;
        return credit <= limit / 2 ? CreditColors.Yellow : CreditColors.Magenta;
    }

    /// <summary>The color of a whole deck's credits.</summary>
    public Vector4 GetCreditLimitColor(int credits) => credits <= MainLimit ? CreditColors.White : CreditColors.Red;

    /// <summary>What a deck may cost at most; null if that does not matter.</summary>
    public uint? MainLimit => isCredit && CreditLimits is { Count: > 0 } limits ? limits.GetAt(0).Value : null;

    private static class CreditColors
    {
        public static readonly Vector4 White = Vector4.One;
        public static readonly Vector4 Red = new(1, 0, 0, 1);
        public static readonly Vector4 Green = new(0, 1, 0, 1);
        public static readonly Vector4 Yellow = new(1, 0.92156863f, 0.015686275f, 1);
        public static readonly Vector4 Magenta = new(1, 0, 1, 1);
        public static readonly Vector4 Gray = new(0.5f, 0.5f, 0.5f, 1);
    }
}
