using Corvane3.Tools.Content;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>The project's own cards and decks, built and loaded once for all tests on them.</summary>
public sealed class ShippedContent : IDisposable
{
    private readonly string target = Directory.CreateTempSubdirectory("glyphmoor-").FullName;

    public ShippedContent()
    {
        var builder = new ContentBuilder(Places.Content, Path.Combine(target, "content"));
        Problems = builder.Build();
        Data = new DataFolder(builder.DataFolder);
        using var visit = Data.Enter();
        Config.Initialize();
        Data.GameData.LoadAsync().GetAwaiter().GetResult();
    }

    public IReadOnlyList<ContentException> Problems { get; }

    public DataFolder Data { get; }

    public void Dispose() => Directory.Delete(target, recursive: true);
}
