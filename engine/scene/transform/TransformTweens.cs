using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>Tweens of position, rotation and scale. They end when the transform is destroyed.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform place, Vector3 position, double seconds) =>
        Tween.To(place, static p => p.Position, static (p, value) => p.Position = value, position, seconds);

    public static Tween MoveInWorldTo(this Transform place, Vector3 position, double seconds) =>
        Tween.To(place, static p => p.WorldPosition, static (p, value) => p.WorldPosition = value, position, seconds);

    public static Tween ScaleTo(this Transform place, Vector3 scale, double seconds) =>
        Tween.To(place, static p => p.Scale, static (p, value) => p.Scale = value, scale, seconds);

    public static Tween ScaleTo(this Transform place, float scale, double seconds) => place.ScaleTo(new Vector3(scale), seconds);

    /// <summary>Turns to angles in degrees, the short way round.</summary>
    public static Tween TurnTo(this Transform place, Vector3 angles, double seconds) =>
        Tween.To(place, static p => p.Angles, static (p, value) => p.Angles = value, angles, seconds, Mix.Angles);

    /// <summary>Rotates by relative angles in degrees, which may exceed a full turn.</summary>
    public static Tween TurnBy(this Transform place, Vector3 angles, double seconds)
    {
        var start = Vector3.Zero;
        return Tween.Between(Vector3.Zero, angles, seconds, turned => place.Angles = start + turned)
            .For(place).OnStart(() => start = place.Angles);
    }
}
