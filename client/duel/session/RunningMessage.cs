namespace Corvane3.Duel;

/// <summary>A message that is being shown. A picture that outlasts its turn keeps this object, so it can release no other message.</summary>
public sealed class RunningMessage(Package package)
{
    public Package Package { get; } = package;

    /// <summary>Set it to let the next message start while this one's picture goes on.</summary>
    public bool noMoreWait { get; set; }

    /// <summary>The state has it. Until then no other message may come.</summary>
    internal bool IsApplied { get; set; }

    /// <summary>The player takes as long as they like, so the picture's timeout does not apply.</summary>
    internal bool WaitsForPlayer { get; set; }
}
