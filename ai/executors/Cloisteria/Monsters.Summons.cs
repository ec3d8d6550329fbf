using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which monster is normal summoned, and what is made of the pairs.
public sealed partial class CloisteriaExecutor
{
    private bool HoldsBack => CheckLessOperation() || WaitsOutWasp;

    private bool SummonIf(bool agrees) => Mark(ref summoned, agrees);
    private bool HasAnotherInHand(int id) => Bot.Hand.Exists(card => card != Card && card.IsCode(id));

    /// <summary>With Novice and Schoolmistress in the hand, a sister goes first: the Moth then sees fewer special summons.</summary>
    private bool CloisteriaAvoidCard23434538SummonCheck()
    {
        if (!Bot.HasInHand(CloisteriaSchoolmistress) || card37343995Effect1Activated || !NoviceIsWaiting || WaitsOutWasp) return false;
        var hasOtherSister = Bot.Hand.Exists(card => IsCloisteriaMonster(card) && !card.IsCode(CloisteriaNovice, CloisteriaSchoolmistress));
        return SummonIf(!Card.IsCode(CloisteriaNovice) || (!hasOtherSister && HasAnotherInHand(CloisteriaNovice)));
    }

    /// <summary>Waits for a sister whom the Portress can call.</summary>
    private bool Card43863925SummonCheck() => SummonIf(
        !card43863925Effect1Activated && !Bot.HasInMonstersZone(CloisteriaPortress, notDisabled: true) && !IsNegated && !HoldsBack
        && Bot.Hand.Exists(card => card != Card && IsCloisteriaMonster(card)));

    /// <summary>While the other pilgrim can be fetched and summoned.</summary>
    private bool Card16889337SummonCheck() => SummonIf(
        !card67972302Effect1Activated && !CheckCard24224830(PilgrimWithTheMap) && !CheckCard24224830(PilgrimWithTheSandwiches) && !WaitsOutWasp
        && IsInDeck(PilgrimWithTheSandwiches));

    /// <summary>Any sister whom a Novice of the hand can join.</summary>
    private bool CloisteriaForCard16474916SummonCheck() => SummonIf(
        !card16474916Effect1Activated && !CheckCard24224830(CloisteriaNovice) && !HoldsBack && IsCloisteria(Card)
        && !(Card.IsCode(CloisteriaSchoolmistress) && IsInDeck(CloisteriaNovice)) && HasAnotherInHand(CloisteriaNovice));

    /// <summary>Any Level 4 whom a pilgrim of the hand can join.</summary>
    private bool ForCard67972302SummonCheck() => SummonIf(
        !card67972302Effect1Activated && !CheckCard24224830(PilgrimWithTheSandwiches) && !HoldsBack && HasAnotherInHand(PilgrimWithTheSandwiches)
        && Card.Data != null && !Card.IsCode(CloisteriaSchoolmistress) && Card.Level == 4);

    /// <summary>While the Cellaress might draw a Novice.</summary>
    private bool Card79858629SummonCheck() => SummonIf(
        !card79858629Effect1Activated && !HoldsBack && !IsNegated && !CheckCard24224830(CloisteriaNovice) && IsInDeck(CloisteriaNovice));

    /// <summary>Waits for a single Level 4 on the field.</summary>
    private bool Level4SummonCheck() => SummonIf(!Card.IsCode(CloisteriaSchoolmistress) && XyzReadyCount == 1);

    /// <summary>Gives Final Vows a sister.</summary>
    private bool CloisteriaForCard4408198SummonCheck() =>
        SummonIf(Bot.HasInHandOrInSpellZone(CloisteriaFinalVows) && IsCloisteria(Card) && !Bot.GetMonsters().Exists(IsFaceupCloisteria));

    /// <summary>The weakest monster joins a lone link material. Never agrees: a lone stray is listed twice among the materials.</summary>
    private bool ForCard8728498SummonCheck() => SummonIf(
        Bot.HasInExtra(PowderMonkeyOfTheQuarry) && PowderMonkeyMaterials().Count == 1 && Card == Bot.Hand.GetMonsters().MinBy(card => card.Attack));

