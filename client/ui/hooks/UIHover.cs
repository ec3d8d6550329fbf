using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A place where something can be dropped: it lights up while something is dragged over it, and says its name.</summary>
public sealed class UIHover : Component, IPointerEnter, IPointerExit
{
    [Contract] public const string LABEL_LEFT = "Left";
    [Contract] public const string LABEL_RIGHT = "Right";
    public const string LABEL_REMOVEDECK = "RemoveDeck";
    public const string LABEL_ADDBOOKMARK = "AddBookmark";
    public const string LABEL_CANNOTADDBOOKMARK = "CanNotAddBookmark";
    public const string LABEL_MAINDECK = "MainDeck";
    public const string LABEL_EXTRADECK = "ExtraDeck";
    public const string LABEL_SIDEDECK = "SideDeck";

    private Rgba? runtimeHoverColor;
    private Rgba? persistentOverlay;
    private Graphic? image;

    /// <summary>The place that the pointer is over with something in its hand; empty when there is none.</summary>
    public static string HoveringLabel
    {
        get => Program.Current?.Input.DropPlace ?? "";
        set { if (Program.Current is { } program) program.Input.DropPlace = value; }
    }

    public string label { get; set; } = "";
    public float alpha { get; set; } = 0.2f;
    public Rgba hoverColor { get; set; } = Rgba.White;

    public bool Hover { get; private set; }

    private Graphic? Image => image ??= Node.Get<Graphic>();

    public void OnPointerEnter(PointerEvent e)
    {
        Hover = true;
        if (UserInput.Draging) RefreshHoverColor();
    }

    public void OnPointerExit(PointerEvent e)
    {
        Hover = false;
        if (Image is null) return;
        if (HoveringLabel == label) HoveringLabel = "";
        RefreshHoverColor();
    }

    public void RefreshHoverColor()
    {
        if (Image is not { } graphic) return;
        if (Hover && UserInput.Draging)
        {
            var color = runtimeHoverColor ?? hoverColor;
            graphic.Tint = color.WithAlpha(color.A * alpha);
            HoveringLabel = label;
            return;
        }
        graphic.Tint = persistentOverlay ?? Rgba.Clear;
    }

    public void SetRuntimeHoverColor(Rgba color) => Renew(ref runtimeHoverColor, color);

    public void ClearRuntimeHoverColor() => Renew(ref runtimeHoverColor, null);

    /// <summary>Sets the color that is shown while the pointer is elsewhere.</summary>
    public void SetPersistentOverlay(Rgba color, float alphaMultiplier) => Renew(ref persistentOverlay, color.WithAlpha(color.A * alphaMultiplier));

    public void ClearPersistentOverlay() => Renew(ref persistentOverlay, null);

    public void Hide()
    {
        if (Image is { } graphic) graphic.Tint = Rgba.Clear;
    }

    protected override void OnDisabled() => Hide();

    private void Renew(ref Rgba? field, Rgba? value)
    {
        field = value;
        RefreshHoverColor();
    }
}
