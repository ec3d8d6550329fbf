using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

/// <summary>Fades a group, or else graphics, from one opacity to another.</summary>
public class TweenAlpha : Tween
{
    private readonly TweenColorTargets<Graphic> childGraps = GraphicColors.New();
    private CanvasGroup? canvasGroup;

    public float from { get; set; }
    public float to { get; set; }

    /// <summary>Without a group, fades all graphics of the subtree and not only the node's own.</summary>
    public bool isRecusive { get; set; }

    public override void CaptureFrom()
    {
        canvasGroup = Node.Get<CanvasGroup>();
        childGraps.Take(Node, isRecusive);
    }

    public override void OnSetValue(float value)
    {
        var alpha = float.Lerp(from, to, Math.Clamp(value, 0, 1));
        if (canvasGroup is not null) canvasGroup.Opacity = alpha;
        else childGraps.Set(Node, color => color.WithAlpha(alpha));
    }
}
