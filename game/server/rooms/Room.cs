using System.Runtime.InteropServices;
using System.Security.Cryptography;
using ArcanSharp.KelWrapper;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;
using Client = Corvane3.Net.FromClient;

namespace Corvane3.Server;

/// <summary>
/// One room, from the first guest to the last: who sits where, and the stage that the game has reached. Any thread may
/// call; the room takes one thing after the other and never waits for a client.
/// </summary>
public sealed partial class Room
{
    private const int WrongPassword = 1, NotWelcome = 2;

    private readonly Lock gate = new();
    private readonly List<Guest> observers = [];
    private readonly HashSet<Guest> strangers = [];
    private readonly RemovedGuests removed = new();
    private readonly Guest?[] seats;
    private readonly MtRandom? seeded;

    /// <summary>One for all observers, since anybody can open more connections.</summary>
    private readonly ChatLimit observerChat = new();
    private readonly Callers callers;
    private readonly Absence absence;

    /// <summary>How often the log tells what guests do wrong. Anybody can come again and again, and is not to fill the host's disk.</summary>
    private readonly TokenBucket complaints = new(burst: 10, perSecond: 0.01);

    private MessageWriter packet;
    private Stage stage;
    private Guest? host;

    /// <summary>Whoever has opened the room. It closes with them, also when another guest has become the host meanwhile.</summary>
    private Guest? owner;
    private string? password;
    private bool isClosed;

    public Room(RoomOptions options, RoomSetup setup)
    {
        (Options, Setup) = (options, setup);
        seats = new Guest?[options.SeatCount];
        (password, callers) = (setup.Password, new Callers(setup.Time));
        seeded = setup.Seed is { } seed ? new MtRandom(seed) : null;
        stage = new Lobby(this);
        absence = new Absence(setup.Time, NoticeAbsence);
    }

    public RoomOptions Options { get; }

    internal RoomSetup Setup { get; }

    /// <summary>True if nobody is in the room.</summary>
    internal bool IsEmpty
    {
        get { lock (gate) return host is null; }
    }

    /// <summary>A client has connected and may now send packets.</summary>
    public Guest Welcome(IPeer peer)
    {
        lock (gate)
        {
            var guest = new Guest(peer);
            if (isClosed) Dismiss(guest);
            else strangers.Add(guest);
            return guest;
        }
    }

    /// <summary>Handles a guest's packet. A malformed one closes the connection; one that merely comes at the wrong time is ignored.</summary>
    public void Receive(Guest guest, ReadOnlySpan<byte> received)
    {
        lock (gate)
        {
            if (guest.HasLeft) return;
            if (guest.FarAddress is not null && !guest.Allowance.Packets.TryTake(Setup.Time))
            {
                if (complaints.TryTake(Setup.Time)) Log.Warn($"Room: {guest} sends too much.");
                Remove(guest);
                return;
            }
            try
            {
                var id = (CtosMessage)received[0];
                if (!Enum.IsDefined(id)) throw new InvalidDataException($"No packet has the number {received[0]}.");
                var body = new MessageReader(received[1..]);
                if (Handle(guest, id, ref body) || guest.HasErred) return;
                guest.HasErred = true;
                if (complaints.TryTake(Setup.Time)) Log.Info($"Room: {id} of {guest} comes at the wrong time.");
            }
            catch (Exception broken) when (broken is EndOfStreamException or InvalidDataException)
            {
                if (complaints.TryTake(Setup.Time)) Log.Warn($"Room: {guest} sends nonsense. {broken.Message}");
                Remove(guest);
            }
        }
    }

    /// <summary>The host brings in an AI of this name, which may have been removed before.</summary>
    public void Expect(string name)
    {
        lock (gate) removed.Forget(PlayerName.Clean(name));
    }

    /// <summary>Removes a guest whose connection is gone.</summary>
    /// <param name="wasSilent">The other side gave no sign of life any more, not even when the room hung up.</param>
    public void Lose(Guest guest, bool wasSilent = false)
    {
        lock (gate)
        {
            if (!guest.HasLeft && guest.IsDuelist && guest != owner && stage.IsGame && absence.IsRecent())
            {
                Abandon();
                return;
            }
            Remove(guest);
            if (guest.Spares is { } spares && !(wasSilent && removed.Pardon(guest))) RemoveSpares(spares);
            else if (guest.IsDuelist) stage.HungUp(guest);
        }
    }

    /// <summary>Disconnects everybody.</summary>
    public void Close()
    {
        lock (gate)
        {
            if (stage.IsGame && owner is { IsDuelist: true } quitter) Remove(quitter); // so that whoever stays hears that they have won
            isClosed = true;
            stage.End();
            absence.Unwatch();
            Broadcast(StocMessage.LeaveGame); // or they would take the connection for lost
            foreach (var guest in Everyone.Concat(strangers).ToArray()) Dismiss(guest);
        }
    }

    /// <summary>Ends one stage and begins the next.</summary>
    internal void EnterStage(Stage next)
    {
        stage.End();
        stage = next;
        stage.Begin();
    }

    /// <summary>Lets a check read the running duel while nothing changes it. Returns the default outside a duel.</summary>
    public T? ReadDuel<T>(Func<Rules.IRulesDuel, T> read)
    {
        lock (gate) return stage is Dueling dueling && !isClosed ? read(dueling.Duel) : default;
    }

    /// <summary>Runs a timer's action like a packet, unless the stage is over.</summary>
    internal void Run(Stage during, Action what)
    {
        lock (gate)
            if (stage == during && !isClosed) what();
    }

