using Corvane3.Engine.Scene;

namespace Corvane3;

/// <summary>A companion beside a player.</summary>
public sealed class Mate : Component
{
    public enum MateType { Aetherfall, Starfold }

    public MateType type { get; set; }

    /// <summary>The code of its item.</summary>
    public int code { get; set; }
}
