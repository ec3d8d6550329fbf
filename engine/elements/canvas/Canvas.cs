using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Engine.Layout;

/// <summary>
/// Lays a rectangle over the whole screen, measured in units that do not depend on the display. What turns out of its
/// plane is seen in perspective. A canvas below another one is an ordinary part of that.
/// </summary>
public sealed class Canvas : Component, IFlat
{
    private Vector2 referenceSize = new(1920, 1080);
    private float match = 1;
    private float minWidth;
    private int order;
    private bool isInSpace;

    /// <summary>
    /// Stands in the world where its node is, in its own size, and is seen by the cameras like everything there. The pointer
    /// meets it behind all canvases that lie over the screen.
    /// </summary>
    public bool IsInSpace
    {
        get => isInSpace;
        set
        {
            isInSpace = value;
            if (!IsActive) return;
            Node.Tree!.Canvases.Sort();
            Stand();
        }
    }

    /// <summary>The screen for which the sizes in the canvas are meant.</summary>
    internal Vector2 ReferenceSize
    {
        get => referenceSize;
        set
        {
            referenceSize = value;
            Fit();
        }
    }

    /// <summary>Which side of the reference always fits the screen: the width at 0, the height at 1, something between for a mixture.</summary>
    public float Match
    {
        get => match;
        set
        {
            match = value;
            Fit();
        }
    }

    /// <summary>The minimum width in units. On a narrower screen the canvas scales by its width and grows taller.</summary>
    public float MinWidth
    {
        get => minWidth;
        set
        {
            minWidth = value;
            Fit();
        }
    }

    /// <summary>Canvases with a higher number cover the others.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (IsActive) Node.Tree!.Canvases.Sort();
        }
    }

    /// <summary>If true, nothing behind the canvas is visible, so none of it is drawn.</summary>
    public bool HidesOthers { get; set; }

    /// <summary>Pixels for one unit.</summary>
    public float PixelsPerUnit
    {
        get
        {
            if (isInSpace && Node.Tree?.Space.MainCamera is { } camera) return camera.PixelsPerUnitAt(Transform);
            var screen = Node.Tree?.ScreenSize ?? referenceSize;
            var ratio = screen / referenceSize;
            var matched = MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match);
            return minWidth > 0 ? MathF.Min(matched, screen.X / minWidth) : matched;
        }
    }

    /// <summary>Maps the world onto the screen, -1 to 1 on both axes.</summary>
    public Matrix4x4 View
    {
        get
        {
            if (isInSpace && Node.Tree?.Space.MainCamera is { } camera) return camera.View;
            var flat = Projection.Flat(Rect!.Area);
            ref readonly var world = ref Transform.World;
            if (world.IsIdentity || !Matrix4x4.Invert(world, out var back)) return flat;
            return back * flat;
        }
    }

    /// <summary>The canvas that a node is seen through: the topmost one above it.</summary>
    public static Canvas? Of(Node node)
    {
        Canvas? top = null;
        for (var above = node; above is not null; above = above.Parent)
            if (above.Rect?.Canvas is { } canvas) top = canvas;
        return top;
    }

    protected override void OnEnabled()
    {
        Rect!.Canvas = this;
        Node.Tree!.Canvases.Add(this);
        Stand();
        Fit();
    }

    protected override void OnDisabled()
    {
        Rect!.Canvas = null;
        Node.Tree?.Canvases.Remove(this);
    }

    internal void Fit()
    {
        if (!IsActive || isInSpace || Of(Node) != this) return;
        Rect!.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f);
        Rect.SizeDelta = Node.Tree!.ScreenSize / PixelsPerUnit;
        Node.Tree.Repaint(); // the units may be the same and the pixels finer
    }

    /// <summary>Adds the component that shows a canvas in space to the cameras.</summary>
    private void Stand()
    {
        if (isInSpace) Node.GetOrAdd<CanvasInSpace>();
    }
}
