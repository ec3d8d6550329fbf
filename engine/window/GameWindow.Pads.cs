using Corvane3.Engine.Input;
using Corvane3.Loop;
using SDL;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

public sealed unsafe partial class GameWindow
{
    private const float FullWay = short.MaxValue;
    private readonly Dictionary<SDL_JoystickID, nint> pads = [];
    private SDL_JoystickID padInUse;

    /// <summary>Lets the pad in use shake. The strengths of its slow and its fast motor go from 0 to 1; a new call ends the last.</summary>
    public void Rumble(float slow, float fast, float seconds)
    {
        if (!pads.TryGetValue(padInUse, out var pad)) return;
        SDL_RumbleGamepad((SDL_Gamepad*)pad, Motor(slow), Motor(fast), (uint)(Math.Max(0, seconds) * 1000));

        static ushort Motor(float strength) => (ushort)(Math.Clamp(strength, 0, 1) * ushort.MaxValue);
    }

    private void ReadPad(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                var added = SDL_OpenGamepad(happened.gdevice.which);
                if (added == null) Log.Warn($"A gamepad cannot be used: {SDL_GetError()}");
                else pads[happened.gdevice.which] = (nint)added;
                if (pads.Count == 1) Use(happened.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                if (pads.Remove(happened.gdevice.which, out var removed)) SDL_CloseGamepad((SDL_Gamepad*)removed);
                if (happened.gdevice.which == padInUse) Use(pads.Keys.FirstOrDefault());
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                Use(happened.gbutton.which);
                if (SdlKeys.PadButtonFor((SDL_GamepadButton)happened.gbutton.button) is { } button) input.SetPad(button, happened.gbutton.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                if (Math.Abs((int)happened.gaxis.value) > short.MaxValue / 2) Use(happened.gaxis.which);
                if (happened.gaxis.which == padInUse) ReadAxes();
                break;
        }
    }

    private void Use(SDL_JoystickID id)
    {
        if (padInUse == id) return;
        padInUse = id;
        input.UsePad(pads.TryGetValue(id, out var pad) ? SdlKeys.FamilyOf(SDL_GetGamepadType((SDL_Gamepad*)pad)) : PadFamily.None);
        ReadAxes(); // the other pad may have gone with its sticks held
    }

    private void ReadAxes()
    {
        if (!pads.TryGetValue(padInUse, out var pad)) return;
        float Way(SDL_GamepadAxis axis) => Math.Clamp(SDL_GetGamepadAxis((SDL_Gamepad*)pad, axis) / FullWay, -1, 1);
        input.MoveSticks(
            new(Way(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX), -Way(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY)),
            new(Way(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX), -Way(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY)));
        input.MoveTriggers(Way(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER), Way(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER));
    }

    private void ClosePads()
    {
        foreach (var pad in pads.Values) SDL_CloseGamepad((SDL_Gamepad*)pad);
        pads.Clear();
    }
}
