using Corvane3;

namespace Kestrel.Sandbox;

/// <summary>One step of the walk-through that is shown beside a board.</summary>
public sealed class SandboxStep
{
    /// <summary>A card's code in braces stands for its name.</summary>
    public string text = "";

    /// <summary>Saved with the board; nothing interprets it.</summary>
    [Contract] public string advanceOn = "";
}
