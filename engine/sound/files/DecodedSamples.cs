using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Samples that lie ready in memory.</summary>
internal sealed class DecodedSamples(Vector2[] samples) : ISamples
{
    public void Read(long start, Span<Vector2> frames) => samples.AsSpan((int)start, frames.Length).CopyTo(frames);
}
