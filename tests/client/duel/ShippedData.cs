using Corvane3.Data;

namespace Corvane3.Tests.Client;

/// <summary>The cards, decks and texts that the game brings along, loaded once for a test class, without a program around them.</summary>
public sealed class ShippedData : IDisposable
{
    private readonly DataFolder folder = new(Directory.CreateTempSubdirectory("glyphmoor-").FullName);

    public ShippedData()
    {
        using var visit = Enter();
        GameStart.ReadOptions();
        Assert.Null(new PackagedArchives(folder).Install("data"));
        InterString.Initialize();
        folder.GameData.LoadAsync().GetAwaiter().GetResult();
    }

    public IDisposable Enter() => folder.Enter();

    public void Dispose() => Directory.Delete(folder.Root, recursive: true);
}
