using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Two Fiends make the Hound, the Hound fetches the Goat, and both make the Ram or the Bull, who link with an enemy monster.
public sealed partial class MazegildExecutor
{
    private static readonly int[] GoatFodder = [AFingerOnTheLips, SecondHandSnare, MazegildInvitation, OneOfFiveDoors, EverybodyOut, MazegildChangeOfRooms];

    private bool CanMakePorter => Bot.HasInExtra(NightPorterOfTheHalt) && fiendOnlyTurns == 0;
    private bool HasLinkAfterRam => Bot.HasInExtra([FetterlessBull, FetterlessWholeYard]) || CanMakePorter;
    private bool IsRamUnused => !Bot.HasInMonstersZone(FetterlessRam) && !WasUsed(FetterlessRam);
    private bool CanMakeRam => Bot.HasInExtra(FetterlessRam) && IsRamUnused;
    private bool CanMakeBull => Bot.HasInExtra(FetterlessBull) && !Bot.HasInMonstersZone(FetterlessBull);

    private bool CanUseFetterlessInGrave()
    {
        AI.SelectCard(FetterlessGoat, MazegildDowager, MazegildMaid, FetterlessWholeYard, MazegildWarmingPan, MazegildChandelier, MazegildDinnerBell,
            MazegildButler, MazegildFootman);
        return RecordUse(1);
    }

    /// <summary>Activates the Goat: it destroys the Snare, a Fiend that is about to be negated, or a set trap if one more monster matters.</summary>
    private bool FetterlessGoatEffect()
    {
        if (Card.Location == CardLocation.Grave)
        {
            SelectSpellZone();
            return RecordUse(1);
        }
        if (Bot.HasInSpellZone(SecondHandSnare) && HasRoomForSummon && !WouldBeBanished() && !ShouldStopSummoning(false))
        {
            AI.SelectCard(SecondHandSnare);
            return RecordUse();
        }
        if (IsFiendBeingNegated())
        {
            leavingCards.AddRange(Duel.LastChainTargets);
            AI.SelectCard(Duel.LastChainTargets.ToList());
            return RecordUse();
        }
        var finishes = CanAttackDirectly() && WouldFinish(2000) && HasRoomForSummon;
        var blocks = IsEnemyTurn && Duel.Phase == DuelPhase.Main1 && HasNoMonster && IsMainPhaseEnding
            && Util.GetTotalAttackingMonsterAttack(1) >= Bot.LifePoints;
        return (IsGoatLinkMaterial() || finishes || blocks) && Choose(FirstOf(SetCards, GoatFodder)) && RecordUse();
    }

    private bool IsFiendBeingNegated() =>
        Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { } last && KnownCards.TargetingNegations.Contains(last.Id)
        && Duel.LastChainTargets.Exists(card =>
            card.Controller == 0 && card.IsFaceup() && IsFiend(card) && Duel.CurrentChain.Contains(card) && !card.IsCode(FetterlessBull, FetterlessRam));

    private bool IsGoatLinkMaterial()
    {
        if (!IsOwnTurn || !HasRoomForSummon || HasNoMonster || CurrentTiming > 0) return false;
        var fiends = FiendMaterials();
        return (IsAhead() && CanMakeBull && fiends.Count == 1)
            || (CanMakeRam && FaceupEnemies.Count > 0 && (fiends.Count == 2 || (fiends is [var only] && IsLink2(only))));
    }

    /// <summary>Summons the Yard to win, or if its 3000 attack beats the threat. A Ram with a target is used first.</summary>
    private bool FetterlessWholeYardSpSummon()
    {
        if (ShouldStopSummoning(false) || (!EnemyHasNoMonster && Bot.HasInMonstersZone(FetterlessRam) && !WasUsed(FetterlessRam))) return false;
        var solvesProblem = GetProblematicEnemyMonster(0) != null && GetProblematicEnemyMonster(3000) == null;
        return ChooseMaterials(YardMaterials().FirstOrDefault(set => solvesProblem || (CanAttackDirectly() && WouldFinish(3000, set))));
    }

