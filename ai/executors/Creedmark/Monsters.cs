using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The monsters of the main deck.
public sealed partial class CreedmarkExecutor
{
    private static readonly int[] ParsonSends =
        [AuntWhoSlamsTheDoor, CrierWithACrackedBell, BrassEagleFlown, KorvathInAshes, DragonOfTheChoirLoft, LodgerWhoIsNeverIn, CreedmarkAbbess];

    private static readonly int[] ExtraDuplicates = [AuntWhoSlamsTheDoor, BrassEagleFlown, CreedmarkAbbess];
    private static readonly int[] SpareWhenDoubled = [CreedmarkPenance, AFingerOnTheLips, StruckFromTheParishBook, WrenBehindTheChimney, MothAtTheWindow];

    private static readonly int[] LastResortCosts =
        [WeHaveOneOfThoseAtHome, AFingerOnTheLips, StruckFromTheParishBook, CreedmarkPenance, CreedmarkRollOfTheDeparted, CreedmarkUnveiling];

    /// <summary>Activates the Saint. In main phase 1 he waits if the opponent has an extra deck monster on the field and a choice of what to lose.</summary>
    private bool CreedmarkSaintEffect()
    {
        if (WouldBeNegated()) return false;
        if (Duel.Phase == DuelPhase.Main1 && Enemy.ExtraDeck.Count > 1 && Enemy.GetMonsters().Exists(card => card.HasType(ExtraTypes))) return false;
        RecordUse();
        return true;
    }

    /// <summary>Activates the Churchwarden in the hand if summons are safe; on the field after the opponent has summoned from a deck.</summary>
    private bool CreedmarkChurchwardenEffect() =>
        !WouldBeNegated() && (Card.Location == CardLocation.Hand ? !ShouldStopSummoning() : enemySpSummonFromDeck || enemySpSummonFromExtra);

    /// <summary>Always false. Resets the record of the opponent's summons once the Churchwarden has had the chance to respond to them.</summary>
    private bool ForgetEnemySummons()
    {
        enemySpSummonFromDeck = enemySpSummonFromExtra = false;
        return false;
    }

    /// <summary>Activates the Verger from the hand to negate, to win or to survive. Always uses the attack bonus.</summary>
    private bool CreedmarkVergerEffect()
    {
        if (WouldBeNegated()) return false;
        if (Card.Location == CardLocation.MonsterZone)
        {
            activatedCardIdList.Add(VergerBonusUsed);
            return true;
        }
        if (Card.Location != CardLocation.Hand || !(PrepareVergerNegation() || PrepareVergerFinish() || PrepareVergerDefense())) return false;
        RecordUse();
        return true;
    }

    private bool PrepareVergerNegation()
    {
        if (!HasFaceupCreedmark || FaceupEnemies.Count == 0) return false;
        if (GetMonsterListForTargetNegate(canBeMonsterTarget: true) is [var target, ..])
        {
            currentNegateMonsterList.Add(target);
            NegateOneOf([target]);
            return true;
        }
        if (!Bot.HasInHand(CreedmarkChurchwarden)) return false;
        if (GetProblematicEnemyMonster(0, true) is { } threat) NegateOneOf([threat]);
        else NegateAnyMonster();
        return true;
    }

    private bool PrepareVergerFinish()
    {
        if (IsEnemyTurn || Enemy.GetMonsterCount() > 0) return false;
        var attack = Util.GetTotalAttackingMonsterAttack(0);
        var withVerger = attack + VergerBonus * Bot.GetMonsters().Count(IsCreedmark) + 3000;
        if (attack >= Enemy.LifePoints || withVerger < Enemy.LifePoints) return false;
        AI.SelectYesNo(false);
        return true;
    }

    private bool PrepareVergerDefense()
    {
        if (IsOwnTurn || Bot.GetMonsterCount() > 0 || Util.GetTotalAttackingMonsterAttack(1) < Bot.LifePoints) return false;
        if (Duel.Phase != DuelPhase.Main1 || !IsMainPhaseEnding || Duel.Turn <= 1) return false;
        NegateAnyMonster();
        return true;
    }

    private void NegateAnyMonster() => NegateOneOf(ShuffleCardList(FaceupEnemies.Where(card => !card.IsDisabled())));

    private void NegateOneOf(List<ClientCard> targets)
    {
        AI.SelectYesNo(targets.Count > 0);
        if (targets.Count > 0) AI.SelectCard(targets);
    }

    /// <summary>Summons the Verger later in the turn if he beats a monster that the others cannot, or if the Sermon needs a spellcaster.</summary>
    private bool CreedmarkVergerEffectLater()
    {
        if (WouldBeNegated() || Card.Location != CardLocation.Hand) return false;
        var isFreeTurn = Duel.LastChainPlayer == -1 && CurrentTiming < 1 && IsOwnTurn;
        var isNeededToAttack = isFreeTurn && Duel.Phase == DuelPhase.Main1 && Duel.Turn > 1 && EnemiesFrom(Util.GetBestAttack(Bot)) > EnemiesFrom(3000);
        var isSermonReady = (isFreeTurn && Bot.HasInHandOrInSpellZone(SermonThatEmptiesThePews))
            || Bot.GetSpells().Exists(card => card.IsCode(SermonThatEmptiesThePews) && card.IsFacedown());
        if (!isNeededToAttack && (!isSermonReady || Bot.GetMonsters().Exists(IsHighSpellcaster))) return false;
        NegateAnyMonster();
        RecordUse();
        return true;

        int EnemiesFrom(int power) => Enemy.GetMonsters().Count(card => card.GetDefensePower() >= power);
    }

