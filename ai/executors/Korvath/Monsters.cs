using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The main deck monsters.
public sealed partial class KorvathExecutor
{
    /// <summary>Summons the Elder from the graveyard if there is a tribute to spare.</summary>
    private bool HollowriftElderSpSummon()
    {
        if (IsInHand(Card) || HollowriftElderSpSummonCost(Bot.GetMonsters()) == null) return false;
        isElderSelecting = true;
        return Use(HollowriftElder - 1);
    }

    /// <summary>Activates both effects of the Elder, unless he is negated.</summary>
    private bool HollowriftElderEffect() => !NegatedAsMonster && Use(IsInHand(Card) ? HollowriftElder : Second(HollowriftElder));

    /// <summary>Activates the Shadow if there is a good spell or trap to send, or if its draw might find a Korvath to set.</summary>
    private bool KorvathsShadowEffect()
    {
        if (NegatedAsMonster || WouldBeBanished()) return false;
        var isWorthIt = InDeck(ScorchveilObjection, ScorchveilInvitation, ScorchveilHush, ScorchveilToast)
            || (Bot.HasInGraveyard(ScorchveilObjection) && InDeck(ScorchveilWedding, ScorchveilKennel, ScorchveilEncore, ScorchveilWake, ScorchveilGuestBook))
            || (Bot.HasInSpellZone(ScorchveilKennel) && InDeck(ScorchveilGuestBook))
            || (IsInGrave(Card) && InDeck(ScorchveilWake));
        if (!isWorthIt && !(DigsForKorvath() && Bot.HasInHand(ShadowFodder))) return false;
        isShadowSelecting = true;
        return Use(KorvathsShadow);
    }

    private bool DigsForKorvath() => ShouldSetKorvath() && !(!summoned && Bot.HasInHand([Korvath, ScorchveilToast]));

    /// <summary>Activates the Ditchworm in the hand if there is a monster worth banishing, and in the graveyard if there is something to send.</summary>
    private bool HollowriftDitchwormEffect()
    {
        if (NegatedAsMonster) return false;
        if (IsInGrave(Card))
        {
            var hasGoal = Bot.HasInGraveyard(ScorchveilObjection)
                || InDeck(HollowriftElder, ScorchveilObjection, ScorchveilToast, ScorchveilHush, ScorchveilInvitation);
            return hasGoal && !WouldBeBanished() && Use(Second(HollowriftDitchworm));
        }
        if (!IsInHand(Card) || DitchwormTargets() is not [var first, ..] targets) return false;
        AI.SelectCard(targets);
        currentDestroyCardList.Add(first);
        return Use(HollowriftDitchworm);
    }

    private List<ClientCard>? DitchwormTargets()
    {
        var (own, theirs) = (Bot.Graveyard.FindAll(CanHollowriftBanish), Enemy.Graveyard.FindAll(CanHollowriftBanish));
        var needsBody = (Bot.UnderAttack && Bot.BattlingMonster == null) || KennelNeedsHollowrift();
        return NonEmpty(Duel.LastChainTargets.Where(card => Duel.LastChainPlayer == 1 && CanHollowriftBanish(card)))
            ?? NonEmpty(HighestPowerFirst(Duel.CurrentChain.Where(theirs.Contains).Except(currentDestroyCardList)))
            ?? (ShouldStopSummoning() ? null : DitchwormComboTargets(own, theirs))
            ?? (needsBody ? [.. HighestPowerFirst(theirs), .. LowestPowerFirst(own)] : null);
    }

    /// <summary>Targets that help the bot: a monster that searches when it is banished, or any if the Ditchworm is to be the Elder's tribute.</summary>
    private List<ClientCard>? DitchwormComboTargets(List<ClientCard> own, List<ClientCard> theirs)
    {
        var searcher = CardQueries.FirstOffered(Bot.Graveyard,
            (KorvathsJackdaw, () => !Used(Second(KorvathsJackdaw))),
            (MurkcrownUnderstudy, () => !Used(MurkcrownUnderstudy)));
        if (searcher != null) return [searcher];
        if (IsEnemyTurn || !IsOpenState || !Bot.HasInGraveyard(HollowriftElder) || Used(HollowriftElder) || !CanElderPlace()) return null;
        return NonEmpty([.. StrongestFirst(theirs), .. WeakestFirst(own.Where(card => !card.IsCode(HollowriftElder) && IsSpare(card)))]);
    }

    private bool KennelNeedsHollowrift() =>
        IsEnemyTurn && Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2 && !Used(ScorchveilKennel) && !HasHollowrift
        && Bot.GetSpells().Exists(card => card.IsCode(ScorchveilKennel) && (card.IsFacedown() || !card.IsDisabled()))
        && GetProblematicEnemyCardList(true, false, CardType.Trap).Count > 0;

    private static bool CanHollowriftBanish(ClientCard card) => IsInGrave(card) && card.IsMonster() && IsLightOrDark(card);

