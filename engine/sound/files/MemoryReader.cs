using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Reads samples that are already decoded.</summary>
internal sealed class MemoryReader(Vector2[] samples) : ISampleReader
{
    private int next;

    public int Read(Span<Vector2> frames)
    {
        var count = Math.Min(frames.Length, samples.Length - next);
        samples.AsSpan(next, count).CopyTo(frames);
        next += count;
        return count;
    }

    public void Seek(long frame) => next = (int)Math.Clamp(frame, 0, samples.Length);

    public void Dispose() { }
}
