namespace Corvane3.Engine.Layout;

/// <summary>Children of a flex box that stand in one line.</summary>
internal sealed class FlexLine(List<FlexChild> children)
{
    public IReadOnlyList<FlexChild> Children { get; } = children;

    /// <summary>Fills lines one after another; a child that no longer fits begins the next.</summary>
    public static List<FlexLine> Break(IEnumerable<FlexChild> children, Axis along, float gap, float room)
    {
        var lines = new List<FlexLine>();
        var current = new List<FlexChild>();
        var used = 0f;
        foreach (var child in children)
        {
            var length = child.Outer(along);
            if (current.Count > 0 && used + gap + length > room + 0.01f)
            {
                lines.Add(new FlexLine(current));
                current = [];
            }
            used = current.Count == 0 ? length : used + gap + length;
            current.Add(child);
        }
        if (current.Count > 0) lines.Add(new FlexLine(current));
        return lines;
    }

    public float Length(Axis along, float gap) => Children.Sum(child => child.Outer(along)) + gap * (Children.Count - 1);

    public float Thickness(Axis across) => Children.Max(child => child.Outer(across));

    /// <summary>Shares out what is left or missing. Who meets a bound stops there, and the others share again.</summary>
    public void ShareRoom(Axis along, float gap, float room)
    {
        var i = (int)along;
        foreach (var child in Children) child.Unshared = child.Length[i];
        var grows = room > Length(along, gap);
        foreach (var child in Children) child.IsSettled = Factor(child) <= 0;
        while (Children.Any(child => !child.IsSettled))
        {
            foreach (var child in Children)
                if (!child.IsSettled) child.Length[i] = child.Unshared;
            var spare = room - Length(along, gap);
            var factors = Children.Where(child => !child.IsSettled).Sum(Factor);
            if (grows) factors = MathF.Max(1, factors); // a small factor takes only its part
            var metBound = false;
            foreach (var child in Children.Where(child => !child.IsSettled).ToList())
            {
                var wanted = child.Length[i] + spare * Factor(child) / factors;
                var allowed = child.Bound(along, room, wanted);
                child.Length[i] = allowed;
                if (MathF.Abs(allowed - wanted) < 0.01f) continue;
                child.IsSettled = metBound = true;
            }
            if (!metBound) return;
        }

        float Factor(FlexChild child) => grows ? child.Item?.Grow ?? 0 : (child.Item?.Shrink ?? 1) * child.Unshared;
    }
}