    /// <summary>Summons the Fool if his search can still be used.</summary>
    private bool MurkcrownFoolSummon() => !NegatedAsMonsterOnField && !enemyUsedWaspInTheJam && !Used(MurkcrownFool) && UseSummon();

    /// <summary>Searches with the Fool on the field. In the graveyard he is summoned to negate a monster.</summary>
    private bool MurkcrownFoolEffect()
    {
        if (IsInMonsterZone(Card)) return !NegatedAsMonsterOnField && Use(MurkcrownFool);
        if (Util.GetLastChainCard() is not { Controller: 0 } && NegatedAsMonster) return false;
        AI.SelectCard(GetMonsterListForTargetNegate(true, CardType.Monster));
        return Use(MurkcrownFool);
    }

    /// <summary>Summons Korvath if he can be fused with an enemy monster.</summary>
    private bool KorvathSummon() => CanFuseKorvath(Card) && UseSummon();

    /// <summary>Sets Korvath to take the enemy's dragons as material for Korvath in Company.</summary>
    private bool KorvathSet() => ShouldSetKorvath() && UseSummon();

    /// <summary>Activates Korvath, unless the enemy has a dragon that would respond and that Korvath in Company can take without a chain.</summary>
    private bool KorvathEffect() =>
        !(Bot.HasInExtra(KorvathInCompany) && Enemy.HasInMonstersZone(DangerousDragons, faceUp: true)) && CanFuseKorvath() && Use(Korvath);

    /// <summary>Summons the Stoat if its search can still be used.</summary>
    private bool KorvathsStoatSummon() => !NegatedAsMonsterOnField && !enemyUsedWaspInTheJam && !Used(Second(KorvathsStoat)) && UseSummon();

    /// <summary>Searches with the Stoat on the field. From the hand it is summoned unless that only lets the enemy draw.</summary>
    private bool KorvathsStoatEffect()
    {
        if (!IsInHandOrMonsterZone(Card) || NegatedAsMonsterOnField) return false;
        if (IsInMonsterZone(Card)) return Use(Second(KorvathsStoat));
        var hasBetterPlay = Used(ScorchveilWedding) || !summoned || FaceupMonsters.Exists(card => card.IsExtraCard());
        return !(ShouldStopSummoning() && hasBetterPlay) && Use(KorvathsStoat);
    }

    /// <summary>Summons the Nurse if she can send a card to the graveyard.</summary>
    private bool MurkcrownNurseSummon() => !NegatedAsMonsterOnField && !WouldBeBanished() && !Used(MurkcrownNurse) && UseSummon();

    /// <summary>Summons the Nurse to send the Objection or a spell for it to recover, whichever the graveyard lacks.</summary>
    private bool MurkcrownNurseSummonForSearch() =>
        ((Bot.HasInGraveyard(ScorchveilObjection) && InDeck(ScorchveilWedding, ScorchveilGuestBook, ScorchveilWake, ScorchveilEncore))
            || (Bot.HasInGraveyard([ScorchveilWedding, ScorchveilGuestBook, ScorchveilKennel]) && InDeck(ScorchveilObjection)))
        && MurkcrownNurseSummon();

    /// <summary>Sends a card with the Nurse when she is summoned. Later she summons the most useful monster from the graveyard.</summary>
    private bool MurkcrownNurseEffect()
    {
        if (NegatedAsMonsterOnField) return false;
        var isUntold = ActivateDescription == -1;
        if (isUntold ? nurseChainsLeft == 0 : IsEffect(1))
        {
            if (NurseRevivalTarget() is not { } target) return false;
            AI.SelectCard(target);
            isSummoningKorvath |= IsRealKorvath(target);
            return Use(Second(MurkcrownNurse));
        }
        if (!(isUntold || IsEffect(0)) || WouldBeBanished()) return false;
        nurseChainsLeft = 0;
        return Use(MurkcrownNurse);
    }

    private ClientCard? NurseRevivalTarget() => FirstOriginal(Revivable(Bot),
        (KorvathInWhite, () => !Used(KorvathInWhite)),
        (KorvathInFrost, Always),
        (Korvath, () => !isSummoningKorvath && !Util.ChainContainsCard([KorvathInEmbers, KorvathInLamplight]) && AreWorthTaking(KorvathPartners())),
        (KorvathInEmbers, () => Bot.HasInSpellZone(ScorchveilKennel) && HasHollowrift),
        (KorvathsFiddler, () => IsOwnTurn || !Used(Second(KorvathsFiddler))),
        (KorvathsJackdaw, () => HasKorvathFusion),
        (KorvathInWhite, Always),
        (KorvathsStoat, Always));

