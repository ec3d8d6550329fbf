using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Net.FromServer;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>
/// A duel is played. Side and seat belong to the room, player 0 and 1 to the engine: the side that begins is player 0.
/// Partners look at the duel through the same eyes, but only the one whose turn it is gets asked.
/// </summary>
internal sealed class Dueling : Stage, IDuelAudience
{
    private readonly int firstSide;
    private readonly ClassicReplay record;
    private readonly DuelHost duel;
    private readonly TurnClock clock;
    private readonly HsPlayerEnter[] players;

    /// <summary>What observers are told, for those who come late. To play the duel again for them could hold up the room.</summary>
    private readonly List<byte[]> observed = [];

    private string? failure;

    public Dueling(Room room, int firstSide) : base(room)
    {
        this.firstSide = firstSide;
        Score = room.Score;
        IsFasterThanShown = room.Duelists.All(duelist => duelist.Look is null);
        players = [.. room.Duelists.Select(duelist => new HsPlayerEnter(duelist.Name, duelist.Seat))];
        record = new ClassicReplay
        {
            Seeds = room.NewSeeds(), StartLp = room.Options.StartLp, StartHand = room.Options.StartHand,
            DrawCount = room.Options.DrawCount, Options = OptionBits(room.Options), Players = [.. Players()],
        };
        duel = new DuelHost(room.Setup.Engine, record, this);
        clock = new TurnClock(room.Setup.Time, room.Options.TimeLimit, () => room.Run(this, GoOnWithClock));
    }

    public Rules.IRulesDuel Duel => duel.Duel;

    /// <summary>The player of seat 0: observers put that seat's name on the near side.</summary>
    public int ObservedPlayer => firstSide;

    /// <summary>Only AIs play, which show no looks. Their duel is over long before anybody has seen it.</summary>
    public bool IsFasterThanShown { get; }

    public override int LeadingSide => firstSide;

    protected override MatchScore? Score { get; }

    public override void Begin()
    {
        foreach (var guest in Room.Duelists) guest.HasSurrendered = false;
        try { duel.Begin(); }
        catch (Exception broken) { Fail(broken); }
        FinishIfOver();
    }

    /// <summary>Newcomers are told what they have missed, also when the duel is over.</summary>
    public override void Welcome(Guest guest)
    {
        base.Welcome(guest);
        foreach (var gone in players.Where(player => Room.Seats[player.Seat] is null)) Room.Send(guest, gone);
        if (!IsFasterThanShown) Room.Send(guest, new RunningTurn(duel.Turns));
        foreach (var packet in observed) guest.Peer.Send(packet);
    }

    public override void TellTime()
    {
        if (Room.Options.TimeLimit > 0 && duel.Asked != DuelHost.Nobody) Room.Broadcast(new TimeLimit(clock.Asked, clock.SecondsLeft));
    }

    public override void Left(Guest duelist)
    {
        duel.End(1 - PlayerOf(duelist), WinReason.ConnectionLost);
        Finish(endsMatch: true);
    }

    public override void End()
    {
        clock.Dispose();
        duel.Dispose();
    }

    public override bool Handle(Guest guest, CtosMessage id, ref MessageReader body)
    {
        switch (id)
        {
            case CtosMessage.Response when IsAsked(guest):
                return Answer(Response.Read(ref body).Answer);
            case CtosMessage.TimeConfirm:
                if (IsAsked(guest)) clock.Confirm();
                return true;
            case CtosMessage.Surrender when guest.IsDuelist:
                Surrender(guest);
                return true;
            default:
                return false;
        }
    }

    bool IDuelAudience.Has(int viewer) => viewer <= Viewer.Observer;

    void IDuelAudience.BeforeAsking(int player)
    {
        if (Room.Options.TimeLimit > 0) Room.Broadcast(new TimeLimit(player, clock.Ask(player, duel.Turns)));
    }

    void IDuelAudience.BeforeAskingAgain(int player)
    {
        if (Room.Options.TimeLimit == 0) return;
        var notice = new TimeLimit(player, clock.Ask(player, duel.Turns));
        foreach (var guest in Room.Duelists.Where(IsAsked)) Room.Send(guest, notice);
    }

    void IDuelAudience.Send(int viewer, ReadOnlySpan<byte> packet)
    {
        if (viewer == Viewer.Observer)
        {
            observed.Add(packet.ToArray());
            foreach (var guest in Room.Observers) guest.Peer.Send(packet);
            return;
        }
        for (var seat = 0; seat < Room.Seats.Count; seat++) // a list's enumerator would be an object for each packet
        {
            if (Room.Seats[seat] is not { } guest || PlayerOf(guest) != viewer) continue;
            if (Plays(guest) || !MessageVisibility.IsPersonal(packet[1..])) guest.Peer.Send(packet);
            else if (((GameMessage)packet[1]).IsPrompt()) guest.Peer.Send([(byte)StocMessage.GameMsg, (byte)GameMessage.Waiting]);
        }
    }

