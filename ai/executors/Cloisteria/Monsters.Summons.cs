using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which monster is normal summoned, and what is made of the pairs.
public sealed partial class CloisteriaExecutor
{
    private bool HoldsBack => ShouldSummonLess() || WaitsOutWasp;

    private bool SummonIf(bool agrees) => Mark(ref summoned, agrees);
    private bool HasAnotherInHand(int id) => Bot.Hand.Exists(card => card != Card && card.IsCode(id));

    /// <summary>With the Novice and the Schoolmistress in the hand, summons another sister first, so that the opponent draws less.</summary>
    private bool SisterSummonBeforeSchoolmistress()
    {
        if (!Bot.HasInHand(CloisteriaSchoolmistress) || usedSchoolmistress || !NoviceIsWaiting || WaitsOutWasp) return false;
        var hasOtherSister = Bot.Hand.Exists(card => IsCloisteriaMonster(card) && !card.IsCode(CloisteriaNovice, CloisteriaSchoolmistress));
        return SummonIf(!Card.IsCode(CloisteriaNovice) || (!hasOtherSister && HasAnotherInHand(CloisteriaNovice)));
    }

    /// <summary>Summons the Portress if the hand has a sister for her to summon.</summary>
    private bool CloisteriaPortressSummon() => SummonIf(
        !usedPortress && !Bot.HasInMonstersZone(CloisteriaPortress, notDisabled: true) && !IsNegated && !HoldsBack
        && Bot.Hand.Exists(card => card != Card && IsCloisteriaMonster(card)));

    /// <summary>Summons the Pilgrim with the Map if the other pilgrim can be searched and summoned.</summary>
    private bool PilgrimWithTheMapSummon() => SummonIf(
        !usedSandwiches && !CheckCard24224830(PilgrimWithTheMap) && !CheckCard24224830(PilgrimWithTheSandwiches) && !WaitsOutWasp
        && IsInDeck(PilgrimWithTheSandwiches));

    /// <summary>Summons any sister if a Novice in the hand can join her.</summary>
    private bool SisterSummonForNovice() => SummonIf(
        !usedNovice && !CheckCard24224830(CloisteriaNovice) && !HoldsBack && IsCloisteria(Card)
        && !(Card.IsCode(CloisteriaSchoolmistress) && IsInDeck(CloisteriaNovice)) && HasAnotherInHand(CloisteriaNovice));

    /// <summary>Summons any level 4 monster if the Pilgrim with the Sandwiches in the hand can join it.</summary>
    private bool Level4SummonForSandwiches() => SummonIf(
        !usedSandwiches && !CheckCard24224830(PilgrimWithTheSandwiches) && !HoldsBack && HasAnotherInHand(PilgrimWithTheSandwiches)
        && Card.Data != null && !Card.IsCode(CloisteriaSchoolmistress) && Card.Level == 4);

    /// <summary>Summons the Cellaress if she might draw a Novice.</summary>
    private bool CloisteriaCellaressSummon() => SummonIf(
        !usedCellaress && !HoldsBack && !IsNegated && !CheckCard24224830(CloisteriaNovice) && IsInDeck(CloisteriaNovice));

    /// <summary>Summons a level 4 monster if there is exactly one on the field to pair it with.</summary>
    private bool Level4Summon() => SummonIf(Card.Level == 4 && !Card.IsCode(CloisteriaSchoolmistress) && XyzReadyCount == 1);

    /// <summary>Summons a sister as a target for Final Vows.</summary>
    private bool SisterSummonForFinalVows() =>
        SummonIf(Bot.HasInHandOrInSpellZone(CloisteriaFinalVows) && IsCloisteria(Card) && !Bot.GetMonsters().Exists(IsFaceupCloisteria));

    /// <summary>Summons the weakest monster of the hand as a partner for a single stray monster, so that the Powder Monkey can take both.</summary>
    private bool SummonForPowderMonkey() => SummonIf(
        Bot.HasInExtra(PowderMonkeyOfTheQuarry) && PowderMonkeyMaterials().Count == 1 && Card == Bot.Hand.GetMonsters().MinBy(card => card.Attack));

    /// <summary>Face-up monsters that are neither Cloisterias nor usable for an Xyz summon.</summary>
    private List<ClientCard> Strays() => FaceupMonsters.FindAll(card => !IsXyz(card) && card.Level != 4 && !IsCloisteria(card));

