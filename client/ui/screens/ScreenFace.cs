namespace Corvane3.UI;

/// <summary>The two views that a screen may have.</summary>
public enum ScreenFace
{
    /// <summary>The one that a player meets first, usually a script page.</summary>
    Page,

    /// <summary>The one behind the button in the upper right corner of the page.</summary>
    Classic,
}
