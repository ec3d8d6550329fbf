namespace Corvane3.Tests;

/// <summary>The files that the tests were built from.</summary>
public static class Repository
{
    public static readonly string[] Floors = ["loop", "rules", "game", "engine", "ai", "client", "edition", "tools"];

    public static string Root { get; } = FindRoot();

    /// <summary>The text of every C# file of the program, by path.</summary>
    public static IEnumerable<(string Path, string Text)> Sources() =>
        from floor in Floors
        from path in Directory.EnumerateFiles(Path.Combine(Root, floor), "*.cs", SearchOption.AllDirectories)
        select (Path.GetRelativePath(Root, path), File.ReadAllText(path));

    private static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder != null && !File.Exists(Path.Combine(folder.FullName, "Glyphmoor.slnx"))) folder = folder.Parent;
        return folder?.FullName ?? throw new DirectoryNotFoundException("The tests do not run inside the repository.");
    }
}
