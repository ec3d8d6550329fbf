using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class StormplankExecutor
{
    private const int EggCost = 5;

    private static readonly int[] BadDreams = [CardId.BadDreamOfDogs, CardId.BadDreamOfThatch];
    private static readonly int[] LinkAnchors = [CardId.MotherOfMolehills, .. BadDreams];
    private static readonly int[] LinkMaterials = [.. LinkAnchors, CardId.SpiderInTheLedger, CardId.CinderlingOnTheCandleEnd];

    /// <summary>Always summons the Inspector, into an outer zone.</summary>
    private bool InspectorOfWeightsAndMeasuresSummon() => links.UseOuterZone();

    /// <summary>Always summons the Customs Man, into an outer zone.</summary>
    private bool CustomsManOfTheStormSummon() => links.UseOuterZone();

    /// <summary>Stops the summon of a monster with 1900 or more attack.</summary>
    private bool CustomsManOfTheStormEffect() => !DefaultOnlyFalcryneSpSummoning() && Duel.SummoningCards.Any(card => card.Attack >= 1900);

    /// <summary>Summons the Imp once six cards are banished.</summary>
    private bool ImpOfLostPropertySummon() => Duel.Turn != 1 && links.UseOuterZone() && Bot.Banished.Count > 5;

    /// <summary>Summons the Egg before a battle, and banishes the extra deck for it before spells and traps.</summary>
    private bool GargantarEggStillWarmSpSummon()
    {
        links.UseOuterZone();
        if (InspectorStopsEgg || !TrapDeckRules.IsEggWelcome(Util)) return false;
        AI.SelectPosition(CardPosition.FaceUpAttack);
        List<ClientCard> cost = [.. Bot.ExtraDeck.Concat(Bot.GetSpells()).Take(EggCost)];
        if (cost.Count < EggCost) return false;
        AI.SelectMaterials(cost, HintMsg.Remove);
        if (Bot.ExtraDeck.Count >= EggCost) AI.SelectPlace(Zones.z0 | Zones.z4);
        return true;
    }

    private bool GargantarEggStillWarmEffect() => TrapDeckRules.EggBanishesFoe(Bot, Enemy);

    private bool WormOfTheEightSluicesEffectInHand() => !IsNegated && TrapDeckRules.WormMayRise(Duel, ActivateDescription);

    private bool WormOfTheEightSluicesEffect() =>
        TrapDeckRules.WormDestroys(
            AI, Util, ActivateDescription, CardId.StewardOfTheTwoStones, CardId.AerolanceKindling, CardId.PianoTunersVan, CardId.KestrelAboveTheWeather,
            CardId.Card30194529);

    /// <summary>Summons the Cinderling from a spare level 1 monster.</summary>
    private bool CinderlingOnTheCandleEndSpSummon() =>
        links.UseFirst(1, card => ScarecrowLinks.IsSpareLevel1(card) && !card.IsCode(CardId.CinderlingOnTheCandleEnd));

    private bool CinderlingOnTheCandleEndEffect() => links.CandleEndMayAct(Card);

    /// <summary>Summons a Bad Dream from a spare level 1 monster, if none is on the field.</summary>
    private bool BadDreamSpSummon() => !Bot.HasInMonstersZone(BadDreams) && links.UseFirst(1, ScarecrowLinks.IsSpareLevel1);

    /// <summary>Summons the Mother from two tokens.</summary>
    private bool MotherOfMolehillsSpSummon() => links.UsePairFor(CardId.MotherOfMolehills, ScarecrowLinks.IsSpareEarthLevel1);

    /// <summary>Always activates: she returns the Moth first.</summary>
    private bool MotherOfMolehillsEffect() => ChooseIds(CardId.MothAtTheWindow, CardId.MotherOfMolehills);

    /// <summary>Summons the Crook-Neck from three small link monsters, one of them of rating 2.</summary>
    private bool CrookNeckDragonThatHerdsSpSummon() => Bot.HasInMonstersZone(LinkAnchors) && links.UseFirst(3, card => card.IsCode(LinkMaterials));

    private bool CrookNeckDragonThatHerdsSpSummonLater() => CrookNeckDragonThatHerdsSpSummon();

    private bool CrookNeckDragonThatHerdsEffect() => links.CrookNeckActs(Card, ActivateDescription);
}
