using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Kestrel.Legends;

namespace Corvane3.Tests.Client;

public sealed class WorldMapTests
{
    private static readonly Vector2 Screen = new(1920, 1080);

    [Theory]
    [InlineData(16f / 9, 5)]
    [InlineData(1, 5)]
    [InlineData(4, 2.5f)]
    public void The_view_never_leaves_the_plane(float aspect, float maxSize)
    {
        var (view, random) = (WideMap(aspect), new Random(1));
        Assert.Equal(maxSize, view.Size);
        for (var frame = 0; frame < 2000; frame++)
        {
            view.ZoomAtScreen(MathF.Pow(2, random.Next(-2, 3)), Screen * random.NextSingle(), Screen);
            view.PanByScreen(new Vector2(random.Next(-900, 900), random.Next(-900, 900)), Screen.Y);
            view.Step(0.016f, 12);
            Assert.True(view.IsInside(view.Center, view.Size) && view.Size >= 0.625f);
        }
    }

    [Fact]
    public void A_zoom_keeps_its_focus_under_the_pointer_and_moves_nothing_at_its_limit()
    {
        var (view, pixel) = (WideMap(16f / 9), new Vector2(1400, 300));
        var focus = view.ScreenToWorld(pixel, Screen);
        for (var notch = 0; notch < 30; notch++) view.ZoomAtScreen(0.85f, pixel, Screen);
        view.Step(10, 12);
        Assert.Equal(view.MinSize, view.Size);
        Assert.InRange(Vector2.Distance(focus, view.ScreenToWorld(pixel, Screen)), 0, 0.001f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 6.88f)]
    [InlineData(8, 7)]
    [InlineData(-9, -8)]
    public void A_name_at_the_edge_stays_whole_until_its_place_leaves(float place, float name) =>
        Assert.Equal(name, WideMap(1.6f).InSight(place, width: 2), 3);

    [Theory]
    [InlineData(1, 0.85)]
    [InlineData(120, 0.85)]
    [InlineData(600, 0.614)]
    [InlineData(-1, 1.176)]
    public void The_wheel_zooms_by_notches(float wheel, double factor) =>
        Assert.Equal(factor, new LegendsMapInput().Read(new InputSnapshot { Wheel = new(0, wheel) }).ZoomFactor, 3);

    [Fact]
    public void A_pinch_becomes_a_drag_without_a_jump_and_a_touch_on_a_control_moves_nothing()
    {
        var input = new LegendsMapInput { IsPointerBlocked = pixel => pixel.X < 50 };
        Assert.Equal((0, 1), Touch(100, 200));
        Assert.Equal((50, 0.5f), Touch(100, 300));
        Assert.Equal((0, 1), Touch(100));
        Assert.Equal((-80, 1), Touch(20));
        Touch();
        Touch(20);
        Assert.Equal((0, 1), Touch(400));

        (float Drag, float Zoom) Touch(params float[] fingers)
        {
            var frame = input.Read(new InputSnapshot { Touches = [.. fingers.Select((x, id) => new TouchPoint(id, new(x, 0), true))] });
            return (frame.DragDeltaPx.X, frame.ZoomFactor);
        }
    }

    [Fact]
    public void The_screen_pans_but_not_from_a_button_and_takes_its_camera_away_when_left()
    {
        using var game = new StartedGame();
        game.Start();
        var screen = game.Program.duelLegends;
        Nav.ToDuelLegends();
        WaitUntil(() => screen.rig is { InputEnabled: true } && screen.servantUI!.IsPageReady, game.Step);
        game.Wait(1);
        var rig = screen.rig!;
        rig.View.Restore(Vector2.Zero, 1);
        var back = screen.servantUI!.Node.GetInChildren<Control>().Single().Node.Rect!;

        Drag(back.ToScreen(back.Area.Center)!.Value);
        Assert.Equal(Vector2.Zero, rig.View.Center);
        Drag(new Vector2(400, 400));
        Assert.True(rig.View.Center is { X: < 0, Y: > 0 });
        var center = rig.View.TargetCenter;
        Assert.True(rig.MapCamera.IsActive);

        game.Press(Key.Escape);
        game.Wait(1);
        Assert.False(rig.MapCamera.IsActive);
        screen.LetGoOfPicture(); // as for a duel
        Assert.Null(rig.Plane.Sprite);
        Nav.ToDuelLegends();
        WaitUntil(() => rig.Plane.Sprite is not null, game.Step);
        game.Wait(1);
        Assert.Equal((true, center), (rig.MapCamera.IsActive, rig.View.TargetCenter));

        void Drag(Vector2 from)
        {
            game.User.MovePointer(from);
            game.User.SetMouse(MouseButton.Left, true);
            game.Step();
            game.User.MovePointer(from + new Vector2(300, -200));
            game.Step();
            game.User.SetMouse(MouseButton.Left, false);
            game.Wait(1);
        }
    }

    private static LegendsMapCamera WideMap(float aspect)
    {
        var view = new LegendsMapCamera();
        view.SetPlane(20, 10);
        view.SetAspect(aspect);
        view.Reset();
        return view;
    }
}
