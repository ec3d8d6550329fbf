using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Ranks the opponent's cards.
public sealed partial class CreedmarkExecutor
{
    private static readonly int[] DangerousInGrave = [.. ThreatRanking.WorkFromGrave, LodgerWhoIsNeverIn];

    /// <summary>
    /// An enemy floodgate, dangerous or invincible monster, else an attacker with at least this attack; 0 stands for the bot's best attack, and -1 skips
    /// this last check.
    /// </summary>
    private ClientCard? GetProblematicEnemyMonster(int attack = 0, bool canBeTarget = false, bool ignoreCurrentDestroy = false)
    {
        var monsters = StrongestFirst(Enemy.GetMonsters().Where(card =>
            !(canBeTarget && card.IsShouldNotBeTarget()) && !(ignoreCurrentDestroy && currentDestroyCardList.Contains(card))));
        var known = monsters.FindAll(card => card.Data != null && card.IsFaceup());
        var threat = known.Find(CardExtension.IsFloodgate) ?? known.Find(CardExtension.IsMonsterDangerous) ?? known.Find(CardExtension.IsMonsterInvincible);
        if (threat != null || attack < 0) return threat;
        if (attack == 0) attack = Util.GetBestAttack(Bot);
        return monsters.Find(card => card.IsAttack() && card.GetDefensePower() >= Math.Max(attack, 1));
    }

    private List<ClientCard> GetProblematicEnemyCardList(bool canBeTarget = false, bool ignoreNormalSpell = false)
    {
        var monsters = StrongestFirst(Enemy.GetMonsters().Where(IsReachable));
        var faceup = monsters.FindAll(card => card.IsFaceup());
        var spells = Enemy.GetSpells().FindAll(card => card.IsFaceup());
        var list = faceup.Where(IsKnownFloodgate)
            .Union(ShuffleCardList(spells.Where(card => IsKnownFloodgate(card) && IsReachable(card))))
            .Union(faceup.Where(card => (IsOwnTurn || IsBattlePhase) && card.IsMonsterDangerous()))
            .Union(faceup.Where(CardExtension.IsMonsterInvincible))
            .Union(monsters.Where(card => CardQueries.IsBoss(card) && !(canBeTarget && card.IsShouldNotBeMonsterTarget())))
            .ToList();
        if (!ignoreNormalSpell) list.AddRange(ShuffleCardList(spells.Where(card => card.HasType(ThreatRanking.Lasting))));
        return list;

        bool IsReachable(ClientCard card) => !(canBeTarget && card.IsShouldNotBeTarget());
        static bool IsKnownFloodgate(ClientCard card) => card.Data != null && card.IsFloodgate();
    }

    private List<ClientCard> GetDangerousCardsInEnemyGrave() =>
    [
        .. Enemy.Graveyard.Where(card => card.IsMonster() && (card.HasSetcode(SetcodeDirgewright) || card.HasSetcode(Setcode219))),
        .. Enemy.Graveyard.Where(card => DangerousInGrave.Contains(card.Id)),
    ];

    /// <summary>All of the opponent's cards, the best target first. The Cuckoo hinders its controller, so it comes last or not at all.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(bool targetCuckooInTheVestry = false, bool ignoreCurrentDestroy = false)
    {
        var list = GetProblematicEnemyCardList(true);
        var faceup = FaceupEnemies.Except(list).Where(IsLeft).ToList();
        list.AddRange(StrongestFirst(faceup.Where(card => !card.IsCode(CuckooInTheVestry))));
        list.AddRange(ShuffleCardList(Enemy.GetSpells().Where(IsLeft)));
        list.AddRange(ShuffleCardList(FacedownMonsters(Enemy).Where(IsLeft)));
        if (targetCuckooInTheVestry) list.AddRange(faceup.Where(card => card.IsCode(CuckooInTheVestry)));
        return list;

        bool IsLeft(ClientCard card) => !(ignoreCurrentDestroy && currentDestroyCardList.Contains(card));
    }

    /// <summary>The enemy monsters to negate: first one that must not use its effect, then those whose effects are in the chain.</summary>
    private List<ClientCard> GetMonsterListForTargetNegate(bool canBeMonsterTarget = false, bool canBeTrapTarget = false)
    {
        return WouldBeNegated() ? [] : ThreatRanking.ToNegate(Duel, IsReachable);

        bool IsReachable(ClientCard card) =>
            !card.IsShouldNotBeTarget() && !(canBeMonsterTarget && card.IsShouldNotBeMonsterTarget())
            && !(canBeTrapTarget && card.IsShouldNotBeSpellTrapTarget()) && !currentNegateMonsterList.Contains(card);
    }
}
