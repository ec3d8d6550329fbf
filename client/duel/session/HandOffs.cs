namespace Corvane3.Duel;

/// <summary>What the picture of one message leaves for the pictures of those that it lets pass. Gone when that message ends.</summary>
public sealed class HandOffs
{
    /// <summary>Run by a timeline at its end.</summary>
    public Action? endingAction { get; set; }

    /// <summary>Run by a timeline at its event "StartCard".</summary>
    public Action? startCard { get; set; }

    /// <summary>Run by a timeline at its event "Next".</summary>
    public Action? nextEventAction { get; set; }

    internal bool IsEmpty => startCard is null && endingAction is null && nextEventAction is null;
}
