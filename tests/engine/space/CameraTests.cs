using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Space;

public sealed class CameraTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly Camera camera;

    public CameraTests()
    {
        var node = new Node("Camera", scene.Tree.Root);
        node.Transform.Position = new Vector3(0, 95, -37);
        node.Transform.Angles = new Vector3(70, 0, 0);
        camera = node.Add<Camera>();
        camera.Angle = 32;
    }

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(-20, 18, false)]
    [InlineData(17.2, -9.5, true)]
    public void A_point_of_the_ground_leads_to_the_canvas_and_back(float x, float z, bool isParallel)
    {
        (camera.IsParallel, camera.Height) = (isParallel, 60);
        var point = new Vector3(x, 2, z);
        var unit = scene.Top.Rect!.FromScreen(camera.ToScreen(point))!.Value;
        Near(point, camera.RayAt(scene.Top.Rect!.ToScreen(unit)!.Value).Meet(point, Vector3.UnitY)!.Value);
        Near(point, camera.RayAt(camera.ToScreen(point)!.Value).Meet(point, Vector3.UnitY)!.Value);
    }

    /// <summary>Told by where its right side points.</summary>
    [Theory]
    [InlineData(90, false, 1, 0, 0)]
    [InlineData(90, true, 0, 0.94f, -0.342f)] // seen from the edge
    public void A_figure_faces_the_camera_that_sees_it(float turned, bool keepsTurn, float x, float y, float z)
    {
        new Node("Other", scene.Tree.Root).Add<Camera>().Order = -5;
        scene.Tree.Space.Cameras[0].Mask = 0; // the hindmost one, but it sees nobody
        var ground = new Node("Ground", scene.Tree.Root);
        ground.Transform.Angles = new Vector3(0, turned, 0);
        var figure = new Node("Figure", ground);
        figure.Add<Billboard>().KeepsTurn = keepsTurn;
        scene.Loop.Step();
        Near(new Vector3(x, y, z), Vector3.Transform(Vector3.UnitX, figure.Transform.WorldRotation));
    }

    [Fact]
    public void Right_is_right_far_is_up_and_behind_is_nowhere()
    {
        var middle = camera.ToScreen(Vector3.Zero)!.Value;
        Assert.True(camera.ToScreen(new(5, 0, 0))!.Value.X > middle.X);
        Assert.True(camera.ToScreen(new(0, 0, 5))!.Value.Y > middle.Y);
        Assert.Null(camera.ToScreen(new(0, 200, -50)));
        Assert.Null(new Ray(new(0, 5, 0), Vector3.UnitY).Meet(Vector3.Zero, Vector3.UnitY));
    }

    [Fact]
    public void It_is_on_as_long_as_somebody_uses_it()
    {
        camera.Use();
        camera.Use();
        camera.Release();
        Assert.Same(camera, scene.Tree.Space.MainCamera);
        camera.Release();
        camera.Release();
        Assert.Null(scene.Tree.Space.MainCamera);
        camera.Use();
        Assert.Equal(1, camera.Uses);
        Assert.Same(camera, scene.Tree.Space.MainCamera);
    }

    [Fact]
    public void A_shake_moves_the_view_and_nothing_else()
    {
        var (place, view) = (camera.Transform.WorldPose, camera.View);
        camera.Shake(new Shake(5, 100), 0.4);
        scene.Loop.Advance(0.1);
        Assert.NotEqual(view, camera.View);
        Assert.Equal(place, camera.Transform.WorldPose);
        scene.Loop.Advance(0.5);
        Assert.Equal(view, camera.View);
    }

    [Theory]
    [InlineData(3, 1, 2)]
    [InlineData(-3, -4, -2)]
    [InlineData(0, 5, 0)] // straight up
    public void Looking_at_a_point_turns_the_z_axis_to_it(float x, float y, float z)
    {
        var parent = new Node("turned", scene.Tree.Root);
        parent.Transform.Angles = new Vector3(20, 130, 45);
        var node = new Node("eye", parent);
        node.Transform.WorldPosition = new Vector3(1, 1, 1);
        node.Transform.LookAt(new Vector3(1 + x, 1 + y, 1 + z));
        Near(Vector3.Normalize(new(x, y, z)), Vector3.Transform(Vector3.UnitZ, node.Transform.WorldRotation));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.02f, $"expected {expected}, got {actual}");
}
