using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Is there only for those with one kind of device.</summary>
public sealed class DeviceIcon : Component
{
    /// <summary>A pointing device is any but a pad: keyboard and mouse, or a touch screen.</summary>
    public enum InputDevice { PointingDevice, GamePad, KeyboardAndMouse, TouchScreen }

    public enum DispType { Graphic, GameObject }

    public InputDevice displayInputDevice { get; set; }

    /// <summary>Whether it only cannot be seen, or takes no room either.</summary>
    public DispType dispTarget { get; set; }

    /// <summary>Listens for a change of the device here, since an icon that is hidden as a whole must notice it too.</summary>
    protected override void OnCreated()
    {
        UserInput.OnControlDeviceChange += Show;
        Show(UserInput.SchemeName);
    }

    protected override void OnDestroyed() => UserInput.OnControlDeviceChange -= Show;

    private void Show(string scheme)
    {
        var shown = displayInputDevice switch
        {
            InputDevice.GamePad => scheme == UserInput.GamepadSchemeName,
            InputDevice.KeyboardAndMouse => scheme == UserInput.KeyboardSchemeName,
            InputDevice.TouchScreen => scheme == UserInput.TouchSchemeName,
            _ => scheme != UserInput.GamepadSchemeName,
        };
        if (dispTarget == DispType.GameObject) Node.Active = shown;
        else if (Node.Get<CanvasGroup>() is { } group) (group.Opacity, group.CatchesPointer) = (shown ? 1 : 0, shown);
    }
}
