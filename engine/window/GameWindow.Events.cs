using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

public sealed unsafe partial class GameWindow
{
    private ClickEchoes echoes;

    /// <summary>
    /// Takes in what happened since the last call. Once a frame, before the input is read. What follows on a mouse button waits for the next frame, so that a
    /// click counts where the pointer was then.
    /// </summary>
    public void ReadEvents()
    {
        SDL_Event happened;
        echoes.Look(SDL_GetTicksNS());
        SDL_PumpEvents(); // polling would not do so again before it has come to the end of what it found
        while (SDL_PeepEvents(&happened, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0)
        {
            Read(happened);
            if (happened.Type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP) return;
        }
    }

    private void Read(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                isClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                IsHidden = false;
                PictureLost?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                ReadSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN or SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                IsHidden = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                IsHidden = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.ReleaseAll();
                break;
            case SDL_EventType.SDL_EVENT_DROP_FILE:
                FileDropped?.Invoke(System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)happened.drop.data) ?? "");
                break;
            default:
                if (!ReadKeyboard(happened) && !ReadPointer(happened)) ReadPad(happened);
                break;
        }
    }

    private bool ReadKeyboard(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                input.SetKey(SdlKeys.KeyFor(happened.key.key), happened.key.down);
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(happened.text.GetText() ?? "");
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                input.Compose(happened.edit.GetText() ?? "");
                return true;
            default:
                return false;
        }
    }

    private bool ReadPointer(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MovePointer(Pixel(happened.motion.x, happened.motion.y));
                return true;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                input.LeavePointer();
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                input.MovePointer(Pixel(happened.button.x, happened.button.y));
                if (echoes.Contain(happened.button)) return true;
                if (SdlKeys.ButtonFor(happened.button.button) is { } button) input.SetMouse(button, happened.button.down);
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.MovePointer(Pixel(happened.wheel.mouse_x, happened.wheel.mouse_y)); // it may rest where keys have left it behind
                input.TurnWheel(new(happened.wheel.x, happened.wheel.y));
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                if (happened.tfinger.touchID == SDL_PEN_TOUCHID) return true; // a pen is also reported as a mouse, and would click twice
                var place = new Vector2(happened.tfinger.x * Width, (1 - happened.tfinger.y) * Height);
                var down = happened.Type is SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION;
                if (happened.Type == SDL_EventType.SDL_EVENT_FINGER_CANCELED) input.CancelTouch((long)happened.tfinger.fingerID);
                else input.Touch((long)happened.tfinger.fingerID, place, down);
                return true;
            default:
                return false;
        }
    }

    /// <summary>The middle of the pixel that the mouse is on: its corner still lies on what is drawn above and to the left.</summary>
    private Vector2 Pixel(float x, float y) => new(MathF.Floor(x * Density) + 0.5f, Height - MathF.Floor(y * Density) - 0.5f);
}
