using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Space;

public sealed class MeshRendererTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly MeshRenderer body;

    public MeshRendererTests()
    {
        body = new Node("body", scene.Tree.Root).Add<MeshRenderer>();
        body.Mesh = Shapes.Slab(new(4), 1, 0.5f);
        body.Materials = [new("Surface", "front"), new("Surface", "rest")];
        body.Overrides.Set(Material.Tint, Rgba.Parse("#FF0000"));
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_clone_shares_the_materials_until_it_wants_its_own()
    {
        var twin = body.Node.Clone(scene.Tree.Root).Get<MeshRenderer>()!;
        Assert.Equal(body.Materials, twin.Materials);
        Assert.Equal(1, twin.Overrides.Values[Material.Tint].X);

        var own = twin.OwnMaterial(Shapes.Edge);
        own.Set("Metal", 1);
        Assert.Same(own, twin.OwnMaterial(Shapes.Edge));
        Assert.Equal(0, body.MaterialOf(Shapes.Edge).GetFloat("Metal"));
        Assert.Same(body.MaterialOf(Shapes.Back), twin.MaterialOf(Shapes.Back));
    }

    [Theory]
    [InlineData("Surface", "Metal", true)]
    [InlineData("Surface", "Tint", true)]
    [InlineData("Surface", "Speed", false)]
    [InlineData("Somebody/Lit/Gold", "Metal", true)] // the nearest family
    [InlineData("Custom/Trail2", "Speed", true)]
    [InlineData("Whatever", "Metal", false)]
    public void Materials_know_the_properties_of_their_shader(string shader, string property, bool expected) =>
        Assert.Equal(expected, new Material(shader).Has(property));
}
