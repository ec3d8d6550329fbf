using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>One link in a chain scene. It is authored on the right, the opponent's side, and mirrored for an own link.</summary>
public sealed class ChainSlot : Component
{
    public Rgba NearColor { get; set; }

    public Rgba FarColor { get; set; }

    public void Show(ChainLink link, int number)
    {
        var isNear = link.Controller == 0;
        var (card, digits) = (Node.GetInChildren<SceneCard>().First(), Node.GetInChildren<SpaceText>().First());
        card.Show(link.Code);
        card.Rim.Tint = isNear ? NearColor : FarColor;
        digits.Text = $"{number}";
        if (!isNear) return;
        foreach (var mirrored in (ReadOnlySpan<Transform>)[Transform, digits.Node.Parent!.Transform]) mirrored.Position *= new Vector3(-1, 1, 1);
    }

    /// <summary>Draws the chain to the link below, if that is on the other side.</summary>
    public void ConnectTo(ChainSlot? below)
    {
        var connector = Node.Find("Connector")!;
        var way = (below?.Transform.Position ?? Transform.Position) - Transform.Position;
        connector.Active = way.X != 0;
        (connector.Transform.Position, connector.Transform.Angles) = (way / 2, new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))));
    }
}