    /// <summary>Every replay shows its seeds, so those of the next duel must not follow from them.</summary>
    internal uint[] NewSeeds()
    {
        var seeds = new uint[ClassicReplay.SeedCount];
        if (seeded is null) RandomNumberGenerator.Fill(MemoryMarshal.AsBytes(seeds.AsSpan()));
        else
            foreach (ref var seed in seeds.AsSpan()) seed = seeded.Rand();
        return seeds;
    }

    /// <summary>Writes a line of the system into the chat.</summary>
    internal void Say(string line) => Broadcast(new Chat(Chat.SystemSeat, line));

    /// <summary>A random number below this one.</summary>
    internal int Random(int count) => seeded?.Next(count) ?? RandomNumberGenerator.GetInt32(count);

    private bool Handle(Guest guest, CtosMessage id, ref MessageReader body)
    {
        switch (id)
        {
            case CtosMessage.ExternalAddress:
                return true;
            case CtosMessage.PlayerInfo when !guest.IsIn:
                guest.Name = Client.PlayerInfo.Read(ref body).Name;
                return true;
            case CtosMessage.JoinGame when !guest.IsIn:
                Join(guest, Client.JoinGame.Read(ref body));
                return true;
            case CtosMessage.HsReady when guest.IsReady:
                return true; // an AI says so again when it becomes the host, also after the duel
            case CtosMessage.LeaveGame:
                if (guest.IsDuelist && stage is Dueling) stage.Left(guest); // who gives up a duel gets its result and replay, too
                Remove(guest);
                return true;
            case CtosMessage.Chat when guest.IsIn:
                var line = Client.Chat.Read(ref body).Text;
                if (!(guest.IsDuelist ? guest.Allowance.Chat : observerChat).TryPass(line, Setup.Time)) return true;
                if (OnlineAppearanceSync.IsSyncMessage(line)) guest.Look = line;
                foreach (var listener in Everyone) Send(listener, new Chat(SpeakerFor(listener, guest), line));
                return true;
            default:
                return guest.IsIn && stage.Handle(guest, id, ref body);
        }
    }

    /// <summary>Returns the seat that a listener's client takes for the speaker's.</summary>
    private int SpeakerFor(Guest listener, Guest speaker) =>
        speaker.IsDuelist && !listener.HasMissedDuel ? speaker.Seat ^ stage.LeadingSide * SideSize : speaker.Seat;

    private void Join(Guest guest, Client.JoinGame request)
    {
        // The room belongs to whoever has opened it on this machine, and others may be quicker.
        if (host is null && guest.FarAddress is not null) Dismiss(guest);
        else if (request.Version != Config.ClientVersion) Refuse(guest, new ErrorMsg(ErrorKind.Version, Config.ClientVersion));
        else if (!callers.Accepts(guest, request.Password, password)) Refuse(guest, new ErrorMsg(ErrorKind.Join, WrongPassword));
        else if (removed.Contains(guest) || !callers.Admit(guest)) Refuse(guest, new ErrorMsg(ErrorKind.Join, NotWelcome));
        else
        {
            password ??= request.Password;
            if (host is null)
            {
                host = owner = guest;
                absence.Watch();
            }
            strangers.Remove(guest);
            guest.ChosenName = guest.Name;
            guest.Name = FreeName(guest);
            stage.Welcome(guest);
        }
    }

    /// <summary>Numbers a name that somebody has already: many never choose one, and then nobody could tell who has won.</summary>
    private string FreeName(Guest guest)
    {
        var (name, free, number) = (guest.ChosenName, guest.ChosenName, 1);
        while (name != "" && Everyone.Any(other => other != guest && PlayerName.AreAlike(other.Name, free)))
        {
            var ending = $" {++number}";
            free = $"{PlayerName.Fit(name, Client.PlayerInfo.NameUnits - 1 - ending.Length)}{ending}";
        }
        return free;
    }

    private void Refuse(Guest guest, ErrorMsg why)
    {
        Send(guest, why);
        Dismiss(guest);
    }

    private void Remove(Guest guest)
    {
        if (guest.HasLeft) return;
        Dismiss(guest);
        if (!guest.IsIn) return;
        if (guest.IsDuelist) seats[guest.Seat] = null;
        else observers.Remove(guest);

        if (guest.IsDuelist) stage.Left(guest);
        else Broadcast(new HsWatchChange(observers.Count));
        if (host == guest) HandOver();
    }

    /// <summary>Makes the next guest the host. When nobody is left, the next group finds the room as new.</summary>
    private void HandOver()
    {
        host = Everyone.FirstOrDefault();
        if (host is null)
        {
            absence.Unwatch();
            password = Setup.Password;
            removed.Clear();
            ResetScore();
            EnterStage(new Lobby(this));
            return;
        }
        Send(host, new TypeChange(host.Seat, IsHost: true));
        // Clients take back their own ready mark when they hear of a seat.
        if (host.IsReady) Send(host, new HsPlayerChange(host.Seat, PlayerChange.Ready));
    }

    /// <summary>
    /// Hangs up on everybody, as if the program had ended. Whoever has given the connection up while this computer slept knows of no winner, so there is none
    /// for the others either.
    /// </summary>
    private void Abandon()
    {
        foreach (var guest in Everyone.ToArray()) Dismiss(guest);
        Array.Clear(seats);
        observers.Clear();
        HandOver();
    }

    private void NoticeAbsence()
    {
        lock (gate)
        {
            if (isClosed || !absence.HasJustEnded()) return;
            Broadcast(new HsWatchChange(observers.Count)); // is no news, but connections that others have given up break at once
            stage.TellTime();
        }
    }

    private void Dismiss(Guest guest)
    {
        strangers.Remove(guest);
        guest.HasLeft = true;
        guest.Peer.Close();
    }
}
