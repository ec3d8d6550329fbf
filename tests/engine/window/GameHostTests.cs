using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using SDL;

namespace Corvane3.Tests.Engine;

[Collection("Window")]
public class GameHostTests
{
    [Fact]
    public unsafe void Closing_the_window_ends_the_loop_in_the_next_frame()
    {
        var loop = new FrameLoop();
        using var here = loop.Enter();
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Tests", Display.Window(320, 180));
        loop.Step();
        Assert.True(loop.IsRunning);

        var close = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED };
        SDL3.SDL_PushEvent(&close);
        loop.Step();
        Assert.False(loop.IsRunning);
    }

    [Fact]
    public void A_minimized_window_needs_few_frames_and_lets_the_display_go_dark()
    {
        var loop = new FrameLoop();
        using var here = loop.Enter();
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Tests", Display.Window(320, 180));
        host.Window.KeepAwake(true);
        Assert.Equal((true, true), After(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED));
        Assert.Equal((false, false), After(SDL_EventType.SDL_EVENT_WINDOW_RESTORED));

        unsafe (bool IsUnseen, bool MayGoDark) After(SDL_EventType type)
        {
            loop.Step(); // takes what the system says about a new window
            var change = new SDL_Event { type = (uint)type };
            SDL3.SDL_PushEvent(&change);
            loop.Step();
            return (loop.IsUnseen, SDL3.SDL_ScreenSaverEnabled());
        }
    }

    [Fact]
    public unsafe void A_click_counts_where_the_mouse_was_although_it_has_moved_on()
    {
        var loop = new FrameLoop();
        using var here = loop.Enter();
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Tests", Display.Window(320, 180));
        loop.Step();

        var press = new SDL_Event { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = 100, y = 50 } };
        var moved = new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 250, y = 50 } };
        SDL3.SDL_PushEvent(&press);
        SDL3.SDL_PushEvent(&moved);
        loop.Step();
        var heard = host.Input.Current;
        Assert.Equal((true, new Vector2(100.5f, 129.5f)), (heard.Mouse.WasPressed(MouseButton.Left), heard.Pointer)); // the middle of the pixel
        moved.motion.x = 300;
        SDL3.SDL_PushEvent(&moved);
        loop.Step();
        Assert.Equal(300.5f, host.Input.Current.Pointer.X); // what waited holds nothing up
    }

    [Fact]
    public unsafe void The_wheel_turns_what_lies_below_a_mouse_that_rests_since_keys_lead()
    {
        var loop = new FrameLoop();
        using var here = loop.Enter();
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Tests", Display.Window(320, 180));
        loop.Step();

        host.Input.LeavePointer();
        var turn = new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = -1, mouse_x = 100, mouse_y = 50 } };
        SDL3.SDL_PushEvent(&turn);
        loop.Step();
        var heard = host.Input.Current;
        Assert.Equal((true, 100.5f, -1), (heard.IsPointerInside, heard.Pointer.X, heard.Wheel.Y));
    }

    [Fact]
    public unsafe void An_input_method_gets_no_keys_but_those_for_a_text_field()
    {
        using var scene = new TestScene();
        using var host = new GameHost(scene.Tree, "Tests", Display.Window(320, 180));
        using var opened = SDL3.SDL_GetWindows();
        var field = TestScene.Seen(scene.Top, "field").Add<TextInput>();
        field.Label = TestScene.Box(field.Node, "text").Add<Label>();
        scene.Frame();
        Assert.False(SDL3.SDL_TextInputActive(opened![0]));
        field.Edit();
        scene.Frame();
        Assert.True(SDL3.SDL_TextInputActive(opened[0]));
        field.EndEditing();
        scene.Frame();
        Assert.False(SDL3.SDL_TextInputActive(opened[0]));
        scene.Tree.Events.ExpectsText = static () => true;
        scene.Frame();
        Assert.True(SDL3.SDL_TextInputActive(opened[0]));
    }

    [Fact]
    public unsafe void Fingers_and_a_pad_reach_the_game_through_the_window()
    {
        var loop = new FrameLoop();
        using var here = loop.Enter();
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Tests", Display.Window(320, 180));
        loop.Step();
        var size = tree.ScreenSize;

        var finger = new SDL_Event { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)3, x = 0.25f, y = 0.25f } };
        SDL3.SDL_PushEvent(&finger);
        finger.tfinger.touchID = SDL3.SDL_PEN_TOUCHID; // which comes as a mouse, too
        finger.tfinger.fingerID = (SDL_FingerID)1;
        SDL3.SDL_PushEvent(&finger);
        loop.Step();
        Assert.Equal(InputScheme.Touch, host.Input.Current.Scheme);
        Assert.Equal(size * new Vector2(0.25f, 0.75f), Assert.Single(host.Input.Current.Touches).Position);
        finger.tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_CANCELED, fingerID = (SDL_FingerID)3 };
        SDL3.SDL_PushEvent(&finger);
        loop.Step();
        Assert.True(Assert.Single(host.Input.Current.Touches).IsCanceled);

        var made = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = (ushort)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_COUNT, nbuttons = (ushort)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_COUNT,
        };
        var id = SDL3.SDL_AttachVirtualJoystick(&made);
        var pad = SDL3.SDL_OpenJoystick(id);
        loop.Step();
        SDL3.SDL_SetJoystickVirtualButton(pad, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST, true);
        loop.Step();
        Assert.Equal(InputScheme.Gamepad, host.Input.Current.Scheme);
        Assert.True(host.Input.Current.Pad.WasPressed(PadButton.East));

        var other = SDL3.SDL_AttachVirtualJoystick(&made);
        SDL3.SDL_SetJoystickVirtualAxis(pad, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX, short.MaxValue);
        loop.Step();
        Assert.Equal(Vector2.UnitX, host.Input.Current.LeftStick);
        SDL3.SDL_CloseJoystick(pad);
        SDL3.SDL_DetachVirtualJoystick(id);
        loop.Step();
        Assert.Equal(Vector2.Zero, host.Input.Current.LeftStick); // it was held while the pad was unplugged
        SDL3.SDL_DetachVirtualJoystick(other);
    }
}
