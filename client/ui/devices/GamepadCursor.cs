using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A mark that only those with a pad see.</summary>
public sealed class GamepadCursor : Component
{
    private bool show = true;

    public bool Show
    {
        get => show;
        set
        {
            show = value;
            if (IsActive) Refresh(UserInput.SchemeName);
        }
    }

    protected override void OnEnabled()
    {
        UserInput.OnControlDeviceChange += Refresh;
        Refresh(UserInput.SchemeName);
    }

    protected override void OnDisabled() => UserInput.OnControlDeviceChange -= Refresh;

    private void Refresh(string scheme)
    {
        if (Node.Get<CanvasGroup>() is { } group) group.Opacity = show && scheme == UserInput.GamepadSchemeName ? 1 : 0;
    }
}
