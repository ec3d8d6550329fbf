namespace Corvane3.Engine.Events;

/// <summary>A Back press by key, pad or pointer. Exactly one holder handles it.</summary>
public sealed class BackPress
{
    internal BackPress()
    {
    }

    /// <summary>Nobody has answered it yet in this frame.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>True only for the first caller in the frame of the press.</summary>
    public bool Take()
    {
        var was = IsOpen;
        IsOpen = false;
        return was;
    }

    internal void Set(bool pressed) => IsOpen = pressed;
}
