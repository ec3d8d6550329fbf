using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the extra deck monsters.
public sealed partial class EdgeauraExecutor
{
    private const int NoDescription = -1;

    private static readonly int[] ReeveCosts =
    [
        StruckFromTheParishBook, WeHaveOneOfThoseAtHome, AFingerOnTheLips, WrenBehindTheChimney, MothAtTheWindow, ShyListener,
        MorvastHermit, MorvastWeatherwife, EdgeauraMasterCutler, EdgeauraGrinder, EdgeauraSteward, EdgeauraWhetter,
    ];

    private static readonly int[] CutlerSpareCosts =
        [EdgeauraUnsheathing, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSteward, MorvastHermit, MorvastFirstBreath, MorvastHillFog, MorvastNoonHaze];

    private static readonly int[] CutlerCosts =
    [
        EdgeauraUnsheathing, MorvastHermit, MorvastWeatherwife, EdgeauraGrinder, EdgeauraSteward, EdgeauraWhetter,
        MorvastFirstBreath, MorvastHillFog, MorvastNoonHaze,
    ];

    private static readonly int[] WeatherwifeCosts =
    [
        WeHaveOneOfThoseAtHome, WellOfForgetting, MorvastNoonHaze, MorvastHillFog, MorvastFirstBreath, StoneThatFellOnTheFair, EdgeauraGivenBack,
        GirlWithTheOilstone, AFingerOnTheLips, StruckFromTheParishBook, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSteward, WrenBehindTheChimney,
        MothAtTheWindow, ShyListener, EdgeauraUnsheathing, EdgeauraSnapped,
    ];

    private bool IsFirstEffect => IsEffect(0) || ActivateDescription == NoDescription;

    private List<ClientCard> RevivableWyrms() => StrongestFirst(Bot.GetGraveyardMonsters().Where(card => card.IsCanRevive() && IsWyrm(card)));

    /// <summary>Always uses the Debtor's battle effect. Uses the other one if the bot can pay for it and has a weak monster to give up.</summary>
    private bool DebtorWhoKeepsCountEffect() =>
        IsBattlePhase
        || (Bot.LifePoints > 1500 && !WouldBeNegated()
            && Choose(WeakestFirst(Bot.GetMonsters().Where(card => card != Card && (card.IsFacedown() || card.GetDefensePower() <= 1000))))
            && ThenPick(GetNormalEnemyTargetList(true)));

    /// <summary>Always activates the Reeve, both to banish cards and to survive.</summary>
    private bool EdgeauraReeveEffect()
    {
        if (ActivateDescription == hintReplaceDestroy) return Pick(ReeveCosts);
        if (!IsFirstEffect)
        {
            Logger.DebugWriteLine($"Unknown effect of the Reeve: {ActivateDescription}");
            return true;
        }
        var grave = Duel.CurrentChain.FindAll(card => card is { Controller: 1, Location: CardLocation.Grave });
        grave.AddRange(GetDangerousCardsInEnemyGrave(false));
        var field = GetNormalEnemyTargetList(true);
        foreach (var card in grave.Take(1).Concat(field.Take(1))) Logger.DebugWriteLine($"The Reeve aims at {card.Name}.");
        AI.SelectCard([.. grave, .. field]);
        return RecordUse();
    }

    /// <summary>The Dame negates effects worth it, is replaced in the standby phase, and destroys a card if there is a target.</summary>
    private bool DameOfTheGorseHuntEffect()
    {
        if (!IsEffect(1)) return Duel.Phase == DuelPhase.Standby ? PickDamesSuccessor() : Choose(GetNormalEnemyTargetList(true));
        if (!IsWorthNegating() || (Duel.LastChainTargets.Contains(Card) && IsAnswering(ShyListener, AFingerOnTheLips, ChalkCircle))) return false;
        NoteNegatedMonster();
        usedDames.Add(Card);
        return true;
    }

    private bool PickDamesSuccessor()
    {
        if (!usedDames.Contains(Card) || WouldBeNegated()) return false;
        if (IsEnemyTurn) return !Bot.HasInMonstersZone(EdgeauraMasterCutler) && PickFirst(Bot.HasInGraveyard, EdgeauraMasterCutler);
        if (GetProblematicEnemyCardList(true, true).Count > 0 || !IsAhead()) return false;
        if (!Bot.ExtraDeck.Exists(card => card.IsFacedown() && IsSynchro(card) && card.Level == 8)) return false;
        if (Bot.HasInGraveyard(EdgeauraWhetter) && CanWhetterReveal() && !CheckCard24224830(EdgeauraWhetter)) return Pick(EdgeauraWhetter);
        return !CheckCard24224830(EdgeauraGrinder) && HasFueledGrinderInGrave && Pick(EdgeauraGrinder);
    }

