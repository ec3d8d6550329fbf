namespace Auton;

/// <summary>
/// The random numbers of one seat. Each seat draws from its own, so that a duel can be played again whatever else runs
/// beside it. Chat has numbers of its own: talking must not change the play.
/// </summary>
public sealed class SeatRandom
{
    [ThreadStatic] private static SeatRandom? entered;

    private readonly Random play;

    /// <summary>Without a seed every seat differs.</summary>
    public SeatRandom(int? seed = null)
    {
        play = seed == null ? new Random() : new Random(seed.Value);
        Chat = seed == null ? new Random() : new Random(~seed.Value);
    }

    public Random Chat { get; }

    /// <summary>The numbers of the seat that this thread is working for. Outside of any seat they are shared by all threads.</summary>
    internal static Random Current => entered?.play ?? Random.Shared;

    /// <summary>This thread works for the seat until the result is disposed.</summary>
    public Visit Enter()
    {
        var visit = new Visit(entered);
        entered = this;
        return visit;
    }

    public readonly struct Visit : IDisposable
    {
        private readonly SeatRandom? before;

        internal Visit(SeatRandom? before) => this.before = before;

        public void Dispose() => entered = before;
    }
}
