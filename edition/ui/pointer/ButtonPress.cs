/*
 * Shows the button's state by multiplying the colors of image, icon and caption with a brightness.
 * The colors are read once on creation, and Show works from those, so repeated presses never add
 * up. SetInteractable stores the resting brightness, to which a release returns.
 */
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Darkens a button with its icon and caption while it is pressed, and dims them while it cannot be used.</summary>
public sealed class ButtonPress : Component, IPointerDown, IPointerUp
{
    private const float Tolerance = 1e-10f;
    private Rgba imageColor, iconColor, textColor;
    /// <summary>
    /// The resting brightness: 1 while usable, otherwise disableColor. A press multiplies it, so
    /// with both settings at 0.5 a disabled button that is pressed shows at 0.25.
    /// </summary>
    private float m_disableColor = 1;

    public Graphic? icon { get; set; }
    public Label? text { get; set; }
    public float pressColor { get; set; } = 0.5f;
    public float disableColor { get; set; } = 0.5f;

    private Graphic? Image => Node.Get<Graphic>();

    public void OnPointerDown(PointerEvent e) => Show(m_disableColor * pressColor);

    public void OnPointerUp(PointerEvent e) => Show(m_disableColor);

    public void SetInteractable(bool interactable)
    {
        // Without a control on the node nothing changes, the brightness included.
        if (Node.Get<Control>() is not { } control) return;
        control.Interactable = interactable;
        m_disableColor = interactable ? 1 : disableColor;
        Show(m_disableColor);
    }

    protected override void OnCreated()
    {
        imageColor = Image?.Tint ?? Rgba.White;
        iconColor = icon?.Tint ?? Rgba.White;
        textColor = text?.Tint ?? Rgba.White;
    }

    private void Show(float light)
    {
        if (Image is { } image) image.Tint = Dim(imageColor, light);
        // An icon that is now opaque black is left as it is.
        if (icon.Alive() && !IsBlack(icon.Tint)) icon.Tint = Dim(iconColor, light);
        if (text.Alive()) text.Tint = Dim(textColor, light);
    }

    /// <summary>
    /// Alpha is kept, so dimming does not make anything more transparent.
    /// </summary>
    private static Rgba Dim(Rgba color, float light) => new(color.R * light, color.G * light, color.B * light, color.A);

    /// <summary>
    /// Compares the squared distance from (0, 0, 0, 1) with the tolerance, so a transparent black
    /// does not count.
    /// </summary>
    private static bool IsBlack(Rgba c) => c.R * c.R + c.G * c.G + c.B * c.B + (c.A - 1) * (c.A - 1) < Tolerance;
}
