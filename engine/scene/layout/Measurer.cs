namespace Corvane3.Engine.Layout;

/// <summary>Joins what the components of a node say about its size.</summary>
public static class Measurer
{
    /// <summary>The joined opinion; 0 where nobody has one.</summary>
    public static Extent Measure(RectTransform rect, Axis axis)
    {
        var best = new Extent(0, 0, 0);
        int minRank = int.MinValue, preferredRank = int.MinValue, flexibleRank = int.MinValue;
        foreach (var component in rect.Node.Components)
        {
            if (component is not IMeasured measured || !component.IsActive) continue;
            var said = measured.Measure(axis);
            var rank = measured.LayoutPriority;
            best = new Extent(
                Join(best.Min, ref minRank, said.Min, rank),
                Join(best.Preferred, ref preferredRank, said.Preferred, rank),
                Join(best.Flexible, ref flexibleRank, said.Flexible, rank));
        }
        return best with { Preferred = MathF.Max(best.Min, best.Preferred) };
    }

    /// <summary>The length that the node has or, when it fits itself to its content, is going to have.</summary>
    public static float OwnLength(RectTransform rect, Axis axis) =>
        rect.Fitter?.Length(axis) ?? rect.Size[(int)axis];

    private static float Join(float best, ref int bestRank, float said, int rank)
    {
        if (said < 0 || rank < bestRank) return best;
        if (rank == bestRank) return MathF.Max(best, said);
        bestRank = rank;
        return said;
    }
}
