using Corvane3;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.UI;

namespace Kestrel.Bot;

internal sealed partial class ArenaRun
{
    private const int ObserverType = 7, SeatCount = 2, MinTimeout = 30;

    /// <summary>Seconds that a missing verdict is waited for once the duel seems to be over.</summary>
    private const int Grace = 5;

    private readonly List<Thread> liveThreads = [];

    private static IEnumerable<RoomPlayer> Seated => RoomServant.players.Take(SeatCount).OfType<RoomPlayer>();

    private async Task<DuelRecord> PlayOne(int index, AiCommand a, AiCommand b)
    {
        var record = new DuelRecord { index = index, seedA = ArenaReport.SeedFor(cfg, index - 1, 0), seedB = ArenaReport.SeedFor(cfg, index - 1, 1) };
        var start = Now;
        try
        {
            verdicts.Clear();
            await Teardown();
            await SeatBots(record, a, b);
            await Watch(record, start + Math.Max(cfg.timeoutSeconds, MinTimeout));
        }
        catch (OperationCanceledException)
        {
            (record.error, Result.cancelled) = ("cancelled", true);
        }
        catch (Exception failure)
        {
            Log.Error($"{LogPrefix}duel {index} failed", failure);
            record.error = $"{failure.GetType().Name}: {failure.Message}";
        }
        record.durationSeconds = Now - start;
        await Teardown();
        return record;
    }

    /// <summary>Seats both bots. A scoring bot reads its seed and its journal's name as it starts, so the second waits until the first is seated.</summary>
    private async Task SeatBots(DuelRecord record, AiCommand a, AiCommand b)
    {
        ct.ThrowIfCancellationRequested();
        if (!MultiplayerService.HostLocal(BotArena.RecorderPassword, joined: TcpHelper.CtosMessage_HsToObserver))
            throw new IOException("no free port to host on");
        await Require(() => TcpHelper.Connected && RoomServant.SelfType == ObserverType && Game.room.showing, 15, "could not open the bot room");

        SmartExecutor.JournalDuel = record.index;
        DuelStateBus.Reset();
        Spawn(a, record.seedA, ArenaReport.JournalFile(cfg, record.index, "A"));
        await Require(() => Seated.Any(), 45, "bot A never joined");
        Spawn(b, record.seedB, ArenaReport.JournalFile(cfg, record.index, "B"));
        await Require(() => Seated.Count(player => player.ready) == SeatCount, 60, "bots never readied up");
        TcpHelper.CtosMessage_HsStart();
        await Require(() => Game.kelcore.showing, 30, "duel screen never came up after HsStart");
    }

    private void Spawn(AiCommand command, int seed, string? journalFile)
    {
        (SmartExecutor.SeedOverride, SmartExecutor.JournalPath) = (cfg.seed == 0 ? null : seed, journalFile);
        Log.Info($"{LogPrefix}spawning: {string.Join(' ', command.ToArguments())}{(cfg.seed == 0 ? "" : $" (seed {seed})")}");
        liveThreads.Add(DuelLauncher.StartAuton(command, JoinRequest.Loopback, MultiplayerService.HostedPort, BotArena.RecorderPassword, lockHand: false));
    }

    private async Task Watch(DuelRecord record, float deadline)
    {
        float? seemedOverAt = null;
        var isOver = await WaitFor(() =>
        {
            (record.verdictA, record.verdictB) = (verdicts.GetValueOrDefault(Result.nameA!), verdicts.GetValueOrDefault(Result.nameB!));
            if ((record.verdictA ?? record.verdictB) != null || KelCore.duelEnded || !TcpHelper.Connected || !Game.kelcore.showing) seemedOverAt ??= Now;
            return record is { verdictA: not null, verdictB: not null } || Now - seemedOverAt > Grace;
        }, deadline - Now, ct);

        if (isOver) ArenaReport.Resolve(record, Result, KelCore.turns, "observer result " + KelCore.duelResult);
        else (record.turns, record.error) = (KelCore.turns, $"timeout after {cfg.timeoutSeconds}s (turn {KelCore.turns})");
    }

    /// <summary>Leaves the duel and the room. The table lags behind the bots, and gets a moment to catch up. Nothing here can be canceled.</summary>
    private async Task Teardown()
    {
        if (Game.kelcore.showing) await WaitFor(() => !Game.kelcore.showing || KelCore.duelEnded || ct.IsCancellationRequested, 12);
        foreach (var screen in new Servant[] { Game.kelcore, Game.room })
        {
            if (screen.showing) Attempt("leaving a screen", screen.OnExit);
            await WaitFor(() => !screen.showing && !screen.inTransition, 5);
        }
        Game.Link.Close();
        if (!await WaitFor(() => !liveThreads.Exists(thread => thread.IsAlive), 15))
            Log.Warn($"{LogPrefix}{liveThreads.Count(thread => thread.IsAlive)} bot thread(s) still alive after teardown");
        liveThreads.Clear();
        await Frame.DelayReal(0.5);
    }

    private async Task Require(Func<bool> condition, float seconds, string problem)
    {
        if (!await WaitFor(condition, seconds, ct)) throw new TimeoutException(problem);
    }

    private async Task<bool> WaitFor(Func<bool> condition, float seconds, CancellationToken token = default)
    {
        var deadline = Now + seconds;
        for (token.ThrowIfCancellationRequested(); !condition(); await Frame.Next(token))
            if (Now > deadline) return false;
        return true;
    }
}
