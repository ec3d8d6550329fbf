namespace Corvane3.Utility;

/// <summary>Gives out its elements lowest first. Equal ones come in no certain order.</summary>
[Contract]
public class PriorityQueue<T>
{
    /// <summary>A heap: no element is lower than its parent, which stands at half its place.</summary>
    private readonly List<T> data = [];
    private readonly IComparer<T> comparer;

    public PriorityQueue(IComparer<T>? comparer = null) => this.comparer = comparer ?? Comparer<T>.Default;

    public PriorityQueue(Comparison<T> comparison) => comparer = Comparer<T>.Create(comparison);

    public int Count => data.Count;

    [Contract] public void Enqueue(T item)
    {
        data.Add(item);
        for (var i = data.Count - 1; i > 0 && IsLower(i, Parent(i)); i = Parent(i)) Swap(i, Parent(i));
    }

    public T Dequeue()
    {
        var lowest = Peek();
        data[0] = data[^1];
        data.RemoveAt(data.Count - 1);
        SiftDown();
        return lowest;
    }

    public T Peek() => data.Count > 0 ? data[0] : throw new InvalidOperationException("Queue is empty");

    [Contract] public bool TryDequeue(out T? item)
    {
        var hasOne = data.Count > 0;
        item = hasOne ? Dequeue() : default;
        return hasOne;
    }

    [Contract] public bool TryPeek(out T? item)
    {
        item = data.Count > 0 ? data[0] : default;
        return data.Count > 0;
    }

    public void Clear() => data.Clear();

    public bool Contains(T item) => data.Contains(item);

    private static int Parent(int index) => (index - 1) / 2;

    private void SiftDown()
    {
        var parent = 0;
        while (parent * 2 + 1 < data.Count)
        {
            var child = parent * 2 + 1;
            if (child + 1 < data.Count && IsLower(child + 1, child)) child++;
            if (!IsLower(child, parent)) return;
            Swap(parent, child);
            parent = child;
        }
    }

    private bool IsLower(int index, int other) => comparer.Compare(data[index], data[other]) < 0;

    private void Swap(int index, int other) => (data[index], data[other]) = (data[other], data[index]);
}
