using System.Collections;

namespace Corvane3.Engine.Layout;

/// <summary>The canvases of a tree that are shown, from the lowest to the one that covers all others.</summary>
public sealed class CanvasStack : IReadOnlyList<Canvas>
{
    private List<Canvas> canvases = [];

    public int Count => canvases.Count;

    public Canvas this[int index] => canvases[index];

    public IEnumerator<Canvas> GetEnumerator() => canvases.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        Sort();
    }

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>Sorts the canvases. Among equals the one that was shown last is on top. Those in space are behind all others.</summary>
    internal void Sort() => canvases = [.. canvases.OrderByDescending(canvas => canvas.IsInSpace).ThenBy(canvas => canvas.Order)];

    internal void Fit()
    {
        foreach (var canvas in canvases) canvas.Fit();
    }
}
