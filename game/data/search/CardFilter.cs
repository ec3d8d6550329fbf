using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>
/// The conditions of the search filter: a list of numbers as <see cref="CardFilterEntry"/> orders them, and a pack.
/// Without a list only the pack counts.
/// </summary>
public sealed class CardFilter(IReadOnlyList<long>? filters, Banlist? banlist, string pack, CardTraits traits)
{
    /// <summary>The value of a limit that is not set.</summary>
    public const int NoLimit = -233;

    private const int Entries = (int)CardFilterEntry.YearTo + 1;

    /// <summary>A list that lets every card pass.</summary>
    public static List<long> NewList() =>
        [.. Enumerable.Range(0, Entries).Select(entry => entry < (int)CardFilterEntry.LevelFrom ? 0L : NoLimit)];

    public bool Passes(Card card)
    {
        if (pack != "" && pack != card.packFullName) return false;
        if (filters == null || filters.Count == 0) return true;
        return IsKind(card) && IsSpellTrapKind(card) && IsMonsterKind(card) && IsInPool(card) && HasMarkers(card)
            && (Is(CardFilterEntry.Category, 0) || Shares(CardFilterEntry.Category, card.Category))
            && IsWithinLimits(card) && IsAllowed(card) && HasTraits(card);
    }

    private long this[CardFilterEntry entry] => filters![(int)entry];

    private bool Is(CardFilterEntry entry, params ReadOnlySpan<long> values) => values.Contains(this[entry]);

    private bool Shares(CardFilterEntry entry, long mask) => this[entry].HasFlag(mask);

    private bool Has(CardFilterEntry entry, CardType bit) => this[entry].HasType(bit);

    private bool IsKind(Card card)
    {
        const CardFilterEntry entry = CardFilterEntry.Kind;
        if (Is(entry, 0)) return true;
        if (Has(entry, CardType.Spell) && card.HasType(CardType.Spell) || Has(entry, CardType.Trap) && card.HasType(CardType.Trap)) return true;
        // The speed format has fusion monsters that are ritual ones too.
        if (card.IsBlitzformCard() && Has(entry, CardType.Fusion) && !Has(entry, CardType.Ritual) && card.HasType(CardType.Ritual)) return false;
        return Shares(entry, card.Type) && (!Has(entry, CardType.Ritual) || card.HasType(CardType.Monster));
    }

    private bool IsSpellTrapKind(Card card)
    {
        const CardFilterEntry entry = CardFilterEntry.SpellTrap;
        if (Is(entry, 0)) return true;
        var (spell, trap) = (card.HasType(CardType.Spell), card.HasType(CardType.Trap));
        if (!spell && !trap) return false;
        return Has(entry, CardType.Spell) && card.Type == (int)CardType.Spell
            || Both(CardType.Field) || Both(CardType.Equip) || Both(CardType.QuickPlay) || Both(CardType.Counter)
            || spell && Both(CardType.Ritual)
            || spell && Has(entry, CardType.ContinuousSpell) && card.HasType(CardType.Continuous)
            || trap && Has(entry, CardType.ContinuousTrap) && card.HasType(CardType.Continuous)
            || trap && Has(entry, CardType.Trap) && !card.HasAnyType(CardType.Continuous, CardType.Counter);

        bool Both(CardType bit) => Has(entry, bit) && card.HasType(bit);
    }

    private bool IsMonsterKind(Card card)
    {
        var monster = card.HasType(CardType.Monster);
        return (Is(CardFilterEntry.Attribute, 0) || monster && Shares(CardFilterEntry.Attribute, card.Attribute))
            && (Is(CardFilterEntry.Race, 0) || monster && Shares(CardFilterEntry.Race, (uint)card.Race))
            && (Is(CardFilterEntry.MonsterKind, 0) || monster
                && (Shares(CardFilterEntry.MonsterKind, card.Type) || Has(CardFilterEntry.MonsterKind, CardType.NonEffect) && !card.HasType(CardType.Effect)));
    }

    private bool IsInPool(Card card)
    {
        const CardFilterEntry entry = CardFilterEntry.Pool;
        if (Is(entry, 0)) return true;
        var officialRelease = !Asks(CardPool.DIY) || !card.isPre && !card.IsBlitzformCard();
        var regions = card.Ot & (int)(CardPool.Kel | CardPool.Ves);
        return officialRelease && Shares(entry, card.Ot)
            || Asks(CardPool.Kel_Only) && regions == (int)CardPool.Kel
            || Asks(CardPool.Ves_Only) && regions == (int)CardPool.Ves
            || Asks(CardPool.Non_Only) && regions == (int)(CardPool.Kel | CardPool.Ves)
            || Asks(CardPool.PreRelease) && card.isPre
            || Asks(CardPool.Blitzform) && card.IsBlitzformCard();

        bool Asks(CardPool bit) => this[entry].InPool(bit);
    }

    private bool HasMarkers(Card card)
    {
        var wanted = this[CardFilterEntry.LinkMarkers] & 0x1FF;
        return Is(CardFilterEntry.LinkMarkers, 0) || card.HasType(CardType.Link) && (card.LinkMarker & wanted) == wanted;
    }

    private bool IsAllowed(Card card)
    {
        if (Is(CardFilterEntry.Limit, 0)) return true;
        // A card that the list does not name is in none of the four states.
        return banlist!.GetQuantity(card.Id) is >= 0 and <= 3 and var quantity && Shares(CardFilterEntry.Limit, 1 << quantity);
    }

    private bool HasTraits(Card card) =>
        (Is(CardFilterEntry.Rarity, 0, 7) || Shares(CardFilterEntry.Rarity, (long)traits.Rarity(card.Id)))
        && Either(CardFilterEntry.Cutin, traits.HasCutin, card)
        && Either(CardFilterEntry.Video, traits.HasVideo, card)
        && Either(CardFilterEntry.OverFrame, traits.HasOverFrame, card);

    /// <summary>True if the card fits an entry about a trait: 1 asks for cards with it, 2 for those without, 3 for both.</summary>
    private bool Either(CardFilterEntry entry, Func<int, bool> has, Card card) =>
        Is(entry, 0, 3) || this[entry] == (has(card.Id) ? 1 : 2);

    private bool IsWithinLimits(Card card)
    {
        var isMonster = card.HasType(CardType.Monster);
        return Within(CardFilterEntry.LevelFrom, isMonster ? card.Level : null)
            && Within(CardFilterEntry.AttackFrom, isMonster ? card.Attack : null)
            && Within(CardFilterEntry.DefenceFrom, isMonster && !card.HasType(CardType.Link) ? card.Defense : null)
            && Within(CardFilterEntry.ScaleFrom, card.HasType(CardType.Pendulum) ? card.LScale : null)
            && Within(CardFilterEntry.YearFrom, card.year)
            && (Is(CardFilterEntry.CreditFrom, NoLimit) && Is(CardFilterEntry.CreditTo, NoLimit) || Within(CardFilterEntry.CreditFrom, card.GetCredit()));
    }

    private bool Within(CardFilterEntry from, int? value) => JudgeInt((int)this[from], (int)this[from + 1], value);

    /// <summary>True if the value is within the limits. A single limit means exactly this value. A card without the value fits none.</summary>
    internal static bool JudgeInt(int min, int max, int? raw) => (min, max) switch
    {
        (NoLimit, NoLimit) => true,
        (NoLimit, _) => raw == max,
        (_, NoLimit) => raw == min,
        _ => raw >= min && raw <= max,
    };
}
