using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>The course of a duel: the opening draws, then turn after turn.</summary>
internal sealed class Turns(ManagedDuel duel)
{
    /// <summary>The maximum number of turns. If both players skip their turns for good, no prompt would ever end the duel.</summary>
    private const int MaxTurns = 2_000;

    private readonly MainPhase mainPhase = new(duel);
    private readonly BattlePhase battlePhase = new(duel);

    public async Step Play()
    {
        if (duel.IsLaidOut)
        {
            duel.Messages.Send(duel.Field);
            await duel.EndOfBatch();
        }
        for (var player = 0; player < 2; player++)
        {
            var side = duel.Table[player];
            side.Partner?.DrawOpeningHand(side.StartHand);
            duel.Do.Draw(player, Math.Min(side.StartHand, side.Deck.Count), Cause.Rule(player)); // a hand of the whole deck is not lost yet
        }
        await duel.EndOfBatch();
        for (var player = 0; duel.Turn < MaxTurns; player = 1 - player) await Turn(player);
        await duel.Win(winner: 2, WinReason.TimeUp);
    }

    private async Step Turn(int player)
    {
        duel.BeginTurn(player);
        if (duel.Turn > 2 && duel.Table[player].Partner is not null) await duel.Do.TagIn(player);
        duel.Messages.Send(new NewTurn(player));
        if (duel.Values.Is(Change.SkipsTurn, player))
        {
            EndTurn();
            return;
        }
        await Begin(DuelPhase.Draw, Timing.None);
        if (duel.Turn > 1 || duel.Generation < 3) duel.Do.Draw(player, duel.Table[player].DrawCount, Cause.Rule(player));
        await duel.Chain.Settle(Timing.DrawPhase | Timing.Drawn);
        await Begin(DuelPhase.Standby, Timing.StandbyPhase);
        await Begin(DuelPhase.Main1, Timing.None);
        var next = await mainPhase.Play(player);
        await duel.Chain.Settle(Timing.MainPhaseEnds);
        var goesToBattle = next == IdleCommand.EnterBattlePhase && !duel.Values.Is(Change.CannotEnterBattlePhase, player); // a response can forbid it
        if (goesToBattle && await Battle(player) == BattleCommand.EnterMainPhase2)
        {
            await Begin(DuelPhase.Main2, Timing.None);
            await mainPhase.Play(player);
            await duel.Chain.Settle(Timing.MainPhaseEnds);
        }
        await Begin(DuelPhase.End, Timing.EndPhase);
        await DiscardDownToLimit(player);
        EndTurn();
    }

    private void EndTurn()
    {
        duel.Effects.EndTurn(duel.Turn);
        duel.Do.EndPlayerHints();
    }

    private async Step<BattleCommand> Battle(int player)
    {
        await Begin(DuelPhase.BattleStart, Timing.BattlePhaseBegins);
        var next = await battlePhase.Play(player);
        await Begin(DuelPhase.Battle, Timing.BattlePhaseEnds); // this number stands for the end of the battle phase
        return next;
    }

    private async Step DiscardDownToLimit(int player)
    {
        var hand = duel.Table[player].Hand;
        while (hand.Count - duel.Values.Of(Change.HandLimit, player, RuleNumbers.HandLimit) is > 0 and var excess)
        {
            using var offered = duel.Groups.Rent();
            using var chosen = duel.Groups.Rent();
            foreach (var card in hand) offered.Add(card);
            await duel.Ask.Cards(player, offered, excess, excess, SelectFor.Discard, chosen);
            duel.Do.Discard(chosen, Cause.Rule(player, MoveReason.Adjust));
            await duel.Chain.Settle(Timing.ToGrave); // which can fill the hand again
        }
    }

    private async Step Begin(DuelPhase phase, Timing timing)
    {
        duel.Phase = phase;
        duel.Messages.Send(new NewPhase(phase));
        duel.Events.BeginPhase(duel.TurnPlayer, phase);
        await duel.Chain.Settle(timing);
        if (phase is not (DuelPhase.Draw or DuelPhase.Standby or DuelPhase.End)) duel.Events.EndPhase(); // effects react only to its beginning
    }
}
