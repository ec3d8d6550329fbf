using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.Effect;

namespace Corvane3.Tests.Client;

public sealed class ScreenEffectTests : IDisposable
{
    private readonly TestGame game = new();

    public ScreenEffectTests()
    {
        game.Program.AddCameras();
        game.Program.camera_!.Initialize();
    }

    private static CameraManager Cameras => Program.instance.camera_!;

    public void Dispose() => game.Dispose();

    /// <summary>A sprite of 2 by 1 in a view of 16 by 9.</summary>
    [Theory]
    [InlineData(SpriteScaler.FitMode.None, 1, 1)]
    [InlineData(SpriteScaler.FitMode.FitWidth, 8, 1)]
    [InlineData(SpriteScaler.FitMode.FitHeight, 1, 9)]
    [InlineData(SpriteScaler.FitMode.FitWidthHeight, 8, 9)]
    [InlineData(SpriteScaler.FitMode.FitWidthMaintainAspectRatio, 8, 8)]
    [InlineData(SpriteScaler.FitMode.FitHighestResolutionMaintainAspectRatio, 9, 9)]
    [InlineData(SpriteScaler.FitMode.FitLowestResolutionMaintainAspectRatio, 8, 8)]
    public void A_sprite_fits_its_view(SpriteScaler.FitMode mode, float wide, float high)
    {
        var node = new Node("Sprite");
        node.Add<SpriteRenderer>().Sprite = new Sprite(Texture.Paint("wide", 200, 100, _ => { }));
        var scaler = node.Add<SpriteScaler>();
        scaler.fitMode = mode;
        scaler.Apply(16, 9);
        Assert.Equal(new Vector3(wide, high, 1), node.Transform.Scale);
    }

    [Theory]
    [InlineData(false, 1.5f)]
    [InlineData(true, 9.25f)]
    public void An_offset_comes_on_top_of_the_fit(bool scaleYtoZ, float deep)
    {
        var node = new Node("Sprite");
        node.Add<SpriteRenderer>().Sprite = new Sprite(Texture.Paint("wide", 200, 100, _ => { }));
        var scaler = node.Add<SpriteScaler>();
        (scaler.fitMode, scaler.offsetScale, scaler.scaleYtoZ) = (SpriteScaler.FitMode.FitWidthHeight, new Vector3(1, 0.25f, 0.5f), scaleYtoZ);
        scaler.Apply(16, 9);
        Assert.Equal(new Vector3(9, 9.25f, deep), node.Transform.Scale);
    }

    [Fact]
    public void An_overlay_camera_is_on_for_as_long_as_somebody_needs_it()
    {
        var (first, second) = (Effect(), Effect());
        game.Wait(0.1);
        Assert.Equal(2, CameraManager.DuelOverlay2DCount);
        Assert.Equal(GameLayers.Overlay2D, Layers.Name(first.Node.Layer));
        first.Node.Active = false;
        Assert.True(Cameras.cameraDuelOverlay2D.Node.Active);
        second.Node.Destroy();
        game.Wait(0.1);
        Assert.Equal((0, false), (CameraManager.DuelOverlay2DCount, Cameras.cameraDuelOverlay2D.Node.Active));
    }

    [Fact]
    public void An_effect_that_goes_at_once_leaves_no_camera_on()
    {
        Effect().Node.Active = false;
        game.Wait(0.1);
        Assert.False(Cameras.cameraDuelOverlay2D.Node.Active);
    }

    [Fact]
    public void A_background_covers_the_screen_whatever_its_shape()
    {
        Program.instance.background_!.Change(52);
        Assert.Equal((52, "Back0011(Clone)"), (Program.instance.background_.cid, Program.instance.background_.back!.Name));
        foreach (var size in new Vector2[] { new(1920, 1080), new(2560, 1080), new(1024, 768) })
        {
            game.Tree.ScreenSize = size;
            game.Wait(0.2);
            var seen = Cameras.camera2D.SizeAt(50);
            var scale = Program.instance.background_.back!.Transform.Scale;
            Assert.True(19.2f * scale.X >= seen.X - 0.01f && 10.8f * scale.Y >= seen.Y - 0.01f, $"{size}");
        }
    }

    [Fact]
    public void A_background_rests_and_moves_again_as_the_player_changes_the_quality()
    {
        game.Tree.ParticleShare = 0.5f;
        Program.instance.background_!.Change(1);
        var back = Program.instance.background_.back!;
        Node? Part(string name) => back.Children.FirstOrDefault(part => part.Name == name);
        game.Loop.Await(Frame.Until(() => Part("Sparks") is not null));
        game.Wait(1);
        Assert.Equal(1, Part("Shade")!.Get<SpriteRenderer>()!.Tint.A); // it comes up whole before it rests
        Assert.Equal((false, false), Moves());
        game.Tree.ParticleShare = 1;
        Assert.Equal((true, true), Moves());
        game.Tree.ParticleShare = 0.5f;
        game.Wait(1);
        Assert.Equal((false, false), Moves());
        game.Tree.ParticleShare = 1;
        Assert.Equal((true, true), Moves());

        (bool Fog, bool Sparks) Moves()
        {
            var before = Part("Fog 0")!.Transform.Position;
            game.Wait(0.2);
            return (Part("Fog 0")!.Transform.Position != before, Part("Sparks")!.Active);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(8, 8)]
    [InlineData(13, 13)]
    [InlineData(55, 6)]
    [InlineData(59, 10)]
    public void Backgrounds_with_the_players_picture_share_folders(int id, int folder) => Assert.Equal(folder, BackgroundManager.FolderOf(id));

    private ScreenEffect Effect()
    {
        var node = new Node("Effect", game.Tree.Root);
        return node.Add<ScreenEffect>();
    }
}
