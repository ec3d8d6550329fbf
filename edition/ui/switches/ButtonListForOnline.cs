namespace Corvane3.UI;

/// <summary>The list button of an online page.</summary>
public sealed class ButtonListForOnline : ButtonList
{
    public int id { get; set; }
}
