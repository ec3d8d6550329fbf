using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <content>The markers of the card's links in the current chain. They stay where the card was activated.</content>
public sealed partial class CardView
{
    private readonly List<DuelChainSpot> markers = [];

    public void AddChain(int i)
    {
        var node = DuelEffects.Make("ChainSpot", table.Node);
        if (node.Get<DuelChainSpot>() is not { } marker)
        {
            node.Destroy();
            return;
        }
        var pose = PoseAt(card.p);
        var position = pose.Position;
        if (card.p.InLocation(CardLocation.Hand)) position += new Vector3(0, 3, card.p.InMyControl() ? 1 : -2);
        if (card.p.InLocation(CardLocation.Deck | CardLocation.Extra))
            position.Y = PileView.HeightOf(table.Cards.GetLocationCardCount(card.p.location, card.p.controller));
        var earlier = table.Views.SelectMany(view => view.markers).Count(other => IsSameSpot(other.Transform.Position, position));
        marker.Play(i, position, card.p.IsOnField ? pose : null, earlier);
        markers.Add(marker);
    }

    public void ResolveChain(int i) => markers.Find(marker => marker.Number == i)?.OnChainResolveBegin();

    public void RemoveChain(int i)
    {
        if (markers.Find(marker => marker.Number == i) is not { } ended) return;
        markers.Remove(ended);
        ended.OnChainResolveEnd();
    }

    public void RemoveAllChain()
    {
        foreach (var marker in markers.Where(marker => marker.Alive())) marker.OnChainResolveEnd();
        markers.Clear();
    }

    /// <summary>Cards of one pile share their place, whatever its height is.</summary>
    private static bool IsSameSpot(Vector3 one, Vector3 other) => Vector2.Distance(new(one.X, one.Z), new(other.X, other.Z)) < 1;
}
