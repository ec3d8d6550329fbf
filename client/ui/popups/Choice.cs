namespace Corvane3.UI.Popup;

/// <summary>One entry of a list to choose from. The color is "r", "g" or "b"; none is white.</summary>
public readonly record struct Choice(string Text, string Color = "")
{
    /// <summary>Reads "r:text". An entry of more parts shows only the first.</summary>
    public static Choice Parse(string entry)
    {
        var parts = entry.Split(':');
        return parts.Length == 2 ? new Choice(parts[1], parts[0]) : new Choice(parts[0]);
    }
}
