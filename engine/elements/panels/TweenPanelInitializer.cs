using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>How a part of a <see cref="TweenPanelManager"/> looks before its animations begin. A canvas group stands beside it.</summary>
public sealed class TweenPanelInitializer : Component, IFlat
{
    public Vector3 showScale { get; set; } = Vector3.One;
    public Vector3 hideScale { get; set; }
    public float showAlpha { get; set; } = 1;
    public float hideAlpha { get; set; }

    internal void TakeHiddenLook()
    {
        SetScale(hideScale);
        SetAlpha(hideAlpha);
    }

    /// <summary>Plays the animations with this id from the shown or the hidden look on.</summary>
    internal void Play(string id, bool fromHidden)
    {
        foreach (var animation in Animations().Where(animation => animation.Id == id).ToList())
        {
            if (animation.Kind == TweenKind.Scale) SetScale(fromHidden ? hideScale : showScale);
            if (animation.Kind == TweenKind.Fade) SetAlpha(fromHidden ? hideAlpha : showAlpha);
            animation.Restart();
        }
    }

    internal void Stop()
    {
        foreach (var animation in Animations()) animation.Kill();
    }

    private IEnumerable<TweenAnimation> Animations() => Node.Components.OfType<TweenAnimation>();

    private void SetScale(Vector3 scale) => Transform.Scale = scale;

    private void SetAlpha(float alpha)
    {
        if (Node.Get<CanvasGroup>() is { } group) group.Opacity = alpha;
    }
}