    /// <summary>
    /// Always uses the Tollmaster's triggers. Banishes the opponent's card if it would stay on the field, if the damage wins, or when the Tollmaster is
    /// targeted.
    /// </summary>
    private bool EdgeauraTollmasterEffect()
    {
        if (IsFirstEffect || IsEffect(1)) return true;
        if (IsEffect(2))
            return Util.GetLastChainCard() is { Controller: 1 } last && (last.HasType(LastingTypes) || Enemy.LifePoints <= 1200 || DefaultOnBecomeTarget());
        Logger.DebugWriteLine($"Unknown effect of the Tollmaster: {ActivateDescription}");
        return false;
    }

    /// <summary>Always uses the Dowser's negation. Returns an enemy card if the deck has the Stone to reveal.</summary>
    private bool DowserOfTheScreeEffect() =>
        !WouldBeNegated() && (!IsFirstEffect || (IsInDeck(StoneThatFellOnTheFair) && Choose(GetNormalEnemyTargetList(false))));

    /// <summary>Activates the Ice-Eater against any monster effect except that of the opponent's Stone.</summary>
    private bool IceEaterUnderTheTarnEffect() => !(Util.GetLastChainCard() is { Controller: 1 } last && last.IsCode(StoneThatFellOnTheFair));

    /// <summary>Activates the Master Cutler if there is a monster to negate or a card worth searching for.</summary>
    private bool EdgeauraMasterCutlerEffect()
    {
        if (!IsEffect(1)) return PickCutlerSearch() && RecordUse();
        if (WouldBeNegated() || CutlerTargets() is not { Count: > 0 } targets) return false;
        PickCutlerCost();
        return ThenPick(targets) && RecordUse();
    }

    private List<ClientCard> CutlerTargets()
    {
        var targets = GetMonsterListForTargetNegate(true, false);
        currentNegateMonsterList.AddRange(targets.Take(1));
        if (IsBattlePhase && IsOwnTurn && Bot.HasAttackingMonster()) targets.AddRange(FaceupEnemies.Where(CardExtension.IsMonsterDangerous));
        if (IsBattlePhase && IsEnemyTurn && Enemy.BattlingMonster is { } attacker && attacker.IsMonsterInvincible()) targets.Add(attacker);

        // The cost banishes a card, which triggers the Reeve: then any target will do.
        var wakesReeve = HasActive(EdgeauraReeve) && !WasUsed(EdgeauraReeve) && Enemy.Graveyard.Count > 0
            && (GetProblematicEnemyMonster() != null || (Duel.Phase == DuelPhase.End && IsEnemyTurn));
        if (!wakesReeve) return targets;
        var rivals = StrongestFirst(FaceupEnemies.Where(card => card.HasType(CardType.Effect) && CardQueries.IsOpenToMonsters(card)));
        var own = FaceupMonsters.Where(card => card.HasType(CardType.Effect) && !card.IsDisabled() && card != Card && !card.IsCode(EdgeauraReeve));
        return [.. targets, .. rivals.Count > 0 ? rivals : WeakestFirst(own)];
    }

    private void PickCutlerCost()
    {
        var fuel = Bot.Graveyard.FindAll(IsFuel);
        if (IsOwnTurn && !WasUsed(EdgeauraSnapped) && Choose(fuel.Find(card => card.IsCode(EdgeauraSnapped)))) return;
        if (!Pick(Among(fuel, 2, CutlerSpareCosts).Concat(Among(fuel, 1, CutlerCosts)).Take(1))) Choose(ShuffleCardList(fuel));
    }

    private bool PickCutlerSearch()
    {
        if (ShouldStopSummoning && (PickFirst(IsInDeck, EdgeauraSnapped) || PickMissingFromHand())) return true;
        if (IsAhead() && !WasUsed(EdgeauraSteward) && PickForSteward()) return true;
        if (Bot.HasInMonstersZone(EdgeauraGlint) || !Bot.HasInMonstersZone(EdgeauraSteward) || !IsInDeck(EdgeauraSnapped) || WasUsed(EdgeauraSnapped))
            return PickMissingFromHand();
        Logger.DebugWriteLine("The Cutler banishes the trap for a token.");
        AI.SelectOption(1);
        return Pick(EdgeauraSnapped);
    }

    /// <summary>Pre-loads the Steward, or the card that lets him discard a Grinder and summon it later. False if neither is of use.</summary>
    private bool PickForSteward()
    {
        if (!Bot.HasInHand(EdgeauraSteward)) return CanWhetterReveal() && PickFirst(IsInDeck, EdgeauraSteward);
        var hasGrinder = Bot.HasInHandOrInGraveyard(EdgeauraGrinder);
        return !WasUsed(EdgeauraGrinder) && !WasUsed(EdgeauraGivenBack) && hasGrinder != Bot.HasInHand(EdgeauraGivenBack)
            && PickFirst(IsInDeck, hasGrinder ? EdgeauraGivenBack : EdgeauraGrinder);
    }

