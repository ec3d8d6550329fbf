using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class BoundspiritExecutor
{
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

    /// <summary>Always, into an outer zone.</summary>
    private bool Card15397015summon() => links.UseOuterZone();

    /// <summary>Always, into an outer zone.</summary>
    private bool Boundspiritsummon() => links.UseOuterZone();

    /// <summary>The imp waits for six banished cards, and stays away from bad light.</summary>
    private bool Card36584821summon() =>
        Duel.Turn != 1 && !Duel.Fields.Any(side => side.HasInSpellZone(CardId.BadLightForReading)) && links.UseOuterZone() && Bot.Banished.Count > 5;

    private bool Card71197066sp() => TrapDeckRules.WormMayRise(Duel, ActivateDescription);

    private bool Card71197066eff() =>
        TrapDeckRules.WormDestroys(
            AI, Util, ActivateDescription, CardId.GirlWhoTrimsTheWick, CardId.GirlWhoBlowsOnTheEmbers, CardId.GirlWhoWhistlesUpTheWind,
            CardId.GirlWhoSingsDownTheWell, CardId.BadDreamOfWings);

    /// <summary>The poacher waits until one shot ends the duel, or two with four monsters.</summary>
    private bool Card12014404Summon() => RankFourRules.SummonsPoacher(AI);

    /// <summary>The candle-end waits for a monster of level 1.</summary>
    private bool Card41999284sp() => links.UseFirst(1, card => card.Level == 1);

    private bool Card41999284eff() => links.CandleEndMayAct();

    /// <summary>One bad dream at a time, begun with a monster of level 1.</summary>
    private bool Dreadsteedsp() => !Bot.HasInMonstersZone(BadDreams) && links.UseFirst(1, card => card.Level == 1);

    /// <summary>Each of the five girls waits for two spare monsters of her attribute, and fetches its spirit.</summary>
    private bool LinkPair(int code, CardAttribute attribute) => links.UsePairFor(code, card => card.HasAttribute(attribute) && !card.IsCode(NeverPaired));

    private bool Card97661969sp() => LinkPair(CardId.GirlWhoStampsOnTheClay, CardAttribute.Earth);

    private bool Card97661969eff() => ChooseIds(CardId.MothAtTheWindow, CardId.BoundspiritOfTheDoorstep);

    private bool Card73309655sp() => LinkPair(CardId.GirlWhoSingsDownTheWell, CardAttribute.Water);

    private bool Card73309655eff() => ChooseIds(CardId.BoundspiritOfTheRainButt);

    private bool Card30674956sp() => LinkPair(CardId.GirlWhoWhistlesUpTheWind, CardAttribute.Wind);

    private bool Card30674956eff() => ChooseIds(CardId.BoundspiritOfTheWeathercock);

    private bool Card48815792sp() => LinkPair(CardId.GirlWhoBlowsOnTheEmbers, CardAttribute.Fire);

    private bool Card48815792eff() => ChooseIds(CardId.BoundspiritOfTheHob);

    private bool Card9839945sp() => LinkPair(CardId.GirlWhoTrimsTheWick, CardAttribute.Light);

    private bool Card9839945eff() => ChooseIds(CardId.BoundspiritOfTheNightLight);

    /// <summary>Crook-Neck waits for three small link monsters, one of them of rating 2.</summary>
    private bool Card31833038sp() => Bot.HasInMonstersZone(LinkAnchors) && links.UseFirst(3, card => card.IsCode(LinkMaterials));

    private bool Card31833038spsecond() => Card31833038sp();

    private bool Card31833038eff() => links.CrookNeckActs(Card, ActivateDescription);

    /// <summary>Scythe-Tail takes a link monster of rating 2, and fills up with tokens and the candle-end.</summary>
    private bool Card85289965sp()
    {
        var monsters = Bot.GetMonsters();
        var small = monsters.Where(card => card.IsCode(CardId.CinderlingOnTheCandleEnd) || card.Level == 1);
        return links.Use(3, monsters.Where(card => card.IsCode(LinkAnchors)).Take(1).Concat(small));
    }

    private bool Card85289965eff() => links.ScytheTailActs(Card, ActivateDescription, card => card.IsAttack());
}
