using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The main deck monsters.
public sealed partial class KorvathExecutor
{
    /// <summary>From the graveyard, for a tribute that can be spared.</summary>
    private bool Card32731036SpSummon()
    {
        if (IsInHand(Card) || Card32731036SpSummonCost(Bot.GetMonsters()) == null) return false;
        card32731036Selecting = true;
        return Use(HollowriftElder - 1);
    }

    /// <summary>Both effects, whenever they work.</summary>
    private bool Card32731036Activate() => !NegatedAsMonster && Use(IsInHand(Card) ? HollowriftElder : Second(HollowriftElder));

    /// <summary>A spell is worth sending, or the draw might find a Korvath to set.</summary>
    private bool Card25451383Activate()
    {
        if (NegatedAsMonster || CheckWhetherWillbeRemoved()) return false;
        var isWorthIt = InDeck(ScorchveilObjection, ScorchveilInvitation, ScorchveilHush, ScorchveilToast)
            || (Bot.HasInGraveyard(ScorchveilObjection) && InDeck(ScorchveilWedding, ScorchveilKennel, ScorchveilEncore, ScorchveilWake, ScorchveilGuestBook))
            || (Bot.HasInSpellZone(ScorchveilKennel) && InDeck(ScorchveilGuestBook))
            || (IsInGrave(Card) && InDeck(ScorchveilWake));
        if (!isWorthIt && !(DigsForKorvath() && Bot.HasInHand(ShadowFodder))) return false;
        card25451383Selecting = true;
        return Use(KorvathsShadow);
    }

    private bool DigsForKorvath() => Card68468459SetCheck() && !(!summoned && Bot.HasInHand([Korvath, ScorchveilToast]));

    /// <summary>From the hand for a monster worth banishing; from the graveyard while there is something to send.</summary>
    private bool Card60242223Activate()
    {
        if (NegatedAsMonster) return false;
        if (IsInGrave(Card))
        {
            var hasGoal = Bot.HasInGraveyard(ScorchveilObjection)
                || InDeck(HollowriftElder, ScorchveilObjection, ScorchveilToast, ScorchveilHush, ScorchveilInvitation);
            return hasGoal && !CheckWhetherWillbeRemoved() && Use(Second(HollowriftDitchworm));
        }
        if (!IsInHand(Card) || DitchwormTargets() is not [var first, ..] targets) return false;
        AI.SelectCard(targets);
        currentDestroyCardList.Add(first);
        return Use(HollowriftDitchworm);
    }

    private List<ClientCard>? DitchwormTargets()
    {
        var (own, theirs) = (Bot.Graveyard.FindAll(CheckHollowriftCanBanish), Enemy.Graveyard.FindAll(CheckHollowriftCanBanish));
        var needsBody = (Bot.UnderAttack && Bot.BattlingMonster == null) || KennelNeedsHollowrift();
        return NonEmpty(Duel.LastChainTargets.Where(card => Duel.LastChainPlayer == 1 && CheckHollowriftCanBanish(card)))
            ?? NonEmpty(HighestPowerFirst(Duel.CurrentChain.Where(theirs.Contains).Except(currentDestroyCardList)))
            ?? (CheckShouldNoMoreSpSummon() ? null : DitchwormComboTargets(own, theirs))
            ?? (needsBody ? [.. HighestPowerFirst(theirs), .. LowestPowerFirst(own)] : null);
    }

    /// <summary>An own monster that searches when it is banished, or any at all to become the Elder's tribute.</summary>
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

    private static bool CheckHollowriftCanBanish(ClientCard card) => IsInGrave(card) && card.IsMonster() && IsLightOrDark(card);

    /// <summary>While its search is open.</summary>
    private bool Card62962630Summon() => !NegatedAsMonsterOnField && !enemyActivateCard94145021 && !Used(MurkcrownFool) && UseSummon();

    /// <summary>Searches on the field; comes back from the graveyard to negate a monster.</summary>
    private bool Card62962630Activate()
    {
        if (IsInMonsterZone(Card)) return !NegatedAsMonsterOnField && Use(MurkcrownFool);
        if (Util.GetLastChainCard() is not { Controller: 0 } && NegatedAsMonster) return false;
        AI.SelectCard(GetMonsterListForTargetNegate(true, CardType.Monster));
        return Use(MurkcrownFool);
    }

