using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.UI;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>A button on the phase plate. It leads to one phase, and is not there without one.</summary>
public sealed class PhaseChoice(ElementObjectManager parts, string label) : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    private const float RestingLight = 0.88f, PressedLight = 0.7f;

    /// <summary>The size of a unit of the plate's canvas on the table.</summary>
    internal const float PlateScale = 0.05f;

    private bool isHovered;

    public event Action? Clicked;

    public DuelPhase Phase { get; private set; }

    /// <summary>It is the likeliest way on.</summary>
    public bool IsGold { get; private set; }

    /// <summary>Shows the button of a phase, over half of the plate's width or all of it.</summary>
    /// <param name="x">The distance from the middle of the plate, in the units of its canvas.</param>
    internal void Show(DuelPhase phase, float x, float width, bool isGold)
    {
        (Phase, IsGold) = (phase, isGold);
        Node.Active = true;
        var button = parts.GetElement(label)!;
        var rect = button.Rect!;
        button.Active = true; // before its size is read, which may be another one in the mobile layout
        (rect.AnchoredPosition, rect.SizeDelta) = (rect.AnchoredPosition with { X = x }, rect.SizeDelta with { X = width });
        (parts.GetElement(label + "Gold")!.Active, parts.GetElement(label + "Plain")!.Active) = (isGold, !isGold);
        var caption = parts.GetElement<Label>(label + "Caption")!;
        var text = Loc.Text(phase switch { DuelPhase.BattleStart => "Battle", DuelPhase.Main2 => "Main Phase 2", _ => "End Turn" });
        caption.Text = DuelGuide.WithWholeName(text);
        caption.Tint = Node.Theme.Color(isGold ? "ink" : "brassLight");
        var box = Node.GetOrAdd<HitBox>();
        var depth = rect.AnchoredPosition.Y + (rect.Height - button.Parent!.Rect!.Height) / 2; // from the middle of the plate
        (box.Center, box.Size) = (new Vector3(x, 0, depth) * PlateScale, new Vector3(width * PlateScale, 0.6f, rect.Height * PlateScale));
    }

    /// <summary>Shows the key that leads here, or the pad's button.</summary>
    internal void ShowSign(bool isShown) => parts.GetElement(label + "Sign")!.Active = isShown;

    internal void Hide() => Node.Active = parts.GetElement(label)!.Active = false;

    public void OnPointerEnter(PointerEvent e) => SetHovered(true);

    public void OnPointerExit(PointerEvent e) => SetHovered(false);

    public void OnPointerDown(PointerEvent e) => Light(PressedLight);

    public void OnPointerUp(PointerEvent e) => SetHovered(isHovered);

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) Clicked?.Invoke();
    }

    private void SetHovered(bool hovered)
    {
        isHovered = hovered;
        Light(hovered ? 1 : RestingLight);
    }

    private void Light(float light)
    {
        foreach (var face in (string[])["Gold", "Plain"]) parts.GetElement<Shape>(label + face)!.Tint = new Loop.Rgba(light, light, light);
    }
}
