/*
 * Chooses between two presets by the width of a parent rectangle and writes the chosen anchors and
 * position to the child. The choice is made on enabling and again after each resolution change,
 * while the component is enabled. Each time Begin starts Align without waiting for it, since Align
 * may have to wait some frames for a usable width.
 */
using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Holds a child in one way where there is much room, and in another where there is little.</summary>
public sealed class ConditionalAlignmentController : Component, IFlat
{
    public RectTransform? targetChild { get; set; }

    /// <summary>The rectangle to align in. Null for its own.</summary>
    public RectTransform? parentRect { get; set; }

    public float widthThreshold { get; set; } = 512;

    public AlignmentPreset wideScreenPreset { get; set; } = new() { anchorMin = new Vector2(0.5f), anchorMax = new Vector2(0.5f) };

    public AlignmentPreset narrowScreenPreset { get; set; } = new()
    {
        anchorMin = new Vector2(0, 0.5f), anchorMax = new Vector2(0, 0.5f), anchoredPosition = new Vector2(256, 0),
    };

    protected override void OnEnabled()
    {
        SystemEvent.OnResolutionChange += Begin;
        Begin();
    }

    protected override void OnDisabled() => SystemEvent.OnResolutionChange -= Begin;

    private void Begin() => Align().Forget();

    private async Task Align()
    {
        var parent = parentRect.Alive() ? parentRect : Rect!;
        // A negative width is not compared with the threshold; the choice waits until it is zero
        // or more.
        await Frame.Until(() => parent.Width >= 0, Disabled, this);
        // Checked after the wait, because the child may have gone in the meantime.
        if (!targetChild.Alive()) return;
        // A width equal to the threshold counts as narrow: 512 is narrow, 513 wide.
        var preset = parent.Width > widthThreshold ? wideScreenPreset : narrowScreenPreset;
        targetChild.AnchorMin = preset.anchorMin;
        targetChild.AnchorMax = preset.anchorMax;
        targetChild.AnchoredPosition = preset.anchoredPosition;
    }
}
