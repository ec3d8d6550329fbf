using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Small questions about cards that several decks ask in the same way.</summary>
internal static class CardQueries
{
    private static readonly int[] GraveyardLocks = [94853057, 61528025, DefaultExecutor._CardId.WindThatKeepsTheDead, 81674782, 48626373, 58481572];

    public static int TotalAttack(IEnumerable<ClientCard?> cards) => cards.Sum(card => card?.Attack ?? 0);

    /// <summary>Whether a card of type <paramref name="by"/> may target it. True without a card, or when the effect does not target.</summary>
    public static bool CanBeTargeted(ClientCard? card, bool targets, CardType by)
    {
        if (card == null || !targets) return true;
        if (card.IsShouldNotBeTarget() || (by.HasFlag(CardType.Monster) && card.IsShouldNotBeMonsterTarget())) return false;
        var isProtected = card.IsShouldNotBeSpellTrapTarget();
        return !(isProtected && (by.HasFlag(CardType.Spell) || (by.HasFlag(CardType.Trap) && !card.IsDisabled())));
    }

    public static bool IsOpenToMonsters(ClientCard card) => !card.IsShouldNotBeTarget() && !card.IsShouldNotBeMonsterTarget();

    public static bool IsOpenToTraps(ClientCard card) => !card.IsShouldNotBeTarget() && !card.IsShouldNotBeSpellTrapTarget();

    /// <summary>A monster that took several cards to summon.</summary>
    public static bool IsBoss(ClientCard card) =>
        card.HasType(CardType.Fusion | CardType.Ritual | CardType.Synchro | CardType.Xyz) || (card.HasType(CardType.Link) && card.LinkCount >= 2);

    /// <summary>Whether a card on either field banishes what would go to the graveyard.</summary>
    public static bool IsGraveyardLocked(Duel duel) => duel.Fields.Any(side =>
        side.HasInMonstersZone(GraveyardLocks, notDisabled: true, faceUp: true) || side.HasInSpellZone(GraveyardLocks, notDisabled: true, faceUp: true));

    /// <summary>Walks a table of preferences and returns the first offered card whose row applies.</summary>
    public static ClientCard? FirstOffered(IList<ClientCard> cards, params (int Code, Func<bool> Applies)[] table) =>
        table.Select(row => cards.FirstOrDefault(card => card.IsCode(row.Code)) is { } card && row.Applies() ? card : null)
            .FirstOrDefault(card => card != null);

    /// <summary>For position prompts: a monster with at most 1000 printed attack belongs in defense.</summary>
    public static bool IsWeak(int code) => NamedCard.Get(code) is { Attack: <= 1000 };
}
