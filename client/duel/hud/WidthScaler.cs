using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Fills its parent, and shrinks its children on screens narrower than 16:9.</summary>
public sealed class WidthScaler : Component, IFlat
{
    private const float MinWidth = 1920;

    /// <summary>At 1 the children shrink as much as the table does there. What has to be read shrinks less.</summary>
    public float ShareOfLoss { get; set; } = 0.6f;

    protected override void OnFrame()
    {
        if (Node.Parent?.Rect is not { Width: > 0 } parent) return;
        var scale = 1 - ShareOfLoss * Math.Max(0, 1 - parent.Width / MinWidth);
        Rect!.Scale = new Vector3(scale, scale, 1);
        Rect.SizeDelta = parent.Size / scale;
    }
}
