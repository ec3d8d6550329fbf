/*
 * Lets SpacePicture sort transparent things, where each criterion decides only if those before it
 * are equal.
 */
using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Space;

/// <summary>A transparent thing with all that decides its place in the drawing order.</summary>
internal readonly record struct TransparentItem(SpaceRenderer Renderer, int Queue, float Distance, SpaceItem? Item) : IComparable<TransparentItem>
{
    public int CompareTo(TransparentItem other)
    {
        var order = SortingLayers.Order(Renderer.SortingLayer).CompareTo(SortingLayers.Order(other.Renderer.SortingLayer));
        if (order == 0) order = Renderer.SortingOrder.CompareTo(other.Renderer.SortingOrder);
        if (order == 0) order = Queue.CompareTo(other.Queue);
        // Compared the other way round, so that the farther comes first: 9 is drawn before 4.
        return order != 0 ? order : other.Distance.CompareTo(Distance);
    }
}
