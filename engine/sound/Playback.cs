using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>One clip on its way through the mixer, brought to the mixer's rate.</summary>
internal sealed class Playback
{
    /// <summary>A curve through four samples lies between the middle two.</summary>
    private const int SamplesAhead = 3;

    private readonly SoundClip clip;
    private readonly double step;
    private readonly Vector2[] chunk = new Vector2[512];
    private ISamples? samples;
    private bool isStarted;
    private int chunkAt;
    private int chunkLength;
    private long next;
    private int beyondEnd;
    private Vector2 before, here, after, later;
    private double between;
    private float? heardVolume;

    public Playback(SoundClip clip, long start = 0, float speed = 1)
    {
        this.clip = clip;
        step = (double)clip.Rate / Mixer.Rate * speed;
        next = Math.Clamp(start, 0, clip.Frames);
    }

    public SoundClip Clip => clip;

    /// <summary>The frame that is read next.</summary>
    public long Position => next - (chunkLength - chunkAt);

    public bool IsOver => beyondEnd >= SamplesAhead;

    /// <summary>The stretch of frames that repeats, or none.</summary>
    public (long Start, long End)? Loop { get; init; }

    /// <summary>
    /// Adds the clip to what is there. The volume glides from the last one, so that no change clicks. A clip that begins in its middle comes when it is decoded
    /// that far, since all other sounds would wait with it.
    /// </summary>
    public void AddTo(Span<Vector2> target, float volume)
    {
        if (!isStarted && !TryStart()) return;
        var from = heardVolume ?? volume;
        for (var i = 0; i < target.Length && !IsOver; i++)
        {
            target[i] += Sample() * (from + (volume - from) * (i + 1) / target.Length);
            for (between += step; between >= 1; between--) Advance();
        }
        heardVolume = volume;
    }

    private bool TryStart()
    {
        samples ??= clip.Open();
        if (samples?.IsNear(next) == false) return false;
        isStarted = true;
        here = Take();
        after = Take();
        later = Take();
        return true;
    }

    /// <summary>A smooth curve through the samples around.</summary>
    private Vector2 Sample()
    {
        if (between == 0) return here;
        var t = (float)between;
        var slopeHere = (after - before) / 2;
        var slopeAfter = (later - here) / 2;
        var way = after - here;
        return here + t * (slopeHere + t * (3 * way - 2 * slopeHere - slopeAfter + t * (slopeHere + slopeAfter - 2 * way)));
    }

    private void Advance()
    {
        before = here;
        here = after;
        after = later;
        later = Take();
    }

    private Vector2 Take()
    {
        if (chunkAt == chunkLength) Refill();
        if (chunkAt < chunkLength) return chunk[chunkAt++];
        beyondEnd++;
        return default;
    }

    private void Refill()
    {
        var end = clip.Frames;
        if (Loop is { } loop && loop.Start < loop.End)
        {
            end = Math.Min(end, loop.End);
            if (next >= end) next = loop.Start;
        }
        chunkAt = 0;
        chunkLength = (int)Math.Clamp(end - next, 0, chunk.Length);
        samples?.Read(next, chunk.AsSpan(0, chunkLength));
        next += chunkLength;
    }
}
