using System.Diagnostics;
using System.Globalization;
using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Tournament;

namespace Kestrel.Duel;

/// <summary>The state behind <see cref="DuelStatsRecorder"/>: counts a duel's messages before they are applied.</summary>
internal sealed class DuelStats
{
    private DuelStatLine? live;
    private DuelStatLine? completed;
    private Action<DuelStatLine>? onFinished;
    private long startedAt;

    public bool Recording { get; set; }

    /// <param name="finished">Hears the line as soon as the duel is decided.</param>
    public void Arm(DuelStatLine line, Action<DuelStatLine>? finished = null) =>
        (live, completed, onFinished, startedAt, Recording) = (line, null, finished, Stopwatch.GetTimestamp(), true);

    public void Disarm() => (live, completed, onFinished, Recording) = (null, null, null, false);

    public DuelStatLine? Take()
    {
        var line = completed;
        completed = null;
        return line;
    }

    /// <summary>Ends the running duel as lost by the local player.</summary>
    public void Concede(DuelSession session)
    {
        if (live is { } line) Finish(line, session, new Win(session.Setup.LocalPlayer(1), (int)WinReason.Surrender));
    }

    public void Watch(DuelSession session) => session.Dispatcher.MessageArrived += message => Observe(session, message);

    /// <summary>Replays and puzzles start without a launch, so a recorder that a failed launch left armed must not count them.</summary>
    public void Observe(DuelSession session, Package message)
    {
        if (!Recording || live is null || !session.Setup.IsOfRoom) return;
        try
        {
            Read(live, session, message);
        }
        catch (EndOfStreamException failure)
        {
            Log.Warn("[KSTR tournament] stat recorder stopped: " + failure.Message);
            Recording = false;
        }
    }

    private void Read(DuelStatLine line, DuelSession session, Package message)
    {
        switch (message.Id)
        {
            case GameMessage.Start: Begin(line, message.Read<Start>()); break;
            case GameMessage.Win: Finish(line, session, message.Read<Win>()); break;
            case GameMessage.NewTurn:
                Side(message.Read<NewTurn>().Player).turns++;
                line.turns++;
                break;
            case GameMessage.Summoning: Side(message.Read<Summoning>().Place.Controller).normalSummons++; break;
            case GameMessage.FlipSummoning: Side(message.Read<FlipSummoning>().Place.Controller).normalSummons++; break;
            case GameMessage.SpSummoning: Side(message.Read<SpSummoning>().Place.Controller).specialSummons++; break;
            case GameMessage.Attack: Side(message.Read<Attack>().Attacker.Controller).attacks++; break;
            case GameMessage.Chaining when message.Read<Chaining>() is var link: CountActivation(Side(link.Place.Controller), link.Code); break;
            case GameMessage.Damage when message.Read<Damage>() is { Amount: > 0 } hit: CountDamage(Side(hit.Player), DealerTo(hit.Player), hit.Amount); break;
            case GameMessage.Recover when message.Read<Recover>() is { Amount: > 0 } gain:
                Side(gain.Player).healed += gain.Amount;
                Side(gain.Player).lifeEnd += gain.Amount;
                break;
            case GameMessage.LpUpdate when message.Read<LpUpdate>() is var update: Side(update.Player).lifeEnd = update.Total; break;
            case GameMessage.PayLpCost when message.Read<PayLpCost>() is { Amount: > 0 } cost: Side(cost.Player).lifeEnd -= cost.Amount; break;
        }

        DuelStatSide Side(int player) => session.Setup.LocalPlayer(player) == 0 ? line.you : line.foe;

        DuelStatSide? DealerTo(int player) =>
            session.State.ResolvingLink?.Controller == session.Setup.LocalPlayer(player) ? null : Side(player) == line.you ? line.foe : line.you;
    }

    private static void CountActivation(DuelStatSide side, int code)
    {
        if (Card.Get(code) is not { } card) return;
        if (card.HasType(CardType.Trap)) side.trapsActivated++;
        else if (card.HasType(CardType.Spell)) side.spellsActivated++;
        else if (card.HasType(CardType.Monster)) side.monsterEffects++;
    }

    /// <param name="dealer">Null if the victim's own effect has done it.</param>
    private static void CountDamage(DuelStatSide victim, DuelStatSide? dealer, int amount)
    {
        victim.damageTaken += amount;
        victim.lifeEnd -= amount;
        if (dealer is null) return;
        dealer.damageDealt += amount;
        dealer.biggestHit = Math.Max(dealer.biggestHit, amount);
    }

    private void Begin(DuelStatLine line, Start start)
    {
        Recording = !start.IsObserver;
        var (first, second) = start.IsFirst ? (line.you, line.foe) : (line.foe, line.you);
        first.lifeStart = first.lifeEnd = start.LifePoints0;
        second.lifeStart = second.lifeEnd = start.LifePoints1;
    }

    private void Finish(DuelStatLine line, DuelSession session, Win win)
    {
        (line.draw, line.win) = (win.Winner == DuelSetup.NoWinner, session.Setup.IsWon(win));
        line.reason = win.Reason == (int)WinReason.Surrender && !line.draw
            ? Loc.Text(line.win ? "Your opponent surrendered" : "You surrendered")
            : StringHelper.GetWinReason(win.Reason);
        line.seconds = (int)Math.Round(Stopwatch.GetElapsedTime(startedAt).TotalSeconds);
        line.endedUtc = DateTime.UtcNow.ToString("o", CultureInfo.InvariantCulture);
        (line.you.lifeEnd, line.foe.lifeEnd) = (session.State.Sides[0].Life, session.State.Sides[1].Life);
        (completed, live, Recording) = (line, null, false);
        onFinished?.Invoke(line);
    }
}
