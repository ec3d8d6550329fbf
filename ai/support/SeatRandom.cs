namespace Auton;

/// <summary>
/// The random numbers of one seat. Each seat has its own, so that a duel can be repeated whatever else runs at the same time. Chat uses separate numbers,
/// so that it cannot change the play.
/// </summary>
public sealed class SeatRandom
{
    [ThreadStatic] private static SeatRandom? entered;

    private readonly Random play;

    /// <summary>Creates random numbers from a seed, or different ones each time if it is null.</summary>
    public SeatRandom(int? seed = null)
    {
        play = seed == null ? new Random() : new Random(seed.Value);
        Chat = seed == null ? new Random() : new Random(~seed.Value);
    }

    public Random Chat { get; }

    /// <summary>The random numbers of the seat that this thread is working for, or shared ones outside of any seat.</summary>
    internal static Random Current => entered?.play ?? Random.Shared;

    /// <summary>Makes <see cref="Current"/> return this seat's numbers on this thread until the result is disposed.</summary>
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
