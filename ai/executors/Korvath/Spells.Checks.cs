using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Whether a spell would be of use now. Conditions ask before they activate it, searches before they take it.
public sealed partial class KorvathExecutor
{
    private bool CanWed() => CanPlayWedding(true);

    private bool CanEncore() => EncoreTarget(false) != null;

    private bool CanPlayWedding(bool endPhaseCheck) =>
        !NegatedAsSpellOnField && !Used(ScorchveilWedding) && (Bot.HasInHandOrHasInMonstersZone(Korvath) || InDeck(Korvath)) && !(endPhaseCheck && IsEndPhase);

    private bool CanPlayWake() =>
        !NegatedAsSpellOnField && !Used(ScorchveilWake) && !usedAlms
        && !(ShouldStopSummoning() && Bot.GetMonsters().Exists(card => card.GetDefensePower() >= 2000))
        && ScorchveilWakeFusionTarget(Bot.ExtraDeck) != null;

    /// <summary>True if a fusion summon will follow this turn, so that the Guest Book is worth playing.</summary>
    private bool IsFusionReady() =>
        !(IsOwnTurn && IsEndPhase) && ((Bot.HasInHandOrInSpellZone(ScorchveilWedding) && CanWed()) || CanFuseWithoutWedding()
            || Bot.HasInMonstersZone(KorvathsFiddler) || (!summoned && Bot.HasInHand(KorvathsFiddler)));

    private bool CanFuseWithoutWedding() =>
        (Bot.HasInHandOrInSpellZone(ScorchveilWake) && CanPlayWake()) || (Bot.HasInHandOrInSpellZone(ScorchveilEncore) && CanEncore())
        || (!summoned && Bot.HasInHand(Korvath) && CanFuseKorvath());

    /// <summary>The monster in the graveyard that the Encore should recover for a fusion, or null to wait.</summary>
    private ClientCard? EncoreTarget(bool updateMaterialList)
    {
        if (NegatedAsSpellOnField || Used(ScorchveilEncore) || usedAlms || HasOwnLink(KorvathsFiddler)) return null;
        if (HasOwnLink(KorvathInEmbers) && !Util.ChainContainPlayer(1)) return null;
        var keys = Bot.Graveyard.FindAll(IsEncoreTarget);
        if (Duel.LastChainPlayer == 1 && EncoreRescue(keys, updateMaterialList) is { } rescue) return rescue;
        if (WaitsForNormalSummon() || (IsOwnTurn && !IsOpenState)) return null;

        var wantsLamplight = !Bot.GetMonsters().Exists(card => card.HasType(CardType.Fusion))
            && Duel.LastChainPlayer != 0 && !NegatedAsMonsterOnField && !Used(KorvathInLamplight);
        if (wantsLamplight && EncoreKeyFor(KorvathInLamplight, keys) is { } key) return key;
        if (GetProblematicEnemyCardList().Count == 0 && !IsEnemyEndPhase) return null;
        return (enemyUsedWaspInTheJam ? null : EncoreKeyFor(ThreeInOneCoat, keys)) ?? EncoreKeyFor(TwinGatecrasher, keys);
    }

    private static bool IsEncoreTarget(ClientCard card) =>
        card.IsMonster() && !card.HasType(CardType.Fusion | CardType.Synchro) && (IsKorvath(card) || IsMurkcrown(card));

    private ClientCard? EncoreKeyFor(int fusion, List<ClientCard> keys) =>
        keys.Find(key => FindEncoreFusion(Bot.ExtraDeck, fusion, [.. MaterialsByAttack(), key], [key]) != null);

    /// <summary>Finds a fusion that uses up what the enemy has just targeted, in the graveyard or on the field. Null if there is none.</summary>
    private ClientCard? EncoreRescue(List<ClientCard> keys, bool updateMaterialList)
    {
        if (EncoreKeyFor(AnyFusion, Duel.LastChainTargets.FindAll(keys.Contains)) is { } targeted) return targeted;
        var threatened = RescuableMonsters();
        if (threatened.Count == 0) return null;
        if (LastLinkNegatesTarget()) threatened.RemoveAll(card => card.Attack > MaxMaterialPower || card.IsCode(KorvathInEmbers));
        foreach (var key in keys)
        {
            if (FindEncoreFusion(Bot.ExtraDeck, AnyFusion, [.. MaterialsByAttack(), key], threatened) is not { } plan) continue;
            if (updateMaterialList) encoreMaterials.AddRange(plan.Materials.Where(threatened.Contains));
            return key;
        }
        return null;
    }

    private List<ClientCard> RescuableMonsters() => TargetedMonsters().FindAll(card => IsUsable(card) || card.Attack <= MaxMaterialPower);

    private bool WaitsForNormalSummon() => IsOwnTurnOutsideBattle && !summoned
        && (Bot.HasInHand([MurkcrownFool, MurkcrownNurse, KorvathsStoat]) || (Bot.HasInHand(Korvath) && CanFuseKorvath(Card)));

    /// <summary>True if the hand has a monster to reveal for the Toast, and the extra deck a monster of its type worth sending.</summary>
    private bool CanPlayToast()
    {
        if (NegatedAsSpellOnField || Used(ScorchveilToast) || WouldBeBanished()) return false;
        var hasDragon = !(Bot.HasInHand(HollowriftElder) && ElderWillSearch()) && Bot.Hand.Exists(IsSpentDragon);
        return null != CardQueries.FirstOffered(Bot.ExtraDeck,
            (KorvathInEmbers, () => hasDragon && !SentThisTurn(KorvathInEmbers)),
            (KorvathInAshes, () => hasDragon && !SentThisTurn(KorvathInAshes) && InDeck(MurkcrownNurse, Korvath)),
            (DragonOfTheChoirLoft, () =>
                Bot.Hand.Exists(card => card.HasRace(CardRace.SpellCaster) && !(CanNormalSummon() && card.IsOriginalCode(MurkcrownNurse)))),
            (KorvathInFeathers, () => Bot.Hand.Exists(card => card.HasRace(CardRace.WindBeast) && !(card.IsCode(KorvathsJackdaw) && HasKorvathFusion))));
    }

    private bool ElderWillSearch() => IsOwnTurnOutsideBattle && InDeck(HollowriftDitchworm) && !Used(HollowriftElder);

    /// <summary>True for a dragon that has no effect left to use in the hand.</summary>
    private bool IsSpentDragon(ClientCard card) => IsDragon(card)
        && !(card.IsOriginalCode(KorvathsShadow) && IsOwnTurnOutsideBattle && !Used(KorvathsShadow))
        && !(card.IsOriginalCode(HollowriftElder) && ElderWillSearch());

    /// <summary>True if Korvath should be set, to take the enemy's dragons as material for Korvath in Company.</summary>
    private bool ShouldSetKorvath()
    {
        if (!Bot.HasInExtra(KorvathInCompany) || usedAlms) return false;
        var isShielded = Bot.HasInSpellZone(ScorchveilGuestBook, notDisabled: true, faceUp: true) && Bot.Hand.Count > 1;
        return (!isShielded && Enemy.HasInMonstersZone(DangerousDragons, notDisabled: true, faceUp: true)) || EnemyDragons().Count > 1;
    }

    private List<ClientCard> EnemyDragons() => FaceupEnemies.FindAll(IsUsableDragon);
}
