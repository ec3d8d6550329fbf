using System.Diagnostics;
using Auton;
using Corvane3.Loop;
using Corvane3.UI;
using Kestrel.Bot;
using Kestrel.Duel;

namespace Corvane3;

/// <summary>Hosts a room behind the loading cover, takes the observer's place, seats the bots in order and starts their duel.</summary>
public sealed class BotRoom
{
    private static readonly TimeSpan StepTimeout = TimeSpan.FromSeconds(60);

    private CancellationTokenSource? seating;
    private string phase = "";

    public bool IsSeating => seating is not null;

    private static Program Game => Program.instance;

    /// <summary>Returns once the room is hosted. On false the player has been told why.</summary>
    public bool Open(IReadOnlyList<(AiCommand Command, string DeckPath)> bots)
    {
        var isJoined = false;
        var password = DuelLauncher.NewPassword(); // nobody else may take a bot's seat
        if (!MultiplayerService.HostLocal(password, joined: () => isJoined = true)) return false;
        seating = new CancellationTokenSource();
        Game.Link.Ai.Failed += OnAiFailed;
        Game.ui_.ShowLoading();
        RunAsync(bots, () => isJoined, seating.Token).Forget();
        return true;
    }

    public void Cancel()
    {
        if (!IsSeating) return;
        Log.Info($"Bot duel: canceled in phase \"{phase}\".");
        Finish();
    }

    private async Task RunAsync(IReadOnlyList<(AiCommand Command, string DeckPath)> bots, Func<bool> isJoined, CancellationToken token)
    {
        try
        {
            await Step("joining", isJoined, token);
            TcpHelper.CtosMessage_HsToObserver();
            await Step("standing up", () => RoomServant.players[0] is null && !Game.room.State.Self.IsDuelist, token);
            DuelStateBus.Reset();
            foreach (var (seat, (command, deckPath)) in bots.Index())
            {
                var room = Game.Link.Connection.Joined!;
                DuelSeats.DeclareSeatDeck(seat, deckPath);
                DuelLauncher.StartAuton(command, room.Address, room.Port, room.Password, lockHand: false);
                await Step($"seating bot {seat + 1}", () => RoomServant.players[seat] is { ready: true }, token);
            }
            MultiplayerService.StartDuel();
            await Step("starting", () => Game.kelcore.showing, token);
            Finish();
        }
        catch (TimeoutException)
        {
            Notify.Warn(Loc.Text("The opponent could not be started. The log says more."));
            GiveUp();
        }
    }

    /// <summary>Waits until the step is done. The room has reported a connection that ends, so the sequence only stops then.</summary>
    private async Task Step(string name, Func<bool> isDone, CancellationToken token)
    {
        phase = name;
        for (var watch = Stopwatch.StartNew(); !isDone(); await Frame.Next(token))
        {
            if (TcpHelper.tcpClient is null) Cancel();
            else if (watch.Elapsed > StepTimeout) throw new TimeoutException();
        }
    }

    private void OnAiFailed(SeatProblem problem) => GiveUp();

    private void GiveUp()
    {
        Cancel();
        Game.room.OnExit();
    }

    private void Finish()
    {
        var ended = seating!;
        seating = null;
        ended.Cancel();
        Game.Link.Ai.Failed -= OnAiFailed;
        Game.ui_.HideLoading();
    }
}
