/*
 * Copies up to four stored properties onto the Grid of the same node, taking the desktop or mobile
 * value of each as the base class asks.
 */
namespace Corvane3.Engine.Layout;

/// <summary>Padding, cells and columns of a grid. A count of 0 leaves the grid its own.</summary>
public sealed class PropertyOverrider_GridLayoutGroup : PropertyOverriderOf<Grid>
{
    public OverrideProperty_RectOffset m_Padding { get; set; } = new();
    public OverrideProperty_Vector2 m_CellSize { get; set; } = new();
    public OverrideProperty_Vector2 m_Spacing { get; set; } = new();
    public OverrideProperty_Int m_ConstraintCount { get; set; } = new();

    protected override void Write(Grid target, bool mobile)
    {
        target.Padding = m_Padding.GetPlatformValue(mobile);
        target.CellSize = m_CellSize.GetPlatformValue(mobile);
        target.Spacing = m_Spacing.GetPlatformValue(mobile);
        // A count of 3 is written; 0 or less fails the pattern, and the grid keeps whatever count
        // it has at that moment.
        if (m_ConstraintCount.GetPlatformValue(mobile) is > 0 and var count) target.LimitCount = count;
    }
}
