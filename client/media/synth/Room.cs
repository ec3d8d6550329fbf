using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Corvane3.Media.Synth;

/// <summary>The air around all sounds: eight ways between stone walls that feed each other and swallow the high tones first.</summary>
internal sealed class Room
{
    /// <summary>More than the longest way, and a power of two.</summary>
    private const int Kept = 4096;

    private static readonly int[] Ways = [1423, 1777, 2089, 2377, 2719, 3119, 3499, 3931];
    private static readonly Vector256<float> ToLeft = Vector256.Create(0.5f, 0, -0.5f, 0, 0.5f, 0, -0.5f, 0),
        ToRight = Vector256.Create(0, 0.5f, 0, -0.5f, 0, 0.5f, 0, -0.5f);
    private readonly float[] past = new float[Kept * Ways.Length];
    private readonly Vector256<float> keeps;
    private readonly float soft;
    private Vector256<float> dull;
    private int now;

    /// <param name="seconds">How long it takes until nothing is heard any more.</param>
    /// <param name="bright">How much the walls reflect, from 0 for felt to 1 for bare stone.</param>
    public Room(float seconds, float bright)
    {
        keeps = Vector256.Create([.. Ways.Select(way => MathF.Pow(0.001f, way / (seconds * Sound.Rate)))]);
        soft = 0.12f + bright * 0.6f;
    }

    /// <summary>Adds the room's answer, and lets it ring out where the sound may grow.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Answer(Sound sound, float loud, double ringsOn)
    {
        sound.Reach(sound.Length + (int)(ringsOn * Sound.Rate));
        foreach (ref var frame in sound.Frames) frame += Next(frame) * loud;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector2 Next(Vector2 heard)
    {
        dull += (Arriving() * keeps - dull) * soft;
        var all = Vector256.Sum(dull) * 2 / Ways.Length; // what one wall sends to the others
        var sent = Vector256.Create(heard.X, heard.Y, heard.X, heard.Y, heard.X, heard.Y, heard.X, heard.Y) + dull - Vector256.Create(all);
        sent.CopyTo(past, now * Ways.Length);
        now = now + 1 & Kept - 1;
        return new Vector2(Vector256.Dot(dull, ToLeft), Vector256.Dot(dull, ToRight));
    }

    /// <summary>What was sent off on each way just as long ago as it takes.</summary>
    private Vector256<float> Arriving() => Vector256.Create(Sent(0), Sent(1), Sent(2), Sent(3), Sent(4), Sent(5), Sent(6), Sent(7));

    private float Sent(int way) => past[(now - Ways[way] & Kept - 1) * Ways.Length + way];
}
