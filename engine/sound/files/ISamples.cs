using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>The samples of a clip, for any number of players and threads at once.</summary>
internal interface ISamples
{
    /// <summary>Copies what begins at a frame: X for the left ear, Y for the right one.</summary>
    void Read(long start, Span<Vector2> frames);

    /// <summary>Whether a frame can be read at once, or within a moment. If not, it is being prepared.</summary>
    bool IsNear(long frame) => true;
}
