namespace Corvane3.Media.Synth;

/// <summary>Noise and chance that fall the same way for the same seed.</summary>
internal struct NoiseSource(int seed)
{
    private uint state = (uint)seed * 2654435761u ^ 0x9E3779B9u;

    public static int Seed(string name) => name.Aggregate(17, (seed, letter) => seed * 31 + letter);

    /// <summary>A number from -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2147483648f;
    }

    /// <summary>A number from 0 to 1.</summary>
    public float Part() => (Next() + 1) / 2;
}
