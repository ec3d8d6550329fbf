using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The link monsters.
public sealed partial class AuralithExecutor
{
    /// <summary>Adds a material unless it has to stay on the field. A monster in an extra monster zone comes first, to make room.</summary>
    private bool TryAddMaterial(List<ClientCard> materials, ClientCard card)
    {
        if (IsExtraZoneCard(card)) materials.Insert(0, card);
        else if (StaysOnField(card)) return false;
        else materials.Add(card);
        return true;
    }

    /// <summary>Link summons the Steward with two pendulum monsters, unless the Usher can be summoned. Tuners and level 3 monsters are used last.</summary>
    private bool StewardSpSummon()
    {
        if (CanSummonUsher()) return false;
        var materials = new List<ClientCard>();
        foreach (var card in FaceupMonsters.Where(IsPendulum).OrderBy(card => card.Level != 3 && !card.IsTuner()).ThenBy(card => card.Level).Reverse())
            TryAddMaterial(materials, card);
        return materials.Count > 1 && SummonWith([materials]);
    }

    /// <summary>Activates the Steward; its exchange only if there is a face-up card other than Small Print to give up.</summary>
    private bool StewardEffect()
    {
        if (ActivateDescription == -1) return CountActivation();
        stewardLacksCost = FaceupSpells.All(card => card.IsCode(SmallPrint));
        return !stewardLacksCost && CountActivation();
    }

    /// <summary>Link summons Piano Tuner's Van with the weakest monsters. If the Kite Loft can follow, the extra monster zones are cleared first.</summary>
    private bool PianoTunersVanSpSummon()
    {
        ClientCard?[] extraZones = Bot.HasInExtra(KiteLoft) ? Bot.MonsterZone[5..7] : [];
        List<ClientCard?> materials = [.. extraZones, .. Bot.GetMonstersInMainZone().OrderBy(card => card.Attack)];
        AI.SelectMaterials(materials.OfType<ClientCard>().ToList());
        if (materials.Distinct().Count() <= 3) AI.SendCustomChat((int)CustomMessage.Surprise);
        return true;
    }

    private bool PianoTunersVanEffect() => CountActivation();

    /// <summary>Link summons Candle-End with a level 1 monster, unless that is the only tuner.</summary>
    private bool CandleEndSpSummon()
    {
        var materials = FaceupMonsters.Where(card => card.Level == 1).OrderBy(card => card.IsTuner()).ToList();
        if (materials.Count < 2 && materials.All(card => card.IsTuner())) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    private bool CandleEndEffect() => !(Card.Location == CardLocation.Grave && IsOwnTurn) && CountActivation();

    /// <summary>Link summons the Kite Loft with Machines if there is room for its tokens and a tuner to use with them.</summary>
    private bool KiteLoftSpSummon()
    {
        if (MainZoneCount > 3 || !(IsInDeck(KiteFlyersSpool) || CanReviveLevel1Tuner() || HasFaceupOrInGraveyard(Bobbin))) return false;
        if (CanPlayDovecoteCombo(false) && CanReachKeeper()) return false;
        var materials = new List<ClientCard>();
        foreach (var card in FaceupMonsters.Where(card => card.HasRace(CardRace.Machine) && !StaysOnField(card)).OrderBy(card => card.LinkCount).Reverse())
        {
            materials.Add(card);
            if (materials.Sum(LinkPlans.RatingOf) < 3) continue;
            AI.SelectMaterials(materials);
            return true;
        }
        return false;
    }

    /// <summary>True if there are two level 7 monsters for the Dovecote Keeper, or one and the materials for a level 7 synchro monster.</summary>
    private bool CanReachKeeper()
    {
        List<ClientCard> pool =
        [
            .. Bot.Graveyard.Where(card => card.IsCode(BailiffsCat) && !usedBailiffsCat && CanPayForCat),
            .. Bot.Graveyard.Where(card => card.IsCode(MilkChurnRocket) && !usedMilkChurnRocket),
            .. Bot.Hand.Where(card => !summoned && card.Level < 5 && !card.IsCode(BogDragon)),
            .. Bot.GetMonsters(),
        ];
        return (SynchroSets(pool, 7, RosinwoodHound).Count > 0 && RankSevenSets([.. Bot.GetMonsters(), .. PendulumZoneCards], 1).Count > 0)
            || RankSevenSets(Bot.MonsterZone, 2).Count > 0;
    }

    /// <summary>Always summons the tokens of the Kite Loft. Tributes monsters if one of its three other effects is worth it.</summary>
    private bool KiteLoftEffect()
    {
        if (ActivateDescription == -1)
        {
            summonedKiteLoft = true;
            return true;
        }
        var hasTarget = Enemy.GetFieldCount() > 0;
        if (!IsInDeck(KiteFlyersSpool) && !hasTarget) return false;
        var tributes = Bot.GetMonsters().Count(card => !StaysOnField(card));
        canDestroy = tributes >= 1 && hasTarget;
        canSummonTuner = tributes >= 2 && IsInDeck(KiteFlyersSpool);
        canTakeTrap = tributes >= 3 && Bot.Graveyard.Any(card => card.IsTrap());
        return canDestroy || canSummonTuner || canTakeTrap;
    }

    /// <summary>Link summons the Wyvern if the field is crowded. Adds a fourth material for the draw if the turn can go on afterwards.</summary>
    private bool FourRoadsWyvernSpSummon()
    {
        if (MainZoneCount < 4 || !(Bot.HasInExtra(PianoTunersVan) || inDovecoteCombo)) return false;
        var wantsFour = Bot.Deck.Count >= 5 && (inDovecoteCombo || HoldsTuner
            || (HasFaceup(BailiffsCat) && !usedBailiffsCat && CanPayForCat) || (HasFaceup(MilkChurnRocket) && !usedMilkChurnRocket));
        var materials = new List<ClientCard>();
        foreach (var card in Bot.GetMonsters().OrderBy(card => card.IsTuner()).ThenBy(card => card.Level))
            if (TryAddMaterial(materials, card) && materials.Sum(LinkPlans.RatingOf) >= 4 && !(wantsFour && materials.Count == 3)) break;
        return materials.Count > 2 && SummonWith([materials]);
    }

    private bool FourRoadsWyvernEffect() =>
        ActivateDescription == AIUtil.GetStringId(FourRoadsWyvern, 2) ? CountActivation([.. GetSendToDeckIds()]) : CountActivation();
}
