namespace Corvane3.Engine.Layout;

/// <summary>Children side by side, the first on the left.</summary>
public sealed class Row : LineGroup
{
    private protected override Axis Direction => Axis.Horizontal;
}
