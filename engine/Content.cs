namespace Corvane3.Engine;

/// <summary>
/// Finds the plain files of the game: views, themes, fonts, shaders. Their folder "content" lies beside the program
/// when it is installed, and above it when it runs from the source tree.
/// </summary>
public static class Content
{
    private static readonly Lazy<string> Found = new(Find);

    public static string Folder => Found.Value;

    /// <summary>The full path of a file or folder in it.</summary>
    public static string PathOf(string relative) => Path.Combine(Folder, relative);

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "fonts"))) return content;
        }
        throw new DirectoryNotFoundException($"The folder \"content\" is neither beside nor above {AppContext.BaseDirectory}.");
    }
}
