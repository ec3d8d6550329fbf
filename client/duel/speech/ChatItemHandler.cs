using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The subtitle of a recorded voice. It pops up, and destroys itself after its time.</summary>
public sealed class ChatItemHandler : Component, IFlat
{
    private const double PopSeconds = 0.2, MinSeconds = 2;
    private const float ShoutLineWidth = 4, GrayOpacity = 0.55f;

    public Label Line { get; set; } = null!;

    /// <param name="frame">0 for a plain bubble, anything else for a shout.</param>
    public void Show(string text, double time, int frame)
    {
        Line.Text = text;
        if (frame != 0) (Node.Get<Shape>()!.LineWidth, Line.Style) = (ShoutLineWidth, Line.Style with { Bold = true });
        Transform.Scale = Vector3.Zero;
        Transform.ScaleTo(Vector3.One, PopSeconds).Eased(Ease.OutCubic);
        Node.Destroy((float)Math.Max(time, MinSeconds));
    }

    /// <summary>Fades the subtitle when a newer one of the same side has come.</summary>
    public void BeGray() => Node.Get<CanvasGroup>()!.Opacity = GrayOpacity;
}
