using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.StandIn;
using Corvane3.Utility;
using SkiaSharp;

namespace Corvane3.Tests.Client;

public sealed class SceneToolsTests : IDisposable
{
    private readonly TestGame game = new();

    private Node Root => game.Program.container_3D;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_layer_reaches_inactive_nodes_and_activates_them_on_request(bool activate)
    {
        var hidden = new Node("Hidden", Root) { Active = false };
        var leaf = new Node("Leaf", hidden);
        Tools.ChangeLayer(Root, GameLayers.Overlay3D, activate);
        Assert.Equal((GameLayers.Overlay3D, activate), (Layers.Name(leaf.Layer), leaf.ActiveInTree));
    }

    [Fact]
    public void A_render_queue_leaves_the_shared_material_alone()
    {
        var shared = new Material("Surface");
        var queue = shared.Queue;
        var renderer = Root.Add<MeshRenderer>();
        renderer.Material = shared;
        Tools.ChangeMaterialRenderQueue(Root, 3456);
        Assert.Equal((3456, queue), (renderer.Material!.Queue, shared.Queue));
    }

    [Fact]
    public void Particles_play_below_the_nodes_whose_name_matches()
    {
        ParticleSystem[] systems = [Particles(new Node("Inner", new Node("BigSPARKS", Root))), Particles(new Node("Smoke", Root))];
        Tools.PlayParticle(null, "sparks");
        Tools.PlayParticle(Root, "sparks");
        Assert.Equal([true, false], systems.Select(system => system.IsPlaying));
    }

    [Fact]
    public void The_last_director_is_found_and_children_without_one_are_destroyed()
    {
        new Node("First", Root).Add<Director>();
        var last = new Node("Last", Root).Add<Director>();
        new Node("Plain", Root);
        Assert.Same(last, Tools.GetPlayableDirectorInChildren(Root));
        game.Loop.Step();
        Assert.Equal(["First", "Last"], Root.Children.Select(child => child.Name));
    }

    [Fact]
    public void Searches_skip_missing_nodes_and_take_the_first_of_equals()
    {
        Node?[] nodes = [null, At(9), At(2), At(2), At(-2), At(-2)];
        nodes[1]!.DestroyNow();
        Assert.Same(nodes[2], Tools.GetHighestY(nodes));
        Assert.Same(nodes[4], Tools.GetLowestY(nodes));
        Assert.Same(nodes[2], Tools.GetNearest(At(8), nodes));
        Assert.Null(Tools.GetHighestY(nodes[..2]));
    }

    [Fact]
    public void A_download_gives_a_picture_or_null_and_fails_only_when_canceled()
    {
        using var bitmap = new SKBitmap(3, 2);
        var png = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        using var server = new StubServer(async context =>
        {
            var isPicture = context.Request.RawUrl == "/picture" && context.Request.UserAgent!.StartsWith($"Corvane3/{Program.Version} (");
            await context.Response.OutputStream.WriteAsync(isPicture ? png : [1, 2, 3]);
        });
        Assert.Equal(3, Download(server.Address + "picture")?.Width);
        LoggedErrors.Expect($"Image [{server.Address}text]");
        Assert.Null(Download(server.Address + "text"));
        Assert.ThrowsAny<OperationCanceledException>(() => Download(server.Address, new CancellationToken(true)));
    }

    private static Texture? Download(string address, CancellationToken token = default) =>
        Task.Run(() => Tools.DownloadImageAsync(address, token)).GetAwaiter().GetResult();

    private static ParticleSystem Particles(Node node)
    {
        var system = new ParticleSystem { PlaysOnActivation = false };
        node.Add(system);
        return system;
    }

    private Node At(float y)
    {
        var node = new Node("Point", Root);
        node.Transform.Position = new Vector3(0, y, 0);
        return node;
    }
}
