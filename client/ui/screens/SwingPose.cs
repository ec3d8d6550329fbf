using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The position of a swinging view and its rotation around the y axis, in degrees.</summary>
internal readonly record struct SwingPose(Vector3 Position, float Turn)
{
    public static SwingPose Of(RectTransform place)
    {
        var turn = place.Angles.Y;
        return new SwingPose(place.AnchoredPosition3D, turn > 180 ? turn - 360 : turn);
    }

    public void Give(RectTransform place)
    {
        place.AnchoredPosition3D = Position;
        place.Angles = new Vector3(0, Turn, 0);
    }

    public Tween Lead(RectTransform place, SwingPose end, double seconds)
    {
        var start = this;
        return Tween.Between(0f, 1f, seconds, share => start.Mix(end, share).Give(place));
    }

    private SwingPose Mix(SwingPose end, float share) =>
        new(Vector3.Lerp(Position, end.Position, share), float.Lerp(Turn, end.Turn, share));
}
