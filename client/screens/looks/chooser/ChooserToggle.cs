namespace Corvane3.UI;

/// <summary>A tab or tile of a <see cref="ChooserUI"/>.</summary>
public abstract class ChooserToggle : SelectionToggle_Exclusive
{
    protected ChooserUI View => Node.GetInParents<ChooserUI>()!;
}