    /// <summary>Monsters that are neither Cloisterias nor of use for an Xyz summon.</summary>
    private List<ClientCard> Strays() => FaceupMonsters.FindAll(card => !IsXyz(card) && card.Level != 4 && !IsCloisteria(card));

    private List<ClientCard> PowderMonkeyMaterials()
    {
        var materials = NeedsCleanField && !CheckLessOperation() ? Strays() : [];
        if (materials.Count == 1) materials.AddRange(WeakestFirst(FaceupMonsters.Where(card => !IsXyz(card))));
        return materials;
    }

    /// <summary>Waits for a stray that is in the way.</summary>
    private bool Card8728498SpSummonCheck()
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

    /// <summary>Under the Moth, the one Xyz summon of the turn.</summary>
    private bool Card42741437AdvancedSpSummonCheck() => CheckLessOperation() && !enemyActivateCard94145021 && Card42741437SpSummonCheckInner(false);

    /// <summary>Waits for a spell or trap to search, or a threat to banish.</summary>
    private bool Card42741437SpSummonCheck() => Card42741437SpSummonCheckInner(true);

    private bool Card42741437SpSummonCheckInner(bool shouldCheckLessOperation)
    {
        if (Bot.HasInMonstersZone(CloisteriaAbbess) || card42741437Effect3Activated || (shouldCheckLessOperation && CheckLessOperation())) return false;
        if (!enemyActivateCard94145021 && !CloisteriaSpellTrapList.All(id => Bot.HasInHandOrInSpellZone(id))) return OverlayPair();
        return !card42741437Effect1Activated && GetProblematicEnemyCard(true) != null
            && Bot.GetMonsters().Exists(card => CheckAbleForXyz(card) && IsCloisteria(card)) && OverlayPair(needCloisteria: true);
    }

    /// <summary>Under the Moth, when the Abbess is of no use.</summary>
    private bool Card78135071AdvancedSpSummonCheck() => CheckLessOperation() && !enemyActivateCard94145021 && Card78135071SpSummonCheckInner(false);

    /// <summary>As the second Xyz monster, or as the first if her search brings another pair.</summary>
    private bool Card78135071SpSummonCheck() => Card78135071SpSummonCheckInner(true);

    private bool Card78135071SpSummonCheckInner(bool shouldCheckLessOperation)
    {
        if (Bot.HasInMonstersZone(CloisteriaPrioress) || card78135071Effect3Activated || (shouldCheckLessOperation && CheckLessOperation())) return false;
        var monsters = Bot.GetMonsters();
        var schoolmistressWouldWork = !card37343995Effect1Activated && !CheckCard24224830(CloisteriaSchoolmistress) && IsInDeck(CloisteriaSchoolmistress)
            && IsInDeck(CloisteriaNovice) && !monsters.Exists(card => card.HasType(CardType.Link | CardType.Token));
        var isSecond = monsters.Count(card => IsXyz(card) && !card.IsCode(CloisteriaChoir)) == 1;
        if (!isSecond && (enemyActivateCard94145021 || !(PortressWouldWork || schoolmistressWouldWork))) return false;
        return monsters.FindAll(card => !card.HasType(CardType.Xyz | CardType.Token | CardType.Link)) is [{ Level: 4 }, { Level: 4 }] && OverlayPair();
    }

    /// <summary>Whenever two Rank 4s stand, unless that only feeds the Moth.</summary>
    private bool Card59242457SpSummonCheck()
    {
        if (CheckLessOperation()) return false;
        AI.SelectMaterials(WeakestFirst(FaceupMonsters.Where(IsRank4Cloisteria)));
        return true;
    }

    private static bool CheckCard58858807Inner(ClientCard card) => SetcodeForCard9272381.Any(card.HasSetcode);

    /// <summary>Waits for an opponent whose deck works from the graveyard.</summary>
    private bool Card58858807SpSummonCheck() => Duel.Turn != 1 && Bot.HasInExtra(TitheOwl) && Enemy.Graveyard.Exists(CheckCard58858807Inner) && OverlayPair();
}