    /// <summary>Summons the Fiddler if a partner for her fusion is available or can be searched for.</summary>
    private bool KorvathsFiddlerSummon()
    {
        var hasSmallPartner = Bot.Hand.Where(card => card != Card).Concat(Bot.GetMonsters().Where(IsUsable))
            .Any(card => card.Attack < 2000 && IsLightOrDark(card));
        var isWorthIt = (Bot.HasInHandOrInSpellZone(ScorchveilInvitation) && !Used(MurkcrownFool) && InDeck(MurkcrownFool))
            || (Bot.HasInHand(KorvathsShadow) && !Used(KorvathsShadow))
            || (Bot.HasInHandOrHasInMonstersZone(HollowriftDitchworm) && !Used(Second(HollowriftDitchworm)))
            || (Bot.HasInExtra(DragonOfTheChoirLoft) && hasSmallPartner);
        return isWorthIt && !NegatedAsMonsterOnField && UseSummon();
    }

    /// <summary>Summons the Fiddler by her effect, unless that lets the enemy draw. On the field she fuses as soon as there is a reason to.</summary>
    private bool KorvathsFiddlerEffect()
    {
        if (!IsInHandOrMonsterZone(Card) || NegatedAsMonsterOnField) return false;
        if (IsInHand(Card)) return !ShouldStopSummoning() && Use(KorvathsFiddler);
        return !HasOwnLink(ScorchveilEncore) && (FiddlerRescues() || FiddlerUsesShadow() || FiddlerAdvances()) && Use(Second(KorvathsFiddler));
    }

    private bool FiddlerRescues()
    {
        var threatened = RescuableMonsters();
        if (threatened.Count == 0) return false;
        if (LastLinkNegatesTarget()) threatened.RemoveAll(card => card.Attack > MaxMaterialPower);
        return PlanFiddler(AnyFusion, threatened);
    }

    /// <summary>True if the Fiddler can use the Shadow as material while its own effect is in the chain, which removes it from the hand anyway.</summary>
    private bool FiddlerUsesShadow() => !Bot.Hand.Exists(IsReservedForSummon)
        && Duel.CurrentChain.Find(card => IsOwn(card) && IsInHand(card) && card.IsOriginalCode(KorvathsShadow)) is { } shadow
        && PlanFiddler(AnyFusion, [shadow]);

    private bool FiddlerAdvances() => !(IsOwnTurn && ShouldStopSummoning())
        && ((!HasFrost && PlanFiddler(KorvathInFrost, []))
            || (IsOwnTurn && CanDitchwormSend() && PlanChoirWith(HollowriftDitchworm))
            || (IsOwnTurn && CanUnderstudySearch() && PlanChoirWith(MurkcrownUnderstudy))
            || PlanFiddler(KorvathInWhite, [Card])
            || (GetProblematicEnemyMonster(true, true, CardType.Monster) != null && PlanFiddler(TwinGatecrasher, []))
            || ((IsOwnTurn ? IsOpenState : IsMainPhaseEnding) && PlanFiddler(AnyFusion, [])));

    private bool PlanChoirWith(int code) => FirstOf(MaterialsByAttack(), code) is { } material && PlanFiddler(DragonOfTheChoirLoft, [material]);

    /// <summary>Stores the fusion monster and its required materials for the next prompts. False if the fusion is impossible.</summary>
    private bool PlanFiddler(int goal, List<ClientCard> required)
    {
        if (FindFiddlerFusion(Bot.ExtraDeck, goal, MaterialsByAttack(), required) is not { } plan) return false;
        if (goal != AnyFusion) wantedFiddlerFusion = goal;
        requiredFiddlerMaterials.AddRange(plan.Materials.Where(required.Contains));
        return true;
    }

    /// <summary>Always returns the Fiddler to the hand from the graveyard, unless she is negated.</summary>
    private bool KorvathsFiddlerEffectInGrave() => IsInGrave(Card) && !NegatedAsMonster && Use(KorvathsFiddler + 2);

    /// <summary>Activates the Jackdaw if the enemy's last effect is worth negating.</summary>
    private bool KorvathsJackdawEffect()
    {
        if (!IsInHandOrMonsterZone(Card) || NegatedAsMonster || !ShouldNegateLastLink()) return false;
        if (Util.GetLastChainCard() is { Location: CardLocation.MonsterZone } last) currentNegateCardList.Add(last);
        return Use(KorvathsJackdaw);
    }

    /// <summary>Searches with the Jackdaw when it is banished, unless it is negated.</summary>
    private bool KorvathsJackdawEffectToSearch() => Card.Location == CardLocation.Removed && !NegatedAsMonster && Use(Second(KorvathsJackdaw));

    /// <summary>Activates Wren behind the Chimney if the enemy's last effect is worth negating, except Moth at the Window.</summary>
    private bool WrenBehindTheChimneyEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink()) return false;
        var last = Util.GetLastChainCard()!;
        if (last.IsCode(MothAtTheWindow) || !DefaultCard14558127()) return false;
        if (IsInZone(last)) currentNegateCardList.Add(last);
        return true;
    }

    /// <summary>Activates Moth at the Window by the standard rule, unless it is negated or the last chain link is the bot's own.</summary>
    private bool MothAtTheWindowEffect() => !WouldBeNegated() && Duel.LastChainPlayer != 0 && DefaultCard23434538();
}
