using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the main deck monsters.
public sealed partial class EdgeauraExecutor
{
    private static readonly int[] GrinderCosts =
    [
        EdgeauraSteward, EdgeauraUnsheathing, EdgeauraGrinder, EdgeauraWhetter, MorvastHermit, MorvastWeatherwife, EdgeauraGivenBack,
        EdgeauraMasterCutler, MorvastNoonHaze, MorvastHillFog, EdgeauraTollmaster, EdgeauraReeve, IceEaterUnderTheTarn, MorvastFirstBreath,
    ];

    private bool IsMorvastGraveEffect => IsEffect(1) && Card.Location == CardLocation.Grave && !CheckCard24224830(Card.Id);

    /// <summary>Summons the Stone on the opponent's turn if they have the stronger monsters, at the last chance or before a level 10 summon.</summary>
    private bool StoneThatFellOnTheFairEffect()
    {
        if (WouldBeNegated() || IsOwnTurn || FaceupMonsters.Exists(IsSynchro) || Util.GetBestAttack(Bot) >= Util.GetBestAttack(Enemy)) return false;
        var monsters = FaceupEnemies.FindAll(HasLevel);
        var reachesTen = monsters.Exists(tuner => tuner.IsTuner() && monsters.Exists(other => !other.IsTuner() && tuner.Level + other.Level == 10));
        if (!IsMainPhaseEnding && !reachesTen) return false;
        SelectStonePositions();
        return true;
    }

    /// <summary>Pre-loads the positions of the Stone and of the token, which gets the total attack of the tributed monsters.</summary>
    private void SelectStonePositions()
    {
        var total = CardQueries.TotalAttack([.. FaceupMonsters, .. FaceupEnemies]);
        Logger.DebugWriteLine($"Attack under the Stone: {total}");
        var position = total >= 3000 ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack;
        InPosition(position, position);
    }

    /// <summary>Summons the Noon Haze from the hand as material. In the graveyard it summons another Morvast monster that is needed.</summary>
    private bool MorvastNoonHazeEffect()
    {
        if (IsEffect(0)) return ShouldSummonMorvastForGrinder() || ShouldSummonLevel7Morvast();
        if (!IsMorvastGraveEffect || !PickMorvastToCall()) return false;
        canOnlySummonWyrms = true;
        return RecordUse();
    }

    private bool PickMorvastToCall()
    {
        if (Bot.HasInHandOrInSpellZone(EdgeauraSnapped) && !FaceupMonsters.Exists(card => IsWyrm(card) && !IsSynchro(card)))
            return Pick(MorvastFirstBreath, MorvastHillFog);
        var hasTuner = Bot.HasInMonstersZone(SmallTuners, faceUp: true) || (!summoned && Bot.HasInHand(SmallTuners));
        if (hasTuner && IsInDeck(MorvastHillFog)) return Pick(MorvastHillFog);
        return Bot.HasInMonstersZone(MorvastNoonHaze, faceUp: true) && PickFirst(IsInDeck, MorvastFirstBreath);
    }

    /// <summary>Summons the Hill Fog from the hand as material. In the graveyard it returns a problem card to the hand.</summary>
    private bool MorvastHillFogEffect() =>
        IsEffect(0)
            ? ShouldSummonMorvastForGrinder() || ShouldSummonLevel7Morvast()
            : IsMorvastGraveEffect && Choose(GetProblematicEnemyCardList(true, true));

    /// <summary>Summons the First Breath from the hand to help the Grinder. In the graveyard it takes back a banished monster that can be used.</summary>
    private bool MorvastFirstBreathEffect()
    {
        if (IsEffect(0)) return ShouldSummonMorvastForGrinder();
        return IsMorvastGraveEffect
            && PickFirst(id => Bot.HasInBanished(id) && IsUsable(id), EdgeauraSteward, EdgeauraWhetter, EdgeauraGrinder, MorvastHillFog, MorvastNoonHaze);

        bool IsUsable(int id) => id switch
        {
            EdgeauraSteward => !WasUsed(id) && CanWhetterReveal(),
            EdgeauraWhetter => !summoned && !WasUsed(id) && CanWhetterReveal(),
            EdgeauraGrinder => !summoned && !WasUsed(id) && CanGrinderBanish(),
            _ => true,
        };
    }

    /// <summary>Summons the Steward from the hand if there is a card to spare. Always uses his effect as material.</summary>
    private bool EdgeauraStewardEffect() =>
        Card.Location != CardLocation.Hand
        || (!WouldBeNegated() && !ShouldStopSummoning && PickStewardCost()
            && InPosition(CardPosition.FaceUpAttack, CardPosition.FaceUpDefence) && RecordUse());

