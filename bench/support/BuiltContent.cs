using Corvane3.Data;

namespace Corvane3.Bench;

/// <summary>The game's own cards, as the build has made them.</summary>
internal static class BuiltContent
{
    public static DataFolder Load()
    {
        var data = new DataFolder(PathOf("content/data"));
        using var visit = data.Enter();
        Config.Initialize();
        data.GameData.LoadAsync().GetAwaiter().GetResult();
        return data;
    }

    /// <summary>A path within the build folder.</summary>
    public static string PathOf(string path)
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !Directory.Exists(Path.Combine(folder.FullName, "build/content"))) folder = folder.Parent;
        return Path.Combine(folder?.FullName ?? throw new DirectoryNotFoundException("Build the content first."), "build", path);
    }
}
