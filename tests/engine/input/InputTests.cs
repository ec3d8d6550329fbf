using Corvane3.Engine.Input;

namespace Corvane3.Tests.Engine;

public class InputTests
{
    [Fact]
    public void A_tap_between_two_frames_is_not_lost()
    {
        var input = new InputCollector();
        input.SetKey(Key.Control, true);
        input.SetKey(Key.Left, true);
        input.SetKey(Key.Left, false);
        input.SetKey(Key.Control, false);

        var frame = input.NextFrame();
        Assert.True(frame.Keys.WasPressed(Key.Left) && frame.Keys.WasReleased(Key.Left) && !frame.Keys.IsHeld(Key.Left));
        Assert.Equal((-1, KeyModifiers.Control), (frame.Direction.X, frame.Modifiers));
        frame = input.NextFrame();
        Assert.Equal((false, KeyModifiers.None), (frame.Keys.WasPressed(Key.Left), frame.Modifiers));
    }

    [Fact]
    public void Nothing_stays_held_when_the_window_loses_the_keyboard()
    {
        var input = new InputCollector();
        input.SetKey(Key.Control, true);
        input.SetMouse(MouseButton.Left, true);
        input.Touch(7, new(10, 10), true);
        input.NextFrame();
        input.ReleaseAll();

        var frame = input.NextFrame();
        Assert.Equal(KeyModifiers.None, frame.Modifiers);
        Assert.True(frame.Mouse.WasReleased(MouseButton.Left));
        Assert.False(Assert.Single(frame.Touches).IsDown);
        Assert.Empty(input.NextFrame().Touches);
    }

    [Fact]
    public void Confirm_and_back_change_places_while_one_is_held()
    {
        var input = new InputCollector();
        input.SetPad(PadButton.South, true);
        input.NextFrame();
        input.SwapsConfirm = true;
        input.SetPad(PadButton.South, false);
        Assert.False(input.NextFrame().Pad.IsHeld(PadButton.South));
        input.SetPad(PadButton.East, true);
        Assert.True(input.NextFrame().Pad.WasPressed(PadButton.South));
    }

    [Theory]
    [InlineData(1, new[] { 0, 16, 19, 22, 25, 29, 32 })] // at once, after half a second, then every 0.1 s
    [InlineData(2, new[] { 0, 14, 16, 17, 19, 20, 22, 24, 25, 27, 29, 30, 32 })]
    public void A_held_direction_repeats_itself(float speed, int[] expected)
    {
        const float Seconds = 0.031f;
        var repeat = new DirectionRepeat { Speed = speed };

        Assert.Equal(expected, Enumerable.Range(0, 33).Where(_ => repeat.Step(1, Seconds) == 1));
        Assert.Equal(-1, repeat.Step(-1, Seconds)); // turning round counts at once
    }

    [Fact]
    public void The_scheme_follows_the_hand()
    {
        var input = new InputCollector();
        var told = new List<string>();
        input.SchemeChanged += scheme => told.Add(scheme.Name());

        input.UsePad(PadFamily.PlayStation);
        input.MoveSticks(new(0.2f, 0), default); // a stick that drifts is nobody's wish
        input.NextFrame();
        input.SetPad(PadButton.South, true);
        input.NextFrame();
        input.Touch(1, default, true);
        input.NextFrame();
        input.MovePointer(new(5, 5));
        input.NextFrame();

        Assert.Equal(["Gamepad", "Touch", "Keyboard&Mouse"], told);
    }

    [Theory]
    [InlineData(0.34f, 0)]
    [InlineData(-0.36f, -1)]
    public void Sticks_have_a_dead_zone(float way, float expected)
    {
        var input = new InputCollector();
        input.MoveSticks(new(way, 0), default);
        Assert.Equal(expected, input.NextFrame().Direction.X);
    }
}
