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

    /// <summary>The opponent is ahead, and ends its main phase or is about to summon a level 10 monster.</summary>
    private bool Card27204311Activate()
    {
        if (CheckWhetherNegated() || IsOwnTurn || FaceupMonsters.Exists(IsSynchro) || Util.GetBestAttack(Bot) >= Util.GetBestAttack(Enemy)) return false;
        var monsters = FaceupEnemies.FindAll(HasLevel);
        var reachesTen = monsters.Exists(tuner => tuner.IsTuner() && monsters.Exists(other => !other.IsTuner() && tuner.Level + other.Level == 10));
        if (!IsMainPhaseEnding && !reachesTen) return false;
        SelectCard27204311Position();
        return true;
    }

    /// <summary>For the Stone and for the token, which gets the attack of all that is crushed.</summary>
    private void SelectCard27204311Position()
    {
        var total = CardQueries.TotalAttack([.. FaceupMonsters, .. FaceupEnemies]);
        Logger.DebugWriteLine($"Attack under the Stone: {total}");
        var position = total >= 3000 ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack;
        InPosition(position, position);
    }

    /// <summary>From the hand for a plan; from the graveyard when the trap needs a Wyrm or a tuner needs a partner.</summary>
    private bool Card87052196Activate()
    {
        if (IsEffect(0)) return MorvastSpSummonForCard56495147Check() || Level7MorvastSpSummonCheck();
        if (!IsMorvastGraveEffect || !PickMorvastToCall()) return false;
        onlyWyrmSpSummon = true;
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

    /// <summary>From the hand for a plan; from the graveyard against a problem.</summary>
    private bool Card23431858Activate() =>
        IsEffect(0)
            ? MorvastSpSummonForCard56495147Check() || Level7MorvastSpSummonCheck()
            : IsMorvastGraveEffect && Choose(GetProblematicEnemyCardList(true, true));

    /// <summary>From the hand for the Grinder; from the graveyard when a banished monster could be used.</summary>
    private bool Card98159737Activate()
    {
        if (IsEffect(0)) return MorvastSpSummonForCard56495147Check();
        return IsMorvastGraveEffect
            && PickFirst(id => Bot.HasInBanished(id) && IsUsable(id), EdgeauraSteward, EdgeauraWhetter, EdgeauraGrinder, MorvastHillFog, MorvastNoonHaze);

        bool IsUsable(int id) => id switch
        {
            EdgeauraSteward => !WasUsed(id) && Card20001443EffectCheck(),
            EdgeauraWhetter => !summoned && !WasUsed(id) && Card20001443EffectCheck(),
            EdgeauraGrinder => !summoned && !WasUsed(id) && Card56495147EffectCheck(),
            _ => true,
        };
    }

    /// <summary>From the hand when a card can be spared; as material always.</summary>
    private bool Card93490856Activate() =>
        Card.Location != CardLocation.Hand
        || (!CheckWhetherNegated() && !ShouldStopSummoning && PickStewardCost()
            && InPosition(CardPosition.FaceUpAttack, CardPosition.FaceUpDefence) && RecordUse());

    private bool PickStewardCost()
    {
        var hand = Bot.Hand.FindAll(card => card != Card);
        var canRevive = CheckAtAdvantage() && Bot.HasInHand(EdgeauraGivenBack) && !WasUsed(EdgeauraGrinder) && !WasUsed(EdgeauraGivenBack);
        return (canRevive && Pick(Among(hand, 1, EdgeauraGrinder)))
            || Pick(Among(hand, 1, Morvasts))
            || Pick(Among(hand, 2, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSnapped, EdgeauraSteward, EdgeauraUnsheathing))
            || Pick(Among(hand, 1, EdgeauraGrinder, EdgeauraWhetter, EdgeauraSnapped, EdgeauraSteward, EdgeauraGivenBack, EdgeauraUnsheathing));
    }

    /// <summary>On the field when the graveyard can spare a card; as material when the deck has a useful one.</summary>
    private bool Card56495147Activate()
    {
        if (Card.Location != CardLocation.MonsterZone) return Pick(GrinderBurials());
        var isPaid = (Bot.HasInGraveyard(EdgeauraSnapped) && !WasUsed(EdgeauraSnapped) && Pick(EdgeauraSnapped))
            || (!CheckWhetherNegated() && (Pick(Among(Bot.Graveyard, 2, GrinderCosts)) || Pick(Among(Bot.Graveyard, 1, GrinderCosts))));
        return isPaid && InPosition(CardPosition.FaceUpDefence) && RecordUse();
    }

    private IEnumerable<int> GrinderBurials()
    {
        var canRevive = HasActive(QuellithThaw)
            || (Bot.HasInHand(EdgeauraGivenBack) && !WasUsed(EdgeauraGivenBack) && Bot.Hand.Exists(card => !card.IsCode(EdgeauraGivenBack) && IsFuel(card)));
        int[] codes = [EdgeauraWhetter, MorvastFirstBreath, MorvastHillFog, MorvastNoonHaze];
        return codes.Where(id => IsInDeck(id) && (id != EdgeauraWhetter || (canRevive && !Bot.HasInGraveyard(id))));
    }

    /// <summary>On the field with a card to reveal; as material always.</summary>
    private bool Card20001443Activate() =>
        Card.Location != CardLocation.MonsterZone
        || (!CheckWhetherNegated() && Choose(ShuffleCardList(Bot.Hand.Where(IsFuel))) && InPosition(CardPosition.FaceUpDefence) && RecordUse());

    /// <summary>A token maker in the deck could use its effect. From the graveyard always.</summary>
    private bool Card55273560Activate()
    {
        if (Card.Location == CardLocation.Grave) return true;
        if (IsEnemyTurn || CheckWhetherNegated()) return false;
        var canCallGrinder = IsUsableFromDeck(EdgeauraGrinder) && Card56495147EffectCheck();
        var holdsOnlyWhetter = !summoned && Bot.HasInHand(EdgeauraWhetter) && !Bot.HasInHand(EdgeauraGrinder);
        if (CanCallWhetter && !(canCallGrinder && holdsOnlyWhetter)) return Pick(EdgeauraWhetter) && RecordUse();
        return canCallGrinder && Pick(EdgeauraGrinder) && RecordUse();
    }

    /// <summary>The opponent's last link is worth a negation. Its Moth is not, while the bot is at an advantage.</summary>
    private bool IsWorthNegating() => !CheckWhetherNegated() && CheckLastChainShouldNegated() && !(CheckAtAdvantage() && IsAnswering(MothAtTheWindow));

    private bool IsAnswering(params int[] codes) => Duel.LastChainPlayer == 1 && Util.GetLastChainCard()?.IsCode(codes) == true;

    /// <summary>A link that is worth negating, by the stock rule too.</summary>
    private bool Card14558127Activate()
    {
        var negates = IsWorthNegating() && DefaultCard14558127();
        if (negates) CheckDeactiveFlag();
        return negates;
    }

    /// <summary>The opponent's turn.</summary>
    private bool Card23434538Activate() => !CheckWhetherNegated() && Duel.LastChainPlayer != 0 && DefaultCard23434538();

    /// <summary>A monster is worth negating.</summary>
    private bool Card97268402Activate() => PickToNegate(GetMonsterListForTargetNegate(true, false));

    private bool PickToNegate(List<ClientCard> monsters)
    {
        currentNegateMonsterList.AddRange(monsters.Take(1));
        return Choose(monsters.FirstOrDefault());
    }
}