    void IDuelAudience.Report(string problem) => Room.Setup.ScriptProblem?.Invoke(problem);

    private static uint OptionBits(RoomOptions options)
    {
        var bits = DuelOptions.WithRule(0, options.Rule);
        if (options.Mode == RoomMode.Tag) bits |= DuelOptions.Tag;
        if (options.NoShuffleDeck) bits |= DuelOptions.NoDeckShuffle;
        return bits;
    }

    /// <summary>
    /// The players in the order of the rules engine. Partners follow whoever plays first; on the side that goes second, that is the second seat.
    /// </summary>
    private IEnumerable<ReplayPlayer> Players()
    {
        var seats = Room.Seats;
        int[] order = seats.Count == 2
            ? [firstSide, 1 - firstSide]
            : [firstSide * 2, firstSide * 2 + 1, (1 - firstSide) * 2 + 1, (1 - firstSide) * 2];
        return from seat in order
               let deck = seats[seat]!.Deck!.SortedBy(Room.Setup.Judge)
               select new ReplayPlayer(seats[seat]!.Name, Pile(deck.Main), Known(deck.Extra));
    }

    /// <summary>The main deck from the bottom up. Without shuffling, the first cards of the list are drawn first.</summary>
    private int[] Pile(int[] main) => Room.Options.NoShuffleDeck ? [.. Known(main).Reverse()] : Known(main);

    /// <summary>Without the cards whose pack is gone. The host may play a deck that has some.</summary>
    private int[] Known(int[] pile) => [.. pile.Where(Room.Setup.Judge.Knows)];

    private int PlayerOf(Guest duelist) => Room.SideOf(duelist) == firstSide ? 0 : 1;

    private bool IsAsked(Guest guest) => guest.IsDuelist && PlayerOf(guest) == duel.Asked && Plays(guest);

    /// <summary>Whether the duelist answers now: partners of a tag duel take turns.</summary>
    private bool Plays(Guest duelist)
    {
        if (Room.Options.Mode != RoomMode.Tag) return true;
        var player = PlayerOf(duelist);
        var isSecondSeat = duelist.Seat % 2 == 1;
        var secondBegins = player == 1;
        return isSecondSeat == (duel.PartnerPlays[player] ? !secondBegins : secondBegins);
    }

    private bool Answer(ReadOnlySpan<byte> answer)
    {
        if (answer.Length > DuelHost.MaxAnswerLength) return false;
        clock.Stop();
        var refused = duel.Refused;
        try { duel.Answer(answer); }
        catch (Exception broken) { Fail(broken); }
        // Whoever has answered sees the prompt already: a bad answer wins no time.
        if (duel.Refused > refused) clock.Confirm();
        FinishIfOver();
        return true;
    }

    /// <summary>Ends the duel as a draw when the engine has failed. That must not cost anybody the duel, nor stop the server.</summary>
    private void Fail(Exception broken)
    {
        Log.Error($"Room: the rules engine failed in turn {duel.Turns}", broken);
        failure = $"The rules engine failed: {broken.Message}";
        if (broken is NativeEngineException { Library: { } library })
        {
            var reason = Loc.Text("The duel had to end, since the rules library [?] sent a message that the game doesn't know.", library);
            Room.Setup.ScriptProblem?.Invoke(reason);
            Room.Say(reason); // for the guests
        }
        duel.End(DuelHost.Draw, WinReason.Surrender);
    }

    /// <summary>Notes that a duelist gives up. A side loses when all of it has.</summary>
    private void Surrender(Guest guest)
    {
        if (guest.HasSurrendered) return; // the partner has been told
        guest.HasSurrendered = true;
        var partner = Room.Duelists.FirstOrDefault(other => other != guest && PlayerOf(other) == PlayerOf(guest));
        if (partner is { HasSurrendered: false }) Room.Send(partner, StocMessage.TeammateSurrender);
        else EndBy(PlayerOf(guest), WinReason.Surrender);
    }

    private void GoOnWithClock()
    {
        if (!clock.GoOn()) EndBy(clock.Asked, WinReason.TimeUp);
    }

    private void EndBy(int loser, WinReason reason)
    {
        duel.End(1 - loser, reason);
        FinishIfOver();
    }

    private void FinishIfOver()
    {
        if (duel.IsOver) Finish(endsMatch: duel.DecidedMatch);
    }

    private void Finish(bool endsMatch)
    {
        var winner = duel.Winner == DuelHost.Draw ? DuelHost.Draw : duel.Winner == 0 ? firstSide : 1 - firstSide;
        Room.Finish(new DuelReport(winner, firstSide, duel.Turns, duel.Refused, record) { Problems = duel.Problems, Failure = failure }, endsMatch);
    }
}
