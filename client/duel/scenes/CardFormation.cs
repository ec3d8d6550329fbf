using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>Lays out copies of its first child, an inactive <see cref="SceneCard"/>, in a row or on a ring.</summary>
public sealed class CardFormation : Component
{
    /// <summary>A longer row is squeezed, so that it fits a 4:3 screen.</summary>
    private const float MaxRowLength = 11;

    public enum Layout { Row, Ring }

    public Layout Shape { get; set; }

    /// <summary>The distance between neighbors in a row, or the ring's radius.</summary>
    public float Spread { get; set; }

    /// <summary>Where on the ring the first card stands, in degrees counterclockwise from the right.</summary>
    public float StartAngle { get; set; } = 180;

    public int MaxCards { get; set; }

    public void Show(IReadOnlyList<int> codes)
    {
        var count = Math.Min(codes.Count, MaxCards);
        for (var i = 0; i < count; i++)
        {
            var card = Node.Children[0].Clone(Node);
            card.Transform.Position = PositionOf(i, count) with { Z = -0.01f * i };
            card.Active = true;
            card.Get<SceneCard>()!.Show(codes[i]);
        }
    }

    private Vector3 PositionOf(int index, int count)
    {
        if (Shape == Layout.Row) return new((index - (count - 1) / 2f) * Math.Min(Spread, MaxRowLength / Math.Max(1, count - 1)), 0, 0);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(StartAngle - 360f * index / count));
        return new(cos * Spread, sin * Spread, 0);
    }
}
