namespace Corvane3.Engine.Layout;

/// <summary>A component that has an opinion on the size of its node.</summary>
public interface IMeasured
{
    /// <summary>The opinions with the highest priority count; among equals the larger size.</summary>
    int LayoutPriority => 0;

    /// <summary>When heights are asked for, the widths are settled.</summary>
    Extent Measure(Axis axis);
}
