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

    public void Place(bool aside)
    {
        home ??= (Rect!.AnchoredPosition, Rect.SizeDelta.X);
        var (position, width) = aside ? (AsidePosition, AsideWidth) : home.Value;
        (Rect!.AnchoredPosition, Rect.SizeDelta) = (position, Rect.SizeDelta with { X = width });
    }

    private void Change(ref string field, string value)
    {
        if (field == value) return;
        field = value;
        var shown = hint.Length > 0 ? hint : advice;
        Plate.Node.Active = shown.Length > 0;
        if (shown == Text.Text) return;
        Text.Text = shown;
        var padding = -Text.Rect!.SizeDelta;
        var size = Text.PreferredSize(Rect!.SizeDelta.X - padding.X) + padding;
        Plate.SizeDelta = new Vector2(MathF.Ceiling(size.X) + 2, Math.Max(size.Y, Rect.SizeDelta.Y));
        Tween.KillTarget(Plate);
        Plate.Scale = new Vector3(0.9f, 0.9f, 1);
        Plate.ScaleTo(Vector3.One, PopSeconds).Eased(Ease.OutBack).OnRealTime();
    }
}
