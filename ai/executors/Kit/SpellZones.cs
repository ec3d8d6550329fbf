using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Chooses among the bot's five spell and trap zones. Results are masks for <see cref="GameAI.SelectPlace"/>; 0 leaves the choice open.</summary>
internal static class SpellZones
{
    private const int Count = 5;

    /// <summary>The opposite zone in the same column.</summary>
    public static int Facing(int zone) => Count - 1 - zone;

    /// <summary>The index of a card among the five zones of a side, or -1.</summary>
    public static int IndexOf(ClientField side, ClientCard? card) => card == null ? -1 : Array.IndexOf(side.SpellZone, card, 0, Count);

    /// <summary>Adds the bot's column that faces this card, if the card was set in the enemy's zones: one from the hand negates no column.</summary>
    public static void RecordEnemyColumn(Duel duel, ClientCard? card, ICollection<int> columns)
    {
        if (card?.WasPlayedFromHand == false && IndexOf(duel.Fields[1], card) is >= 0 and var zone) columns.Add(Facing(zone));
    }

    /// <summary>
    /// A random free zone outside <paramref name="reserved"/>. With <paramref name="avoidNegation"/>, cards from the hand avoid negated columns, and
    /// zones that face a set card come last while the bot has a monster that could be negated.
    /// </summary>
    public static int Choose(Duel duel, ClientCard? card, bool avoidNegation, ICollection<int> negatedColumns, ICollection<int>? reserved = null)
    {
        var (bot, enemy) = (duel.Fields[0], duel.Fields[1]);
        var zones = Shuffles.BySwaps(
            [.. Enumerable.Range(0, Count).Where(zone => IsOpen(bot, zone, card, avoidNegation, negatedColumns) && reserved?.Contains(zone) != true)]);
        if (avoidNegation && bot.GetMonsters().Any(monster => monster.IsFaceup() && !monster.IsDisabled()))
            zones = [.. zones.OrderBy(zone => enemy.SpellZone[Facing(zone)]?.IsFacedown() == true)];
        return MaskOf(zones.Take(1));
    }

    /// <summary>A random free zone, whatever it faces. With <paramref name="avoidNegation"/>, cards from the hand avoid negated columns.</summary>
    public static int ChooseAny(ClientField bot, ClientCard? card, bool avoidNegation, ICollection<int> negatedColumns) =>
        MaskOf(Shuffles.Fair([.. Enumerable.Range(0, Count)]).Where(zone => IsOpen(bot, zone, card, avoidNegation, negatedColumns)).Take(1));

    /// <summary>The bot's free zones that face a face-up enemy card, where a trap that negates its column should be set.</summary>
    public static List<int> FacingFaceup(Duel duel) =>
    [
        .. Enumerable.Range(0, Count).Select(Facing)
            .Where(zone => duel.Fields[0].SpellZone[zone] == null && duel.Fields[1].SpellZone[Facing(zone)]?.IsFaceup() == true),
    ];

    /// <summary>The zone for setting a trap or quick-play spell. Zones that face face-up cards are kept for a column negation in the hand.</summary>
    public static int ChooseForSet(Duel duel, ClientCard card)
    {
        const int negation = DefaultExecutor._CardId.AFingerOnTheLips;
        if (!duel.Fields[0].HasInHand(negation)) return Choose(duel, card, false, []);
        return card.IsCode(negation) ? MaskOf(FacingFaceup(duel)) : Choose(duel, card, false, [], FacingFaceup(duel));
    }

    /// <summary>Pre-loads a zone for setting a trap or quick-play spell. Other spells are set only if they must be, and only one copy.</summary>
    public static bool Set(GameAI ai, ClientCard card)
    {
        var isFast = card.HasType(CardType.Trap | CardType.QuickPlay);
        if (!isFast && (!card.IsSpell() || ai.Duel.Fields[0].HasInSpellZone(card.Id) || !MustSetSpellsFirst(ai.Duel))) return false;
        ai.SelectPlace(isFast ? ChooseForSet(ai.Duel, card) : Choose(ai.Duel, card, false, []));
        return true;
    }

    /// <summary>True if a card on either field allows spells to be activated only after they were set.</summary>
    public static bool MustSetSpellsFirst(Duel duel) =>
        duel.Fields.Any(side => side.HasInSpellZone(DefaultExecutor._CardId.NoWordsAfterCurfew, notDisabled: true));

    public static int MaskOf(IEnumerable<int> zones) => zones.Aggregate(0, (mask, zone) => mask | 1 << zone);

    private static bool IsOpen(ClientField bot, int zone, ClientCard? card, bool avoidNegation, ICollection<int> negatedColumns) =>
        bot.SpellZone[zone] == null && !(avoidNegation && card?.Location == CardLocation.Hand && negatedColumns.Contains(zone));
}
