using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Tests.Client;

public sealed class CardOnRendererTests
{
    private const int Code = 4711;

    [Fact]
    public void Two_things_show_one_face_in_materials_of_their_own_and_give_it_back()
    {
        using var game = new TestGame();
        MeshRenderer[] things = [new Node("left", game.Tree.Root).Add<MeshRenderer>(), new Node("right", game.Tree.Root).Add<MeshRenderer>()];
        game.Loop.Await(Task.WhenAll(things.Select(thing => TextureManager.LoadCardToRendererWithMaterialAsync(thing, Code))));
        Assert.NotNull(things[0].Picture);
        Assert.Same(things[0].Picture, things[1].Picture);
        Assert.NotSame(things[0].Material, things[1].Material); // one may grey without the other
        Assert.Equal(2, CardImageLoader.GetCardReferenceCount(Code));
        foreach (var thing in things) thing.Node.Destroy();
        game.Wait(0.1);
        Assert.Equal(0, CardImageLoader.GetCardReferenceCount(Code));
    }
}
