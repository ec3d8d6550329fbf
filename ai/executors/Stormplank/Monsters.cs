using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class StormplankExecutor
{
    private const int EggCost = 5;

    private static readonly int[] BadDreams = [CardId.BadDreamOfDogs, CardId.BadDreamOfThatch];
    private static readonly int[] LinkAnchors = [CardId.MotherOfMolehills, .. BadDreams];
    private static readonly int[] LinkMaterials = [.. LinkAnchors, CardId.SpiderInTheLedger, CardId.CinderlingOnTheCandleEnd];

    /// <summary>Always summons the Inspector, into an outer zone.</summary>
    private bool Card15397015summon() => links.UseOuterZone();

    /// <summary>Always summons the Customs Man, into an outer zone.</summary>
    private bool Card71564252summon() => links.UseOuterZone();

    /// <summary>Stops the summon of a monster with 1900 or more attack.</summary>
    private bool Card71564252eff() => !DefaultOnlyFalcryneSpSummoning() && Duel.SummoningCards.Any(card => card.Attack >= 1900);

    /// <summary>Summons the Imp once six cards are banished.</summary>
    private bool Card36584821summon() => Duel.Turn != 1 && links.UseOuterZone() && Bot.Banished.Count > 5;

    /// <summary>Summons the Egg before a battle, and banishes the extra deck for it before spells and traps.</summary>
    private bool Card63845230sp()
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

    private bool Card63845230eff() => TrapDeckRules.EggBanishesFoe(Bot, Enemy);

    private bool Card71197066sp() => !IsNegated && TrapDeckRules.WormMayRise(Duel, ActivateDescription);

    private bool Card71197066eff() =>
        TrapDeckRules.WormDestroys(
            AI, Util, ActivateDescription, CardId.StewardOfTheTwoStones, CardId.AerolanceKindling, CardId.PianoTunersVan, CardId.KestrelAboveTheWeather,
            CardId.Card30194529);

    /// <summary>Summons the Cinderling from a spare level 1 monster.</summary>
    private bool Card41999284sp() => links.UseFirst(1, card => ScarecrowLinks.IsSpareLevel1(card) && !card.IsCode(CardId.CinderlingOnTheCandleEnd));

    private bool Card41999284eff() => links.CandleEndMayAct(Card);

    /// <summary>Summons a Bad Dream from a spare level 1 monster, if none is on the field.</summary>
    private bool Dreadsteedsp() => !Bot.HasInMonstersZone(BadDreams) && links.UseFirst(1, ScarecrowLinks.IsSpareLevel1);

    /// <summary>Summons the Mother from two tokens.</summary>
    private bool Card3987233sp() => links.UsePairFor(CardId.MotherOfMolehills, ScarecrowLinks.IsSpareEarthLevel1);

    /// <summary>Always activates: she returns the Moth first.</summary>
    private bool Card3987233eff() => ChooseIds(CardId.MothAtTheWindow, CardId.MotherOfMolehills);

    /// <summary>Summons the Crook-Neck from three small link monsters, one of them of rating 2.</summary>
    private bool Card31833038sp() => Bot.HasInMonstersZone(LinkAnchors) && links.UseFirst(3, card => card.IsCode(LinkMaterials));

    private bool Card31833038spsecond() => Card31833038sp();

    private bool Card31833038eff() => links.CrookNeckActs(Card, ActivateDescription);
}
