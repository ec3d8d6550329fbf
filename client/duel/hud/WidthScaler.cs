using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>
/// Fills its parent, and shrinks its children on screens narrower than 16:9. In the mobile layout, what has to be read grows on wider ones, where the table
/// leaves it room: a phone is small.
/// </summary>
public sealed class WidthScaler : Component, IFlat
{
    private const float FullWidth = 1920, MaxGrowth = 1.25f;

    /// <summary>At 1 the children keep the scale of the table. What has to be read shrinks less.</summary>
    public float ShareOfLoss { get; set; } = 0.6f;

    protected override void OnFrame()
    {
        if (Node.Parent?.Rect is not { Width: > 0 } parent) return;
        var width = parent.Width / FullWidth;
        var scale = width < 1 ? 1 - ShareOfLoss * (1 - width) : ShareOfLoss < 1 && Node.Tree!.HasMobileLayout ? Math.Min(width, MaxGrowth) : 1;
        Rect!.Scale = new Vector3(scale, scale, 1);
        Rect.SizeDelta = parent.Size / scale;
    }
}
