using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <content>The windows in which a chain can begin: what they are called, and which of them are worth a question.</content>
internal sealed partial class Chain
{
    private const Timing Acts = Timing.Summoned | Timing.SpecialSummoned | Timing.FlipSummoned | Timing.Attack, DefaultTimes = Acts | Timing.EndPhase;

    private const Timing BattleTimes =
        Timing.BattlePhaseBegins | Timing.BattlePhaseEnds | Timing.Attack | Timing.DamageStep | Timing.DamageCalculation;

    /// <summary>A bit for each player who special summoned during the last chain or since.</summary>
    private int summoners;

    /// <summary>What the current chains follow from, and a bit for each player who was asked something that fits since.</summary>
    private (Timing Timing, int Asked) occasion;

    private Timing AfterChain => summoners == 0 ? Timing.ChainEnded : Timing.ChainEnded | Timing.SpecialSummoned;

    /// <summary>What a special summon by the rules leads to. Nobody has arrived if a chain negated it.</summary>
    public Timing AfterSummon => summoners == 0 ? Timing.ChainEnded : Timing.SpecialSummoned;

    public void NoteSpecialSummon(int player) => summoners |= 1 << player;

    /// <summary>
    /// True if the effect can be offered now. One that names no times of its own waits for the opponent's summons, attacks and end phase. A trigger that goes
    /// first must not cost that chance: it comes after the chain then.
    /// </summary>
    private bool IsGoodTime(Effect effect, int player, Timing timing) =>
        Fits(effect, player, timing)
        || ((timing & Timing.ChainEnded) != 0 && (occasion.Asked >> player & 1) == 0 && Fits(effect, player, occasion.Timing));

    private bool Fits(Effect effect, int player, Timing timing)
    {
        var isTheirs = (timing & Timing.ChainEnded) != 0 ? (summoners >> (1 - player) & 1) != 0 : player != duel.TurnPlayer;
        var times = effect.GoodTimes != Timing.None ? effect.GoodTimes : isTheirs ? DefaultTimes : Timing.None;
        return ((isTheirs ? times : times & ~Acts) & timing) != 0;
    }

    /// <summary>True if the last link is the opponent's, and the moment calls for the effect: one that only helps in battle waits for it.</summary>
    private bool AnswersOpponent(Effect effect, int player) =>
        links[^1].Player != player && (effect.GoodTimes == Timing.None || (effect.GoodTimes & ~BattleTimes) != 0
            || duel.Phase is >= DuelPhase.BattleStart and <= DuelPhase.Battle);

    /// <summary>Names the window before a player is asked in it.</summary>
    private void HintWindow(int player, Timing timing)
    {
        if (links.Count > 0 || IsSummonDeclared) return;
        if (MomentOf(timing) is not Moment.None and var moment) duel.Messages.Send(new Hint(HintKind.Moment, player, (int)moment));
    }

    private Moment MomentOf(Timing timing) => timing switch
    {
        Timing.None => duel.Phase == DuelPhase.Draw ? Moment.DrawPhase : Moment.MainPhase,
        Timing.DrawPhase | Timing.Drawn => Moment.DrawPhase,
        Timing.StandbyPhase => Moment.StandbyPhase,
        Timing.MainPhaseEnds => Moment.MainPhaseEnds,
        Timing.BattlePhaseBegins => Moment.BattlePhaseBegins,
        Timing.BattlePhaseEnds => Moment.BattlePhaseEnds,
        Timing.EndPhase or Timing.ToGrave => Moment.EndPhase,
        Timing.Summoned => Moment.Summoned,
        Timing.SpecialSummoned or (Timing.SpecialSummoned | Timing.ChainEnded) => Moment.SpecialSummoned,
        Timing.FlipSummoned => Moment.FlipSummoned,
        Timing.DamageStep => Moment.DamageStep,
        Timing.DamageStep | Timing.DamageCalculation => Moment.DamageCalculation,
        Timing.ChainEnded => Moment.ChainEnded,
        _ => Moment.None,
    };
}
