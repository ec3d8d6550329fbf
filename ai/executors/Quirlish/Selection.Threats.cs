using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which of the opponent's cards to remove, and whether one of the bot's would be negated. "selfType" is the kind of card that targets.
public sealed partial class QuirlishExecutor
{
    private const int SetcodeDirgewright = 283, Setcode219 = 219, SetcodeFalcryne = 413, Setcode6 = 6, SetcodeAerolance = 277;
    private const CardType Permanent = CardType.Continuous | CardType.Field | CardType.Pendulum;

    private static readonly int[] NeverNegated = [58699500, 20343502, 19403423];
    private static readonly int[] GraveyardSets = [SetcodeDirgewright, Setcode219, SetcodeFalcryne, Setcode6, SetcodeAerolance];
    private static readonly int[] GraveyardThreats = [.. ThreatRanking.WorkFromGrave, 32731036];

    private static ClientCard? AnyOf(List<ClientCard> cards) => Shuffles.Fair(cards).FirstOrDefault();

    private static bool IsExtraDeckThreat(ClientCard card) =>
        card.HasType(CardType.Fusion | CardType.Synchro | CardType.Xyz) || LinkMaterialSearch.LinkValOf(card) >= 2;

    private bool IsOpenToRemoval(ClientCard card, bool canBeTarget, CardType selfType) =>
        CardQueries.CanBeTargeted(card, canBeTarget, selfType) && !currentDestroyCardList.Contains(card);

    private ClientCard? GetProblematicEnemyMonster(bool canBeTarget = false)
    {
        var monsters = StrongestFirst(Enemy.GetMonsters().Where(card => IsOpenToRemoval(card, canBeTarget, 0)));
        var faceup = monsters.FindAll(card => card.IsFaceup());
        var bestAttack = Math.Max(1, Util.GetBestAttack(Bot));
        return faceup.Find(CardExtension.IsFloodgate)
            ?? faceup.Find(CardExtension.IsMonsterDangerous)
            ?? faceup.Find(CardExtension.IsMonsterInvincible)
            ?? monsters.Find(card => card.Data != null && card.EquipCards.Count > 0)
            ?? monsters.Find(IsExtraDeckThreat)
            ?? monsters.Find(card => card.IsAttack() && card.GetDefensePower() >= bestAttack);
    }

    /// <summary>Lists the threats that can be targeted, the most urgent first.</summary>
    private List<ClientCard> GetProblematicEnemyCardList(CardType selfType)
    {
        var monsters = StrongestFirst(Enemy.GetMonsters().Where(card => IsOpenToRemoval(card, true, selfType)));
        var faceup = monsters.FindAll(card => card.IsFaceup());
        var spells = Enemy.GetSpells().FindAll(card => card.IsFaceup() && IsOpenToRemoval(card, true, selfType));
        return
        [
            .. faceup.Where(CardExtension.IsFloodgate)
                .Union(ShuffleList(spells.Where(CardExtension.IsFloodgate)))
                .Union(faceup.Where(card => (IsOwnTurn || IsBattlePhase) && card.IsMonsterDangerous()))
                .Union(faceup.Where(CardExtension.IsMonsterInvincible))
                .Union(monsters.Where(IsExtraDeckThreat))
                .Union(ShuffleList(spells.Where(card => card.HasType(ThreatRanking.Lasting) && !card.IsCode(ThreatRanking.NotToDestroy)))),
        ];
    }

    /// <summary>Lists the opponent's cards that this chain does not remove already, the threats first.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(CardType selfType)
    {
        var (monsters, spells) = (Enemy.GetMonsters().Except(currentDestroyCardList), Enemy.GetSpells().Except(currentDestroyCardList));
        return ThreatRanking.Targets(GetProblematicEnemyCardList(selfType), monsters, spells);
    }

    private List<ClientCard> GetMonsterListForTargetNegate()
    {
        if (WouldBeNegated()) return [];
        var aboutToAct = FaceupEnemies.Where(card => card.IsMonsterShouldBeDisabledBeforeItUseEffect() && !card.IsShouldNotBeTarget());
        var acting = Duel.CurrentChain.Where(ThreatRanking.IsWorkingEnemyMonster);
        return [.. aboutToAct.Except(currentNegateCardList).Take(1), .. acting.Except(currentNegateCardList)];
    }

    private ClientCard? GetBestEnemyMonster(bool onlyFaceup = false) =>
        GetProblematicEnemyMonster(true) ?? Enemy.MonsterZone.GetHighestAttackMonster(true) ?? (onlyFaceup ? null : AnyOf(Enemy.GetMonsters()));

    private ClientCard? GetBestEnemySpell()
    {
        var spells = Enemy.GetSpells().FindAll(card => !(card.IsFaceup() && card.IsCode(FairSharesAtClosingTime)));
        return AnyOf(Enemy.GetSpells().FindAll(card => card.IsFaceup() && card.IsFloodgate() && !card.IsShouldNotBeTarget()))
            ?? AnyOf(spells.FindAll(card => card.IsFaceup() && card.HasType(Permanent)))
            ?? AnyOf(spells);
    }

    private ClientCard? GetBestEnemyCard() => GetBestEnemyMonster() ?? GetBestEnemySpell();

    private List<ClientCard> GetDangerousCardsInEnemyGrave(bool onlyMonster = false) =>
    [
        .. Enemy.Graveyard.Where(card => (!onlyMonster || card.IsMonster()) && GraveyardSets.Any(card.HasSetcode)),
        .. Enemy.Graveyard.Where(card => GraveyardThreats.Contains(card.Id)),
    ];

    private bool IsAhead() => GetProblematicEnemyMonster() == null && FaceupMonsters.Count > 0;

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card, negatedColumns);

    private bool WouldBeNegated() => DefaultCheckWhetherCardIsNegated(Card) || Negation.IsNegatedInPlace(Duel, Card);

    private bool ShouldNegateLastLink()
    {
        if (Util.GetLastChainCard() is not { Controller: 1 } last || NeverNegated.Contains(last.Id)) return false;
        if (IsLeavingAeonward(last)) return false;
        return !DefaultCheckWhetherCardIsNegated(last) && !(Duel.Turn == 1 && last.IsCode(MothAtTheWindow));
    }
}
