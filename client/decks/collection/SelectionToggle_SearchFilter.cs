using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>One choice in the filter popup.</summary>
public sealed class SelectionToggle_SearchFilter : SelectionToggle
{
    public CardFilterEntry group { get; set; }

    public long filterCode { get; set; }
}
