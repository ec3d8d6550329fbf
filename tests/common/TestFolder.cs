namespace Corvane3.Tests;

/// <summary>A data folder of the test's own, current until it is disposed, and then gone.</summary>
public sealed class TestFolder : IDisposable
{
    private static readonly string MadePictures = Path.Combine(Path.GetTempPath(), $"glyphmoor-pictures-{Environment.ProcessId}");
    private readonly IDisposable visit;

    static TestFolder() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        if (Directory.Exists(MadePictures)) Directory.Delete(MadePictures, recursive: true);
    };

    public TestFolder()
    {
        var root = Directory.CreateTempSubdirectory("glyphmoor-").FullName;
        Data = new DataFolder(root) { MadePictures = MadePictures, TrustFile = Path.Combine(root, "trust.json") };
        visit = Data.Enter();
    }

    public DataFolder Data { get; }

    public string PathOf(string relativePath) => Data.PathOf(relativePath);

    public string Read(string relativePath) => File.ReadAllText(PathOf(relativePath));

    public void Write(string relativePath, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(relativePath))!);
        File.WriteAllText(PathOf(relativePath), text);
    }

    public void Dispose()
    {
        visit.Dispose();
        LoggedErrors.End(Data.Root);
        WaitUntil(TryDelete);
    }

    /// <summary>Workers of a game that has just ended may still be writing here.</summary>
    private bool TryDelete()
    {
        try
        {
            Directory.Delete(Data.Root, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return !Directory.Exists(Data.Root);
        }
    }
}
