using Corvane3.Data;

namespace Corvane3.Tests.Client;

/// <summary>The cards, decks and texts that the game brings along, loaded once for a test class, without a program around them.</summary>
public sealed class ShippedData : IDisposable
{
    private readonly TestFolder folder = new();

    public ShippedData()
    {
        GameStart.ReadOptions();
        Assert.Null(new PackagedArchives(folder.Data).Install("data"));
        InterString.Initialize();
        folder.Data.GameData.LoadAsync().GetAwaiter().GetResult();
    }

    public IDisposable Enter() => folder.Data.Enter();

    public void Dispose() => folder.Dispose();
}
