using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What cards are worth right now. Every value is read here, so that every continuous effect can have its say.</summary>
internal sealed class Values(EffectRegistry effects, Supposition supposition)
{
    /// <summary>What is being asked of effects about cards. Their scripts can ask for values on the way, and see the duel without these effects.</summary>
    private readonly List<(Effect Effect, Card Card)> asked = [];

    /// <summary>Cards that negate others, while it is asked whether they are negated themselves.</summary>
    private readonly List<Card> negators = [];

    public int BaseAttack(Card card) => Last(Change.SetBaseAttack, card, Math.Max(0, card.Printed.Attack));

    public int BaseDefence(Card card) => Last(Change.SetBaseDefence, card, Math.Max(0, card.Printed.Defense));

    public int Attack(Card card) => Math.Max(0, RawAttack(card));

    public int Defence(Card card) => card.Printed.Is(CardType.Link) ? 0 : Math.Max(0, RawDefence(card));

    /// <summary>0 for spells and traps, and for monsters that have a rank or a link rating instead.</summary>
    public int Level(Card card)
    {
        if (!card.IsMonster || card.Printed.Is(CardType.Xyz | CardType.Link)) return 0;
        return Math.Max(1, RawLevel(card));
    }

    /// <summary>The effects that add to one of the card's values now, each with the time when it began.</summary>
    public List<(Effect Addition, int Since)> AdditionsTo(Change value, Card card)
    {
        var additions = new List<(Effect, int)>();
        foreach (var effect in effects.ThatChange(value) ?? [])
            if (Applies(effect, card)) additions.Add((effect, effect.Since));
        return additions;
    }

    public int LeftScale(Card card) => Last(Change.SetScale, card, card.Printed.LScale);

    public int RightScale(Card card) => Last(Change.SetScale, card, card.Printed.RScale);

    /// <summary>The code that the card counts as beside its own; 0 for none.</summary>
    public int Alias(Card card) => Last(Change.SetCode, card, card.Printed.Alias);

    public CardType Type(Card card)
    {
        var type = TypeHere(card) | (CardType)Union(Change.AddType, card);
        return card.IsTrapMonster && (type & CardType.Normal) != 0 ? type & ~CardType.Effect : type;
    }

    public CardAttribute Attribute(Card card) => (CardAttribute)Last(Change.SetAttribute, card, (int)card.Printed.Attribute);

    public CardRace Race(Card card) => (CardRace)Last(Change.SetRace, card, (int)card.Printed.Race);

    /// <summary>Whether something protects the card from effects of the other one, which may be unknown, when this player uses them.</summary>
    public bool IsSafe(Change how, Card card, Card? source, int user)
    {
        if (effects.ThatChange(how) is not { Count: > 0 } list) return false;
        foreach (var effect in list)
            if (Applies(effect, card) && (effect.From is null || (source is not null && effect.From(source, user)))) return true;
        return false;
    }

    public bool IsUnaffected(Card card, Card? source, int user) => source != card && IsSafe(Change.Unaffected, card, source, user);

    /// <summary>
    /// Whether this attacker may not attack the monster. What says that about other monsters than its own acts on the attackers, which can be unaffected.
    /// </summary>
    public bool IsShielded(Card target, Card attacker)
    {
        if (effects.ThatChange(Change.CannotBeAttacked) is not { Count: > 0 } list) return false;
        foreach (var effect in list)
            if (Applies(effect, target) && (effect.AppliesTo is null || !IsUnaffected(attacker, effect.Source, effect.Owner))) return true;
        return false;
    }

