using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Common queries on cards that several decks use.</summary>
internal static class CardQueries
{
    private static readonly int[] GraveyardLocks = [94853057, 61528025, DefaultExecutor._CardId.WindThatKeepsTheDead, 81674782, 48626373, 58481572];

    public static int TotalAttack(IEnumerable<ClientCard?> cards) => cards.Sum(card => card?.Attack ?? 0);

    /// <summary>True if a card of type <paramref name="by"/> can target this card. Also true if the card is null or the effect does not target.</summary>
    public static bool CanBeTargeted(ClientCard? card, bool targets, CardType by)
    {
        if (card == null || !targets) return true;
        if (card.IsShouldNotBeTarget() || (by.HasFlag(CardType.Monster) && card.IsShouldNotBeMonsterTarget())) return false;
        var isProtected = card.IsShouldNotBeSpellTrapTarget();
        return !(isProtected && (by.HasFlag(CardType.Spell) || (by.HasFlag(CardType.Trap) && !card.IsDisabled())));
    }

    public static bool IsOpenToMonsters(ClientCard card) => !card.IsShouldNotBeTarget() && !card.IsShouldNotBeMonsterTarget();

    /// <summary>True if a monster's effect can target this monster and turn it to defense.</summary>
    public static bool CanBeTurned(ClientCard card) => card.IsAttack() && !card.HasType(CardType.Link) && IsOpenToMonsters(card);

    public static bool IsOpenToTraps(ClientCard card) => !card.IsShouldNotBeTarget() && !card.IsShouldNotBeSpellTrapTarget();

    /// <summary>True if the monster took several cards to summon.</summary>
    public static bool IsBoss(ClientCard card) =>
        card.HasType(CardType.Fusion | CardType.Ritual | CardType.Synchro | CardType.Xyz) || (card.HasType(CardType.Link) && card.LinkCount >= 2);

    /// <summary>True if a card on either field banishes the cards that would go to the graveyard.</summary>
    public static bool IsGraveyardLocked(Duel duel) => duel.Fields.Any(side =>
        side.HasInMonstersZone(GraveyardLocks, notDisabled: true, faceUp: true) || side.HasInSpellZone(GraveyardLocks, notDisabled: true, faceUp: true));

    /// <summary>The first offered card whose row in a table of preferences applies, or null.</summary>
    public static ClientCard? FirstOffered(IList<ClientCard> cards, params (int Code, Func<bool> Applies)[] table) =>
        table.Select(row => cards.FirstOrDefault(card => card.IsCode(row.Code)) is { } card && row.Applies() ? card : null)
            .FirstOrDefault(card => card != null);

    /// <summary>True if the monster has at most 1000 printed attack and should be summoned in defense.</summary>
    public static bool IsWeak(int code) => NamedCard.Get(code) is { Attack: <= 1000 };
}
