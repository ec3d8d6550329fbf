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
        (AnnounceRitual, CardType.Ritual, Card83326048ForRitual),
        (AnnounceFusion, CardType.Fusion, Card83326048ForFusion),
        (AnnounceSynchro, CardType.Synchro, Card83326048ForSynchro),
        (AnnounceXyz, CardType.Xyz, Card83326048ForXyz),
        (AnnouncePendulum, CardType.Pendulum, Card83326048ForPendulum),
    ];

    /// <summary>Activates the Moth in the opponent's turn, but not in answer to the bot's own effects.</summary>
    private bool Card23434538Activate() => !IsNegated && Duel.LastChainPlayer != 0 && DefaultCard23434538();

    /// <summary>Activates the Curtains, which draw two cards at once.</summary>
    private bool Card49238328Activate()
    {
        if (IsNegated) return false;
        SelectSTPlace(Card, true);
        AI.SelectOption(1);
        return RecordUse();
    }

    /// <summary>Activates the Wren to negate any worthwhile effect except that of a Moth.</summary>
    private bool Card14558127Activate()
    {
        if (IsNegated || !CheckLastChainShouldNegated() || Util.GetLastChainCard() is not { } last) return false;
        if (last.IsCode(MothAtTheWindow) || !DefaultCard14558127()) return false;
        if (last.Location == CardLocation.MonsterZone) currentNegateMonsterList.Add(last);
        return true;
    }

    private bool Card10045474Activate() => Card10045474ActivateCheck(false, false);
    private bool Card10045474ActivateCopy() => Card10045474ActivateCheck(true, false);
    private bool Card10045474SetCheck() => Card10045474ActivateCheck(true, true);

    /// <summary>Activates the Finger to negate its column or a monster that uses its effect, or before it would be destroyed.</summary>
    private bool Card10045474ActivateCheck(bool onlyCheck, bool noSelect)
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
            if (Card.Location == CardLocation.Hand) SelectSTPlace(Card, true);
            if (!noSelect) AI.SelectCard(target);
        }
        if (!onlyCheck && column >= 0) card10045474List.Add(column);
        ResetCard2511Effect(onlyCheck);
        return true;
    }

    private bool Card30748475Activate() => Card30748475ActivateCheck(false);
    private bool Card30748475SetCheck() => Card30748475ActivateCheck(true);

    /// <summary>Clears the field if the bot is outmatched and the Dowager cannot help.</summary>
    private bool Card30748475ActivateCheck(bool noSelect)
    {
        var isThreatened = Card.Location == CardLocation.SpellZone && DefaultOnBecomeTarget();
        var isSwarmed = FaceupEnemies.Sum(card => card.HasType(CardType.Link) ? card.LinkCount : 1) >= 6;
        var isInDanger = (IsLosingBattle && !DowagerWouldHelp()) || Enemy.HasInMonstersZone(LocksmithWithTheLastKey, notDisabled: true);
        var isTime = ((isThreatened || isSwarmed) && Util.IsOneEnemyBetter(true))
            || (isInDanger && !Util.ChainContainPlayer(0))
            || (IsBattlePhase && HasNoMonster && !EnemyHasNoMonster);
        if (!isTime || noSelect) return isTime;
        currentDestroyCardList.AddRange(Enemy.GetMonsters());
        card53417695TargetList.AddRange(Bot.GetMonsters());
        return true;
    }

    private bool DowagerWouldHelp() =>
        (HasUsableSet(MazegildChangeOfRooms) || Util.ChainContainsCard(MazegildChangeOfRooms)) && CanGetDowager && !HasNoMonster && !WasUsed(DowagerDestroys);

    private bool Card53417695Activate() => Card53417695ActivateCheck(false);
    private bool Card53417695ActivateCopy() => Card53417695ActivateCheck(true);

    /// <summary>The Stampede trades a Fetterless monster, a targeted one first, for an enemy card. In the graveyard it fetches the Goat.</summary>
    private bool Card53417695ActivateCheck(bool onlyCheck)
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
        card53417695TargetList.Add(own);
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
    private bool Card83326048Activate()
    {
        if ((IsOwnTurn && Duel.Turn == 1) || IsNegated) return false;
        if (!SummonTypes.Any(kind => !card83326048Annouced.Contains(kind.Text) && kind.IsComing())) return DefaultOnBecomeTarget();
        ResetCard2511Effect();
        return true;
    }

    /// <summary>Picks the kind of summon that is coming, else one that the opponent has shown, else the most common.</summary>
    private int? SummonTypeOption(IList<int> options)
    {
        var offered = Array.FindAll(SummonTypes, kind => options.Contains(kind.Text));
        if (offered.Length == 0) return null;
        card83326048Announcing = true;
        var index = Array.FindIndex(offered, kind => kind.IsComing());
        card83326048Announcing = false;
        if (index < 0) index = Array.FindIndex(offered, kind => Enemy.GetMonsters().Concat(Enemy.GetGraveyardMonsters()).Any(card => card.HasType(kind.Type)));
        if (index < 0) return new[] { AnnounceXyz, AnnounceSynchro, AnnounceFusion, AnnouncePendulum, AnnounceRitual }.First(options.Contains);
        card83326048Annouced.Add(offered[index].Text);
        return offered[index].Text;
    }

    private bool Card83326048ForRitual() => EnemyChains(CardType.Ritual, card => card.HasType(CardType.Ritual) && card.IsSpell());

    private bool Card83326048ForFusion() => EnemyChains(CardType.Fusion, CardExtension.IsFusionSpell);

    private bool Card83326048ForSynchro()
    {
        if (EnemyChains(CardType.Synchro)) return true;
        var materials = FaceupEnemies.FindAll(card => !card.HasType(WithoutLevel));
        return EnemyMayUseExtraDeck && materials.Exists(card => card.IsTuner()) && materials.Exists(card => !card.IsTuner());
    }

    private bool Card83326048ForXyz()
    {
        if (EnemyChains(CardType.Xyz)) return true;
        var materials = FaceupEnemies.Where(card => !card.HasType(WithoutLevel | CardType.Token));
        return EnemyMayUseExtraDeck && (FaceupEnemies.Exists(CardExtension.IsOneForXyz) || materials.GroupBy(card => card.Level).Any(g => g.Count() > 1));
    }

    private bool Card83326048ForPendulum() =>
        EnemyChains(CardType.Pendulum) || (Util.GetScales(1) is [var left, var right] && left.LScale != right.RScale);

    private bool EnemyMayUseExtraDeck => IsEnemyTurn && !Util.ChainContainsCard(EverybodyOut) && Enemy.ExtraDeck.Count > 0;

    /// <summary>True if the chain holds an enemy monster of this type that nothing negates yet, or a spell that summons one.</summary>
    private bool EnemyChains(CardType type, Func<ClientCard, bool>? isItsSpell = null)
    {
        var match = Duel.CurrentChain.Find(card =>
            (ThreatRanking.IsWorkingEnemyMonster(card) && card.HasType(type) && !currentNegateMonsterList.Contains(card))
            || (card.Controller == 1 && !card.IsDisabled() && isItsSpell?.Invoke(card) == true));
        if (match != null && card83326048Announcing) currentNegateMonsterList.Add(match);
        return match != null;
    }
}
