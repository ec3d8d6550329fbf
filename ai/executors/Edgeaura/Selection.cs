using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Ranks the opponent's cards.
public sealed partial class EdgeauraExecutor
{
    private const CardType LastingTypes = CardType.Continuous | CardType.Equip | CardType.Field | CardType.Pendulum;

    /// <summary>The enemy's best monster, else its best spell or trap, else a card in its graveyard.</summary>
    [Contract] public ClientCard? GetBestEnemyCard(bool onlyFaceup, bool canBeTarget, bool checkGrave) =>
        GetBestEnemyMonster(onlyFaceup, canBeTarget) ?? GetBestEnemySpell(onlyFaceup, canBeTarget)
        ?? (checkGrave ? Enemy.GetGraveyardMonsters().MaxBy(card => card.Attack) ?? ShuffleCardList(Enemy.Graveyard).FirstOrDefault() : null);

    private static List<ClientCard> Reachable(List<ClientCard> cards, bool canBeTarget) => cards.FindAll(card => !(canBeTarget && card.IsShouldNotBeTarget()));

    private static List<ClientCard> Known(List<ClientCard> cards) => cards.FindAll(card => card.Data != null && card.IsFaceup());

    /// <summary>An enemy floodgate, dangerous or invincible monster, else an attacker with at least this attack; 0 stands for the bot's best attack.</summary>
    private ClientCard? GetProblematicEnemyMonster(int attack = 0, bool canBeTarget = false)
    {
        var monsters = StrongestFirst(Reachable(Enemy.GetMonsters(), canBeTarget));
        var known = Known(monsters);
        var power = attack == 0 ? Util.GetBestAttack(Bot) : attack;
        return known.Find(CardExtension.IsFloodgate) ?? known.Find(CardExtension.IsMonsterDangerous) ?? known.Find(CardExtension.IsMonsterInvincible)
            ?? monsters.Find(card => card.IsAttack() && card.GetDefensePower() >= power);
    }

    private List<ClientCard> GetProblematicEnemyCardList(bool canBeTarget, bool ignoreNormalSpell)
    {
        var monsters = StrongestFirst(Reachable(Enemy.GetMonsters(), canBeTarget));
        var known = Known(monsters);
        return
        [
            .. known.Where(CardExtension.IsFloodgate)
                .Union(ShuffleCardList(EnemyFloodgateSpells(canBeTarget)))
                .Union(IsOwnTurn || IsBattlePhase ? known.Where(CardExtension.IsMonsterDangerous) : [])
                .Union(known.Where(CardExtension.IsMonsterInvincible))
                .Union(monsters.Where(card => CardQueries.IsBoss(card) && !(canBeTarget && card.IsShouldNotBeMonsterTarget())))
                .Union(ignoreNormalSpell ? [] : ShuffleCardList(Enemy.GetSpells().Where(IsLasting))),
        ];
    }

    private static bool IsLasting(ClientCard card) => card.IsFaceup() && card.HasType(LastingTypes);

    private List<ClientCard> EnemyFloodgateSpells(bool canBeTarget) => Known(Reachable(Enemy.GetSpells(), canBeTarget)).FindAll(CardExtension.IsFloodgate);

    private ClientCard? GetBestEnemyMonster(bool onlyFaceup, bool canBeTarget) =>
        GetProblematicEnemyMonster(0, canBeTarget) ?? Enemy.MonsterZone.GetHighestAttackMonster(canBeTarget)
        ?? (onlyFaceup ? null : ShuffleCardList(Enemy.GetMonsters()).FirstOrDefault());

    private ClientCard? GetBestEnemySpell(bool onlyFaceup, bool canBeTarget)
    {
        var spells = Enemy.GetSpells().FindAll(card => !(card.IsFaceup() && card.IsCode(FairSharesAtClosingTime)));
        List<ClientCard>[] tiers = [EnemyFloodgateSpells(canBeTarget), spells.FindAll(IsLasting), onlyFaceup ? [] : spells];
        return ShuffleCardList(Array.Find(tiers, tier => tier.Count > 0) ?? []).FirstOrDefault();
    }

    /// <summary>All of the opponent's cards, the best target first.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(bool canBeTarget) =>
        ThreatRanking.Targets(GetProblematicEnemyCardList(canBeTarget, false), Enemy.GetMonsters(), Enemy.GetSpells());

    /// <summary>The enemy monsters to negate: first one that must not use its effect, then those whose effects are in the chain.</summary>
    private List<ClientCard> GetMonsterListForTargetNegate(bool canBeMonsterTarget, bool canBeTrapTarget)
    {
        return WouldBeNegated() ? [] : ThreatRanking.ToNegate(Duel, IsOpen);

        bool IsOpen(ClientCard card) =>
            !currentNegateMonsterList.Contains(card) && !card.IsShouldNotBeTarget()
            && !(canBeMonsterTarget && card.IsShouldNotBeMonsterTarget()) && !(canBeTrapTarget && card.IsShouldNotBeSpellTrapTarget());
    }

    private List<ClientCard> GetDangerousCardsInEnemyGrave(bool onlyMonster) =>
        Enemy.Graveyard.FindAll(card => (!onlyMonster || card.IsMonster()) && (card.HasSetcode(SetcodeDirgewright) || card.HasSetcode(SetcodeGloamward)));
}
