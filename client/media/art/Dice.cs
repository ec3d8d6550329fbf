namespace Corvane3.Media.Art;

/// <summary>Chance that falls the same way for the same card, on every machine.</summary>
internal sealed class Dice(int code, int use = 0)
{
    private readonly int code = code;
    private ulong state = Mix((ulong)(uint)code << 20 ^ (ulong)(uint)use * 0x9E3779B97F4A7C15);

    /// <summary>A number from 0 to just below 1.</summary>
    public float Next()
    {
        state += 0x9E3779B97F4A7C15;
        return (Mix(state) >> 40) / (float)(1 << 24);
    }

    public float Between(float low, float high) => low + (high - low) * Next();

    public int Below(int count) => (int)(Next() * count);

    public bool Luck(float chance) => Next() < chance;

    /// <summary>One of several wholly different ways; cards whose codes are neighbors go different ones.</summary>
    public int Way(int count)
    {
        var (card, print) = Math.DivRem(code & int.MaxValue, 10); // packs can have codes that count as negative
        return (card + card / count + print + print / 5) % count; // the divided parts shift each round, or every n-th would be alike
    }

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[Below(choices.Length)];

    /// <summary>
    /// A value from 0 to 1 that lies far from those of the codes around it: cards that stand side by side in a list
    /// mostly have codes a step of one, ten or twenty apart.
    /// </summary>
    public static float Spread(int code, float stride = 0.6180340f)
    {
        var value = code / 10 * (double)stride + code % 10 * 0.381966;
        return (float)(value - Math.Floor(value));
    }

    private static ulong Mix(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
