using ArcanSharp.KelWrapper;

namespace Kestrel.Tournament;

/// <summary>Seeded draws. Matches have consecutive seeds, for which the first draws of <see cref="Random"/> would be correlated.</summary>
public sealed class TournamentRandom(int seed)
{
    private readonly MtRandom source = new(unchecked((uint)seed));

    /// <summary>A random number from 0 to just below 1.</summary>
    public double NextDouble() => source.Rand() / (uint.MaxValue + 1.0);

    /// <summary>The upper bound is excluded.</summary>
    public int Between(int min, int max) => min + (int)(NextDouble() * (max - min));
}