    private IEnumerable<List<ClientCard>> YardMaterials()
    {
        if (FirstOf(Bot.GetMonsters(), FetterlessRam) is { } ram && GetLinkMaterials(true, card => card == ram) is [var weakest, ..])
            yield return [ram, weakest];

        var links = Bot.GetMonsters().Where(card => IsLink2(card) && !(card.IsCode(RatcatcherBelowStairs) && summonThisTurn.Contains(card)))
            .OrderBy(card => card.Attack).ToList();
        if (links.Count == 0) yield break;
        var first = links.Find(card => card.Sequence > 4 && card.IsCode(NightPorterOfTheHalt)) ?? links[0];
        if (links.Find(card => card != first) is { } second) yield return [first, second];

        if (GetLinkMaterials(false, card => card == first || LinkPlans.RatingOf(card) > 1) is [var a, var b, ..])
            yield return [first, a, b];
    }

    /// <summary>Activates the Yard whenever there is a target to destroy.</summary>
    private bool FetterlessWholeYardEffect()
    {
        if (IsNegated || GetNormalEnemyTargetList(CardType.Monster) is not { Count: > 0 } targets) return false;
        AI.SelectCard(targets);
        var effect = ActivateDescription == -1 ? 1 : ActivateDescription - AIUtil.GetStringId(FetterlessWholeYard, 0);
        return effect is < 0 or > 2 || RecordUse(effect);
    }

    /// <summary>Summons the Ram if there is a monster for it to take, or for more damage.</summary>
    private bool FetterlessRamSpSummon()
    {
        if (ShouldStopSummoning(false)) return false;
        var hasTarget = IsRamUnused && FaceupEnemies.Count > 0 && HasLinkAfterRam;
        var herd = FaceupMonsters.FindAll(IsFetterless);
        if (herd.Find(IsLink2) is { } link)
        {
            return GetLinkMaterials(hasTarget, card => card == link) is [var other, ..]
                && (hasTarget || (CanAttackDirectly() && WouldFinish(2400, [link, other]))) && ChooseMaterials([link, other]);
        }
        if (herd.Find(card => !card.HasType(CardType.Link)) is not { } goat || Bot.HasInExtra(FetterlessHound)) return false;
        return GetLinkMaterials(hasTarget, card => card == goat) is [var a, var b, ..]
            && (hasTarget || GetMaterialAttack([goat, a, b]) < 2400) && ChooseMaterials([goat, a, b]);
    }

    /// <summary>Activates the Ram, which links with the strongest enemy monster.</summary>
    private bool FetterlessRamEffect()
    {
        if (Card.Location == CardLocation.Grave) return CanUseFetterlessInGrave();
        if (Card.Location != CardLocation.MonsterZone || IsNegated) return false;
        if (StrongestFirst(FaceupEnemies.Where(IsMonsterTarget)) is not [var first, ..] targets) return false;
        currentDestroyCardList.Add(first);
        if (Bot.HasInExtra(FetterlessWholeYard) && GetProblematicEnemyMonster(3000, false, true) == null) return LinkWith(targets, FetterlessWholeYard);
        if (CanMakePorter && HasProblemToTarget) return LinkWith(targets, NightPorterOfTheHalt);
        return !Bot.HasInExtra(FetterlessBull) || LinkWith(targets, FetterlessBull);
    }

    private bool LinkWith(List<ClientCard> targets, int linkId)
    {
        AI.SelectCard(targets);
        AI.SelectNextCard(linkId);
        AI.SelectMaterials([.. targets, Card]);
        return RecordUse();
    }

    /// <summary>Summons the Hound on the way to the Ram or the Bull, for more damage, or if the bot can afford it.</summary>
    private bool FetterlessHoundSpSummon()
    {
        if (ShouldStopSummoning(false) || Bot.HasInMonstersZone(FetterlessHound) || WasUsed(FetterlessHound)) return false;
        var leadsOn = HasLinkAfterRam && ((CanMakeRam && GetProblematicEnemyMonster(0, true, false, CardType.Monster) != null)
            || (IsAhead() && Duel.Phase == DuelPhase.Main2 && CanMakeBull));
        var fiends = GetLinkMaterials(leadsOn, card => !IsFiend(card) || (IsFetterless(card) && card.HasType(CardType.Link)));

        var wouldStayAlone = leadsOn && fiends.Count == 2 && (WasUsed(FetterlessGoat) || Bot.GetSpellCount() == 0);
        if (wouldStayAlone && (GetProblematicEnemyMonster(0) != null || !CanAttackDirectly() || GetMaterialAttack(fiends) >= 2000)) return false;
        return ChooseMaterials(Pairs(fiends).FirstOrDefault(pair =>
            leadsOn || (EnemyHasNoMonster && GetMaterialAttack(pair) < 2000) || (!HasFetterlessMonster && IsAhead())));
    }

