namespace Corvane3.Engine.Input;

/// <summary>Which buttons of one kind are held, and which went down or up in this frame. A quick tap does both in one.</summary>
public sealed class Buttons<T> where T : struct, Enum
{
    private readonly HashSet<T> held = [], pressed = [], released = [];

    public bool IsHeld(T button) => held.Contains(button);

    public bool WasPressed(T button) => pressed.Contains(button);

    public bool WasReleased(T button) => released.Contains(button);

    internal void Set(T button, bool down)
    {
        if (!(down ? held.Add(button) : held.Remove(button))) return;
        (down ? pressed : released).Add(button);
    }

    internal void ReleaseAll()
    {
        released.UnionWith(held);
        held.Clear();
    }

    /// <summary>What this frame saw; the next one begins.</summary>
    internal Buttons<T> Take()
    {
        var frame = new Buttons<T>();
        foreach (var button in held) frame.held.Add(button);
        foreach (var button in pressed) frame.pressed.Add(button);
        foreach (var button in released) frame.released.Add(button);
        pressed.Clear();
        released.Clear();
        return frame;
    }
}
