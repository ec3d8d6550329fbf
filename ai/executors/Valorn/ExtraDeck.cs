using static Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// When the monsters of the extra deck are summoned, and from which material.
public sealed partial class ValornExecutor
{
    /// <summary>Pre-loads the list as material if enough of these monsters are on the field; false if not.</summary>
    private bool HasMaterial(int count, List<int> ids, bool onlyNormalSummoned = false)
    {
        if (Bot.MonsterZone.GetMatchingCardsCount(card => card.IsCode(ids) && !(onlyNormalSummoned && card.IsSpecialSummoned)) < count) return false;
        AI.SelectMaterials(ids);
        return true;
    }

    /// <summary>Adds these at the end of a material list, unless the Heron Rider guards the token.</summary>
    private List<int> WithUnguarded(List<int> material, params int[] party) => HasGuardedToken ? material : [.. material, .. party];

    private bool TackleDragonSpSummon() => HasMaterial(2, [LionOnTheWeathervane, PaperKiteToken, ValornWellWisher]);

    private bool ClerkWhoCountsTheChimesSpSummon() => HasMaterial(3, [KiteFlyersSpool, PaperKiteToken, ValornWellWisher]);

    private bool LionOnTheWeathervaneSpSummon() => HasMaterial(3,
        [RocketInAMilkChurn, ShyListener, PaperKiteToken, ValornWellWisher, BoggartWhoLeavesANote, ClerkWhoCountsTheChimes, ValornWayfarerToken]);

    private bool HareInTheHearthSpSummonFirst() => HasMaterial(1, [BoggartWhoLeavesANote], onlyNormalSummoned: true);

    private bool HareInTheHearthSpSummon() => !CannotFuseStrawMan() && HasMaterial(1, [KiteFlyersSpool, RocketInAMilkChurn], onlyNormalSummoned: true);

    /// <summary>Summons the Spider if a token can be spared, on the way to the Go-Between, who needs another monster.</summary>
    private bool SpiderInTheLedgerSpSummon()
    {
        if (CannotFuseStrawMan() || (Bot.GetMonsterCount() < 2 && !Bot.Hand.Exists(card => card.Level is > 0 and <= 4))) return false;
        var material = WithUnguarded([PaperKiteToken], ValornWayfarerToken);
        if (Bot.GetMonsters().Exists(card => card.IsCode(CraterToken) && card.Attack <= 4000)) material.Add(CraterToken);
        return HasMaterial(1, material);
    }

    /// <summary>Summons the Van from two small monsters if the tuner that it fetches is still useful.</summary>
    private bool PianoTunersVanSpSummon()
    {
        if (usedRocket && !Bot.HasInMonstersZone(KiteFlyersSpool)) return false;
        List<int> material =
        [
            BoggartWhoLeavesANote, _CardId.GargantarOfTheDrownedFell, BindweedGoBetween, HareInTheHearth, SpiderInTheLedger, MothAtTheWindow,
            PaperKiteToken, ValornWellWisher, PageWhoTagsAlong, KiteFlyersSpool, RocketInAMilkChurn, WrenBehindTheChimney, ShyListener,
        ];
        if (!Bot.GetMonsters().Exists(card => card.IsTuner() && card.IsCode(material))) return false; // a dragon would have to be the tuner
        return HasMaterial(2, WithUnguarded(material, ValornWayfarerToken, ValornHeronRider));
    }

    /// <summary>Summons the Go-Between from two small monsters if it can still fuse.</summary>
    private bool BindweedGoBetweenSpSummon()
    {
        if (CannotFuseStrawMan()) return false;
        List<int> material =
        [
            _CardId.GargantarOfTheDrownedFell, ValornWellWisher, BoggartWhoLeavesANote, HareInTheHearth, SpiderInTheLedger, SwiftFromTheFarSide,
            LadWhoBringsTheStraw, LassWhoBringsTheMatch, PageWhoTagsAlong, WrenBehindTheChimney, KiteFlyersSpool, MothAtTheWindow,
            RocketInAMilkChurn, ShyListener, PianoTunersVan, ClerkWhoCountsTheChimes,
        ];
        return HasMaterial(2, WithUnguarded(material, ValornHeronRider));
    }

    /// <summary>Summons the Dame from two synchro monsters, the Heron Rider without his token, or the token if it is not needed or can be replaced.</summary>
    private bool DameOfTheGorseHuntSpSummon()
    {
        if (HasMaterial(2, [LionOnTheWeathervane, ConjurorAtTheBackDoor, ClerkWhoCountsTheChimes])) return true;
        if (!HasToken && HasMaterial(2, [WrenBehindTheChimney, PageWhoTagsAlong, ValornHeronRider])) return true;
        if (Bot.HasInMonstersZone(ValornHeronRider) && !Bot.HasInHand(ValornCallToTheRoad)) return false;
        return HasMaterial(2, [WeirDragon, ValornWayfarerToken]);
    }

    /// <summary>Summons the Vixen, but not beside the Straw Man. Uses the Heron Rider only if his token is gone.</summary>
    private bool VixenOfTheFarBankSpSummon() =>
        !Bot.HasInMonstersZone(StrawManBackNextYear)
        && (HasMaterial(2, [WeirDragon, ValornWellWisher, BoggartWhoLeavesANote]) || (!HasToken && HasMaterial(2, [KiteFlyersSpool, ValornHeronRider])));

    /// <summary>Summons the Page if no tuner is on the field.</summary>
    private bool PageWhoTagsAlongSpSummon() => !FaceupMonsters.Exists(card => card.IsTuner());

    /// <summary>Summons the Kite Loft if there will be room for its tokens.</summary>
    private bool KiteLoftOnTheWingSpSummon() => Bot.GetMonsterCount() < 5;
}
