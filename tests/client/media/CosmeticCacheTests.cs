using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class CosmeticCacheTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_item_that_cannot_be_loaded_falls_back_alone()
    {
        using var scope = game.Loop.Enter();
        game.Program.AddScreens();
        game.Program.items.Initialize();
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Frame", "0"), "nonsense");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Protector", "0"), "../x");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Protector", "1"), "1070003");

        var loading = Appearance.LoadSettingAssets();
        Assert.True(Appearance.LoadSettingAssets().IsCompleted);
        Assert.False(Appearance.loaded);
        game.Loop.Await(loading);

        Assert.True(Appearance.loaded);
        Assert.All([Appearance.duelFrameMat0, Appearance.replayFrameMat1Tag, Appearance.duelProtector0, Appearance.duelProtector1, Appearance.matForFace],
            Assert.NotNull);
        Assert.All([Appearance.watchFace1Tag, Appearance.defaultFace0], Assert.NotNull);
        Assert.Same(Appearance.replayProtector1Tag, Appearance.duelProtector0);
        Assert.NotSame(Appearance.duelProtector0, Appearance.duelProtector1);
    }
}