    private List<ClientCard> PowderMonkeyMaterials()
    {
        var strays = NeedsCleanField && !ShouldSummonLess() ? Strays() : [];
        return strays.Count == 1 ? [.. strays.Union(WeakestFirst(FaceupMonsters.Where(card => !IsXyz(card))))] : strays;
    }

    /// <summary>Link summons the Powder Monkey to get rid of a stray monster.</summary>
    private bool PowderMonkeyOfTheQuarrySpSummon()
    {
        var materials = PowderMonkeyMaterials();
        if (materials.Count > 1) AI.SelectMaterials(materials);
        return materials.Count > 1;
    }

    private bool OverlayPair(bool needCloisteria = false)
    {
        SelectXyzMaterial(2, needCloisteria);
        return true;
    }

    /// <summary>Summons the Abbess as the only Xyz monster of the turn while the opponent draws for each special summon.</summary>
    private bool CloisteriaAbbessSpSummonUnderMoth() => ShouldSummonLess() && !enemyUsedWaspInTheJam && SummonAbbess(false);

    /// <summary>Summons the Abbess if there is a spell or trap to search for, or a threat to banish.</summary>
    private bool CloisteriaAbbessSpSummon() => SummonAbbess(true);

    private bool SummonAbbess(bool shouldCheckLessOperation)
    {
        if (Bot.HasInMonstersZone(CloisteriaAbbess) || abbessSearched || (shouldCheckLessOperation && ShouldSummonLess())) return false;
        if (!enemyUsedWaspInTheJam && !CloisteriaSpellsAndTraps.All(id => Bot.HasInHandOrInSpellZone(id))) return OverlayPair();
        return !abbessBanished && GetProblematicEnemyCard(true) != null
            && Bot.GetMonsters().Exists(card => IsXyzMaterial(card) && IsCloisteria(card)) && OverlayPair(needCloisteria: true);
    }

    /// <summary>Summons the Prioress while the opponent draws for each special summon, if the Abbess is of no use.</summary>
    private bool CloisteriaPrioressSpSummonUnderMoth() => ShouldSummonLess() && !enemyUsedWaspInTheJam && SummonPrioress(false);

    /// <summary>Summons the Prioress as the second Xyz monster, or as the first if her search leads to another pair.</summary>
    private bool CloisteriaPrioressSpSummon() => SummonPrioress(true);

    private bool SummonPrioress(bool shouldCheckLessOperation)
    {
        if (Bot.HasInMonstersZone(CloisteriaPrioress) || prioressSearched || (shouldCheckLessOperation && ShouldSummonLess())) return false;
        var monsters = Bot.GetMonsters();
        var schoolmistressWouldWork = !usedSchoolmistress && !CheckCard24224830(CloisteriaSchoolmistress)
            && IsInDeck(CloisteriaSchoolmistress)
            && IsInDeck(CloisteriaNovice) && !monsters.Exists(card => card.HasType(CardType.Link | CardType.Token));
        var isSecond = monsters.Count(card => IsXyz(card) && !card.IsCode(CloisteriaChoir)) == 1;
        if (!isSecond && (enemyUsedWaspInTheJam || !(PortressWouldWork || schoolmistressWouldWork))) return false;
        return monsters.FindAll(card => !card.HasType(CardType.Xyz | CardType.Token | CardType.Link)) is [{ Level: 4 }, { Level: 4 }] && OverlayPair();
    }

    /// <summary>Summons the Choir with two Rank 4 monsters, unless the opponent draws for each special summon and the bot is ahead.</summary>
    private bool CloisteriaChoirSpSummon()
    {
        if (ShouldSummonLess()) return false;
        AI.SelectMaterials(WeakestFirst(FaceupMonsters.Where(IsRank4Cloisteria)));
        return true;
    }

    private static bool IsOwletUseful(ClientCard card) => GraveyardDecks.Any(card.HasSetcode);

    /// <summary>Summons the Owlet against decks that use the graveyard.</summary>
    private bool OwletOfTheTitheBarnSpSummon() => Duel.Turn != 1 && Bot.HasInExtra(TitheOwl) && Enemy.Graveyard.Exists(IsOwletUseful) && OverlayPair();
}
