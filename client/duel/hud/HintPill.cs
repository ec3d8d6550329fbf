using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The hint bar: it says what is asked or, while no prompt has a text of its own, how to go on. It is as large as its text.</summary>
public sealed class HintPill : Component, IFlat
{
    private const double PopSeconds = 0.2;
    private const float Gap = 8;
    private string hint = "", advice = "";
    private (Vector2 Position, float Width)? home;

    public RectTransform Plate { get; set; } = null!;

    public Label Text { get; set; } = null!;

    /// <summary>Where a narrower bar stands free of a panel at the left.</summary>
    public Vector2 AsidePosition { get; set; }

    public float AsideWidth { get; set; }

    /// <summary>What a prompt asks; empty for nothing.</summary>
    public string Hint { get => hint; set => Change(ref hint, value); }

    /// <summary>Shown while there is no <see cref="Hint"/>.</summary>
    public string Advice { get => advice; set => Change(ref advice, value); }

    /// <summary>A panel that is open over the left half of the table. Once it has been moved away, it no longer counts.</summary>
    public RectTransform? OpenPanel { get; set; }

    /// <summary>Keeps it clear of the panel at the left, where the screen is too narrow for both.</summary>
    public void Place(RectTransform panel)
    {
        home ??= (Rect!.AnchoredPosition, Rect.SizeDelta.X);
        var (position, width) = home.Value;
        var free = panel.AnchoredPosition.X + panel.Width + Gap - Node.Parent!.Rect!.Width / 2;
        if (EndOfOpenPanel is < 0 and var end) free = Math.Max(free, end + Gap);
        var covered = Math.Max(0, free - (position.X - width / 2));
        (position.X, width) = (position.X + covered / 2, width - covered);
        if (width < AsideWidth) (position, width) = (AsidePosition with { X = Math.Max(AsidePosition.X, free + AsideWidth / 2) }, AsideWidth);
        if (position == Rect!.AnchoredPosition && width == Rect.SizeDelta.X) return;
        (Rect.AnchoredPosition, Rect.SizeDelta) = (position, Rect.SizeDelta with { X = width });
        Fit();
    }

    /// <summary>From the middle of the screen. The panel has a scale of its own.</summary>
    private float? EndOfOpenPanel =>
        Node.Parent!.Rect is { } area && OpenPanel?.ToScreen(OpenPanel.Area.Max) is { } corner ? area.FromScreen(corner)?.X - area.Area.Center.X : null;

    private void Change(ref string field, string value)
    {
        if (field == value) return;
        field = value;
        var shown = hint.Length > 0 ? hint : advice;
        Plate.Node.Active = shown.Length > 0;
        if (shown == Text.Text) return;
        Text.Text = shown;
        Fit();
        Tween.KillTarget(Plate);
        Plate.Scale = new Vector3(0.9f, 0.9f, 1);
        Plate.ScaleTo(Vector3.One, PopSeconds).Eased(Ease.OutBack).OnRealTime();
    }

    private void Fit()
    {
        var padding = -Text.Rect!.SizeDelta;
        var size = Text.PreferredSize(Rect!.SizeDelta.X - padding.X) + padding;
        Plate.SizeDelta = new Vector2(MathF.Ceiling(size.X) + 2, Math.Max(size.Y, Rect.SizeDelta.Y));
    }
}
