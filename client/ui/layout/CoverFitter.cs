using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Scales a centered rectangle evenly until it covers its parent.</summary>
public sealed class CoverFitter : Component, IFlat
{
    protected override void OnFrame()
    {
        if (Node.Parent?.Rect is not { } parent) return;
        var ratio = parent.Size / Rect!.Size;
        Rect.Scale = new Vector3(new Vector2(MathF.Max(ratio.X, ratio.Y)), 1);
    }
}
