using Corvane3;

namespace ArcanSharp.KelWrapper;

/// <summary>The Mersenne Twister MT19937. Duels, replays and seeds all draw from it, so its numbers must never change.</summary>
public sealed class MtRandom
{
    private const int N = 624;
    private const int M = 397;

    private readonly uint[] _state = new uint[N];
    private int _current;
    private int _left = 1;

    public MtRandom() : this(19650218) { }

    public MtRandom(uint seed) => Init(seed);

    /// <summary>Rewrites the state alone; numbers already generated from the old one are still given out.</summary>
    public void Init(uint seed)
    {
        _state[0] = seed;
        for (var j = 1u; j < N; j++)
            _state[j] = 1812433253u * (_state[j - 1] ^ (_state[j - 1] >> 30)) + j;
    }

    [Contract] public void Reset(uint seed)
    {
        Init(seed);
        NextState();
    }

    /// <summary>Starts from several seeds at once.</summary>
    public void Reset(ReadOnlySpan<uint> seeds)
    {
        Init(19650218);
        int i = 1, j = 0;
        for (var k = Math.Max(N, seeds.Length); k > 0; k--)
        {
            _state[i] = (_state[i] ^ (Previous(i) * 1664525u)) + seeds[j] + (uint)j;
            i = After(i);
            j = (j + 1) % seeds.Length;
        }
        for (var k = N - 1; k > 0; k--)
        {
            _state[i] = (_state[i] ^ (Previous(i) * 1566083941u)) - (uint)i;
            i = After(i);
        }
        _state[0] = 0x80000000u;
        NextState();
    }

    public void NextState()
    {
        var k = 0;
        for (; k < N - M; k++) _state[k] = _state[k + M] ^ Twist(_state[k], _state[k + 1]);
        for (; k < N - 1; k++) _state[k] = _state[k + M - N] ^ Twist(_state[k], _state[k + 1]);
        _state[N - 1] = _state[M - 1] ^ Twist(_state[N - 1], _state[0]);
        _current = 0;
        _left = N;
    }

    public uint Rand()
    {
        if (--_left == 0) NextState();
        var y = _state[_current++];
        y ^= y >> 11;
        y ^= (y << 7) & 0x9d2c5680u;
        y ^= (y << 15) & 0xefc60000u;
        return y ^ (y >> 18);
    }

    /// <summary>A number from 0 to below <paramref name="count"/>, each equally likely.</summary>
    public int Next(int count)
    {
        var limit = uint.MaxValue - uint.MaxValue % (uint)count;
        uint value;
        do value = Rand(); while (value >= limit);
        return (int)(value % (uint)count);
    }

    private uint Previous(int i) => _state[i - 1] ^ (_state[i - 1] >> 30);

    private int After(int i)
    {
        if (i + 1 < N) return i + 1;
        _state[0] = _state[N - 1];
        return 1;
    }

    private static uint MixBits(uint u, uint v) => (u & 0x80000000u) | (v & 0x7fffffffu);

    private static uint Twist(uint u, uint v) => (MixBits(u, v) >> 1) ^ ((v & 1) == 0 ? 0u : 0x9908b0dfu);

    public void Shuffle<T>(Span<T> items)
    {
        for (var i = items.Length - 1; i > 0; i--)
        {
            var other = Next(i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
