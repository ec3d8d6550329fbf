using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A button of the classic main menu. On hover a brass plate sweeps across it and an arrow runs to its end.</summary>
public sealed class SelectionButton_MainMenu : SelectionButton
{
    private const float ArrowRestX = -5, ArrowStartX = -262, baseWidth = 450, baseExtraWidth = 77, MaskStart = -340;
    private const double SweepSeconds = 0.33, RevealSeconds = 0.2, LineSeconds = 0.4;

    public float GetPreferredWidth() => MathF.Ceiling(GetElement<Label>("Text")!.PreferredSize().X + baseExtraWidth);

    public void SetWidth(float width) => Rect!.SizeDelta = Rect.SizeDelta with { X = Math.Max(width, baseWidth) };

    public override void HoverOn()
    {
        if (hoverd) return;
        base.HoverOn();
        GetElement<CanvasGroup>("Out")!.Opacity = 0;
        Light(GetElement<CanvasGroup>("PlateBlink"), true);
        hoverOnTweens.Add(Stretch("PlateTween", 0.5f, SweepSeconds));

        var mask = GetElement("HoverTextMask")!.Rect!;
        hoverOnTweens.Add(Tween.Between(MaskStart, 0f, RevealSeconds, x => mask.OffsetMax = new Vector2(x, 0)).For(Node));

        TweenLifecycle.KillTarget(Arrow);
        Arrow!.AnchoredPosition = new Vector2(ArrowStartX, 0);
        hoverOnTweens.Add(Arrow.AnchoredXTo(ArrowRestX, SweepSeconds).Eased(Ease.OutQuart));
    }

    public override void HoverOff(bool forced = false)
    {
        if (!hoverd) return;
        base.HoverOff();
        GetElement<CanvasGroup>("Out")!.Opacity = 1;
        Light(GetElement<CanvasGroup>("PlateBlink"), false);
        hoverOffTweens.Add(Stretch("Line", 7, LineSeconds));
    }

    public override void OnNavigation(MoveDirection direction)
    {
        base.OnNavigation(direction);
        if (selected) return;
        if (direction == MoveDirection.Up) UserInput.RumbleForUp();
        else if (direction == MoveDirection.Down) UserInput.RumbleForDown();
    }

    /// <summary>Brings the button into its place, also if a killed tween has left it halfway.</summary>
    protected override void OnEnabled()
    {
        ResetVisualState();
        GetElement("Line")!.Rect!.Scale = Vector3.One;
    }

    private Tween Stretch(string label, float from, double seconds)
    {
        var part = GetElement(label)!.Rect!;
        return Tween.Between(from, 1f, seconds, x => part.Scale = new Vector3(x, 1, 1)).Eased(Ease.OutQuart).For(Node);
    }
}
