using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Normal summons, and the effects of the main deck's monsters.
public sealed partial class AuralithExecutor
{
    /// <summary>Summons the Dragonet if the scale that it searches for allows a pendulum summon of the tuner or big link monster in the hand.</summary>
    private bool DragonetSummon()
    {
        var pairsPitchStone = !usedPitchStone && !usedDragonetInGrave && Bot.HasInHand(PitchStone) && IsInDeck(AuntInTheFrontRow) && HoldsTuner;
        var holdsBigLink = Bot.Hand.Any(card => card.LinkCount > 5) && !Bot.HasInHand(AuntInTheFrontRow) && !usedDragonetOnField;
        return (pairsPitchStone || holdsBigLink) && CountNormalSummon();
    }

    private bool OfficeBoySummon() => IsInDeck(SmallPrint) && CountNormalSummon();

    /// <summary>Summons a level 1 tuner if a synchro summon is possible with it, and a link summon as an alternative.</summary>
    private bool Level1TunerSummon() => CanSynchroSummon
        && (Bot.HasInExtra(CandleEnd) || (Bot.HasInExtra(PianoTunersVan) && FaceupMonsters.Count > 0)) && CountNormalSummon();

    /// <summary>Summons a monster of level 4 or lower that completes the materials of an extra deck monster.</summary>
    private bool SmallMonsterSummon()
    {
        if (Card.Level > 4) return false;
        var makesSteward = !summonedKiteLoft && Bot.HasInExtra(Steward) && FaceupMonsters.Any(IsPendulum) && IsPendulum(Card);
        var makesSynchro = CanReviveLevel1Tuner() && ((Card.Level == 3 && Bot.HasInExtra(Crier)) || (Card.Level == 4 && Bot.HasInExtra(IceHarper)));
        var makesVan = Bot.HasInExtra(PianoTunersVan) && Bot.HasInHandOrInGraveyard(BogDragon);
        return (makesSteward || makesSynchro || (Card.IsCode(Dragonet) && !usedDragonetOnField) || makesVan) && CountNormalSummon();
    }

    /// <summary>Summons any monster of level 4 or lower from the hand as material for Piano Tuner's Van.</summary>
    private bool SmallMonsterSummonForVan() =>
        Card.Location == CardLocation.Hand && Card.Level <= 4 && Bot.HasInExtra(PianoTunersVan) && (Card.IsTuner() || ControlsTuner) && CountNormalSummon();

    private bool DragonetEffect()
    {
        if (Card.Location == CardLocation.MonsterZone) usedDragonetOnField = true;
        else if (Card.Location == CardLocation.Grave) usedDragonetInGrave = true;
        else return false;
        return CountActivation();
    }

    /// <summary>Summons the Bailiff's Cat by its effect as material, if that leaves room for the Kite Loft's tokens.</summary>
    private bool BailiffsCatEffect()
    {
        if ((Bot.HasInExtra(KiteLoft) && MainZoneCount > 2) || (!Bot.HasInExtra(PianoTunersVan) && !CanSynchroSummon)) return false;
        usedBailiffsCat = true;
        return ChooseIds(SmallPrint, OfficeBoy);
    }

    /// <summary>Summons the Milk Churn Rocket from the graveyard for a synchro summon, at the cost of a spare card.</summary>
    private bool MilkChurnRocketEffect()
    {
        if (Card.Location != CardLocation.Grave || !CanSynchroSummon) return false;
        if (!Bot.ExtraDeck.Any(card => card.HasType(CardType.Synchro) || card.IsCode(PianoTunersVan, CandleEnd))) return false;
        usedMilkChurnRocket = true;
        var spare = Func.CardsIdToClientCards(GetCostIds(), Bot.Hand);
        return (spare.Count > 0 || Bot.HasInExtra(PianoTunersVan)) && CountActivation(spare);
    }

    private bool DovecoteHomerEffectInCombo() => inDovecoteCombo && DovecoteHomerEffect();

    /// <summary>Summons the Homer from the graveyard, returning a card that can be spared: the Auralith Ring, another spell, or a weak monster.</summary>
    private bool DovecoteHomerEffect()
    {
        if (!inDovecoteCombo && MainZoneCount > 4) return false;
        var spells = FaceupSpells.Where(card => !card.IsCode(FourRoadsWyvern, KiteLoft, Steward, PianoTunersVan, LandingBoard, CandleEnd))
            .OrderBy(card => !card.IsCode(AuralithRing));
        var monsters = FaceupMonsters.OrderBy(card => inDovecoteCombo && card.Level == 4).ThenBy(card => card.Attack);
        var spare = spells.Concat(monsters).Where(card => !StaysOnField(card) && !card.IsExtraCard()).ToList();
        homerLacksCost = spare is [] or [{ Level: 4 }];
        return !homerLacksCost && CountActivation(spare);
    }

    private bool DovecoteTumblerEffect() => Bot.HasInMonstersZone(DovecoteFantail, hasXyzMaterial: true, faceUp: true) && CountActivation(DovecoteFantail);

    /// <summary>Summons the Bog Dragon as a tuner for Piano Tuner's Van, or for a level 7 synchro summon.</summary>
    private bool BogDragonEffect()
    {
        if (Bot.HasInExtra(PianoTunersVan)) return CountActivation();
        var partners = FaceupMonsters.FindAll(card => !StaysOnField(card) && !card.IsTuner() && card.Level > 0);
        return Bot.HasInExtra([Dogcart, Usher]) && partners.Any(CanBeSpared) && CountActivation(partners);
    }
}
