using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells and traps.
public sealed partial class EdgeauraExecutor
{
    /// <summary>Condition for spells that offer an effect while banished. Always false.</summary>
    [Contract] public static bool EdgeauraSpellBanishedEffect() => false;

    /// <summary>Activates Well of Forgetting, unless the bot is ahead and its deck has fewer than 15 cards.</summary>
    private bool WellOfForgettingEffect() => !WouldBeNegated() && !(IsAhead() && Bot.Deck.Count < 15) && Place();

    /// <summary>Activates the Unsheathing; searches for the monster that the hand needs most.</summary>
    private bool EdgeauraUnsheathingEffect()
    {
        return Card.Location != CardLocation.Removed
            && (PickFirst(id => IsMissing(id) && !WasUsed(id), EdgeauraWhetter, EdgeauraGrinder, EdgeauraSteward)
                || PickFirst(IsMissing, EdgeauraWhetter)
                || PickFirst(IsInDeck, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSteward))
            && RecordUse() && Place();

        bool IsMissing(int id) => !Bot.HasInHand(id) && IsInDeck(id) && (id == EdgeauraGrinder ? CanGrinderBanish() : CanWhetterReveal());
    }

    /// <summary>Summons a monster with Given Back by the Tarn: if the bot is ahead, one that makes a token, else the strongest one.</summary>
    private bool EdgeauraGivenBackEffect() => Card.Location != CardLocation.Removed && !ShouldStopSummoning && PickToGiveBack() && RecordUse() && Place();

    private bool PickToGiveBack()
    {
        if (IsAhead() && CanReviveWhetter) return Pick(EdgeauraWhetter);
        if (IsAhead() && IsReady(EdgeauraGrinder) && HasFueledGrinderInGrave) return Pick(EdgeauraGrinder);
        var hasSynchro = FaceupMonsters.Exists(IsSynchro);
        var monsters = StrongestFirst(Bot.GetGraveyardMonsters().Where(card => card.HasSetcode(SetcodeEdgeaura) || (hasSynchro && IsWyrm(card))));
        return monsters is [var best, ..]
            && !(best.IsCode(EdgeauraWhetter) && (WasUsed(EdgeauraWhetter) || !CanWhetterReveal()))
            && !(best.IsCode(EdgeauraGrinder) && WasUsed(EdgeauraGrinder))
            && Choose(monsters);
    }

    /// <summary>Activates Struck from the Parish Book if the enemy's graveyard has the monster to negate, a target or a dangerous monster.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (!IsWorthNegating()) return false;
        if (Duel.LastChainPlayer != 1)
            return GetDangerousCardsInEnemyGrave(true) is [var danger, ..] && PlaceUnlessSet() && Pick(danger.Id) && NoteNegating(danger.Id);

        var grave = Enemy.GetGraveyardMonsters();
        if (Util.GetLastChainCard() is { } last && last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code == 0 || CheckCard24224830(code)) return false;
            if (Choose(grave.Find(card => card.GetOriginCode() == code))) return NegateLastLink(code);
        }
        if (grave.Find(Duel.ChainTargets.Contains) is { } target) return PlaceUnlessSet() && Choose(target) && NoteNegating(target.Id);
        return Util.IsChainTarget(Card) && grave.MaxBy(card => card.Attack) is { } strongest && Pick(strongest.Id) && NoteNegating(strongest.Id);
    }

    /// <summary>Activates We Have One of Those at Home if the bot's deck has a copy of the card to negate.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last) return false;
        var code = last.Alias != 0 && last.Alias - last.Id < 10 ? last.Alias : last.Id;
        if (code == 0 || DefaultCheckWhetherCardIdIsNegated(code) || !IsInDeck(code)) return false;
        AI.SelectAnnounceID(code);
        return NegateLastLink(code);
    }

    private bool NegateLastLink(int code)
    {
        NoteNegatedMonster();
        return PlaceUnlessSet() && NoteNegating(code);
    }

    private bool NoteNegating(int code)
    {
        currentNegatingIdList.Add(code);
        return true;
    }

    /// <summary>Activates A Finger on the Lips if a monster is worth negating. A set copy also answers cards in its column and its own removal.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldBeNegated()) return false;
        var isSet = Card.Location == CardLocation.SpellZone;
        if (isSet && ColumnNegation.IsDue(Util, Card))
        {
            NoteNegatedMonster();
            if (!Choose(GetProblematicEnemyMonster(0, true))) AI.SelectCard(Enemy.GetMonsters());
        }
        else if (!PickToNegate(GetMonsterListForTargetNegate(false, true)))
        {
            return false;
        }
        if (isSet) negatedColumns.Add(SpellZones.IndexOf(Bot, Card));
        return PlaceUnlessSet();
    }

    /// <summary>
    /// Activates Snapped at the Hilt against two problem cards on the opponent's turn, for a good trade, or in a battle that would be lost. Always uses
    /// its effect when banished.
    /// </summary>
    private bool EdgeauraSnappedEffect()
    {
        if (Card.Location == CardLocation.Removed) return InPosition(CardPosition.FaceUpDefence) && RecordUse();
        var wyrms = WeakestFirst(FaceupMonsters.Where(IsWyrm));
        if (wyrms.Count == 0) return false;

        // A targeted Wyrm is lost anyway, and the Reeve survives by banishing from the graveyard.
        var free = wyrms.FindLast(Duel.LastChainTargets.Contains)
            ?? FaceupMonsters.Find(card => card.IsCode(EdgeauraReeve) && !card.IsDisabled() && Bot.Graveyard.Count > 0);
        var price = free ?? wyrms[0];
        if (GetProblematicEnemyCardList(true, false) is { Count: > 1 } problems && IsEnemyTurn) return Choose(price) && ThenPick(problems);

        var rivals = StrongestFirst(FaceupEnemies);
        var isGoodTrade = (free != null || !IsSynchro(price)) && IsEnemyTurn && (rivals.Count >= 2 || Duel.Phase == DuelPhase.End);
        var isOutfought = IsBattlePhase && rivals.Count > 0 && rivals[0].GetDefensePower() >= Util.GetBestAttack(Bot);
        return (isGoodTrade || isOutfought) && Choose(price) && ThenPick(GetNormalEnemyTargetList(true));
    }

    /// <summary>Sets traps and quick-play spells after the battle, and other spells only if they must be set first.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        return !(Card.IsCode(EdgeauraSnapped) && Bot.HasInSpellZone(EdgeauraSnapped)) && SpellZones.Set(AI, Card);
    }
}
