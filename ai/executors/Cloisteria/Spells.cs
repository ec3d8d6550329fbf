using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Cloisteria spells and traps. Each costs life points.
public sealed partial class CloisteriaExecutor
{
    private const int LifeCost = 800;

    private static readonly int[] SisterPreference = [CloisteriaAlmoner, CloisteriaCellaress, CloisteriaPortress, CloisteriaSchoolmistress, CloisteriaNovice];
    private static readonly int[] SisterSearchOrder = [CloisteriaAlmoner, CloisteriaCellaress, CloisteriaSchoolmistress, CloisteriaPortress, CloisteriaNovice];

    private static readonly int[] CardPreference =
    [
        CloisteriaSchoolmistress, CloisteriaPortress, CloisteriaTwoByTwo, CloisteriaLastOffices, CloisteriaAlmoner, CloisteriaCellaress,
        CloisteriaFinalVows, CloisteriaNovice,
    ];

    private bool CanPay => Bot.LifePoints > LifeCost;

    /// <summary>True if the bot has a single level 4 monster and no other play this turn will give it a partner.</summary>
    private bool LacksXyzPartner =>
        XyzReadyCount == 1 && summoned && !ShouldSummonLess() && !NoviceIsWaiting
        && (usedSandwiches || !Bot.HasInHand(PilgrimWithTheSandwiches))
        && (usedPortress || !Bot.HasInMonstersZone(CloisteriaPortress));

    private bool LastOfficesLacksMonster =>
        !usedOncePerTurn.Contains(CloisteriaLastOffices) && Bot.HasInSpellZone(CloisteriaLastOffices) && Bot.GetMonsterCount() == 0;

    private bool IsMissing(int id) => !Bot.HasInHandOrHasInMonstersZone(id) && !Bot.HasInSpellZone(id) && IsInDeck(id);
    private bool CannotTransformAnew(int id) => Bot.HasInMonstersZone(id) || transformedSisters.Contains(id);

    private bool UseOncePerTurn()
    {
        usedOncePerTurn.Add(Card.Id);
        return true;
    }

    /// <summary>Activates the Bell when the turn's plan lacks a card, or in answer to a card leaving the graveyard, danger, or its own removal.</summary>
    private bool CloisteriaBellForMatinsEffect() => !usedPawning && CanPay && ((IsOwnTurn && !BotChainedLast && RingForPlan()) || RingInAnswer());

    private bool RingFor(bool callToField, params int[] ids)
    {
        AI.SelectCard(ids);
        bellCallsToField = callToField;
        return Place() && UseOncePerTurn();
    }

    private bool RingForPlan()
    {
        var couldUseLastOffices = IsAhead() && GetProblematicEnemyCard(true) != null && Bot.GetMonsters().TrueForAll(IsFaceupCloisteria);
        if (couldUseLastOffices && IsInDeck(CloisteriaLastOffices) && !HasLastOffices) return RingFor(false, CloisteriaLastOffices);
        if (ShouldFetchSchoolmistress) return RingFor(false, CloisteriaSchoolmistress);
        if (ShouldFetchPortress)
            return RingFor(!ShouldSummonLess() && summoned && Bot.HasInMonstersZoneOrInGraveyard(CloisteriaNovice), CloisteriaPortress);

        var portressIsAlone = (Bot.HasInHand(CloisteriaPortress) && SistersInHand == 1) || (Bot.HasInMonstersZone(CloisteriaPortress) && SistersInHand == 0);
        if (PortressIsReady && portressIsAlone) return RingFor(false, SisterSearchOrder);

        var partner = SisterPreference.Where(id => Bot.HasInMonstersZoneOrInGraveyard(id)).Select(GetMentionedCard).FirstOrDefault(IsInDeck);
        return LacksXyzPartner && partner != 0 && RingFor(true, partner);
    }

    private bool RingInAnswer()
    {
        NoteGraveyardChange();
        var needsMonster = IsInDanger() || LastOfficesLacksMonster || hasGraveyardChanged;
        if (!needsMonster && !DefaultOnBecomeTarget()) return false;
        var canAffordAnything = IsAhead() && !hasGraveyardChanged;
        var calls = !canAffordAnything && (needsMonster || !Bot.HasInMonstersZone(Sisters));
        var wanted = (canAffordAnything ? CardPreference : SisterPreference).FirstOrDefault(id => calls ? CanBeCalled(id) : IsMissing(id));
        return wanted != 0 && RingFor(calls, wanted);

        bool CanBeCalled(int id) => Bot.HasInMonstersZoneOrInGraveyard(GetMentionedCard(id)) && IsInDeck(id) && !CannotTransformAnew(id);
    }

    /// <summary>Searches for a sister with the Bell when nothing else is left to do, or in the opponent's end phase, if any card is missing.</summary>
    private bool CloisteriaBellForMatinsEffectLater() =>
        !usedPawning && CanPay && (IsOwnTurn || IsEndPhase) && CardPreference.Any(IsMissing) && RingFor(false, SisterSearchOrder);

    /// <summary>Transforms a targeted monster, or the weakest sister. On the bot's turn, only a sister without a partner.</summary>
    private bool CloisteriaFinalVowsEffect()
    {
        if (!CanPay) return false;
        var targeted = Duel.LastChainTargets.Find(card => card is { Controller: 0, Location: CardLocation.MonsterZone } && IsFaceupCloisteria(card));
        var subject = EnemyChainedLast ? targeted : null;
        if (subject == null && IsOwnTurn && !LacksXyzPartner) return false;
        subject ??= Bot.GetMonsters().Where(card => IsFaceupCloisteria(card) && !IsXyz(card)).MinBy(card => card.Attack);
        return subject != null && PlanTransform() && Place() && Choose(subject);
    }

    /// <summary>Activates Two by Two on the bot's turn, or in answer to a card leaving the graveyard, danger, or its own removal.</summary>
    private bool CloisteriaTwoByTwoEffect()
    {
        if (!CanPay) return false;
        NoteGraveyardChange();
        var wantsPair = hasGraveyardChanged || (IsOwnTurn && Duel.Phase >= DuelPhase.Standby && !ShouldSummonLess()) || LastOfficesLacksMonster;
        if (!wantsPair && !IsInDanger() && !IsAboutToBeRemoved) return false;
        var leader = SisterPreference.FirstOrDefault(id => IsUsefulPair(id, GetMentionedCard(id)));
        if (leader == 0) return false;
        AI.SelectCard(leader);
        AI.SelectNextCard(GetMentionedCard(leader));
        return UseOncePerTurn();

        bool IsUsefulPair(int id, int partner) =>
            IsInDeck(id) && IsInDeck(partner) && !(hasGraveyardChanged && CannotTransformAnew(id) && CannotTransformAnew(partner));
    }

    /// <summary>Activates Last Offices against a threat, an attack, its own removal or a second enemy monster, or in the opponent's end phase.</summary>
    private bool CloisteriaLastOfficesEffect()
    {
        if (!CanPay) return false;
        if (AimAtUrgentCard()) return UseOncePerTurn();
        var target = GetBestEnemyCard(true, true);
        var isWorthIt = !IsOwnTurn && !BotChainedLast && ((IsEndPhase && target is { Location: not CardLocation.Grave }) || Enemy.GetMonsterCount() > 1);
        if (!(target != null && DefaultOnBecomeTarget()) && !Bot.UnderAttack && !isWorthIt) return false;
        AI.SelectCard(target);
        return UseOncePerTurn();
    }
}
