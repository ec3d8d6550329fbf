/*
 * Carries the anchors and offset that ConditionalAlignmentController copies onto its child when it
 * aligns.
 */
using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Where a rectangle is held.</summary>
public sealed class AlignmentPreset : IOwned
{
    public Vector2 anchorMin { get; set; }
    public Vector2 anchorMax { get; set; }
    public Vector2 anchoredPosition { get; set; }
}