    /// <summary>The Hound fetches the Goat, and from the graveyard revives a Fiend.</summary>
    private bool FetterlessHoundEffect()
    {
        if (Card.Location == CardLocation.MonsterZone && (IsFirstEffect || ActivateDescription == -1))
        {
            if (IsNegated) return false;
            AI.SelectCard(FetterlessGoat, FetterlessWholeYard, FetterlessRam, FetterlessBull);
            return RecordUse();
        }
        if (Card.Location != CardLocation.Grave) return false;
        var isUrgent = HasProblem || (HasNoMonster && IsBattlePhase);
        var boss = isUrgent ? RevivableGuest() ?? LastInGrave(FetterlessWholeYard, true) : null;
        if (!Choose(boss ?? FiendForHound())) return false;

        // Destroying the Invitation sets off the Yard.
        var destroys = boss?.IsCode(FetterlessWholeYard) == true && Bot.HasInSpellZone(MazegildInvitation) && !IsBattlePhase && !WasUsed(FetterlessWholeYard);
        AI.SelectYesNo(destroys);
        if (destroys) AI.SelectNextCard(MazegildInvitation);
        return RecordUse(1);
    }

    private ClientCard? FiendForHound()
    {
        var bullHasWork = (IsOwnTurn || (!WasUsed(FetterlessBull) && Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2))
            && Bot.HasInExtra([FetterlessRam, NightPorterOfTheHalt]);
        var enemyAttack = Util.GetBestAttack(Enemy);
        return (bullHasWork ? LastInGrave(FetterlessBull, true) : null)
            ?? (IsEnemyTurn && enemyAttack < 2900 ? LastInGrave(MazegildDowager) : null)
            ?? (IsEnemyTurn && enemyAttack < 3000 ? LastInGrave(MazegildHostess) : null)
            ?? (WasUsed(MazegildMaid) ? null : LastInGrave(MazegildMaid))
            ?? StrongestRevivableFiend();
    }

    /// <summary>Summons the Bull to hold it for the opponent's turn, or to win.</summary>
    private bool FetterlessBullSpSummon()
    {
        if (ShouldStopSummoning(false) || WouldBeNegatedOnField(CardType.Monster | CardType.Link) || Bot.HasInMonstersZone(FetterlessBull)) return false;
        if (FaceupMonsters.Find(card => IsFetterless(card) && !card.IsCode(FetterlessRam, FetterlessWholeYard)) is not { } first) return false;
        if (GetLinkMaterials(Util.IsTurn1OrMain2(), card => !IsFiend(card) || card == first) is not [var second, ..]) return false;
        var hasRam = Bot.HasInExtra(FetterlessRam);
        var waits = Util.IsTurn1OrMain2() && (IsAhead() || !hasRam || WasUsed(FetterlessRam)) && (hasRam || CanMakePorter);
        return (waits || (EnemyHasNoMonster && WouldFinish(1800, [first, second]))) && ChooseMaterials([first, second]);
    }

    /// <summary>Activates the Bull, which links with a threat, or with any monster before the Bull is removed or beaten.</summary>
    private bool FetterlessBullEffect()
    {
        if (Card.Location == CardLocation.Grave) return CanUseFetterlessInGrave();
        if (Card.Location != CardLocation.MonsterZone || IsNegated) return false;
        var targets = FaceupEnemies.Where(IsMonsterTarget).OrderBy(card => card.Attack).ToList();
        var isInDanger = (DefaultOnBecomeTarget() && !Util.ChainContainsCard(FetterlessStampede))
            || (IsMainPhaseEnding && Util.IsOneEnemyBetterThanValue(Card.Attack, true));
        if (GetProblematicEnemyMonster(-1, true, true, CardType.Monster) is { } threat) targets.Insert(0, threat);
        else if (!isInDanger || targets.Count == 0) return false;

        leavingCards.Add(Card);
        currentDestroyCardList.Add(targets[0]);
        return LinkWith(targets, LinkAfterBull(targets[0]));
    }

    private int LinkAfterBull(ClientCard partner)
    {
        if (Bot.HasInExtra(FetterlessWholeYard) && GetProblematicEnemyMonster(3000, false, true) == null && IsLink2(partner)) return FetterlessWholeYard;
        if (CanMakePorter) return NightPorterOfTheHalt;
        return Bot.HasInExtra(FetterlessRam) && GetProblematicEnemyMonster(2400, false, true) == null ? FetterlessRam : 0;
    }
}
