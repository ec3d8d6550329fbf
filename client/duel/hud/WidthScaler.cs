using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Fills its parent, and shrinks its children on screens narrower than 16:9, but less than the table shrinks there: they have to be read.</summary>
public sealed class WidthScaler : Component, IFlat
{
    private const float MinWidth = 1920, ShareOfLoss = 0.6f;

    protected override void OnFrame()
    {
        if (Node.Parent?.Rect is not { Width: > 0 } parent) return;
        var scale = 1 - ShareOfLoss * Math.Max(0, 1 - parent.Width / MinWidth);
        Rect!.Scale = new Vector3(scale, scale, 1);
        Rect.SizeDelta = parent.Size / scale;
    }
}