    private bool PickMissingFromHand() =>
        PickFirst(id => IsInDeck(id) && !Bot.HasInHand(id), EdgeauraSnapped, EdgeauraWhetter, EdgeauraGrinder, EdgeauraUnsheathing, EdgeauraSteward);

    /// <summary>Removes cards with the Thaw. Summons a monster if there is a cheap card to destroy and that leads to another summon.</summary>
    private bool QuellithThawEffect()
    {
        Logger.DebugWriteLine($"Effect of the Thaw: {ActivateDescription}");
        if (IsEffect(0)) return Choose(GetNormalEnemyTargetList(true)) && RecordUse(1);
        List<ClientCard> spare = [.. Bot.GetSpells(), .. Bot.GetMonsters().Where(card => card.IsFacedown() || card.Attack <= 1000)];
        return ThawRevivalTarget() is { } code && Choose(spare) && ThenPick(code) && RecordUse(2);
    }

    private int? ThawRevivalTarget()
    {
        var isGrinderReady = IsReady(EdgeauraGrinder) && CanGrinderBanish();
        if (CanReviveWhetter) return EdgeauraWhetter;
        if (isGrinderReady && Bot.HasInGraveyard(EdgeauraGrinder)) return EdgeauraGrinder;
        var canCall = !WasUsed(GirlWithTheOilstone) && (CanCallWhetter || (isGrinderReady && IsInDeck(EdgeauraGrinder)));
        var canTune = FaceupMonsters.Exists(card => !card.IsTuner() && card.Level == 4);
        return Bot.HasInGraveyard(GirlWithTheOilstone) && (canCall || canTune) ? GirlWithTheOilstone : null;
    }

    /// <summary>Destroys the Black Ice itself if a monster that makes a token can follow. In the graveyard it summons the most useful Wyrm.</summary>
    private bool QuellithBlackIceEffect()
    {
        if (Card.Location == CardLocation.Grave)
        {
            return (CanCallWhetter && Pick(EdgeauraWhetter))
                || PickFirst(IsUsableFromDeck, EdgeauraGrinder)
                || (Bot.HasInMonstersZone(EdgeauraGlint) && PickFirst(IsInDeck, EdgeauraSteward, EdgeauraWhetter, EdgeauraGrinder))
                || PickFirst(IsInDeck, MorvastNoonHaze, MorvastHillFog, MorvastFirstBreath, EdgeauraSteward, EdgeauraWhetter, EdgeauraGrinder);
        }
        if (WouldBeNegated()) return false;
        if (CanCallWhetter || IsUsableFromDeck(EdgeauraGrinder)) AI.SelectCard(Card);
        else AI.SelectCard(WeakestFirst(FaceupMonsters.Where(card => card.HasSetcode(SetcodeQuellith))));
        return ThenPick(GetNormalEnemyTargetList(true));
    }

    /// <summary>Always uses the Weatherwife's battle effect. Summons a monster that wins the duel, a synchro monster, or one that makes a token.</summary>
    private bool MorvastWeatherwifeEffect()
    {
        if (IsBattlePhase)
        {
            AI.SelectCard(GetNormalEnemyTargetList(true));
            return true;
        }
        if (ShouldStopSummoning) return false;
        var isAhead = IsAhead();
        var buriesGrinder = !Bot.HasInGraveyard(EdgeauraGrinder) && Bot.HasInHand(EdgeauraGrinder);
        var wyrms = RevivableWyrms();
        if ((isAhead ? wyrms.FindAll(IsFinisher) : wyrms.FindAll(IsSynchro)) is { Count: > 0 } urgent) return Pay(isAhead && buriesGrinder) && ThenPick(urgent);
        if (Bot.HasInGraveyard(EdgeauraWhetter) && IsReady(EdgeauraWhetter)) return Pay(false) && ThenPick(EdgeauraWhetter);
        if (Bot.HasInHandOrInGraveyard(EdgeauraGrinder) && IsReady(EdgeauraGrinder)) return Pay(buriesGrinder) && ThenPick(EdgeauraGrinder);
        return isAhead && Pay(false) && ThenPick(wyrms);

        bool Pay(bool withGrinder)
        {
            SelectDiscardForWeatherwife(withGrinder);
            return true;
        }
    }

    /// <summary>True if the opponent has no monsters and an attack with this monster too would win the duel.</summary>
    private bool IsFinisher(ClientCard card)
    {
        var missing = Enemy.LifePoints - Util.GetTotalAttackingMonsterAttack(0);
        return Duel.Turn > 1 && Enemy.GetMonsterCount() == 0 && missing > 0 && card.Attack >= missing;
    }

    private void SelectDiscardForWeatherwife(bool useEdgeauraGrinder)
    {
        if (useEdgeauraGrinder) AI.SelectCard(EdgeauraGrinder);
        else if (!PickFirst(Bot.HasInHand, Morvasts) && !Choose(Bot.Hand.Find(card => Bot.Hand.GetCardCount(card.Id) > 1)))
            PickFirst(Bot.HasInHand, WeatherwifeCosts);
    }
}
