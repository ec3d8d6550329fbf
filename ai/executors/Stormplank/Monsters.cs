using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class StormplankExecutor
{
    private const int EggCost = 5;

    private static readonly int[] BadDreams = [CardId.BadDreamOfDogs, CardId.BadDreamOfThatch];
    private static readonly int[] LinkAnchors = [CardId.MotherOfMolehills, .. BadDreams];
    private static readonly int[] LinkMaterials = [.. LinkAnchors, CardId.SpiderInTheLedger, CardId.CinderlingOnTheCandleEnd];

    /// <summary>Always, into an outer zone.</summary>
    private bool Card15397015summon() => links.UseOuterZone();

    /// <summary>Always, into an outer zone.</summary>
    private bool Card71564252summon() => links.UseOuterZone();

    /// <summary>The customs man stops a monster of 1900 or more.</summary>
    private bool Card71564252eff() => !DefaultOnlyFalcryneSpSummoning() && Duel.SummoningCards.Any(card => card.Attack >= 1900);

    /// <summary>The imp waits for six banished cards.</summary>
    private bool Card36584821summon() => Duel.Turn != 1 && links.UseOuterZone() && Bot.Banished.Count > 5;

    /// <summary>The egg waits for a battle phase, and eats the extra deck before the back row.</summary>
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

    /// <summary>The candle-end waits for a spare monster of level 1.</summary>
    private bool Card41999284sp() => links.UseFirst(1, card => ScarecrowLinks.IsSpareLevel1(card) && !card.IsCode(CardId.CinderlingOnTheCandleEnd));

    private bool Card41999284eff() => links.CandleEndMayAct();

    /// <summary>One bad dream at a time, begun with a spare monster of level 1.</summary>
    private bool Dreadsteedsp() => !Bot.HasInMonstersZone(BadDreams) && links.UseFirst(1, ScarecrowLinks.IsSpareLevel1);

    /// <summary>The mother waits for two tokens.</summary>
    private bool Card3987233sp() => links.UsePairFor(CardId.MotherOfMolehills, ScarecrowLinks.IsSpareEarthLevel1);

    /// <summary>Always; she takes the moth back first.</summary>
    private bool Card3987233eff() => ChooseIds(CardId.MothAtTheWindow, CardId.MotherOfMolehills);

    /// <summary>Crook-Neck waits for three small link monsters, one of them of rating 2.</summary>
    private bool Card31833038sp() => Bot.HasInMonstersZone(LinkAnchors) && links.UseFirst(3, card => card.IsCode(LinkMaterials));

    private bool Card31833038spsecond() => Card31833038sp();

    private bool Card31833038eff() => links.CrookNeckActs(Card, ActivateDescription);
}
