using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.UI;
using SkiaSharp;

namespace Corvane3.Tests.Client;

public sealed class VideoCardTests : IDisposable
{
    private const int Code = 4711;
    private readonly TestGame game = new();

    public VideoCardTests()
    {
        TestCards.Load(game.Folder, new Card { Id = Code, Name = "Bell", Type = (int)TestCards.EffectMonster });
        Wait(CardImageLoader.InitializeAsync());
        TestVideo.Make(Film);
    }

    private string Film => game.Folder.PathOf($"Video/Art/{Code}.mp4");

    public void Dispose()
    {
        CardImageLoader.ClearCache();
        game.Dispose();
    }

    [Fact]
    public void A_video_plays_in_the_art_window_while_somebody_holds_the_card()
    {
        var face = Load(persistent: true, thumbnail: true)!;
        Assert.Equal((704, 1024), (face.Width, face.Height));
        var frame = face.Pixels.GetPixel(8, 500);
        Play(() => ArtOf(face) == SKColors.Red);
        Play(() => ArtOf(face) == SKColors.Blue);
        Assert.Equal(frame, face.Pixels.GetPixel(8, 500));

        CardImageLoader.ReleaseCard(Code, thumbnail: true);
        var paused = face.Version;
        game.Wait(1);
        Assert.Equal((0, paused), (CardImageLoader.GetCardReferenceCount(Code), face.Version));
        Assert.Same(face, Load());
        Play(() => face.Version > paused + 2);
    }

    [Fact]
    public void A_broken_video_leaves_the_still_face_and_a_good_one_in_its_place_is_played()
    {
        File.WriteAllText(Film, "This is no film.");
        var still = Load(thumbnail: true)!;
        Assert.Equal(CardImageLoader.THUMB_WIDTH, still.Width);
        CardImageLoader.ReleaseCard(Code, thumbnail: true);
        TestVideo.Make(Film);
        Assert.Equal(704, Load(thumbnail: true)!.Width);
    }

    [Fact]
    public void Who_shows_a_card_follows_the_setting()
    {
        var shown = new Node("Card", game.Stage).Add<CardRawImageHandler>();
        shown.SetCard(Code);
        Wait(() => shown.Refreshed);
        var moving = shown.RawImage.Texture!;
        Assert.Equal(704, moving.Width);

        Switch(false);
        Wait(() => shown.Refreshed);
        Assert.Equal(CardImageLoader.THUMB_WIDTH, shown.RawImage.Texture!.Width);
        var last = moving.Version;
        game.Wait(1);
        Assert.Equal((1, last), (CardImageLoader.GetCardReferenceCount(Code), moving.Version));

        Switch(true);
        Wait(() => shown.Refreshed);
        Assert.Equal(704, shown.RawImage.Texture!.Width);
        shown.Node.DestroyNow();
        Assert.Equal(0, CardImageLoader.GetCardReferenceCount(Code));
    }

    [Fact]
    public void A_card_that_was_never_in_sight_is_given_back_too()
    {
        var hidden = new Node("Card", game.Stage) { Active = false }.Add<CardRawImageHandler>();
        hidden.SetCard(Code);
        Wait(() => hidden.Refreshed);
        Assert.Equal(1, CardImageLoader.GetCardReferenceCount(Code));
        hidden.Node.DestroyNow();
        Assert.Equal(0, CardImageLoader.GetCardReferenceCount(Code));
    }

    [Fact]
    public void A_still_face_that_is_given_back_does_not_stop_the_video()
    {
        var moving = Load(thumbnail: true)!;
        var still = Load(thumbnail: true, forceTexture: true)!;
        Assert.NotSame(moving, still);
        CardImageLoader.ReleaseCard(Code, thumbnail: true);
        var now = moving.Version;
        Play(() => moving.Version > now + 2);
        CardImageLoader.ReleaseCard(Code, thumbnail: true);
        Assert.Equal(0, CardImageLoader.GetCardReferenceCount(Code));
    }

    private static SKColor ArtOf(Texture face)
    {
        var color = face.Pixels.GetPixel(352, 450);
        return color is { Red: > 200, Blue: < 60 } ? SKColors.Red : color is { Red: < 60, Blue: > 200 } ? SKColors.Blue : color;
    }

    private static void Switch(bool on)
    {
        Config.Set(ClientOptions.VideoCard, on);
        SystemEvent.CallVideoCardConfigChangeEvent();
    }

    private Texture? Load(bool persistent = false, bool thumbnail = false, bool forceTexture = false)
    {
        var load = CardImageLoader.LoadCardAsync(Code, persistent, thumbnail: thumbnail, forceTexture: forceTexture);
        Wait(load);
        return load.Result;
    }

    private void Wait(Task task) => Wait(() => task.IsCompleted);

    /// <summary>Waits in frames that take no time, so that the timeout lasts however busy the machine is.</summary>
    private void Wait(Func<bool> condition) => Turn(0, condition);

    private void Play(Func<bool> condition) => Turn(0.02, condition);

    private void Turn(double seconds, Func<bool> condition) => WaitUntil(condition, () => game.Loop.Step(seconds));
}
