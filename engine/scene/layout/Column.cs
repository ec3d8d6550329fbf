namespace Corvane3.Engine.Layout;

/// <summary>Children one below the other, the first on top.</summary>
public sealed class Column : LineGroup
{
    private protected override Axis Direction => Axis.Vertical;
}
