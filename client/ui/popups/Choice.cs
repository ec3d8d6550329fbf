namespace Corvane3.UI.Popup;

/// <summary>An entry of a selection popup. The color is "r" (red), "g" (green) or "b" (brass, for actions); anything else is white.</summary>
public readonly record struct Choice(string Text, string Color = "")
{
    /// <summary>Parses "r:text". With more than one colon, only the first part is shown.</summary>
    public static Choice Parse(string entry)
    {
        var parts = entry.Split(':');
        return parts.Length == 2 ? new Choice(parts[1], parts[0]) : new Choice(parts[0]);
    }
}
