using ArcanSharp.Network.Enums;
using Corvane3.Net.FromServer;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>What a room is busy with. It takes the packets that belong to it and says when the next stage begins.</summary>
internal abstract class Stage(Room room)
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    private ITimer? deadline;

    protected Room Room { get; } = room;

    /// <summary>What is left of the time that <see cref="Await"/> has given.</summary>
    protected TimeSpan TimeLeft { get; private set; }

    /// <summary>The side whose seats count from 0 in chat lines. While a duel is on screen, clients expect the side that moved first.</summary>
    public virtual int LeadingSide => 0;

    /// <summary>A game is under way, and whoever leaves it has lost.</summary>
    public virtual bool IsGame => true;

    /// <summary>What newcomers are told of the match. Whoever has seen its duels has counted them.</summary>
    protected virtual MatchScore? Score => Room.Score;

    /// <summary>Runs once, when the room has turned to this stage.</summary>
    public virtual void Begin() { }

    /// <summary>False for a packet that has no place in this stage.</summary>
    public abstract bool Handle(Guest guest, CtosMessage id, ref MessageReader body);

    /// <summary>Admits a newcomer. Once the game has begun they can only watch.</summary>
    public virtual void Welcome(Guest guest)
    {
        Room.Admit(guest, TypeChange.Observer);
        if (Score is { } score) Room.Send(guest, score);
        Room.Send(guest, StocMessage.DuelStart);
    }

    /// <summary>Called when a duelist has left and the seat is empty already. Without them the game cannot go on.</summary>
    public virtual void Left(Guest duelist)
    {
        // Whoever stays has won. With this reason a client in a duel of two says so whatever player it takes itself for.
        Room.Broadcast(new Win(1 - Room.SideOf(duelist), (int)WinReason.ConnectionLost));
        Room.EndGame();
    }

    /// <summary>Called when the connection of a duelist who has left is closed.</summary>
    public virtual void HungUp(Guest duelist) { }

    /// <summary>Sets the clocks of the clients right, which have gone on while the server stood still.</summary>
    public virtual void TellTime() { }

    /// <summary>Called when the room is done with this stage.</summary>
    public virtual void End() => deadline?.Dispose();

    /// <summary>Has others wait no longer than the room's time limit, if it has one. Takes the place of an earlier call.</summary>
    /// <param name="choose">Chooses for all who have not answered by then.</param>
    /// <param name="atLeast">Applies if it is longer than the limit.</param>
    /// <returns>How long they have; null without a limit.</returns>
    protected TimeSpan? Await(Action choose, TimeSpan atLeast = default)
    {
        deadline?.Dispose();
        if (Room.Options.TimeLimit == 0) return null;
        var limit = TimeSpan.FromSeconds(Room.Options.TimeLimit);
        if (limit < atLeast) limit = atLeast;
        TimeLeft = limit;
        ITimer? own = null;
        own = deadline = Room.Setup.Time.CreateTimer(_ => Room.Run(this, CountDown), null, Second, Second);
        return limit;

        // Second by second, so that none passes while the computer sleeps and no answer can come in.
        void CountDown()
        {
            if (deadline != own) return; // an answer has come in while it rang
            TimeLeft -= Second;
            if (TimeLeft <= TimeSpan.Zero) choose();
        }
    }
}
