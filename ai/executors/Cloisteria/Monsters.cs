using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the sisters and their Xyz monsters.
public sealed partial class CloisteriaExecutor
{
    private static readonly int[] AbbessSearchOrder = [CloisteriaLastOffices, CloisteriaTwoByTwo, CloisteriaBellForMatins, CloisteriaFinalVows];

    private bool IsSummonTrigger => ActivateDescription == -1 || IsEffect(0);
    private bool EnemyHasInspector => Enemy.HasInMonstersZone(InspectorOfWeightsAndMeasures, notDisabled: true);

    /// <summary>Chooses the Xyz monster that a sister will be transformed into. False if there is none.</summary>
    private bool PlanTransform()
    {
        (int Id, bool IsSpent)[] order =
        [
            (CloisteriaAbbess, abbessBanished || (IsOwnTurn && abbessSearched)),
            (CloisteriaPrioress, prioressSearched || !IsOwnTurn),
            (CloisteriaLibrarian, usedLibrarian),
            (CloisteriaSacristan, sacristanLocked),
            (CloisteriaPrioress, prioressLocked),
        ];
        var id = order.Where(row => !row.IsSpent).Select(row => row.Id)
            .FirstOrDefault(xyz => !Bot.HasInMonstersZone(xyz) && !plannedTransforms.Contains(xyz) && Bot.HasInExtra(xyz));
        if (id != 0) plannedTransforms.Add(id);
        return id != 0;
    }

    /// <summary>Activates a sister's transformation if there is an Xyz monster left whose effect has not been used.</summary>
    private bool TransformEffect()
    {
        if (Card.IsDisabled() || !Sisters.Contains(Card.Id)) return false;
        if (ActivateDescription != -1 && !Sisters.Any(id => ActivateDescription == AIUtil.GetStringId(id, 1))) return false;
        if (!PlanTransform()) return false;
        transformedSisters.Add(Card.Id);
        return true;
    }

    /// <summary>Activates the Novice if there is exactly one level 4 monster to pair her with.</summary>
    private bool CloisteriaNoviceEffect() => Mark(ref usedNovice, IsEffect(0) && XyzReadyCount == 1);

    /// <summary>Activates the Portress to summon a sister from the hand, unless that only lets the opponent draw.</summary>
    private bool CloisteriaPortressEffect()
    {
        if (!IsEffect(0) || IsNegated || (ShouldSummonLess() && XyzReadyCount > 1)) return false;
        AI.SelectCard(CloisteriaAlmoner, CloisteriaCellaress, CloisteriaPortress, CloisteriaNovice);
        return Mark(ref usedPortress);
    }

    /// <summary>Tries <see cref="CloisteriaPortressEffect"/> again, after the Bell has had its chance to search for a sister.</summary>
    private bool CloisteriaPortressEffectLater() => CloisteriaPortressEffect();

    /// <summary>Activates the Cellaress if the hand has a card that is of no use this turn.</summary>
    private bool CloisteriaCellaressEffect()
    {
        if (!IsEffect(0) || IsNegated) return false;
        int[] alwaysSpare = [CloisteriaCellaress, CloisteriaAlmoner, CloisteriaFinalVows];
        int[] oncePerTurn = [CloisteriaBellForMatins, CloisteriaLastOffices, CloisteriaTwoByTwo];
        var spare = alwaysSpare.Where(id => Bot.HasInHand(id)).ToList();
        if (usedNovice || Bot.Hand.GetCardCount(CloisteriaNovice) >= 2) spare.Add(CloisteriaNovice);
        spare.AddRange(oncePerTurn.Where(id => Bot.Hand.GetCardCount(id) >= (usedOncePerTurn.Contains(id) ? 1 : 2)));
        if (spare.Count == 0) return false;
        AI.SelectCard(spare);
        return Mark(ref usedCellaress);
    }

    /// <summary>Activates the Almoner to draw, unless she is negated.</summary>
    private bool CloisteriaAlmonerEffect() => Mark(ref usedAlmoner, IsEffect(0) && !IsNegated);

    /// <summary>Activates the Schoolmistress to summon her with a Novice, unless that only lets the opponent draw.</summary>
    private bool CloisteriaSchoolmistressEffect() => Mark(ref usedSchoolmistress, IsEffect(0) && !ShouldSummonLess());

    /// <summary>The Abbess searches first. She banishes later: on the opponent's turn, or at the last chance.</summary>
    private bool CloisteriaAbbessEffect() => IsEffect(0) ? Mark(ref abbessBanished, AbbessBanishes()) : AbbessSearches();

    private bool AbbessBanishes()
    {
        if (IsOwnTurn && !abbessSearched && !IsEndPhase && !DefaultOnBecomeTarget()) return false;
        if (AimAtUrgentCard()) return true;
        var isWorthIt = IsOwnTurn ? Bot.GetMonsters().Count(IsRank4Cloisteria) == 2 && !BotChainedLast : Enemy.GetMonsterCount() >= 2;
        if (!IsAboutToBeRemoved && !Bot.UnderAttack && !(IsEndPhase && !BotChainedLast) && !isWorthIt) return false;
        AI.SelectCard(GetBestEnemyCard(true, true));
        return true;
    }

