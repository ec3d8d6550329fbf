using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Shows the pad button that does the same as the control it stands on, as it looks on the pad in use.</summary>
public sealed class ShortcutIcon : Component, IFlat
{
    private bool show = true;
    private bool groupShow = true;
    private int changes;

    public GamePadButton button { get; set; }
    public GamePadButton button2 { get; set; }
    public Picture? Image { get; set; }

    /// <summary>The second sign of a shortcut that takes two buttons at once.</summary>
    public Picture? Image2 { get; set; }

    public bool Show { get => show; set => Change(ref show, value); }

    public bool GroupShow { get => groupShow; set => Change(ref groupShow, value); }

    public void ChangeShortcutIcon()
    {
        changes++;
        if (!Node.ActiveInTree) return;
        SetVisible(false);
        if (UserInput.SchemeName == UserInput.GamepadSchemeName && show && groupShow) SetIconAsync(changes).Forget();
    }

    protected override void OnEnabled()
    {
        UserInput.OnControlDeviceChange += Refresh;
        ChangeShortcutIcon();
    }

    protected override void OnDisabled() => UserInput.OnControlDeviceChange -= Refresh;

    private void Refresh(string scheme) => ChangeShortcutIcon();

    /// <summary>Shows the gamepad's signs once they are loaded.</summary>
    private async Task SetIconAsync(int change)
    {
        await Frame.Until(() => change != changes || Program.Current?.PadIcons is not null, Disabled, this);
        if (change != changes || Program.Current?.PadIcons is not { } signs) return;
        if (Image.Alive() && signs(button) is { } sign) Image.Sprite = sign;
        if (Image2.Alive() && signs(button2) is { } second) Image2.Sprite = second;
        SetVisible(true);
    }

    private void Change(ref bool field, bool value)
    {
        field = value;
        if (IsActive) ChangeShortcutIcon();
    }

    private void SetVisible(bool visible)
    {
        if (Node.Get<CanvasGroup>() is { } group) group.Opacity = visible ? 1 : 0;
        if (Node.Get<LayoutElement>() is { } element) element.IgnoresLayout = !visible;
    }
}
