using Corvane3.Data;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Tests.Client;

public sealed class CardMaterialTests : IDisposable
{
    private const int Rare = 4711;
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Rare_cards_get_a_finish_that_leaves_their_texts_alone()
    {
        using var scope = game.Loop.Enter();
        CardRarity.SetRarity(Rare, CardRarity.Rarity.Gold);
        var (large, small) = (MaterialLoader.GetCardMaterial(Rare, threeD: true), MaterialLoader.GetCardMaterial(Rare, threeD: false, isSmall: true));
        game.Loop.Await(Frame.Until(() => large.GetFloat("HasName") == 1));

        var mask = large.GetTexture("FinishMask")!;
        Assert.True(LightAt(mask, 0.5f, 0.4f) > LightAt(mask, 0.03f, 0.5f)); // the art more than the frame
        Assert.Equal(0, LightAt(mask, 0.5f, 0.85f)); // the text box
        Assert.Equal(3, small.GetFloat("Foil"));
        Assert.Null(small.GetTexture("NameStrip"));
        Assert.Equal(0, MaterialLoader.GetCardMaterial(-1, threeD: true).GetFloat("Foil"));
    }

    private static byte LightAt(Texture mask, float x, float y) => mask.Pixels.GetPixel((int)(mask.Width * x), (int)(mask.Height * y)).Red;
}
