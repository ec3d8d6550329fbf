using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The link monsters.
public sealed partial class AuralithExecutor
{
    /// <summary>Adds a material unless it has to stay. The one in an extra zone goes first, to make room.</summary>
    private bool TryAddMaterial(List<ClientCard> materials, ClientCard card)
    {
        if (IsExtraZoneCard(card)) materials.Insert(0, card);
        else if (IsNoLinkCards(card)) return false;
        else materials.Add(card);
        return true;
    }

    /// <summary>Two pendulum monsters, unless the Usher is in reach. Tuners and level 3 are used last.</summary>
    private bool Card24094258Summon()
    {
        if (Card80696379Check()) return false;
        var materials = new List<ClientCard>();
        foreach (var card in FaceupMonsters.Where(IsPendulum).OrderBy(card => card.Level != 3 && !card.IsTuner()).ThenBy(card => card.Level).Reverse())
            TryAddMaterial(materials, card);
        return materials.Count > 1 && SummonWith([materials]);
    }

    /// <summary>Its exchange waits for a face-up card other than the Small Print.</summary>
    private bool Card24094258Effect()
    {
        if (ActivateDescription == -1) return CountActivation();
        Card24094258_activate = FaceupSpells.All(card => card.IsCode(SmallPrint));
        return !Card24094258_activate && CountActivation();
    }

    /// <summary>Always, with the weakest monsters; the extra zone is cleared if the Kite Loft is to follow.</summary>
    private bool Card50588353Summon()
    {
        ClientCard?[] extraZones = Bot.HasInExtra(KiteLoft) ? Bot.MonsterZone[5..7] : [];
        List<ClientCard?> materials = [.. extraZones, .. Bot.GetMonstersInMainZone().OrderBy(card => card.Attack)];
        AI.SelectMaterials(materials.OfType<ClientCard>().ToList());
        if (materials.Distinct().Count() <= 3) AI.SendCustomChat((int)CustomMessage.Surprise);
        return true;
    }

    private bool Card50588353Effect() => CountActivation();

    /// <summary>With a level 1 monster that is not the only tuner.</summary>
    private bool Card41999284Summon()
    {
        var materials = FaceupMonsters.Where(card => card.Level == 1).OrderBy(card => card.IsTuner()).ToList();
        if (materials.Count < 2 && materials.All(card => card.IsTuner())) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    private bool Card41999284Effect() => !(Card.Location == CardLocation.Grave && IsOwnTurn) && CountActivation();

    /// <summary>With Machines, when there is room for its tokens and a tuner to go with them.</summary>
    private bool Card44097050Summon()
    {
        if (MainZoneCount > 3 || !(IsInDeck(KiteFlyersSpool) || IsCanSPSummonTunerLevel1() || HasFaceupOrInGraveyard(Bobbin))) return false;
        if (XyzModeCheck(false) && CanReachKeeper()) return false;
        var materials = new List<ClientCard>();
        foreach (var card in FaceupMonsters.Where(card => card.HasRace(CardRace.Machine) && !IsNoLinkCards(card)).OrderBy(card => card.LinkCount).Reverse())
        {
            materials.Add(card);
            if (materials.Sum(LinkPlans.RatingOf) < 3) continue;
            AI.SelectMaterials(materials);
            return true;
        }
        return false;
    }

    /// <summary>Whether two level 7 monsters are there, or one and the makings of a level 7 synchro monster.</summary>
    private bool CanReachKeeper()
    {
        List<ClientCard> pool =
        [
            .. Bot.Graveyard.Where(card => card.IsCode(BailiffsCat) && !activate_Card19580308 && CanPayForCat),
            .. Bot.Graveyard.Where(card => card.IsCode(MilkChurnRocket) && !activate_Card9742784),
            .. Bot.Hand.Where(card => !summoned && card.Level < 5 && !card.IsCode(BogDragon)),
            .. Bot.GetMonsters(),
        ];
        return (SynchroSets(pool, 7, RosinwoodHound).Count > 0 && RankSevenSets([.. Bot.GetMonsters(), .. PendulumZoneCards], 1).Count > 0)
            || RankSevenSets(Bot.MonsterZone, 2).Count > 0;
    }

    /// <summary>Always takes the tokens; tributes when one of its three effects is worth it.</summary>
    private bool Card44097050Effect()
    {
        if (ActivateDescription == -1)
        {
            link_summoned = true;
            return true;
        }
        var hasTarget = Enemy.GetFieldCount() > 0;
        if (!IsInDeck(KiteFlyersSpool) && !hasTarget) return false;
        var tributes = Bot.GetMonsters().Count(card => !IsNoLinkCards(card));
        opt_0 = tributes >= 1 && hasTarget;
        opt_1 = tributes >= 2 && IsInDeck(KiteFlyersSpool);
        opt_2 = tributes >= 3 && Bot.Graveyard.Any(card => card.IsTrap());
        return opt_0 || opt_1 || opt_2;
    }

    /// <summary>From a crowded field; with a fourth material for the draw, if the turn can go on afterwards.</summary>
    private bool Card74997493Summon()
    {
        if (MainZoneCount < 4 || !(Bot.HasInExtra(PianoTunersVan) || xyz_mode)) return false;
        var wantsFour = Bot.Deck.Count >= 5 && (xyz_mode || HoldsTuner
            || (HasFaceup(BailiffsCat) && !activate_Card19580308 && CanPayForCat) || (HasFaceup(MilkChurnRocket) && !activate_Card9742784));
        var materials = new List<ClientCard>();
        foreach (var card in Bot.GetMonsters().OrderBy(card => card.IsTuner()).ThenBy(card => card.Level))
            if (TryAddMaterial(materials, card) && materials.Sum(LinkPlans.RatingOf) >= 4 && !(wantsFour && materials.Count == 3)) break;
        return materials.Count > 2 && SummonWith([materials]);
    }

    private bool Card74997493Effect() =>
        ActivateDescription == AIUtil.GetStringId(FourRoadsWyvern, 2) ? CountActivation([.. GetSendToDeckIds()]) : CountActivation();
}
