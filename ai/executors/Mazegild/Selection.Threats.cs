using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which of the opponent's cards to negate or remove. "selfType" is the kind of card that would target them.
public sealed partial class MazegildExecutor
{
    private static readonly int[] NeverNegated = [58699500, 20343502];

    private static readonly int[] NeverTrapTargets =
        [72144675, 86188410, 41589166, 11443677, 72566043, 1688285, 59071624, 6511113, 48183890, 952523, 22423493, 73639099];

    private bool HasProblem => GetProblematicEnemyCardList().Count > 0;
    private bool HasProblemToTarget => GetProblematicEnemyCardList(true, CardType.Monster).Count > 0;

    private static bool IsMonsterTarget(ClientCard card) => CardQueries.CanBeTargeted(card, true, CardType.Monster);

    private static bool CanTarget(ClientCard card, bool canBeTarget, CardType selfType) =>
        CardQueries.CanBeTargeted(card, canBeTarget, selfType)
        && !(canBeTarget && selfType.HasFlag(CardType.Trap) && IsSafeFromTraps(card));

    private static bool IsSafeFromTraps(ClientCard card) => card.IsShouldNotBeSpellTrapTarget() || (!card.IsDisabled() && NeverTrapTargets.Contains(card.Id));

    /// <summary>True if no effect of this chain targets the card yet.</summary>
    private bool IsUnclaimed(ClientCard card) => !currentDestroyCardList.Contains(card);

    private Func<ClientCard, bool> Reachable(bool canBeTarget, bool ignoreCurrentDestroy, CardType selfType) =>
        card => CanTarget(card, canBeTarget, selfType) && (!ignoreCurrentDestroy || IsUnclaimed(card));

    /// <summary>
    /// Finds the opponent's worst monster. A negative <paramref name="attack"/> ignores those that are merely strong; 0 means the bot's best attack.
    /// </summary>
    private ClientCard? GetProblematicEnemyMonster(int attack, bool canBeTarget = false, bool ignoreCurrentDestroy = false, CardType selfType = 0)
    {
        var isReachable = Reachable(canBeTarget, ignoreCurrentDestroy, selfType);
        return ThreatRanking.WorstMonster(Duel, isReachable) ?? (attack < 0 ? null : ThreatRanking.StrongAttacker(Util, isReachable, attack));
    }

    /// <summary>Lists the opponent's threats, the most urgent first, without those that this chain already handles.</summary>
    private List<ClientCard> GetProblematicEnemyCardList(bool canBeTarget = false, CardType selfType = 0) =>
        ThreatRanking.Problems(Duel, Reachable(canBeTarget, true, selfType));

    /// <summary>Finds the best enemy monster to target, without those that this chain already handles.</summary>
    private ClientCard? GetBestEnemyMonster()
    {
        List<ClientCard> open = [.. Enemy.GetMonsters().Where(Reachable(true, true, 0))];
        return GetProblematicEnemyMonster(0, true, true) ?? open.GetHighestAttackMonster() ?? ShuffleList(open).FirstOrDefault();
    }

    private List<ClientCard> GetDangerousCardsInEnemyGrave() =>
        ThreatRanking.InGraveyard(Duel, onlyMonster: false, SetcodeDirgewright, SetcodeHollowguard, SetcodeFalcryne);

    /// <summary>Lists the opponent's cards as targets, the best first, without those that this chain already handles.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(CardType selfType) => ThreatRanking.Targets(
        GetProblematicEnemyCardList(true, selfType), Enemy.GetMonsters().Where(Reachable(true, true, selfType)),
        Enemy.GetSpells().Where(IsUnclaimed), enemySetThisTurn);

    private List<ClientCard> GetMonsterListForTargetNegate(CardType selfType)
    {
        return IsNegated ? [] : ThreatRanking.ToNegate(Duel, IsOpen);

        bool IsOpen(ClientCard card) => CanTarget(card, true, selfType) && !currentNegateMonsterList.Contains(card);
    }

    /// <summary>Lists the attackers that would beat the bot's best monster, as targets for a trap. Empty outside the opponent's battle phase.</summary>
    private List<ClientCard> AttackersToStop()
    {
        if (!IsEnemyTurn || !IsBattlePhase) return [];
        var best = Util.GetBestPower(Bot);
        return StrongestFirst(FaceupEnemies.Where(card =>
            card.Attack >= best && IsUnclaimed(card) && CardQueries.IsOpenToTraps(card)));
    }

    /// <summary>
    /// Lists what the Dowager, who does not target, may destroy: threats, monsters that match the bot's weakest attacker, then spells and traps.
    /// </summary>
    private List<ClientCard> DowagerVictims(bool onlySetSpells)
    {
        var weakest = Util.GetWorstBotMonster(true)?.Attack ?? 0;
        var threats = GetProblematicEnemyCardList();
        return
        [
            .. threats,
            .. StrongestFirst(FaceupEnemies.Except(threats).Where(card => card.GetDefensePower() >= weakest && IsUnclaimed(card))),
            .. ShuffleList(Enemy.GetSpells().Where(card => IsUnclaimed(card) && (!onlySetSpells || card.IsFacedown()))),
        ];
    }

    private bool ShouldNegateLastLink() =>
        Util.GetLastChainCard() is { Controller: 1 } last
        && !IsLeavingAeonward(last)
        && !NeverNegated.Contains(last.Id);

    private bool IsEnemyMothInChain() => HasChained(1, MothAtTheWindow);

    private bool HasChained(int player, params int[] ids) => Duel.CurrentChain.Exists(card => card.Controller == player && card.IsCode(ids));
}
