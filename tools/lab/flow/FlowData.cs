using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>The empty, temporary data folder of one flow. It is the current one until it is disposed.</summary>
internal sealed class FlowData : IDisposable
{
    private static readonly string MadePictures = Path.Combine(Path.GetTempPath(), $"glyphmoor-flow-pictures-{Environment.ProcessId}");
    private readonly string root = Directory.CreateTempSubdirectory("glyphmoor-flow-").FullName;
    private readonly IDisposable scope;

    static FlowData() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        if (Directory.Exists(MadePictures)) Directory.Delete(MadePictures, recursive: true);
    };

    public FlowData() => scope = new DataFolder(root) { MadePictures = MadePictures }.Enter();

    public void Dispose()
    {
        scope.Dispose();
        try
        {
            Directory.Delete(root, recursive: true);
        }
        catch (IOException failure)
        {
            Log.Warn($"{root} cannot be deleted: {failure.Message}"); // a worker may still be writing a card picture
        }
    }
}