    /// <summary>Summons the Parson at the cost of the least useful extra deck monster in the graveyard. On the field he sends another one there.</summary>
    private bool CreedmarkParsonEffect()
    {
        if (WouldBeNegated()) return false;
        if (Card.Location == CardLocation.Hand) return !ShouldStopSummoning() && Choose(ParsonCost());
        if (Card.Location != CardLocation.MonsterZone || WouldBeBanished()) return false;
        choicesForParson.AddRange(ParsonSends.Where(id => Bot.HasInExtra(id) && !WasUsed(id) && IsWorthSending(id)));
        RecordUse();
        BanExtraSummons(1);
        return true;
    }

    private List<ClientCard> ParsonCost()
    {
        var grave = Bot.GetGraveyardMonsters();
        if (ExtraDuplicates.Select(id => grave.FindAll(card => card.IsCode(id))).FirstOrDefault(copies => copies.Count >= 2) is { } twins)
            return twins.Exists(IsNotRevivable) ? twins.FindAll(IsNotRevivable) : twins;
        var extras = grave.FindAll(card => card.HasType(ExtraTypes));
        return extras.Exists(IsNotRevivable) ? ShuffleCardList(extras.Where(IsNotRevivable)) : WeakestFirst(extras);

        static bool IsNotRevivable(ClientCard card) => card.ProcCompleted == 0;
    }

    private bool IsWorthSending(int id) => id switch
    {
        AuntWhoSlamsTheDoor => GetNormalEnemyTargetList().Count > 0,
        BrassEagleFlown => !enemyUsedWaspInTheJam,
        CrierWithACrackedBell => !enemyUsedWaspInTheJam && !Bot.HasInMonstersZone(CreedmarkSaint) && GetMissingRitualCards().Count > 0,
        KorvathInAshes or CreedmarkAbbess => !WasSent(id),
        _ => true,
    };

    /// <summary>Summons the Hedge-Priest if there is a card to spare as the cost.</summary>
    private bool HedgePriestOfNoParishSpSummon()
    {
        var hasRoom = MainZoneCount < 5;
        if ((hasRoom && PayWithSpentSpell()) || PayWithSpentMonster()) return true;
        if (hasRoom && ChooseFirst([CuckooInTheVestry, CreedmarkChurchwarden], Bot.HasInHand)) return true;
        if (Choose([.. FacedownMonsters(Bot).OrderBy(card => card.Data?.Attack ?? card.Attack)])) return true;
        if (hasRoom && PayWithSpareCard()) return true;
        return (Bot.GetMonsterCount() == 0 || IsInDeck(SermonThatEmptiesThePews)) && ChooseFirst(LastResortCosts, Bot.HasInHandOrInSpellZone);
    }

    private bool PayWithSpentSpell() =>
        ChooseFirst([NoticeOnTheChurchDoor], Bot.HasInHandOrInSpellZone)
        || Choose(usedJumbleSales)
        || ChooseFirst([CreedmarkJumbleSale], id => Bot.SpellZone.GetCardCount(id) >= 2);

    private bool PayWithSpentMonster()
    {
        if (Bot.HasInHand(CreedmarkVerger) && FaceupMonsters.Count(IsCreedmark) < 2) return false;
        return Choose(Spent(CreedmarkNovice) ?? Spent(CreedmarkParson));

        ClientCard? Spent(int id) => Bot.GetMonsters().Find(card => card.IsCode(id) && (WasUsed(id) || card.IsDisabled()));
    }

    private bool PayWithSpareCard() =>
        ChooseFirst([CreedmarkVerger], _ => VergerNeedsCompany)
        || (IsInDeck(CreedmarkRollOfTheDeparted) && Choose(Bot.Hand.Find(card => card.IsCode(CreedmarkSaint))))
        || ChooseFirst(SpareWhenDoubled, id => Bot.Hand.GetCardCount(id) + Bot.SpellZone.GetCardCount(id) >= 2)
        || Choose(WeakestFirst(Bot.GetMonsters()).Find(card =>
            card.HasType(CardType.Fusion | CardType.Synchro | CardType.Link) && (!Bot.HasInHand(CreedmarkVerger) || HasExtraOnField(card))));

    /// <summary>Sets the Sermon with the Hedge-Priest, or else the Notice.</summary>
    private bool HedgePriestOfNoParishEffect()
    {
        if (WouldBeNegated() || Card.Location != CardLocation.MonsterZone) return false;
        AI.SelectCard(SermonThatEmptiesThePews, NoticeOnTheChurchDoor);
        SelectSpellZone(false);
        RecordUse();
        return true;
    }

    /// <summary>Summons the Cuckoo if a link summon can send it to the graveyard.</summary>
    private bool CuckooInTheVestrySummon()
    {
        if (extraSummonBanTurns > 0 || WouldBeBanished() || WasUsed(CuckooInTheVestry)) return false;
        if (!Bot.HasInExtra([HareInTheHearth, MouseThatKnowsTheTrap])) return false;
        summoned = true;
        return true;
    }

    /// <summary>Gives the Cuckoo to the opponent, unless it would only block a direct attack.</summary>
    private bool CuckooInTheVestryEffect() =>
        Util.IsTurn1OrMain2() || (Duel.Turn > 1 && ((Bot.HasInHand(CreedmarkJumbleSale) && CanPlayJumbleSale()) || Enemy.GetMonsterCount() > 0));

    /// <summary>Pre-loads the first code that fits. False if none does.</summary>
    private bool ChooseFirst(int[] ids, Predicate<int> fits)
    {
        var id = Array.Find(ids, fits);
        if (id != 0) AI.SelectCard(id);
        return id != 0;
    }
}
