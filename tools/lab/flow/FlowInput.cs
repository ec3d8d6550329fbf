using System.Numerics;
using Corvane3.Engine.Input;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Does what a user does, one thing a frame.</summary>
internal sealed class FlowInput(FrameLoop loop, InputCollector input)
{
    private const int DragSteps = 8;

    public void Point(Vector2 pixel)
    {
        input.MovePointer(pixel);
        loop.Step();
    }

    public void Click(Vector2 pixel, MouseButton button)
    {
        Point(pixel);
        Press(button, true);
        Press(button, false);
    }

    public void Drag(Vector2 from, Vector2 to, MouseButton button, Action? beforeRelease = null)
    {
        Point(from);
        Press(button, true);
        for (var step = 1; step <= DragSteps; step++) Point(Vector2.Lerp(from, to, step / (float)DragSteps));
        beforeRelease?.Invoke();
        Press(button, false);
    }

    public void Tap(Vector2 pixel) => Swipe(pixel, pixel);

    /// <param name="rest">How long the finger stays before it moves.</param>
    /// <param name="stay">How long it stays where it has gone.</param>
    public void Swipe(Vector2 from, Vector2 to, double rest = 0, double stay = 0)
    {
        Touch(from, true);
        loop.Advance(rest);
        for (var step = 0; step <= DragSteps; step++) Touch(Vector2.Lerp(from, to, step / (float)DragSteps), true);
        loop.Advance(stay);
        Touch(to, false);
    }

    public void Turn(float steps)
    {
        input.TurnWheel(new Vector2(0, steps));
        loop.Step();
    }

    /// <summary>Presses keys together: the last one of "Control+A" is pressed while the others are held.</summary>
    public void Press(IReadOnlyList<Key> keys, double seconds)
    {
        foreach (var key in keys) input.SetKey(key, true);
        loop.Step();
        loop.Advance(seconds);
        foreach (var key in keys.Reverse()) input.SetKey(key, false);
        loop.Step();
    }

    public void Press(PadButton button, double seconds)
    {
        input.UsePad(PadFamily.Xbox);
        input.SetPad(button, true);
        loop.Step();
        loop.Advance(seconds);
        input.SetPad(button, false);
        loop.Step();
    }

    public void Type(string text)
    {
        input.Type(text);
        loop.Step();
    }

    private void Touch(Vector2 pixel, bool down)
    {
        input.Touch(finger: 0, pixel, down);
        loop.Step();
    }

    private void Press(MouseButton button, bool down)
    {
        input.SetMouse(button, down);
        loop.Step();
    }
}
