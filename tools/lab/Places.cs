namespace Corvane3.Tools.Lab;

/// <summary>Where things lie in the tree that the developer commands run in.</summary>
internal static class Places
{
    public static string Root { get; } = FindRoot();

    public static string Content => Path.Combine(Root, "content");

    public static string BuiltContent => Path.Combine(Root, "build", "content");

    /// <summary>The data folder of scenes in a window. Each flow has its own.</summary>
    public static string LabData => Path.Combine(Root, "build", "lab-data");

    /// <summary>The data folder for the music of recorded flows.</summary>
    public static string LabMusic => Path.Combine(Root, "build", "lab-music");

    private static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (folder != null && !File.Exists(Path.Combine(folder, "Glyphmoor.slnx"))) folder = Path.GetDirectoryName(folder);
        return folder ?? Directory.GetCurrentDirectory();
    }
}
