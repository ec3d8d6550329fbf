using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Negation, removal and protection.
public sealed partial class CreedmarkExecutor
{
    /// <summary>True if the opponent's last effect is worth negating. Moth at the Window is not while the bot is ahead.</summary>
    private bool IsWorthNegating() =>
        !WouldBeNegated() && ShouldNegateLastLink()
        && !(IsAhead() && Duel.LastChainPlayer == 1 && Util.GetLastChainCard()!.IsCode(MothAtTheWindow));

    /// <summary>Activates Wren Behind the Chimney if both this deck and the standard rule want to negate the last effect.</summary>
    private bool WrenBehindTheChimneyEffect()
    {
        if (!IsWorthNegating() || !DefaultCard14558127()) return false;
        ForgetNegatedEffect();
        return true;
    }

    /// <summary>Activates Moth at the Window by the standard rule, unless the Cuckoo on the opponent's field prevents summons anyway.</summary>
    private bool MothAtTheWindowEffect() =>
        !WouldBeNegated() && Duel.LastChainPlayer != 0
        && (knowsSmallLink || !Enemy.HasInMonstersZone(CuckooInTheVestry, notDisabled: true, faceUp: true)) && DefaultCard23434538();

    /// <summary>Activates Struck from the Parish Book if the enemy's graveyard has the monster to negate, a target or a dangerous monster.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (!IsWorthNegating()) return false;
        if (Duel.LastChainPlayer != 1) return GetDangerousCardsInEnemyGrave() is [var first, ..] dangerous && StrikeFromBook(dangerous, first.Id);

