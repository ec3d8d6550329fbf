using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>A tween of its own node, described in the view: code plays it by its id.</summary>
public sealed class TweenAnimation : Component
{
    public string Id { get; set; } = "";

    public TweenKind Kind { get; set; }

    /// <summary>Where it leads: a scale, an anchored position, degrees, a size or a color. A fade reads the first number.</summary>
    public Vector4 End { get; set; }

    public float Seconds { get; set; } = 0.3f;

    public float Delay { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    /// <summary>How often it plays; below 0 forever.</summary>
    public int Rounds { get; set; } = 1;

    public bool Yoyo { get; set; }

    /// <summary>Runs on the clock that nobody can slow.</summary>
    public bool IsOnRealTime { get; set; }

    /// <summary>Plays whenever the node is shown.</summary>
    public bool PlaysWhenShown { get; set; }

    /// <summary>The tween that was built last.</summary>
    [NotCopied]
    public Tween? Tween { get; private set; }

    /// <summary>Builds the tween anew from how things are, and plays it.</summary>
    public void Restart()
    {
        Kill();
        Tween = Build()?.Delayed(Delay).Eased(Ease).Repeated(Rounds < 0 ? Tween.Forever : Math.Max(1, Rounds), Yoyo);
        if (Tween is not null && IsOnRealTime) Tween.OnRealTime();
    }

    public void Pause() => Tween?.Pause();

    /// <summary>Stops it where it stands.</summary>
    public void Kill()
    {
        Tween?.Kill();
        Tween = null;
    }

    protected override void OnEnabled()
    {
        if (PlaysWhenShown) Restart();
    }

    protected override void OnDisabled() => Kill();

    private Tween? Build() => Kind switch
    {
        TweenKind.Scale => Transform.ScaleTo(new Vector3(End.X, End.Y, End.Z), Seconds),
        TweenKind.Fade => Node.Get<CanvasGroup>() is { } group ? group.FadeTo(End.X, Seconds) : Node.Get<Graphic>()?.FadeTo(End.X, Seconds),
        TweenKind.Move => Rect is { } rect ? rect.AnchoredTo(new Vector2(End.X, End.Y), Seconds) : Transform.MoveTo(new Vector3(End.X, End.Y, End.Z), Seconds),
        TweenKind.Turn => Transform.TurnTo(new Vector3(End.X, End.Y, End.Z), Seconds),
        TweenKind.Size => Rect?.SizeTo(new Vector2(End.X, End.Y), Seconds),
        _ => Node.Get<Graphic>()?.TintTo(new Rgba(End.X, End.Y, End.Z, End.W), Seconds),
    };
}
