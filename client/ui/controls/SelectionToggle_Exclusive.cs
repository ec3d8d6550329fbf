namespace Corvane3.UI;

/// <summary>One of several under a parent, of which exactly one is on.</summary>
public class SelectionToggle_Exclusive : SelectionToggle
{
    protected override void OnCreated()
    {
        base.OnCreated();
        exclusiveToggle = true;
        canToggleOffSelf = false;
    }
}
