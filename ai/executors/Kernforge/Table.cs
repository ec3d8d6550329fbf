using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Places two pendulum scales and pendulum summons behind a row of traps.</summary>
[Deck("Kernforge", "AI_Kernforge")]
public sealed class KernforgeExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int StarwrightMasterJoiner = 65518099;
        public const int StarwrightCraneDriver = 13073850;
        public const int StarwrightLensPolisher = 90885155;
        public const int StarwrightRivetCutter = 37991342;
        public const int StarwrightPlumbLine = 91907707;
        public const int NightWithoutStars = 53129443;
        public const int EverythingOutOfTheLarder = 59750328;
        public const int AHammerAndAHandfulOfNails = 79816536;
        public const int ThePedlarsTray = 98645731;
        public const int ALadderAgainstTheMoon = 17639150;
        public const int TheDogsKnewFirst = 44095762;
        public const int TheBeckBurstsItsBanks = 53582587;
        public const int OneOfFiveDoors = 83326048;
        public const int PeatTakesTheCareless = 94192409;
        public const int NoRunningOnTheCauseway = 5851097;
        public const int BadLightForReading = 82732705;
        public const int TheQuietBell = 40605147;
        public const int TheFerrymanShakesHisHead = 99188141;
    }

    private static readonly int[] LowScaleCards = [CardId.StarwrightCraneDriver, CardId.StarwrightPlumbLine];
    private static readonly int[] HighScaleCards = [CardId.StarwrightMasterJoiner, CardId.StarwrightLensPolisher, CardId.StarwrightRivetCutter];

    /// <summary>The traps, in the order in which they are set.</summary>
    private static readonly int[] Traps =
    [
        CardId.BadLightForReading, CardId.NoRunningOnTheCauseway, CardId.OneOfFiveDoors, CardId.TheBeckBurstsItsBanks,
        CardId.TheQuietBell, CardId.TheDogsKnewFirst, CardId.PeatTakesTheCareless, CardId.TheFerrymanShakesHisHead,
    ];

    private static readonly int[] SettableCards =
        [CardId.ALadderAgainstTheMoon, .. Traps, CardId.NightWithoutStars, CardId.AHammerAndAHandfulOfNails, CardId.ThePedlarsTray];

    /// <summary>True if Everything out of the Larder was used this turn, so that cards left in the hand are lost in the end phase.</summary>
    private bool usedLarder;

    public KernforgeExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.AHammerAndAHandfulOfNails);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightMasterJoiner, PlaceMasterJoiner);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightMasterJoiner, StarwrightMasterJoinerEffect);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightCraneDriver, PlaceScale);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightLensPolisher, PlaceScale);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightRivetCutter, PlaceScale);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightPlumbLine, PlaceScale);

        AddExecutor(ExecutorType.Summon, NormalSummon);
        AddExecutor(ExecutorType.SpSummon);
        AddExecutor(ExecutorType.Activate, CardId.ALadderAgainstTheMoon, ALadderAgainstTheMoonEffect);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightCraneDriver, StarwrightCraneDriverEffect);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightRivetCutter, StarwrightRivetCutterEffect);
        AddExecutor(ExecutorType.Activate, CardId.StarwrightPlumbLine, StarwrightPlumbLineEffect);

        foreach (var trap in Traps) AddExecutor(ExecutorType.SpellSet, trap, TrapSetUnique);
        foreach (var code in SettableCards) AddExecutor(ExecutorType.SpellSet, code, TrapSetWhenZoneFree);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, ThePedlarsTrayEffect);
        AddExecutor(ExecutorType.SpellSet, CardId.EverythingOutOfTheLarder);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, EverythingOutOfTheLarderEffect);
        foreach (var code in SettableCards) AddExecutor(ExecutorType.SpellSet, code, SetAfterLarder);

        AddExecutor(ExecutorType.Activate, CardId.TheFerrymanShakesHisHead, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, CardId.BadLightForReading, BadLightForReadingEffect);
        AddExecutor(ExecutorType.Activate, CardId.NoRunningOnTheCauseway, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.PeatTakesTheCareless, DefaultCard94192409);
        AddExecutor(ExecutorType.Activate, CardId.OneOfFiveDoors, DefaultCard83326048);
        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheBeckBurstsItsBanks, DefaultCard53582587);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    private ClientCard? LeftScale => Util.GetPZone(0, 0);

    private ClientCard? RightScale => Util.GetPZone(0, 1);

    /// <summary>The number of monsters that a pendulum summon could include, whatever their levels.</summary>
    private int PendulumCandidates => Bot.Hand.GetMonsters().Count + Bot.ExtraDeck.GetFaceupPendulumMonsters().Count;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        usedLarder = false;
        base.OnNewTurn();
    }

    /// <summary>Pendulum summons the last cards on offer, except the Master Joiner, who is better as a scale.</summary>
    public override IList<ClientCard> OnSelectPendulumSummon(IList<ClientCard> cards, int max)
    {
        var chosen = cards.Reverse().Take(max)
            .Where(card => !card.IsCode(CardId.StarwrightMasterJoiner) || (card.Location == CardLocation.Extra && !Duel.IsNewRule)).ToList();
        return chosen.Count > 0 ? chosen : [cards[^1]];
    }

    /// <summary>True if two different scales are placed and there are at least two monsters to summon.</summary>
    private bool ShouldPendulum() => LeftScale is { } left && RightScale is { } right && left.LScale != right.RScale && PendulumCandidates > 1;

    /// <summary>True if a pendulum zone is free and the other one does not have the same scale.</summary>
    private bool FitsAsScale() => (LeftScale, RightScale) switch
    {
        (null, null) => true,
        ({ } left, null) => Card.RScale != left.LScale,
        (null, { } right) => Card.LScale != right.RScale,
        _ => false,
    };

    /// <summary>Places the Master Joiner as a scale wherever he fits.</summary>
    private bool PlaceMasterJoiner() => Card.Location == CardLocation.Hand && FitsAsScale();

    /// <summary>Places the card as a scale if the pair can be completed and at least two monsters are left to summon.</summary>
    private bool PlaceScale()
    {
        if (!Card.HasType(CardType.Pendulum) || Card.Location != CardLocation.Hand || !FitsAsScale()) return false;
        if (usedLarder) return true;
        var others = PendulumCandidates - 1;
        if (LeftScale != null || RightScale != null) return others > 1;
        return others > 2 && Bot.Hand.GetMonsters().Exists(card => card.RScale != Card.LScale);
    }

    /// <summary>Activates the Master Joiner if the bot has more than 800 life points; searches for the missing low scale, else a monster.</summary>
    private bool StarwrightMasterJoinerEffect()
    {
        if (Card.Location == CardLocation.Hand || IsNegated) return false;
        if (PendulumCandidates > 0 && !Bot.HasInHand(LowScaleCards)) AI.SelectCard(LowScaleCards);
        else if (Bot.Hand.GetMonsters().Count > 0 || Bot.GetMonsterCount() > 0)
            AI.SelectCard(CardId.ALadderAgainstTheMoon, CardId.StarwrightLensPolisher, CardId.StarwrightRivetCutter);
        else AI.SelectCard(HighScaleCards);
        return Bot.LifePoints > 800;
    }

    /// <summary>Summons any monster except the Master Joiner, without tributes if possible.</summary>
    private bool NormalSummon()
    {
        if (Card.IsCode(CardId.StarwrightMasterJoiner)) return false;
        if (Card.Level <= 7) AI.SelectOption(1);
        return true;
    }

    /// <summary>Activates the Ladder. In the graveyard it searches for the Master Joiner if both pendulum zones are empty.</summary>
    private bool ALadderAgainstTheMoonEffect()
    {
        if (Card.Location == CardLocation.Grave && LeftScale == null && RightScale == null) AI.SelectCard(CardId.StarwrightMasterJoiner);
        return true;
    }

    /// <summary>Activates the Crane-Driver if there is any enemy card.</summary>
    private bool StarwrightCraneDriverEffect() => Card.Location != CardLocation.Hand && Choose(Util.GetBestEnemyCard());

    /// <summary>Activates the Rivet-Cutter if there is an enemy spell or trap.</summary>
    private bool StarwrightRivetCutterEffect() => Card.Location != CardLocation.Hand && Choose(Util.GetBestEnemySpell());

    /// <summary>Activates the Plumb-Line if there is an enemy monster.</summary>
    private bool StarwrightPlumbLineEffect() => Card.Location != CardLocation.Hand && Choose(Util.GetBestEnemyMonster());

    /// <summary>Activates the Pedlar's Tray, which forbids special summons, if no pendulum summon is possible.</summary>
    private bool ThePedlarsTrayEffect()
    {
        AI.SelectCard(
            CardId.StarwrightMasterJoiner, CardId.BadLightForReading, CardId.NoRunningOnTheCauseway, CardId.OneOfFiveDoors,
            CardId.StarwrightCraneDriver, CardId.StarwrightLensPolisher, CardId.StarwrightRivetCutter, CardId.StarwrightPlumbLine,
            CardId.TheQuietBell, CardId.EverythingOutOfTheLarder);
        return !ShouldPendulum();
    }

    /// <summary>Activates Everything out of the Larder, which forbids special summons, after the battle if no pendulum summon is possible.</summary>
    private bool EverythingOutOfTheLarderEffect()
    {
        if (!Util.IsTurn1OrMain2() || ShouldPendulum()) return false;
        usedLarder = true;
        return true;
    }

    /// <summary>Sets the card if one spell zone stays free, and both pendulum zones are left to the scales.</summary>
    private bool TrapSetWhenZoneFree() => Bot.GetSpellCountWithoutField() < 4 && Bot.SpellZone[1..4].Contains(null);

    /// <summary>Sets the trap if no copy of it is on the field and one spell zone stays free.</summary>
    private bool TrapSetUnique() => !Bot.HasInSpellZone(Card.Id) && TrapSetWhenZoneFree();

    /// <summary>Sets every card after Everything out of the Larder, since the hand will be lost.</summary>
    private bool SetAfterLarder() => usedLarder;

    /// <summary>Activates Bad Light for Reading if no copy is face-up and the bot has more than 1000 life points.</summary>
    private bool BadLightForReadingEffect() => Bot.LifePoints > 1000 && DefaultUniqueTrap();
}
