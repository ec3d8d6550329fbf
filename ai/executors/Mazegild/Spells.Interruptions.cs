using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Hand traps, the draw spell, and the traps that are not of the house.
public sealed partial class MazegildExecutor
{
    private const int AnnounceFusion = 1056;
    private const int AnnounceRitual = 1057;
    private const int AnnounceSynchro = 1063;
    private const int AnnounceXyz = 1073;
    private const int AnnouncePendulum = 1074;

    private (int Text, CardType Type, Func<bool> IsComing)[] SummonTypes =>
    [
        (AnnounceRitual, CardType.Ritual, ExpectsRitual),
        (AnnounceFusion, CardType.Fusion, ExpectsFusion),
        (AnnounceSynchro, CardType.Synchro, ExpectsSynchro),
        (AnnounceXyz, CardType.Xyz, ExpectsXyz),
        (AnnouncePendulum, CardType.Pendulum, ExpectsPendulum),
    ];

    /// <summary>Activates the Moth in the opponent's turn, but not in answer to the bot's own effects.</summary>
    private bool MothAtTheWindowEffect() => !IsNegated && Duel.LastChainPlayer != 0 && DefaultCard23434538();

    /// <summary>Activates the Curtains, which draw two cards at once.</summary>
    private bool CurtainsDrawnEarlyEffect()
    {
        if (IsNegated) return false;
        SelectSpellZone(Card, true);
        AI.SelectOption(1);
        return RecordUse();
    }

    /// <summary>Activates the Wren to negate any worthwhile effect except that of a Moth.</summary>
    private bool WrenBehindTheChimneyEffect()
    {
        if (IsNegated || !ShouldNegateLastLink() || Util.GetLastChainCard() is not { } last) return false;
        if (last.IsCode(MothAtTheWindow) || !DefaultCard14558127()) return false;
        if (last.Location == CardLocation.MonsterZone) currentNegateMonsterList.Add(last);
        return true;
    }

    private bool AFingerOnTheLipsEffect() => CanUseFinger(false, false);
    private bool CanCopyFinger() => CanUseFinger(true, false);
    private bool CanUseFingerIfSet() => CanUseFinger(true, true);

    /// <summary>Activates the Finger to negate its column or a monster that uses its effect, or before it would be destroyed.</summary>
    private bool CanUseFinger(bool onlyCheck, bool noSelect)
    {
        if (IsNegated) return false;
        var column = SpellZones.IndexOf(Bot, Card);
        if (Card.Location == CardLocation.SpellZone && ColumnNegation.IsDue(Util, Card))
        {
            if (!noSelect && !Choose(GetProblematicEnemyMonster(0, true, false, CardType.Trap))) AI.SelectCard(Enemy.GetMonsters());
        }
        else
        {
            if (GetMonsterListForTargetNegate(CardType.Trap) is not [var target, ..]) return false;
            currentNegateMonsterList.Add(target);
            currentDestroyCardList.Add(target);
            if (Card.Location == CardLocation.Hand) SelectSpellZone(Card, true);
            if (!noSelect) AI.SelectCard(target);
        }
        if (!onlyCheck && column >= 0) negatedColumns.Add(column);
        SpendDinnerBell(onlyCheck);
        return true;
    }

    private bool EverybodyOutEffect() => CanUseEverybodyOut(false);
    private bool CanUseEverybodyOutIfSet() => CanUseEverybodyOut(true);

    /// <summary>Clears the field if the bot is outmatched and the Dowager cannot help.</summary>
    private bool CanUseEverybodyOut(bool noSelect)
    {
        var isThreatened = Card.Location == CardLocation.SpellZone && DefaultOnBecomeTarget();
        var isSwarmed = FaceupEnemies.Sum(card => card.HasType(CardType.Link) ? card.LinkCount : 1) >= 6;
        var isInDanger = (IsLosingBattle && !DowagerWouldHelp()) || Enemy.HasInMonstersZone(LocksmithWithTheLastKey, notDisabled: true);
        var isTime = ((isThreatened || isSwarmed) && Util.IsOneEnemyBetter(true))
            || (isInDanger && !Util.ChainContainPlayer(0))
            || (IsBattlePhase && HasNoMonster && !EnemyHasNoMonster);
        if (!isTime || noSelect) return isTime;
        currentDestroyCardList.AddRange(Enemy.GetMonsters());
        leavingCards.AddRange(Bot.GetMonsters());
        return true;
    }

    private bool DowagerWouldHelp() =>
        (HasUsableSet(MazegildChangeOfRooms) || Util.ChainContainsCard(MazegildChangeOfRooms)) && CanGetDowager && !HasNoMonster && !WasUsed(DowagerDestroys);

    private bool FetterlessStampedeEffect() => CanUseStampede(false);
    private bool CanCopyStampede() => CanUseStampede(true);