    private bool PickStewardCost()
    {
        var hand = Bot.Hand.FindAll(card => card != Card);
        var canRevive = IsAhead() && Bot.HasInHand(EdgeauraGivenBack) && !WasUsed(EdgeauraGrinder) && !WasUsed(EdgeauraGivenBack);
        return (canRevive && Pick(Among(hand, 1, EdgeauraGrinder)))
            || Pick(Among(hand, 1, Morvasts))
            || Pick(Among(hand, 2, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSnapped, EdgeauraSteward, EdgeauraUnsheathing))
            || Pick(Among(hand, 1, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSnapped, EdgeauraSteward, EdgeauraGivenBack, EdgeauraUnsheathing));
    }

    /// <summary>Makes a token with the Grinder if the graveyard has a card to spare. As material it sends a useful card from the deck.</summary>
    private bool EdgeauraGrinderEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return Pick(GrinderBurials());
        var isPaid = (Bot.HasInGraveyard(EdgeauraSnapped) && !WasUsed(EdgeauraSnapped) && Pick(EdgeauraSnapped))
            || (!WouldBeNegated() && (Pick(Among(Bot.Graveyard, 2, GrinderCosts)) || Pick(Among(Bot.Graveyard, 1, GrinderCosts))));
        return isPaid && InPosition(CardPosition.FaceUpDefence) && RecordUse();
    }

    private IEnumerable<int> GrinderBurials()
    {
        var canRevive = HasActive(QuellithThaw)
            || (Bot.HasInHand(EdgeauraGivenBack) && !WasUsed(EdgeauraGivenBack) && Bot.Hand.Exists(card => !card.IsCode(EdgeauraGivenBack) && IsFuel(card)));
        int[] codes = [EdgeauraWhetter, MorvastFirstBreath, MorvastHillFog, MorvastNoonHaze];
        return codes.Where(id => IsInDeck(id) && (id != EdgeauraWhetter || (canRevive && !Bot.HasInGraveyard(id))));
    }

    /// <summary>Makes a token with the Whetter if the hand has a card to reveal. Always uses its effect as material.</summary>
    private bool EdgeauraWhetterEffect() =>
        Card.Location != CardLocation.MonsterZone
        || (!WouldBeNegated() && Choose(ShuffleCardList(Bot.Hand.Where(IsFuel))) && InPosition(CardPosition.FaceUpDefence) && RecordUse());

    /// <summary>Tributes the Girl with the Oilstone if a monster in the deck can make a token. Always takes her back from the graveyard.</summary>
    private bool GirlWithTheOilstoneEffect()
    {
        if (Card.Location == CardLocation.Grave) return true;
        if (IsEnemyTurn || WouldBeNegated()) return false;
        var canCallGrinder = IsUsableFromDeck(EdgeauraGrinder) && CanGrinderBanish();
        var holdsOnlyWhetter = !summoned && Bot.HasInHand(EdgeauraWhetter) && !Bot.HasInHand(EdgeauraGrinder);
        if (CanCallWhetter && !(canCallGrinder && holdsOnlyWhetter)) return Pick(EdgeauraWhetter) && RecordUse();
        return canCallGrinder && Pick(EdgeauraGrinder) && RecordUse();
    }

    /// <summary>True if the opponent's last effect is worth negating. Moth at the Window is not while the bot is ahead.</summary>
    private bool IsWorthNegating() => !WouldBeNegated() && ShouldNegateLastLink() && !(IsAhead() && IsAnswering(MothAtTheWindow));

    private bool IsAnswering(params int[] codes) => Duel.LastChainPlayer == 1 && Util.GetLastChainCard()?.IsCode(codes) == true;

    /// <summary>Activates Wren Behind the Chimney if both this deck and the standard rule want to negate the last effect.</summary>
    private bool WrenBehindTheChimneyEffect()
    {
        var negates = IsWorthNegating() && DefaultCard14558127();
        if (negates) NoteNegatedMonster();
        return negates;
    }

    /// <summary>Activates Moth at the Window by the standard rule, unless it is negated or the last chain link is the bot's own.</summary>
    private bool MothAtTheWindowEffect() => !WouldBeNegated() && Duel.LastChainPlayer != 0 && DefaultCard23434538();

    /// <summary>Activates the Shy Listener if a monster is worth negating.</summary>
    private bool ShyListenerEffect() => PickToNegate(GetMonsterListForTargetNegate(true, false));

    private bool PickToNegate(List<ClientCard> monsters)
    {
        currentNegateMonsterList.AddRange(monsters.Take(1));
        return Choose(monsters.FirstOrDefault());
    }
}