    /// <summary>Pre-loads a threat, or a card that the opponent's last effect depends on. False if there is neither.</summary>
    private bool AimAtUrgentCard()
    {
        if (!BotChainedLast && GetProblematicEnemyCard(true) is { } threat)
        {
            chosenForRemoval.Add(threat);
            return Choose(threat);
        }
        var targets = CardsEnemyCountsOn(withGrave: true);
        if (targets.Count > 0) AI.SelectCard(targets);
        return targets.Count > 0;
    }

    private bool AbbessSearches()
    {
        if (IsNegated) return false;
        SelectDetachMaterial();
        AI.SelectNextCard(AbbessSearchOrder.OrderBy(CanWait).ToList());
        return Mark(ref abbessSearched);

        bool CanWait(int id) =>
            Bot.HasInHandOrInSpellZone(id) || !IsInDeck(id) || (id == CloisteriaLastOffices && !Bot.GetMonsters().TrueForAll(IsFaceupCloisteria));
    }

    /// <summary>When summoned, the Prioress locks the opponent's graveyard. Later she searches for the sister that makes the next pair.</summary>
    private bool CloisteriaPrioressEffect()
    {
        if (IsSummonTrigger) return Mark(ref prioressLocked, !EnemyHasInspector);
        if (IsNegated) return false;
        SelectDetachMaterial();
        AI.SelectNextCard(WantedByPrioress());
        return Mark(ref prioressSearched);
    }

    private int[] WantedByPrioress()
    {
        if (ShouldFetchSchoolmistress) return [CloisteriaSchoolmistress];
        var almonerIsReady = !usedAlmoner && !CheckCard24224830(CloisteriaAlmoner) && !Bot.HasInHand(CloisteriaAlmoner);
        if (!summoned && almonerIsReady && (XyzReadyCount == 1 || NoviceIsWaiting)) return [CloisteriaAlmoner];
        if (!summoned && ShouldFetchPortress) return [CloisteriaPortress];
        return [CloisteriaSchoolmistress, CloisteriaPortress, CloisteriaNovice, CloisteriaAlmoner, CloisteriaCellaress];
    }

    private bool NoviceIsWaiting => !usedNovice && Bot.HasInHand(CloisteriaNovice);

    /// <summary>Negates a monster with the Librarian when it uses its effect or is about to. Always uses her attack bonus.</summary>
    private bool CloisteriaLibrarianEffect()
    {
        if (!IsEffect(0))
        {
            if (IsNegated) return false;
            SelectDetachMaterial();
            return true;
        }
        var target = (IsOwnTurn ? null : Enemy.MonsterZone.GetShouldBeDisabledBeforeItUseEffectMonster())
            ?? (Util.GetLastChainCard() is { } last && IsActiveEnemyMonster(last, CardType.Monster) ? last : null);
        return Mark(ref usedLibrarian, Choose(target));
    }

    /// <summary>When summoned, the Sacristan locks the opponent's graveyard. Later he returns a problem monster to the hand.</summary>
    private bool CloisteriaSacristanEffect()
    {
        if (IsSummonTrigger) return Mark(ref sacristanLocked, !EnemyHasInspector);
        if (IsNegated || Util.GetProblematicEnemyMonster(0, true) is not { } target) return false;
        SelectDetachMaterial();
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Replaces the Choir by a material whose effect is needed, or when it is about to be removed.</summary>
    private bool CloisteriaChoirEffectToReplace()
    {
        if (!IsEffect(1)) return false;
        var isChained = Duel.CurrentChain.Contains(Card);
        if (usedChoirs.Contains(Card) && NeededMaterial(isChained) is { } id)
        {
            plannedTransforms.Add(id);
            return true;
        }
        if (!IsAboutToBeRemoved && (!isChained || BotChainedLast)) return false;
        targetedChoirs.Add(Card);
        plannedTransforms.AddRange([CloisteriaChoir, CloisteriaAbbess, CloisteriaLibrarian, CloisteriaPrioress, CloisteriaSacristan]);
        return true;
    }

    private int? NeededMaterial(bool isChained)
    {
        if (Card.Overlays.Contains(CloisteriaAbbess) && !abbessBanished && GetProblematicEnemyCard(true) != null && !isChained)
            return CloisteriaAbbess;
        var canNegate = Card.Overlays.Contains(CloisteriaLibrarian) && !usedLibrarian;
        return canNegate && Enemy.MonsterZone.GetShouldBeDisabledBeforeItUseEffectMonster() != null ? CloisteriaLibrarian : null;
    }

    /// <summary>Banishes a threat with the Choir at once, and any other enemy card at the last chance.</summary>
    private bool CloisteriaChoirEffectToBanish()
    {
        if (!IsEffect(0) || IsNegated || (BotChainedLast && Util.GetLastChainCard() != Card)) return false;
        var threat = GetProblematicEnemyCard(false);
        var isDue = IsAboutToBeRemoved || targetedChoirs.Contains(Card) || Bot.UnderAttack || IsEndPhase
            || (!IsOwnTurn && Enemy.GetMonsterCount() >= 2);
        var target = threat ?? CardsEnemyCountsOn(withGrave: false).FirstOrDefault() ?? (isDue ? GetBestEnemyCard(false, false) : null);
        if (target == null) return false;
        if (threat != null) chosenForRemoval.Add(threat);
        usedChoirs.Add(Card);
        AI.SelectCard(CloisteriaLibrarian, CloisteriaSacristan, CloisteriaPrioress, CloisteriaAbbess);
        AI.SelectNextCard(target);
        return true;
    }
}
