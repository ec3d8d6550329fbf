using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Scene;

public sealed class TransformTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Reparenting_keeps_the_pose_in_the_world_on_request()
    {
        var turned = new Node("turned", scene.Tree.Root);
        turned.Transform.Position = new Vector3(5, 0, 0);
        turned.Transform.Angles = new Vector3(0, 0, 90);
        turned.Transform.Scale = new Vector3(2);
        var node = new Node("node", scene.Tree.Root);
        node.Transform.Position = new Vector3(1, 2, 3);

        node.SetParent(turned, keepWorld: true);
        Near(new Vector3(1, 2, 3), node.Transform.WorldPosition);
        Near(new Vector3(1, 2, 1.5f), node.Transform.Position);
        Near(new Vector3(1), node.Transform.WorldScale);

        node.SetParent(scene.Tree.Root);
        Near(new Vector3(1, 2, 1.5f), node.Transform.WorldPosition);
    }

    [Fact]
    public void A_move_far_above_reaches_every_world_position()
    {
        var top = new Node("top", scene.Tree.Root);
        var leaf = new Node("leaf", new Node("middle", top));
        Near(Vector3.Zero, leaf.Transform.WorldPosition);
        var version = leaf.Transform.Version;
        top.Transform.Position = Vector3.UnitX;
        Near(Vector3.UnitX, leaf.Transform.WorldPosition);
        Assert.NotEqual(version, leaf.Transform.Version);
    }

    [Theory]
    [InlineData(0, 15, 0)]
    [InlineData(30, 290, 120)]
    [InlineData(275, 170, 190)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z) =>
        Near(new Vector3(x, y, z), Euler.FromRotation(Euler.ToRotation(new Vector3(x, y, z))));

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.01f, $"expected {expected}, got {actual}");
}
