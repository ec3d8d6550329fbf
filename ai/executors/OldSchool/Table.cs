namespace Auton.Game.AI.Decks;

/// <summary>Removes the opponent's cards with spells and attacks with monsters that have no effects.</summary>
[Deck("OldSchool", "AI_OldSchool", DeckAttribute.Easy)]
public sealed class OldSchoolExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int BarnLiftingSquall = 19613556;
        public const int NightWithoutStars = 53129443;
        public const int TheSkySplits = 12580477;
        public const int TroubleAtTheFord = 26412047;
        public const int BootsOffAtTheDoor = 66788016;
        public const int RingOfColdStones = 72302403;
        public const int TwoAtATimeThroughTheGate = 43422537;
        public const int TheDogsKnewFirst = 44095762;
        public const int EverybodyBehindTheCart = 70342110;
        public const int MoorwatchCaptainBrackenRetiredTwice = 83104731;
        public const int MoorwatchCaptainHesterLing = 6631034;
        public const int MoorwatchDitcher = 43096270;
        public const int MoorwatchGamekeeper = 69247929;
        public const int MoorwatchWheelwright = 77542832;
        public const int MoorwatchDrover = 11091375;
        public const int MoorwatchSchoolmaster = 35052053;
        public const int MoorwatchChoirboy = 49881766;
        public const int MoorwatchWallMender = 30190809;
    }

    /// <summary>The turn in which the bot last bought a second normal summon.</summary>
    private int lastExtraSummonTurn;

    public OldSchoolExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.BarnLiftingSquall, DefaultCard19613556);
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.TroubleAtTheFord, DefaultCard26412047);
        AddExecutor(ExecutorType.Activate, CardId.BootsOffAtTheDoor);
        AddExecutor(ExecutorType.Activate, CardId.RingOfColdStones, RingOfColdStonesEffect);
        AddExecutor(ExecutorType.Activate, CardId.TwoAtATimeThroughTheGate, TwoAtATimeThroughTheGateEffect);

        AddExecutor(ExecutorType.Summon, CardId.MoorwatchCaptainBrackenRetiredTwice, DefaultMonsterSummon);
        AddExecutor(ExecutorType.Summon, CardId.MoorwatchCaptainHesterLing, DefaultMonsterSummon);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchDitcher);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchGamekeeper);
        AddExecutor(ExecutorType.MonsterSet, CardId.MoorwatchWallMender);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchWheelwright);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchDrover);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchSchoolmaster);
        AddExecutor(ExecutorType.SummonOrSet, CardId.MoorwatchChoirboy);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);

        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.EverybodyBehindTheCart, DefaultTrap);
    }

    /// <summary>Activates the ring against a face-down monster or a stronger attacker.</summary>
    private bool RingOfColdStonesEffect() => Enemy.GetMonsters().Exists(card => card.IsFacedown()) || Util.IsOneEnemyBetter(true);

    /// <summary>Buys a second normal summon if the hand has a monster that can follow the first.</summary>
    private bool TwoAtATimeThroughTheGateEffect()
    {
        var summonable = Duel.MainPhase.SummonableCards;
        if (lastExtraSummonTurn == Duel.Turn || summonable.Count == 0) return false;
        var monsters = Bot.Hand.GetMonsters();
        if (summonable is [{ Level: <= 4 }] && !monsters.Exists(card => card.Level == 5)) return false;
        if (monsters.Count < 2) return false;
        lastExtraSummonTurn = Duel.Turn;
        return true;
    }
}
