namespace Corvane3.Data;

/// <summary>The files that the program brings along, beside its own. They are only read.</summary>
public static class PackagedFiles
{
    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "packaged");

    public static string PathOf(string name) => Path.Combine(Folder, name);
}
