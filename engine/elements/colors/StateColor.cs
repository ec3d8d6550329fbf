using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.UI;

namespace Corvane3.Engine.Elements;

/// <summary>Gives the graphic beside it one color for each state of its control, and lets it fade from one to the next.</summary>
public sealed class StateColor : ColorContainer
{
    private Tween? fade;
    private bool wasShown;

    public Rgba Normal { get; set; } = Rgba.White;

    /// <summary>The color under the pointer. Null for the normal one.</summary>
    public Rgba? Highlighted { get; set; }

    /// <summary>The color of a selected control. Null for that under the pointer.</summary>
    public Rgba? Selected { get; set; }

    /// <summary>The color of a pressed control. Null for the normal one.</summary>
    public Rgba? Pressed { get; set; }

    /// <summary>The color of a disabled control. Null for the normal one, faint.</summary>
    public Rgba? Locked { get; set; }

    public float FadeSeconds { get; set; } = 0.12f;

    public override void SetColor(SelectMode selectMode, StatusMode statusMode, bool isActive = true)
    {
        if (Node.Get<Graphic>() is not { } graphic) return;
        var color = ColorOf(selectMode == SelectMode.Selected, statusMode, isActive);
        fade?.Kill();
        if (wasShown && IsActive) fade = graphic.TintTo(color, FadeSeconds).OnRealTime();
        else graphic.Tint = color;
        wasShown = IsActive;
    }

    protected override void OnDisabled() => wasShown = false;

    private Rgba ColorOf(bool isSelected, StatusMode status, bool isActive)
    {
        if (!isActive) return Locked ?? Normal.WithAlpha(Normal.A * 0.4f);
        if (status == StatusMode.Down) return Pressed ?? Normal;
        if (isSelected) return Selected ?? Highlighted ?? Normal;
        return status == StatusMode.Enter ? Highlighted ?? Normal : Normal;
    }
}