        var grave = Enemy.GetGraveyardMonsters();
        if (Util.GetLastChainCard() is { } last && last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code == 0 || CheckCard24224830(code)) return false;
            if (grave.Exists(card => card.IsOriginalCode(code)))
            {
                AI.SelectCard(code);
                return NegateLastLink(code);
            }
        }
        if (grave.Find(Duel.ChainTargets.Contains) is { } target) return StrikeFromBook([target], target.GetOriginCode());
        if (!Duel.ChainTargets.Contains(Card) || StrongestFirst(grave) is not [var strongest, ..] monsters) return false;
        currentNegatingIdList.Add(strongest.Id);
        return Choose(monsters);
    }

    private bool StrikeFromBook(List<ClientCard> targets, int code)
    {
        PlaceUnlessSet();
        currentNegatingIdList.Add(code);
        return Choose(targets);
    }

    /// <summary>Activates We Have One of Those at Home if the bot's deck has a copy of the card to negate.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || Duel.LastChainPlayer != 1) return false;
        var code = Util.GetLastChainCard()!.GetOriginCode();
        if (code is 0 or HedgePriestOfNoParish || CheckCard24224830(code) || !IsInDeck(code)) return false;
        AI.SelectAnnounceID(code);
        return NegateLastLink(code);
    }

    private bool NegateLastLink(int code)
    {
        PlaceUnlessSet();
        currentNegatingIdList.Add(code);
        ForgetNegatedEffect();
        return true;
    }

    private void PlaceUnlessSet()
    {
        if (Card.Location != CardLocation.SpellZone) SelectSpellZone();
    }

    /// <summary>Activates A Finger on the Lips if a monster is worth negating. A set copy also answers cards in its column and its own removal.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldBeNegated()) return false;
        var isSet = Card.Location == CardLocation.SpellZone;
        var column = SpellZones.IndexOf(Bot, Card);
        if (isSet && ColumnNegation.IsDue(Util, Card))
        {
            ForgetNegatedEffect();
            if (!Choose(GetProblematicEnemyMonster(0, true))) AI.SelectCard(Enemy.GetMonsters());
            negatedColumns.Add(column);
            return true;
        }
        if (GetMonsterListForTargetNegate(canBeTrapTarget: true) is not [var target, ..]) return false;
        currentNegateMonsterList.Add(target);
        if (isSet) negatedColumns.Add(column);
        else SelectSpellZone();
        return Choose(target);
    }

    /// <summary>Activates Penance if it can destroy two cards together with the Aunt, against a problem monster, or if it is the last chance.</summary>
    private bool CreedmarkPenanceEffect()
    {
        if (WouldBeNegated() || WouldBeBanished()) return false;
        foreach (var (target, attack) in PenanceTargets())
        {
            if (RecordSent(GetExtraToSend(attack, target)) is not { } price) continue;
            AI.SelectCard(target);
            AI.SelectNextCard(price);
            currentDestroyCardList.Add(target);
            RecordUse();
            BanExtraSummons(2);
            return true;
        }
        return false;
    }

    /// <summary>The monsters to target with Penance in the order in which they are tried, each with the attack that the sent card should have.</summary>
    private IEnumerable<(ClientCard Target, int Attack)> PenanceTargets()
    {
        const int auntAttack = 2500;
        var reachable = FaceupEnemies.FindAll(card => !card.IsShouldNotBeTarget());
        if (GetProblematicEnemyCardList(true, true) is { Count: > 0 } problems && Duel.LastChainPlayer != 0 && Bot.HasInExtra(AuntWhoSlamsTheDoor))
        {
            var candidates = problems.Concat(WeakestFirst(reachable.Where(card => !card.IsShouldNotBeSpellTrapTarget())));
            foreach (var card in candidates.Where(card => card.IsFaceup() && card.IsMonster() && card.Attack <= auntAttack)) yield return (card, auntAttack);
        }
        if (GetProblematicEnemyMonster(0, true, true) is { } threat) yield return (threat, threat.Attack);
        if (!IsPenanceUrgent()) yield break;
        foreach (var card in StrongestFirst(reachable.Except(currentDestroyCardList))) yield return (card, card.Attack);
    }

    private bool IsPenanceUrgent()
    {
        if (DefaultOnBecomeTarget()) return true;
        if (Duel.LastChainPlayer == 0) return false;
        return (Bot.UnderAttack && BattlePower(Bot) <= BattlePower(Enemy))
            || (IsEnemyTurn && (Duel.Phase == DuelPhase.End || (fearsTwoMonsters && Enemy.GetMonsterCount() >= 2)));
    }

    /// <summary>Activates the Sermon to protect a targeted spellcaster, destroy two monsters or win a battle. Uses the Saint only if necessary.</summary>
    private bool SermonThatEmptiesThePewsEffect()
    {
        var preachers = Bot.GetMonsters().Where(IsHighSpellcaster).OrderByDescending(card => card.Attack).ThenByDescending(card => card.Level).ToList();
        var isOnlySaint = preachers is [var only] && only.IsCode(CreedmarkSaint);
        var targeted = TargetedByMonsterEffect(preachers);
        var preacher = targeted ?? preachers.Find(card => !card.IsCode(CreedmarkSaint));
        var isThreatened = targeted != null || (!isOnlySaint && DefaultOnBecomeTarget());
        var isUseful = preacher != null && IsSermonUseful(preacher, isOnlySaint);
        if (!isThreatened && !isUseful) return false;
        SelectSpellZone();
        AI.SelectCard(preacher);
        return true;
    }

    private ClientCard? TargetedByMonsterEffect(List<ClientCard> preachers)
    {
        if (Util.GetLastChainCard() is not { Controller: 1 } last || !last.IsMonster()) return null;
        var onlyNegates = last.IsCode(_CardId.ShyListener, Card52038441);
        if (onlyNegates && Duel.Turn <= 1) return null;
        return Duel.LastChainTargets.Find(card => preachers.Contains(card) && !(onlyNegates && card.IsCode(HedgePriestOfNoParish)));
    }

    /// <summary>True if the Sermon is worth using with this monster. Also records the monsters that it will destroy.</summary>
    private bool IsSermonUseful(ClientCard preacher, bool isOnlySaint)
    {
        var hasThreat = GetProblematicEnemyMonster(-1, true, true) != null;
        var victims = FaceupEnemies.Except(currentDestroyCardList)
            .Where(card => card.Attack > 0 && card.Attack <= preacher.Attack && (IsEnemyTurn || card != Enemy.BattlingMonster)).ToList();
        var sweeps = !isOnlySaint && victims.Count >= 2;
        if (sweeps) currentDestroyCardList.AddRange(victims);

        var weakest = Util.GetWorstBotMonster()?.GetDefensePower() ?? 0;
        var isLastChance = IsEnemyTurn && IsBattlePhase
            && Enemy.GetMonsters().Exists(card => card.Attack >= weakest && card.IsMonsterHasPreventActivationEffectInBattle());
        var turnsBattle = (!isOnlySaint || Bot.BattlingMonster?.IsCode(CreedmarkSaint) == true) && BattlePower(Bot) <= BattlePower(Enemy)
            && Duel.LastChainPlayer != 0 && CurrentTiming > 0 && (CurrentTiming & hintDamageStep) != 0;
        return hasThreat || sweeps || isLastChance || turnsBattle;
    }
}
