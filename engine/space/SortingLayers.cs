namespace Corvane3.Engine.Space;

/// <summary>The names of the layers in which transparent things are drawn over each other. The program sets them once, the hindmost first.</summary>
public static class SortingLayers
{
    private static string[] names = [""];

    /// <summary>The layer without a name is that of all who name none.</summary>
    public static IReadOnlyList<string> Names
    {
        get => names;
        set => names = value.Contains("") ? [.. value] : ["", .. value];
    }

    /// <summary>An unknown name counts as none.</summary>
    public static int Order(string name)
    {
        var order = Array.IndexOf(names, name);
        return order >= 0 ? order : Array.IndexOf(names, "");
    }
}