    /// <summary>An enemy monster can be fused.</summary>
    private bool Card68468459Summon() => CheckKorvathFusion(Card) && UseSummon();

    /// <summary>The enemy's dragons can be taken for Company.</summary>
    private bool Card68468459Set() => Card68468459SetCheck() && UseSummon();

    /// <summary>Not into a dragon that would answer, and that Company takes without a chain.</summary>
    private bool Card68468459Activate() =>
        !(Bot.HasInExtra(KorvathInCompany) && Enemy.HasInMonstersZone(dangerousDragonIdList, faceUp: true)) && CheckKorvathFusion() && Use(Korvath);

    /// <summary>While its search is open.</summary>
    private bool Card45484331Summon() => !NegatedAsMonsterOnField && !enemyActivateCard94145021 && !Used(Second(KorvathsStoat)) && UseSummon();

    /// <summary>Searches on the field; leaves the hand unless that only feeds the enemy's draws.</summary>
    private bool Card45484331Activate()
    {
        if (!IsInHandOrMonsterZone(Card) || NegatedAsMonsterOnField) return false;
        if (IsInMonsterZone(Card)) return Use(Second(KorvathsStoat));
        var hasBetterPlay = Used(ScorchveilWedding) || !summoned || FaceupMonsters.Exists(card => card.IsExtraCard());
        return !(CheckShouldNoMoreSpSummon() && hasBetterPlay) && Use(KorvathsStoat);
    }

    /// <summary>While she can send a card.</summary>
    private bool Card45883110Summon() => !NegatedAsMonsterOnField && !CheckWhetherWillbeRemoved() && !Used(MurkcrownNurse) && UseSummon();

    /// <summary>She can send the missing half of the Objection and a spell for it to recover.</summary>
    private bool Card45883110SummonForSearch() =>
        ((Bot.HasInGraveyard(ScorchveilObjection) && InDeck(ScorchveilWedding, ScorchveilGuestBook, ScorchveilWake, ScorchveilEncore))
            || (Bot.HasInGraveyard([ScorchveilWedding, ScorchveilGuestBook, ScorchveilKennel]) && InDeck(ScorchveilObjection)))
        && Card45883110Summon();

    /// <summary>Sends a card when she arrives; later revives the most useful monster.</summary>
    private bool Card45883110Activate()
    {
        if (NegatedAsMonsterOnField) return false;
        var isUntold = ActivateDescription == -1;
        if (isUntold ? card45883110SummonFlag == 0 : IsEffect(1))
        {
            if (NurseRevivalTarget() is not { } target) return false;
            AI.SelectCard(target);
            spSummoningKorvath |= IsRealKorvath(target);
            return Use(Second(MurkcrownNurse));
        }
        if (!(isUntold || IsEffect(0)) || CheckWhetherWillbeRemoved()) return false;
        card45883110SummonFlag = 0;
        return Use(MurkcrownNurse);
    }

    private ClientCard? NurseRevivalTarget() => FirstOriginal(Revivable(Bot),
        (KorvathInWhite, () => !Used(KorvathInWhite)),
        (KorvathInFrost, Always),
        (Korvath, () => !spSummoningKorvath && !Util.ChainContainsCard([KorvathInEmbers, KorvathInLamplight]) && AreWorthTaking(KorvathPartners())),
        (KorvathInEmbers, () => Bot.HasInSpellZone(ScorchveilKennel) && HasHollowrift),
        (KorvathsFiddler, () => IsOwnTurn || !Used(Second(KorvathsFiddler))),
        (KorvathsJackdaw, () => HasKorvathFusion),
        (KorvathInWhite, Always),
        (KorvathsStoat, Always));

    /// <summary>A partner for her fusion is there, or on its way.</summary>
    private bool Card95515789Summon()
    {
        var hasSmallPartner = Bot.Hand.Where(card => card != Card).Concat(Bot.GetMonsters().Where(IsUsable))
            .Any(card => card.Attack < 2000 && IsLightOrDark(card));
        var isWorthIt = (Bot.HasInHandOrInSpellZone(ScorchveilInvitation) && !Used(MurkcrownFool) && InDeck(MurkcrownFool))
            || (Bot.HasInHand(KorvathsShadow) && !Used(KorvathsShadow))
            || (Bot.HasInHandOrHasInMonstersZone(HollowriftDitchworm) && !Used(Second(HollowriftDitchworm)))
            || (Bot.HasInExtra(DragonOfTheChoirLoft) && hasSmallPartner);
        return isWorthIt && !NegatedAsMonsterOnField && UseSummon();
    }

