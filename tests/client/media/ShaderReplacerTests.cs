using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Tests.Client;

public sealed class ShaderReplacerTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Gleam", "Gleam")]
    [InlineData("", "Picture")]
    public void A_thing_gets_its_shader_and_others_keep_theirs(string named, string expected)
    {
        var shared = new Material("Picture");
        var node = new Node("thing");
        var renderer = node.Add<MeshRenderer>();
        renderer.Material = shared;
        node.Add<ShaderReplacer>().shaderName = named;
        node.SetParent(game.Tree.Root);
        game.Loop.Advance(0.2);
        Assert.Equal((expected, true, "Picture"), (renderer.Material!.Shader, renderer.Enabled, shared.Shader));
    }
}
