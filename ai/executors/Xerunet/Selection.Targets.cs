using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;

namespace Auton.Game.AI.Decks;

// The opponent's cards, in the order in which they should be removed or negated.
public sealed partial class XerunetExecutor
{
    private const int KorvathWhoComesUninvited = 68468459;

    private bool IsUnhandled(ClientCard card, bool ignore = true) => !(ignore && currentNegateCardList.Contains(card));

    /// <summary>
    /// Finds the opponent's worst monster. A negative <paramref name="attack"/> ignores those that are merely strong; 0 means the bot's best attack.
    /// </summary>
    private ClientCard? GetProblematicEnemyMonster(int attack, bool canBeTarget, bool ignoreCurrentDestroy, CardType selfType)
    {
        var found = ThreatRanking.WorstMonster(Duel, IsOpen)
            ?? Enemy.GetMonsters().Find(card =>
                card.IsCode(KorvathWhoComesUninvited) && !card.IsDisabled() && IsUnhandled(card) && Duel.CurrentChain.Contains(card));
        if (found != null || attack < 0) return found;

        if (attack == 0) attack = GetBotBestPower(false);
        return Enemy.GetMonsters().Where(card => card.IsAttack() && card.Attack >= Math.Max(attack, 1) && IsOpen(card)).MaxBy(card => card.Attack);

        bool IsOpen(ClientCard card) => IsUnhandled(card, ignoreCurrentDestroy) && CardQueries.CanBeTargeted(card, canBeTarget, selfType);
    }

    private List<ClientCard> GetProblematicEnemyCardList(bool canBeTarget, bool ignoreSpells, CardType selfType)
    {
        var result = ThreatRanking.Urgent(Duel, IsOpen);
        if (!ignoreSpells) result.AddRange(ThreatRanking.FaceupSpells(Duel, card => card.HasType(ThreatRanking.Lasting) && IsOpen(card)));
        return result;

        bool IsOpen(ClientCard card) => IsUnhandled(card) && CardQueries.CanBeTargeted(card, canBeTarget, selfType);
    }

    private List<ClientCard> GetNormalEnemyTargetList(bool canBeTarget, bool ignoreCurrentDestroy, CardType selfType, bool forNegate = false)
    {
        var monsters = Enemy.GetMonsters().Where(card =>
            IsUnhandled(card, ignoreCurrentDestroy) && (!forNegate || (card.IsFaceup() && !card.IsDisabled() && card.HasType(CardType.Effect))));
        var setSpells = Enemy.GetSpells().Where(card => card.IsFacedown() && IsUnhandled(card, ignoreCurrentDestroy));
        return ThreatRanking.Targets(GetProblematicEnemyCardList(canBeTarget, false, selfType), monsters, setSpells, enemyPlaceThisTurn);
    }

    private List<ClientCard> GetNormalEnemySpellTargetList(bool ignoreCurrentDestroy = false) =>
        GetNormalEnemyTargetList(true, ignoreCurrentDestroy, CardType.Monster)
            .FindAll(card => card.HasType(CardType.Spell | CardType.Trap) || card.Location == CardLocation.SpellZone);

    private List<ClientCard> GetMonsterListForTargetNegate()
    {
        if (IsNegated) return [];
        var threats = Enemy.GetMonsters().Where(card =>
            card.Data != null && card.IsMonsterShouldBeDisabledBeforeItUseEffect() && card.IsFaceup() && !card.IsShouldNotBeTarget() && IsOpen(card));
        var chained = Duel.CurrentChain.Where(card =>
            card is { Location: CardLocation.MonsterZone, Controller: 1 } && !card.IsDisabled() && IsOpen(card) && !(card.IsDefense() && IsBadgerAsleep()));
        return [.. threats.Take(1), .. chained];

        bool IsOpen(ClientCard card) => CardQueries.CanBeTargeted(card, true, CardType.Trap) && IsUnhandled(card);
    }

    /// <summary>Lists the targets of the Night Porter's first effect: the field, then the graveyard.</summary>
    private List<ClientCard> PorterTargets() =>
    [
        .. GetProblematicEnemyCardList(true, false, CardType.Monster),
        .. GetNormalEnemyTargetList(true, true, CardType.Monster),
        .. StrongestFirst(Enemy.GetGraveyardMonsters()),
        .. Enemy.Graveyard.Where(card => !card.IsMonster()),
    ];

    /// <summary>Lists the opponent's cards in the current chain that the Cave-In should negate.</summary>
    private IEnumerable<ClientCard> CaveInChainTargets() => Duel.CurrentChain.Where(card =>
        card.Controller == 1 && card.IsOnField() && CanBeNegatedBySpell(card) && IsUnhandled(card) && CheckCardShouldNegate(card));

    private static bool CanBeNegatedBySpell(ClientCard card) => card.IsFaceup() && !card.IsDisabled() && CardQueries.CanBeTargeted(card, true, CardType.Spell);
}