    /// <summary>The Stampede trades a Fetterless monster, a targeted one first, for an enemy card. In the graveyard it fetches the Goat.</summary>
    private bool CanUseStampede(bool onlyCheck)
    {
        if (Card.Location != CardLocation.SpellZone && !onlyCheck)
        {
            AI.SelectCard(FetterlessGoat);
            return RecordUse(1);
        }
        var herd = FaceupMonsters.FindAll(IsFetterless);
        if ((herd.Find(IsTargetedAndStays) ?? herd.MinBy(card => card.Attack)) is not { } own) return false;
        if (StampedeTargets() is not [var first, ..] targets) return false;
        AI.SelectCard(own);
        AI.SelectNextCard(targets);
        leavingCards.Add(own);
        currentDestroyCardList.Add(first);
        return RecordUse();
    }

    private List<ClientCard> StampedeTargets()
    {
        if (GetProblematicEnemyCardList(true, CardType.Trap) is { Count: > 0 } threats && Duel.LastChainPlayer != 0) return threats;
        if (AttackersToStop() is { Count: > 0 } attackers) return attackers;
        var paysOff = (Bot.HasInGraveyard(FetterlessHound) && !WasUsed(HoundRevives)) || (HasActiveDowager && !WasUsed(DowagerDestroys));
        var isThreatened = DefaultOnBecomeTarget() && Card.Location == CardLocation.SpellZone && !Util.ChainContainsCard(FairSharesAtClosingTime);
        return (IsEnemyTurn && IsEndPhase && paysOff) || isThreatened ? GetNormalEnemyTargetList(CardType.Trap) : [];
    }

    /// <summary>Activates the Doors against a kind of summon that the opponent uses or is about to, or before they would be destroyed.</summary>
    private bool OneOfFiveDoorsEffect()
    {
        if ((IsOwnTurn && Duel.Turn == 1) || IsNegated) return false;
        if (!SummonTypes.Any(kind => !announcedSummonTypes.Contains(kind.Text) && kind.IsComing())) return DefaultOnBecomeTarget();
        SpendDinnerBell();
        return true;
    }

    /// <summary>Picks the kind of summon that is coming, else one that the opponent has shown, else the most common.</summary>
    private int? SummonTypeOption(IList<int> options)
    {
        var offered = Array.FindAll(SummonTypes, kind => options.Contains(kind.Text));
        if (offered.Length == 0) return null;
        oneOfFiveDoorsAnnouncing = true;
        var index = Array.FindIndex(offered, kind => kind.IsComing());
        oneOfFiveDoorsAnnouncing = false;
        if (index < 0) index = Array.FindIndex(offered, kind => Enemy.GetMonsters().Concat(Enemy.GetGraveyardMonsters()).Any(card => card.HasType(kind.Type)));
        if (index < 0) return new[] { AnnounceXyz, AnnounceSynchro, AnnounceFusion, AnnouncePendulum, AnnounceRitual }.First(options.Contains);
        announcedSummonTypes.Add(offered[index].Text);
        return offered[index].Text;
    }

    private bool ExpectsRitual() => EnemyChains(CardType.Ritual, card => card.HasType(CardType.Ritual) && card.IsSpell());

    private bool ExpectsFusion() => EnemyChains(CardType.Fusion, CardExtension.IsFusionSpell);

    private bool ExpectsSynchro()
    {
        if (EnemyChains(CardType.Synchro)) return true;
        var materials = FaceupEnemies.FindAll(card => !card.HasType(WithoutLevel));
        return EnemyMayUseExtraDeck && materials.Exists(card => card.IsTuner()) && materials.Exists(card => !card.IsTuner());
    }

    private bool ExpectsXyz()
    {
        if (EnemyChains(CardType.Xyz)) return true;
        var materials = FaceupEnemies.Where(card => !card.HasType(WithoutLevel | CardType.Token));
        return EnemyMayUseExtraDeck && (FaceupEnemies.Exists(CardExtension.IsOneForXyz) || materials.GroupBy(card => card.Level).Any(g => g.Count() > 1));
    }

    private bool ExpectsPendulum() => EnemyChains(CardType.Pendulum) || (Util.GetScales(1) is [var left, var right] && left.LScale != right.RScale);

    private bool EnemyMayUseExtraDeck => IsEnemyTurn && !Util.ChainContainsCard(EverybodyOut) && Enemy.ExtraDeck.Count > 0;

    /// <summary>True if the chain holds an enemy monster of this type that nothing negates yet, or a spell that summons one.</summary>
    private bool EnemyChains(CardType type, Func<ClientCard, bool>? isItsSpell = null)
    {
        var match = Duel.CurrentChain.Find(card =>
            (ThreatRanking.IsWorkingEnemyMonster(card) && card.HasType(type) && !currentNegateMonsterList.Contains(card))
            || (card.Controller == 1 && !card.IsDisabled() && isItsSpell?.Invoke(card) == true));
        if (match != null && oneOfFiveDoorsAnnouncing) currentNegateMonsterList.Add(match);
        return match != null;
    }
}
