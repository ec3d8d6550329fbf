using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A bar of three tabs, of which one is selected and takes half the room.</summary>
public sealed class Tabs : Component
{
    public List<Tab> tabs { get; set; } = [];

    /// <summary>Takes the selection from all others.</summary>
    public void Tab(Tab selected)
    {
        foreach (var tab in tabs)
            if (tab != selected) tab.CancelSelect();
    }

    public void AdjustSize()
    {
        foreach (var tab in tabs) tab.AdjustSize();
    }

    protected override void OnFirstFrame() => SystemEvent.OnResolutionChange += AdjustSize;

    protected override void OnDestroyed() => SystemEvent.OnResolutionChange -= AdjustSize;
}