    /// <summary>
    /// Whether an effect keeps the player from doing this with the card. It sees the field as if the leaving cards, such as material, had gone; what
    /// one of these forbids itself still holds.
    /// </summary>
    public bool Forbids(Change what, int player, Card card, CardGroup? leaving = null)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return false;
        foreach (var effect in list)
            if (IsAtWork(effect) && Concerns(effect, player) && !IsAsked(effect, card) && Bars(effect, card, player, leaving) && Holds(effect)) return true;
        return false;
    }

    /// <summary>Another pile than the one the card should go to; 0 for none.</summary>
    public int Detour(Card card) => Last(Change.GoesElsewhere, card, 0);

    public int LeavesFieldTo(Card card) => Last(Change.LeavesFieldTo, card, 0);

    /// <summary>What it costs to summon the card the normal way, or to set it.</summary>
    public int Tributes(Card card, bool isSet, int otherwise) => Last(isSet ? Change.SetTributesToSet : Change.SetTributes, card, otherwise);

    public int TributesOf(Card card) => Is(Change.CountsAsTwoTributes, card) ? 2 : 1;

    public int TributesOf(CardGroup cards)
    {
        var sum = 0;
        foreach (var card in cards) sum += TributesOf(card);
        return sum;
    }

    /// <summary>True if the card's effects are negated.</summary>
    public bool IsNegated(Card card) => card.Has(CardStatus.Disabled) || Is(Change.EffectsNegated, card);

    /// <summary>Whether any effect does this to the card.</summary>
    public bool Is(Change what, Card card) => FindEffect(what, card) is not null;

    public Effect? FindEffect(Change what, Card card)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return null;
        foreach (var effect in list)
            if (Applies(effect, card)) return effect;
        return null;
    }

    /// <summary>Whether any effect does this to the player.</summary>
    public bool Is(Change what, int player)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return false;
        foreach (var effect in list)
            if (Applies(effect, player)) return true;
        return false;
    }

    /// <summary>The value that the newest effect of this kind gives the player.</summary>
    public int Of(Change what, int player, int otherwise)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return otherwise;
        Effect? newest = null;
        foreach (var effect in list)
            if (effect.Since >= (newest?.Since ?? 0) && Applies(effect, player)) newest = effect;
        return newest is null ? otherwise : newest.Value!(newest.Card!);
    }

    /// <summary>What all effects of this kind give the player together.</summary>
    public int Sum(Change what, int player)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return 0;
        var sum = 0;
        foreach (var effect in list)
            if (Applies(effect, player)) sum += effect.Value!(effect.Card!);
        return sum;
    }

    public int Sum(Change what, Card card)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return 0;
        var sum = 0;
        foreach (var effect in list)
            if (Applies(effect, card)) sum += ValueOf(effect, card);
        return sum;
    }

    public int Greatest(Change what, Card card)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return 0;
        var greatest = 0;
        foreach (var effect in list)
            if (Applies(effect, card)) greatest = Math.Max(greatest, ValueOf(effect, card));
        return greatest;
    }

    // These may lie below what a card can have.
    private int RawAttack(Card card) => Total(Newest(Change.SetAttack, card), Change.AddAttack, card) ?? BaseAttack(card) + Sum(Change.AddAttack, card);

    private int RawDefence(Card card) => Total(Newest(Change.SetDefence, card), Change.AddDefence, card) ?? BaseDefence(card) + Sum(Change.AddDefence, card);

    private int RawLevel(Card card) => Total(Newest(Change.SetLevel, card), Change.AddLevel, card) ?? card.Printed.Level + Sum(Change.AddLevel, card);

    /// <summary>What an effect has set the value to, with all that was added since. Null if none has.</summary>
    private int? Total(Effect? setter, Change addition, Card card)
    {
        if (setter is null) return null;
        var total = ValueOf(setter, card);
        foreach (var effect in effects.ThatChange(addition) ?? [])
            if (setter.Outdated?.Contains((effect, effect.Since)) != true && Applies(effect, card)) total += ValueOf(effect, card);
        return total;
    }

    /// <summary>What the card is by itself where it lies.</summary>
    private static CardType TypeHere(Card card)
    {
        if (card.IsScale) return CardType.Spell | CardType.Pendulum;
        if (card.EquippedTo is not null) return CardType.Spell | CardType.Equip;
        if (card.IsAsleep) return (card.Printed.Type & ~CardType.Effect) | CardType.Normal;
        return card.IsTrapMonster ? card.Printed.Type | CardType.Monster | CardType.Effect : card.Printed.Type;
    }

    private int Last(Change what, Card card, int otherwise) => Newest(what, card) is { } effect ? ValueOf(effect, card) : otherwise;

    /// <summary>Of the effects that set this value of the card, the one that counts.</summary>
    private Effect? Newest(Change what, Card card)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return null;
        Effect? newest = null;
        foreach (var effect in list)
            if (effect.Since >= (newest?.Since ?? 0) && Applies(effect, card)) newest = effect;
        return newest;
    }

    private int Union(Change what, Card card)
    {
        if (effects.ThatChange(what) is not { Count: > 0 } list) return 0;
        var bits = 0;
        foreach (var effect in list)
            if (Applies(effect, card)) bits |= ValueOf(effect, card);
        return bits;
    }

    public bool Applies(Effect effect, Card card) =>
        (effect.AppliesTo is not null || effect.Card == card) && !IsAsked(effect, card) && IsAtWork(effect) && Fits(effect, card) && Holds(effect)
        && !IsWardedOff(effect, card) && !(Negates(effect) && IsOverruled(effect));

    private bool Applies(Effect effect, int player) => IsAtWork(effect) && Concerns(effect, player) && Holds(effect);

    private bool Fits(Effect effect, Card card)
    {
        if (effect.AppliesTo is null) return true;
        asked.Add((effect, card));
        var fits = effect.AppliesTo(card);
        asked.RemoveAt(asked.Count - 1);
        return fits;
    }

    private bool Bars(Effect effect, Card card, int player, CardGroup? leaving)
    {
        if (effect.Bars is null) return true;
        asked.Add((effect, card));
        var bars = effect.Bars(card, player);
        if (bars && leaving is { Count: > 0 })
        {
            var depth = supposition.Depth;
            foreach (var gone in leaving)
                if (gone.IsOnField && gone != card) supposition.Send(gone, CardLocation.Grave);
            bars = effect.Bars(card, player);
            supposition.UndoTo(depth);
        }
        asked.RemoveAt(asked.Count - 1);
        return bars;
    }

    /// <summary>Continuous effects do nothing to a card that is unaffected by them.</summary>
    private bool IsWardedOff(Effect effect, Card card)
    {
        if (effect.Changes == Change.Unaffected || effect.Card == card || effects.ThatChange(Change.Unaffected) is not { Count: > 0 }) return false;
        asked.Add((effect, card));
        var isWardedOff = IsUnaffected(card, effect.Source, effect.Owner);
        asked.RemoveAt(asked.Count - 1);
        return isWardedOff;
    }

    /// <summary>Whether a card that negates others is negated itself. Where they would negate each other, the one that was there first counts.</summary>
    private bool IsOverruled(Effect effect)
    {
        if (effect.Card is not { } card || effect.Range == 0) return false;
        var start = negators.IndexOf(card);
        if (start >= 0)
        {
            for (var i = start; i < negators.Count; i++)
                if (negators[i].OpenSince < card.OpenSince) return true;
            return false;
        }
        negators.Add(card);
        var isOverruled = Is(Change.EffectsNegated, card);
        negators.RemoveAt(negators.Count - 1);
        return isOverruled;
    }

    private int ValueOf(Effect effect, Card card)
    {
        asked.Add((effect, card));
        var value = effect.Value!(card);
        asked.RemoveAt(asked.Count - 1);
        return value;
    }

    /// <summary>
    /// True if the effect is already being asked about this card. While a negation is, all others count as such, or two would cancel each other.
    /// </summary>
    private bool IsAsked(Effect effect, Card card)
    {
        foreach (var question in asked)
            if (question.Card == card && (question.Effect == effect || (Negates(effect) && Negates(question.Effect)))) return true;
        return false;
    }

    private static bool Negates(Effect effect) => effect.Changes == Change.EffectsNegated;

    /// <summary>True if the effect's condition is met. It may ask for the very value that the effect changes; it gets the value without that effect.</summary>
    private static bool Holds(Effect effect)
    {
        if (effect.While is null) return true;
        if (effect.IsBeingChecked) return false;
        effect.IsBeingChecked = true;
        var holds = effect.While();
        effect.IsBeingChecked = false;
        return holds;
    }

    private static bool Concerns(Effect effect, int player) => (effect.Players >> (player ^ effect.Owner) & 1) != 0;

    /// <summary>Whether a card that negates others is negated itself is asked last, see <see cref="IsOverruled"/>.</summary>
    private bool IsAtWork(Effect effect)
    {
        if (effect.Card is not { } card || effect.Range == 0) return true;
        if (!card.IsIn(effect.Range) || card.IsCovered || card.Has(CardStatus.Unready)) return false;
        return !card.Has(CardStatus.Disabled) && !card.IsAsleep && (Negates(effect) || !Is(Change.EffectsNegated, card));
    }
}
