using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Puts plain spirits of five attributes in front of a row of traps, and links pairs of one attribute.</summary>
[Deck("Boundspirit", "AI_Boundspirit")]
public sealed partial class BoundspiritExecutor : DefaultExecutor
{
    private static readonly int[] OneCopyAtATime =
        [CardId.WindThatKeepsTheDead, CardId.ThreeKnocksOnTheLintel, CardId.BootsFullOfWater, CardId.BadLightForReading, CardId.WhoMovedTheLadder];

    private readonly ScarecrowLinks links;

    public BoundspiritExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.Activate, CardId.CurtainsDrawnEarly, Card49238328Activate);
        AddExecutor(ExecutorType.SpSummon, CardId.PoacherBehindTheWall, Card12014404Summon);
        AddExecutor(ExecutorType.Activate, CardId.PoacherBehindTheWall);
        AddExecutor(ExecutorType.Activate, CardId.WindThatKeepsTheDead, Card30241314eff);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, Card61740673first);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, Card61740673eff);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, CardId.BadLightForReading, Card82732705Effect);
        AddExecutor(ExecutorType.Activate, CardId.WhoMovedTheLadder, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.ASaucerOfMilkLeftOut);
        AddExecutor(ExecutorType.Activate, CardId.ThreeKnocksOnTheLintel, Card25704359Effect);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, Card35261759eff);

        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, Card41999284eff);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, Card41999284sp);
        AddExecutor(ExecutorType.SpSummon, CardId.BadDreamOfDogs, Dreadsteedsp);
        AddExecutor(ExecutorType.SpSummon, CardId.BadDreamOfThatch, Dreadsteedsp);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoStampsOnTheClay, Card97661969sp);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoStampsOnTheClay, Card97661969eff);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoSingsDownTheWell, Card73309655sp);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoSingsDownTheWell, Card73309655eff);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoWhistlesUpTheWind, Card30674956sp);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoWhistlesUpTheWind, Card30674956eff);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoBlowsOnTheEmbers, Card48815792sp);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoBlowsOnTheEmbers, Card48815792eff);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoTrimsTheWick, Card9839945sp);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoTrimsTheWick, Card9839945eff);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, Card41999284sp);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger);
        AddExecutor(ExecutorType.SpSummon, CardId.CrookNeckDragonThatHerds, Card31833038sp);
        AddExecutor(ExecutorType.Activate, CardId.CrookNeckDragonThatHerds, Card31833038eff);
        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, Card85289965sp);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, Card85289965eff);

        AddExecutor(ExecutorType.Summon, CardId.InspectorOfWeightsAndMeasures, Card15397015summon);
        AddExecutor(ExecutorType.Summon, CardId.ImpOfLostProperty, Card36584821summon);
        AddExecutor(ExecutorType.SpSummon, CardId.CrookNeckDragonThatHerds, Card31833038spsecond);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheDoorstep, Boundspiritsummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheRainButt, Boundspiritsummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheWeathercock, Boundspiritsummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheHob, Boundspiritsummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheNightLight, Boundspiritsummon);
        AddExecutor(ExecutorType.Activate, CardId.WormOfTheEightSluices, Card71197066sp);
        AddExecutor(ExecutorType.Activate, CardId.WormOfTheEightSluices, Card71197066eff);

        AddExecutor(ExecutorType.Activate, CardId.BootsFullOfWater, Card36975314eff);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, DefaultCard73915051);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    public override bool OnSelectHand() => true;

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.FirstOrDefault(card => card.IsCode(CardId.ScytheTailOfTheLongMeadow, CardId.CrookNeckDragonThatHerds));

    /// <summary>A random free zone; none for a card from the hand, since this deck records no negated columns.</summary>
    private void SelectSTPlace()
    {
        var open = Shuffles.Fair([0, 1, 2, 3, 4]).Where(zone => Card.Location != CardLocation.Hand && Bot.SpellZone[zone] == null);
        AI.SelectPlace(SpellZones.MaskOf(open.Take(1)));
    }

    private bool SpellNegatable() => Negation.HitsSpellOrTrap(Duel, Card);

    /// <summary>The curtains draw two cards whenever they would resolve.</summary>
    private bool Card49238328Activate()
    {
        if (SpellNegatable()) return false;
        SelectSTPlace();
        AI.SelectOption(1);
        return true;
    }

    /// <summary>One copy, once somebody acts.</summary>
    private bool Card30241314eff() => TrapDeckRules.IsTimeToBanishGraves(Duel) && UniqueFaceupSpell();

    /// <summary>The order saves itself from a spell.</summary>
    private bool Card61740673first() => TrapDeckRules.AnswersSpell(Util, CardId.WellOfForgetting) && DefaultOnBecomeTarget();

    /// <summary>The order waits for any enemy spell or trap but the well.</summary>
    private bool Card61740673eff() => TrapDeckRules.AnswersEnemyBackRow(Util, CardId.WellOfForgetting);

    /// <summary>One copy, while it can be paid for.</summary>
    private bool Card82732705Effect() => Bot.LifePoints > 1000 && DefaultUniqueTrap();

    /// <summary>Always; the knocks bring the spirits in a fixed order.</summary>
    private bool Card25704359Effect() =>
        ChooseIds(
            CardId.BoundspiritOfTheNightLight, CardId.BoundspiritOfTheHob, CardId.BoundspiritOfTheWeathercock, CardId.BoundspiritOfTheRainButt,
            CardId.BoundspiritOfTheDoorstep);

    /// <summary>The well needs 15 cards in the deck.</summary>
    private bool Card35261759eff() => Bot.Deck.Count > 14 && !DefaultSpellWillBeNegated();

    /// <summary>The boots wait for an attack while an enemy monster outclasses the bot's.</summary>
    private bool Card36975314eff() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(true, true));

    /// <summary>Traps are set with one zone kept free, the scarecrows always.</summary>
    private bool SpellSet() => !(Card.IsCode(OneCopyAtATime) && Bot.HasInSpellZone(Card.Id))
        && (Card.IsCode(CardId.ARowOfScarecrows) || (Card.IsTrap() && Bot.GetSpellCountWithoutField() < 4));
}
