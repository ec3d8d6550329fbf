using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Reads a clip's samples from one place on. X is the left ear, Y the right one.</summary>
internal interface ISampleReader : IDisposable
{
    /// <summary>Fills the frames as far as there are samples, and says how far.</summary>
    int Read(Span<Vector2> frames);

    void Seek(long frame);
}