    /// <summary>Leaves the hand when summons are safe; on the field fuses as soon as there is a reason to.</summary>
    private bool Card95515789Activate()
    {
        if (!IsInHandOrMonsterZone(Card) || NegatedAsMonsterOnField) return false;
        if (IsInHand(Card)) return !CheckShouldNoMoreSpSummon() && Use(KorvathsFiddler);
        return !HasOwnLink(ScorchveilEncore) && (FiddlerRescues() || FiddlerUsesShadow() || FiddlerAdvances()) && Use(Second(KorvathsFiddler));
    }

    private bool FiddlerRescues()
    {
        var threatened = RescuableMonsters();
        if (threatened.Count == 0) return false;
        if (LastLinkNegatesTarget()) threatened.RemoveAll(card => card.Attack > MaxMaterialPower);
        return PlanFiddler(AnyFusion, threatened);
    }

    /// <summary>The Shadow is about to leave the hand anyway.</summary>
    private bool FiddlerUsesShadow() => !Bot.Hand.Exists(IsReservedForSummon)
        && Duel.CurrentChain.Find(card => IsOwn(card) && IsInHand(card) && card.IsOriginalCode(KorvathsShadow)) is { } shadow
        && PlanFiddler(AnyFusion, [shadow]);

    private bool FiddlerAdvances() => !(IsOwnTurn && CheckShouldNoMoreSpSummon())
        && ((!HasFrost && PlanFiddler(KorvathInFrost, []))
            || (IsOwnTurn && CanDitchwormSend() && PlanChoirWith(HollowriftDitchworm))
            || (IsOwnTurn && CanUnderstudySearch() && PlanChoirWith(MurkcrownUnderstudy))
            || PlanFiddler(KorvathInWhite, [Card])
            || (GetProblematicEnemyMonster(true, true, CardType.Monster) != null && PlanFiddler(TwinGatecrasher, []))
            || ((IsOwnTurn ? IsOpenState : IsMainPhaseEnding) && PlanFiddler(AnyFusion, [])));

    private bool PlanChoirWith(int code) => FirstOf(MaterialsByAttack(), code) is { } material && PlanFiddler(DragonOfTheChoirLoft, [material]);

    /// <summary>If the fusion is possible, leaves its goal and its required materials for the prompts.</summary>
    private bool PlanFiddler(int goal, List<ClientCard> required)
    {
        if (Card95515789FusionCheck(Bot.ExtraDeck, goal, MaterialsByAttack(), required) is not { } plan) return false;
        if (goal != AnyFusion) card95515789SummonGoal = goal;
        card95515789MaterialList.AddRange(plan.Materials.Where(required.Contains));
        return true;
    }

    /// <summary>Returns to the hand whenever she can.</summary>
    private bool Card95515789ActivateInGrave() => IsInGrave(Card) && !NegatedAsMonster && Use(KorvathsFiddler + 2);

    /// <summary>An enemy link is worth negating.</summary>
    private bool Card19096726Activate()
    {
        if (!IsInHandOrMonsterZone(Card) || NegatedAsMonster || !CheckLastChainShouldNegated()) return false;
        if (Util.GetLastChainCard() is { Location: CardLocation.MonsterZone } last) currentNegateCardList.Add(last);
        return Use(KorvathsJackdaw);
    }

    /// <summary>Searches whenever it is banished.</summary>
    private bool Card19096726ActivateForSearch() => Card.Location == CardLocation.Removed && !NegatedAsMonster && Use(Second(KorvathsJackdaw));

    /// <summary>An enemy link is worth negating, the Moth aside.</summary>
    private bool Card14558127Activate()
    {
        if (CheckWhetherNegated() || !CheckLastChainShouldNegated()) return false;
        var last = Util.GetLastChainCard()!;
        if (last.IsCode(MothAtTheWindow) || !DefaultCard14558127()) return false;
        if (IsInZone(last)) currentNegateCardList.Add(last);
        return true;
    }

    /// <summary>Never in answer to the bot's own link.</summary>
    private bool Card23434538Activate() => !CheckWhetherNegated() && Duel.LastChainPlayer != 0 && DefaultCard23434538();
}
