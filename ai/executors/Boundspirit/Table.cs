using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Plays plain spirits of five attributes behind a row of traps, and link summons with pairs of one attribute.</summary>
[Deck("Boundspirit", "AI_Boundspirit")]
public sealed class BoundspiritExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int WormOfTheEightSluices = 71197066;
        public const int InspectorOfWeightsAndMeasures = 15397015;
        public const int WrenBehindTheChimney = 14558127;
        public const int ImpOfLostProperty = 36584821;
        public const int MothAtTheWindow = 23434538;
        public const int BoundspiritOfTheDoorstep = 31887906;
        public const int BoundspiritOfTheRainButt = 68881650;
        public const int BoundspiritOfTheWeathercock = 31764354;
        public const int BoundspiritOfTheHob = 4376659;
        public const int BoundspiritOfTheNightLight = 40542825;
        public const int ASaucerOfMilkLeftOut = 62256492;
        public const int ThreeKnocksOnTheLintel = 25704359;
        [Contract] public const int OldManOfTheMoss = 99916754;
        [Contract] public const int Card33198837 = 33198837;
        [Contract] public const int Card37267041 = 37267041;
        [Contract] public const int ByOrderNoSnares = 51452091;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int CurtainsDrawnEarly = 49238328;
        public const int ARowOfScarecrows = 73915051;
        public const int WindThatKeepsTheDead = 30241314;
        public const int BootsFullOfWater = 36975314;
        public const int ByOrderNoSpelling = 61740673;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int BadLightForReading = 82732705;
        public const int WhoMovedTheLadder = 59305593;
        public const int CrookNeckDragonThatHerds = 31833038;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        public const int BadDreamOfWings = 65330383;
        public const int BadDreamOfHooves = 38342335;
        public const int BadDreamOfThatch = 2857636;
        public const int BadDreamOfDogs = 75452921;
        public const int SpiderInTheLedger = 98978921;
        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int PoacherBehindTheWall = 12014404;
        public const int GirlWhoStampsOnTheClay = 97661969;
        public const int GirlWhoSingsDownTheWell = 73309655;
        public const int GirlWhoWhistlesUpTheWind = 30674956;
        public const int GirlWhoBlowsOnTheEmbers = 48815792;
        public const int GirlWhoTrimsTheWick = 9839945;
    }

    private static readonly int[] OneCopyAtATime =
        [CardId.WindThatKeepsTheDead, CardId.ThreeKnocksOnTheLintel, CardId.BootsFullOfWater, CardId.BadLightForReading, CardId.WhoMovedTheLadder];

    private static readonly int[] BadDreams = [CardId.BadDreamOfDogs, CardId.BadDreamOfThatch];

    private static readonly int[] LinkAnchors =
    [
        .. BadDreams, CardId.GirlWhoTrimsTheWick, CardId.GirlWhoBlowsOnTheEmbers, CardId.GirlWhoWhistlesUpTheWind, CardId.GirlWhoSingsDownTheWell,
        CardId.GirlWhoStampsOnTheClay,
    ];

    private static readonly int[] LinkMaterials = [.. LinkAnchors, CardId.SpiderInTheLedger, CardId.CinderlingOnTheCandleEnd];

    private static readonly int[] NeverPaired =
    [
        .. LinkAnchors, CardId.InspectorOfWeightsAndMeasures, CardId.ImpOfLostProperty, CardId.BadDreamOfHooves, CardId.BadDreamOfWings,
        CardId.CrookNeckDragonThatHerds, CardId.ScytheTailOfTheLongMeadow,
    ];

    private readonly ScarecrowLinks links;

    public BoundspiritExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.Activate, CardId.CurtainsDrawnEarly, CurtainsDrawnEarlyEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.PoacherBehindTheWall, PoacherBehindTheWallSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PoacherBehindTheWall);
        AddExecutor(ExecutorType.Activate, CardId.WindThatKeepsTheDead, WindThatKeepsTheDeadEffect);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, ByOrderNoSpellingEffectFirst);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, ByOrderNoSpellingEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, CardId.BadLightForReading, BadLightForReadingEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoMovedTheLadder, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.ASaucerOfMilkLeftOut);
        AddExecutor(ExecutorType.Activate, CardId.ThreeKnocksOnTheLintel, ThreeKnocksOnTheLintelEffect);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, WellOfForgettingEffect);

        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BadDreamOfDogs, BadDreamSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BadDreamOfThatch, BadDreamSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoStampsOnTheClay, GirlWhoStampsOnTheClaySpSummon);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoStampsOnTheClay, GirlWhoStampsOnTheClayEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoSingsDownTheWell, GirlWhoSingsDownTheWellSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoSingsDownTheWell, GirlWhoSingsDownTheWellEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoWhistlesUpTheWind, GirlWhoWhistlesUpTheWindSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoWhistlesUpTheWind, GirlWhoWhistlesUpTheWindEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoBlowsOnTheEmbers, GirlWhoBlowsOnTheEmbersSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoBlowsOnTheEmbers, GirlWhoBlowsOnTheEmbersEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.GirlWhoTrimsTheWick, GirlWhoTrimsTheWickSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.GirlWhoTrimsTheWick, GirlWhoTrimsTheWickEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger);
        AddExecutor(ExecutorType.SpSummon, CardId.CrookNeckDragonThatHerds, CrookNeckDragonThatHerdsSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CrookNeckDragonThatHerds, CrookNeckDragonThatHerdsEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowEffect);

        AddExecutor(ExecutorType.Summon, CardId.InspectorOfWeightsAndMeasures, InspectorOfWeightsAndMeasuresSummon);
        AddExecutor(ExecutorType.Summon, CardId.ImpOfLostProperty, ImpOfLostPropertySummon);
        AddExecutor(ExecutorType.SpSummon, CardId.CrookNeckDragonThatHerds, CrookNeckDragonThatHerdsSpSummonLater);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheDoorstep, BoundspiritSummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheRainButt, BoundspiritSummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheWeathercock, BoundspiritSummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheHob, BoundspiritSummon);
        AddExecutor(ExecutorType.Summon, CardId.BoundspiritOfTheNightLight, BoundspiritSummon);
        AddExecutor(ExecutorType.Activate, CardId.WormOfTheEightSluices, WormOfTheEightSluicesEffectInHand);
        AddExecutor(ExecutorType.Activate, CardId.WormOfTheEightSluices, WormOfTheEightSluicesEffect);

        AddExecutor(ExecutorType.Activate, CardId.BootsFullOfWater, BootsFullOfWaterEffect);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, DefaultCard73915051);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    public override bool OnSelectHand() => true;

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.FirstOrDefault(card => card.IsCode(CardId.ScytheTailOfTheLongMeadow, CardId.CrookNeckDragonThatHerds));

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card);

    /// <summary>Activates Curtains Drawn Early to draw two cards, unless it would be negated.</summary>
    private bool CurtainsDrawnEarlyEffect()
    {
        if (WouldSpellBeNegated()) return false;
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Activates Wind that Keeps the Dead if no copy is face-up and the enemy has just acted, or it is the bot's turn.</summary>
    private bool WindThatKeepsTheDeadEffect() => TrapDeckRules.IsTimeToBanishGraves(Duel) && UniqueFaceupSpell();

    /// <summary>Activates By Order, No Spelling when the last chain link is a spell that would hit it.</summary>
    private bool ByOrderNoSpellingEffectFirst() => TrapDeckRules.AnswersSpell(Util, CardId.WellOfForgetting) && DefaultOnBecomeTarget();

    /// <summary>Activates By Order, No Spelling in response to any enemy spell except Well of Forgetting.</summary>
    private bool ByOrderNoSpellingEffect() => TrapDeckRules.AnswersEnemySpell(Util, CardId.WellOfForgetting);

    /// <summary>Activates Bad Light for Reading if no copy is face-up and the bot has more than 1000 life points.</summary>
    private bool BadLightForReadingEffect() => Bot.LifePoints > 1000 && DefaultUniqueTrap();

    /// <summary>Activates Three Knocks; takes the spirits in a fixed order.</summary>
    private bool ThreeKnocksOnTheLintelEffect() =>
        ChooseIds(
            CardId.BoundspiritOfTheNightLight, CardId.BoundspiritOfTheHob, CardId.BoundspiritOfTheWeathercock, CardId.BoundspiritOfTheRainButt,
            CardId.BoundspiritOfTheDoorstep);

    /// <summary>Activates Well of Forgetting if the deck has at least 15 cards and the spell would not be negated.</summary>
    private bool WellOfForgettingEffect() => Bot.Deck.Count > 14 && !DefaultSpellWillBeNegated();

    /// <summary>Activates Boots Full of Water when the bot is attacked and an enemy monster is stronger than all of its own.</summary>
    private bool BootsFullOfWaterEffect() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(true, true));

    /// <summary>Sets traps while one zone stays free, and A Row of Scarecrows always. Of some cards it sets only one copy.</summary>
    private bool SpellSet() => !(Card.IsCode(OneCopyAtATime) && Bot.HasInSpellZone(Card.Id))
        && (Card.IsCode(CardId.ARowOfScarecrows) || (Card.IsTrap() && Bot.GetSpellCountWithoutField() < 4));

    /// <summary>Summons the Inspector into an outer zone, to keep the link zones free.</summary>
    private bool InspectorOfWeightsAndMeasuresSummon() => links.UseOuterZone();

    /// <summary>Summons a spirit into an outer zone, to keep the link zones free.</summary>
    private bool BoundspiritSummon() => links.UseOuterZone();

    /// <summary>Summons the Imp if at least six of the bot's cards are banished, but not on turn 1 or while Bad Light for Reading is on the field.</summary>
    private bool ImpOfLostPropertySummon() =>
        Duel.Turn != 1 && !Duel.Fields.Any(side => side.HasInSpellZone(CardId.BadLightForReading)) && links.UseOuterZone() && Bot.Banished.Count > 5;

    private bool WormOfTheEightSluicesEffectInHand() => TrapDeckRules.WormMayRise(Duel, ActivateDescription);

    private bool WormOfTheEightSluicesEffect() =>
        TrapDeckRules.WormDestroys(
            AI, Util, ActivateDescription, CardId.GirlWhoTrimsTheWick, CardId.GirlWhoBlowsOnTheEmbers, CardId.GirlWhoWhistlesUpTheWind,
            CardId.GirlWhoSingsDownTheWell, CardId.BadDreamOfWings);

    /// <summary>Summons the Poacher if one shot ends the duel, or two with four monsters.</summary>
    private bool PoacherBehindTheWallSpSummon() => RankFourRules.SummonsPoacher(AI);

    /// <summary>Link summons Candle-End if the bot has a level 1 monster.</summary>
    private bool CinderlingOnTheCandleEndSpSummon() => links.UseFirst(1, card => card.Level == 1);

    private bool CinderlingOnTheCandleEndEffect() => links.CandleEndMayAct(Card);

    /// <summary>Link summons a Bad Dream with a level 1 monster if the bot has no other one.</summary>
    private bool BadDreamSpSummon() => !Bot.HasInMonstersZone(BadDreams) && links.UseFirst(1, card => card.Level == 1);

    /// <summary>Link summons the girl with this code if the bot has two spare monsters of this attribute.</summary>
    private bool LinkPair(int code, CardAttribute attribute) => links.UsePairFor(code, card => card.HasAttribute(attribute) && !card.IsCode(NeverPaired));

    private bool GirlWhoStampsOnTheClaySpSummon() => LinkPair(CardId.GirlWhoStampsOnTheClay, CardAttribute.Earth);

    private bool GirlWhoStampsOnTheClayEffect() => ChooseIds(CardId.MothAtTheWindow, CardId.BoundspiritOfTheDoorstep);

    private bool GirlWhoSingsDownTheWellSpSummon() => LinkPair(CardId.GirlWhoSingsDownTheWell, CardAttribute.Water);

    private bool GirlWhoSingsDownTheWellEffect() => ChooseIds(CardId.BoundspiritOfTheRainButt);

    private bool GirlWhoWhistlesUpTheWindSpSummon() => LinkPair(CardId.GirlWhoWhistlesUpTheWind, CardAttribute.Wind);

    private bool GirlWhoWhistlesUpTheWindEffect() => ChooseIds(CardId.BoundspiritOfTheWeathercock);

    private bool GirlWhoBlowsOnTheEmbersSpSummon() => LinkPair(CardId.GirlWhoBlowsOnTheEmbers, CardAttribute.Fire);

    private bool GirlWhoBlowsOnTheEmbersEffect() => ChooseIds(CardId.BoundspiritOfTheHob);

    private bool GirlWhoTrimsTheWickSpSummon() => LinkPair(CardId.GirlWhoTrimsTheWick, CardAttribute.Light);

    private bool GirlWhoTrimsTheWickEffect() => ChooseIds(CardId.BoundspiritOfTheNightLight);

    /// <summary>Link summons Crook-Neck with three small link monsters if one of them has rating 2.</summary>
    private bool CrookNeckDragonThatHerdsSpSummon() => Bot.HasInMonstersZone(LinkAnchors) && links.UseFirst(3, card => card.IsCode(LinkMaterials));

    private bool CrookNeckDragonThatHerdsSpSummonLater() => CrookNeckDragonThatHerdsSpSummon();

    private bool CrookNeckDragonThatHerdsEffect() => links.CrookNeckActs(Card, ActivateDescription);

    /// <summary>Link summons Scythe-Tail with a link monster of rating 2 and level 1 monsters.</summary>
    private bool ScytheTailOfTheLongMeadowSpSummon()
    {
        var monsters = Bot.GetMonsters();
        var small = monsters.Where(card => card.IsCode(CardId.CinderlingOnTheCandleEnd) || card.Level == 1);
        return links.Use(3, monsters.Where(card => card.IsCode(LinkAnchors)).Take(1).Concat(small));
    }

    private bool ScytheTailOfTheLongMeadowEffect() => links.ScytheTailActs(Card, ActivateDescription);
}
