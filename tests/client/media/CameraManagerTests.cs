using System.Numerics;
using Corvane3.Loop;
using static Corvane3.CameraManager;

namespace Corvane3.Tests.Client;

public sealed class CameraManagerTests : IDisposable
{
    private readonly TestGame game = new();

    public CameraManagerTests()
    {
        game.Program.AddCameras();
        Cameras.Initialize();
    }

    private CameraManager Cameras => game.Program.camera_!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_overlay_is_on_as_long_as_somebody_uses_it()
    {
        var overlay = Cameras.cameraDuelOverlay3D.Node;
        DuelOverlay3DMinus(); // one too many does no harm
        DuelOverlay3DPlus();
        DuelOverlay3DPlus();
        DuelOverlay3DMinus();
        Assert.Equal((1, true, 0), (DuelOverlay3DCount, overlay.Active, DuelOverlay2DCount));
        DuelOverlay3DMinus();
        Assert.False(overlay.Active);
    }

    [Fact]
    public void Table_and_menus_have_cameras_of_their_own()
    {
        Cameras.ShiftTo3D();
        Assert.Equal((true, true, false), (Cameras.cameraMain.Node.Active, Cameras.light.Active, Cameras.camera2D.Node.Active));
        Cameras.ShiftTo2D();
        Assert.Equal((false, false, true), (Cameras.cameraMain.Node.Active, Cameras.light.Active, Cameras.camera2D.Node.Active));
    }

    [Fact]
    public void The_table_goes_dark_and_light_again()
    {
        using var scope = game.Loop.Enter();
        Cameras.BlackInOut(0.2f, 0.2f, 0.4f, 0.2f);
        (double Seconds, float Dark)[] course = [(0.1, 0), (0.6, 0.75f), (0.6, 0)];
        foreach (var (seconds, dark) in course)
        {
            game.Loop.Advance(seconds);
            Assert.Equal(dark, Cameras.cameraMain.Cover.A, 0.01f);
        }
    }

    [Fact]
    public void Notices_dim_only_the_menus_and_a_backdrop_stays_until_it_is_taken_away()
    {
        using var scope = game.Loop.Enter();
        Cameras.UIBlurPlus();
        game.Loop.Advance(1);
        Assert.Equal((0, 0.4f), (Cameras.cameraMain.Cover.A, Cameras.camera2D.Cover.A));

        var green = new Rgba(0, 1, 0);
        Cameras.Backdrop = green;
        Cameras.BlackInOut(0, 0.2f, 0.4f, 0.2f);
        game.Loop.Advance(0.5);
        Assert.Equal(green, Cameras.cameraMain.Cover);
        game.Loop.Advance(1);
        Cameras.Backdrop = null;
        Assert.Equal(0, Cameras.cameraMain.Cover.A);
    }

    [Fact]
    public void The_3D_overlay_can_follow_the_main_camera()
    {
        Cameras.ShiftTo3D();
        Cameras.Duel3DOverlayStickWithMain(true);
        Cameras.cameraMain.Transform.Position = new Vector3(1, 2, 3);
        Assert.Equal((new Vector3(1, 2, 3), true), (Cameras.cameraDuelOverlay3D.Transform.WorldPosition, overlaySticking));
        using (game.Loop.Enter()) Cameras.ShakeCamera(heavy: true);
        game.Loop.Advance(0.1);
        Assert.NotEqual(Vector3.Zero, Cameras.cameraDuelOverlay3D.Shaken);
        Assert.Equal(Cameras.cameraMain.Shaken, Cameras.cameraDuelOverlay3D.Shaken);
        Cameras.Duel3DOverlayStickWithMain(false);
        Assert.Equal(Vector3.Zero, Cameras.cameraDuelOverlay3D.Shaken);
        Assert.Equal((mainCameraDefaultPosition, false), (Cameras.cameraDuelOverlay3D.Transform.WorldPosition, overlaySticking));
    }

    [Theory]
    [InlineData(0.1f, 0.5)]
    [InlineData(4, 0.15)]
    public void A_shake_is_no_longer_in_slow_motion_and_shorter_in_fast_forward(float speed, double seconds)
    {
        using (game.Loop.Enter())
        {
            game.Program.TimeScale = speed;
            Cameras.ShakeCamera(heavy: true);
        }
        game.Loop.Advance(seconds);
        Assert.Equal(Vector3.Zero, Cameras.cameraMain.Shaken);
    }
}
