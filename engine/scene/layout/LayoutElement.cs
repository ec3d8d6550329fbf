/*
 * Holds size wishes for its node and reports them through Measure, where Measurer joins them with
 * those of the other components. A change to a wish or to IgnoresLayout ends in Notify, which
 * marks the layout so that the groups above drop their caches. Ignoring takes another path:
 * LayoutGroup asks Ignores when it collects its items, and leaves the node out.
 */
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>Tells the group above how large this node wants to be, or that it wants no part in it. A size below 0 says nothing.</summary>
public sealed class LayoutElement : Component, IMeasured, IFlat
{
    private bool ignoresLayout;
    /// <summary>
    /// Measurer skips a negative value by itself, not the whole extent. With only a preferred width
    /// of 200 set, beside a group that measures 80 and 300, the node ends up with a minimum of 80
    /// and a preferred width of 200.
    /// </summary>
    private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;

    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set
        {
            if (ignoresLayout == value) return;
            ignoresLayout = value;
            Notify();
        }
    }

    public float MinWidth { get => minWidth; set => Change(ref minWidth, value); }
    public float MinHeight { get => minHeight; set => Change(ref minHeight, value); }
    public float PreferredWidth { get => preferredWidth; set => Change(ref preferredWidth, value); }
    public float PreferredHeight { get => preferredHeight; set => Change(ref preferredHeight, value); }
    public float FlexibleWidth { get => flexibleWidth; set => Change(ref flexibleWidth, value); }
    public float FlexibleHeight { get => flexibleHeight; set => Change(ref flexibleHeight, value); }

    /// <summary>
    /// Starts above the 0 that IMeasured gives by default, so a wish set here beats a group on the
    /// same node even when it is smaller.
    /// </summary>
    public int LayoutPriority { get; set; } = 1;

    public Extent Measure(Axis axis) => axis == Axis.Horizontal
        ? new Extent(minWidth, preferredWidth, flexibleWidth)
        : new Extent(minHeight, preferredHeight, flexibleHeight);

    internal static bool Ignores(Node node) => node.Get<LayoutElement>() is { ignoresLayout: true, Enabled: true };

    protected override void OnEnabled() => Notify();

    protected override void OnDisabled() => Notify();

    private void Change(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Notify();
    }

    /// <summary>
    /// Setters can run before the component has a node, hence the null checks.
    /// </summary>
    private void Notify() => Node?.Rect?.MarkLayout();
}
