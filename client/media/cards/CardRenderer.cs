using System.Collections.Concurrent;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.Engine.Video;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.Utility;
using SkiaSharp;

namespace Corvane3;

/// <summary>Draws card faces and name strips into its own picture, without a window. Any thread may use one, but one at a time.</summary>
public sealed class CardRenderer : IDisposable
{
    private static readonly ConcurrentDictionary<int, bool> opaqueCache = [];

    private readonly Dictionary<CardStyle, CardBuilder> builders = [];
    private readonly Texture target = RenderTexturePool.Get(FaceMap.Width, FaceMap.Height);
    private VideoPlayer? videoPlayer;
    private IDisposable? steps;
    private int code;

    public CardRenderer() => renderTexture = target;

    /// <summary>The values stand under "CardStyle" in the configuration.</summary>
    public enum CardStyle
    {
        KEL_VES,
        HASTEL_DUEL,
    }

    /// <summary>What the last call has drawn. The next one draws over it. A video card has one to itself.</summary>
    public Texture renderTexture { get; private set; }

    /// <summary>Reads the fonts ahead, so that the first face does not wait for them.</summary>
    public static Task LoadFontsAsync() => Task.Run(() => FontLibrary.Shared.Picture(0));

    /// <param name="isSmall">What is shown small has a large picture and large numbers, whatever language the player reads cards in.</param>
    public static CardStyle GetCardStyleByCode(int code, bool isSmall = false) =>
        isSmall || NeedBlitzformStyle(code) ? CardStyle.HASTEL_DUEL : CardStyle.KEL_VES;

    public static bool NeedBlitzformStyle(int code) =>
        code is >= 120000000 and <= 129999999 || Config.Get(ClientOptions.CardStyle) == nameof(CardStyle.HASTEL_DUEL);

    /// <summary>Whether a card's over-frame art hides the frame; true until that is known.</summary>
    public static bool OverFrameIsOpaque(int code, Texture? overFrame)
    {
        if (opaqueCache.TryGetValue(code, out var known)) return known;
        return overFrame == null || opaqueCache.GetOrAdd(code, overFrame.Name == "Opaque");
    }

    public static void SetOverFrameOpaque(int code, bool opaque) => opaqueCache[code] = opaque;

    /// <summary>Whether the player has put a video there, wants to see it, and has a machine that can read it.</summary>
    public static bool CardHasVideoArt(int code) =>
        Config.Get(ClientOptions.VideoCard) && File.Exists(Tools.GetPlatformPath(VideoOf(code))) && VideoPlayer.IsSupported;

    public static string GetVideoURL(int code) => Tools.GetPlatformFilePath(VideoOf(code));

    public CardBuilder GetCardBuilder(CardStyle style)
    {
        if (!builders.TryGetValue(style, out var builder))
            builders[style] = builder = style == CardStyle.KEL_VES ? new CardBuilderKel() : new CardBuilderBlitzform();
        return builder;
    }

    /// <summary>Draws a card. False for an unknown one, of which nothing is drawn.</summary>
    public bool RenderCard(int code, Texture? art, Texture? overFrame, FaceSize size = FaceSize.Whole)
    {
        if (Prepare(code, size != FaceSize.Whole) is not var (card, language, builder)) return false;
        builder.Size = size;
        builder.SetCard(card, language, art, overFrame);
        renderTexture.Repaint(builder.Paint);
        return true;
    }

    /// <summary>Draws the name alone, white on transparent, at its place on the face. An unknown card has none.</summary>
    public void RenderName(int code)
    {
        renderTexture.Repaint(canvas =>
        {
            if (Prepare(code) is not var (card, language, builder)) return;
            builder.SetCardName(card, language);
            builder.Paint(canvas);
        });
    }

    /// <summary>
    /// Returns the face of a card with its video in the place of its art, or null for cards without one. From then on this renderer
    /// draws nothing else. The video plays while somebody holds the card; an exception tells that it can't be played.
    /// </summary>
    public async Task<Texture?> GetVideoCardAsync(int code, CancellationToken token = default)
    {
        if (!CardHasVideoArt(code)) return null;
        this.code = code;
        var face = await Task.Run(() => RenderCard(code, null, null) ? Texture.FromBitmap($"Card_{code}", target.Pixels.Copy()) : null, token);
        if (face == null) return null;
        renderTexture = face;
        var window = SKRectI.Ceiling(VideoWindow(code), outwards: true);
        videoPlayer = new VideoPlayer(Tools.GetPlatformPath(VideoOf(code)), renderTexture, window, frame =>
        {
            using var canvas = new SKCanvas(frame);
            canvas.DrawSprite(new Sprite(target), SKRect.Create(-window.Left, -window.Top, target.Width, target.Height), SKSamplingOptions.Default);
        });
        await videoPlayer.Prepare(token);
        steps = Frame.Loop.On(FramePhase.LateSteps, PlayVideo);
        return renderTexture;
    }

    public void Dispose()
    {
        steps?.Dispose();
        videoPlayer?.Dispose();
        if (videoPlayer is null) RenderTexturePool.Return(target); // else the last frame may still be painted with it
    }

    private static string VideoOf(int code) => $"{Program.PATH_VIDEO_ART}{code}.mp4";

    private static SKRect VideoWindow(int code) =>
        NeedBlitzformStyle(code) ? FaceMap.SpeedArt : CardsManager.Get(code).HasType(CardType.Pendulum) ? FaceMap.PendulumArt : FaceMap.Art;

    private void PlayVideo()
    {
        if (CardImageLoader.GetCardReferenceCount(code) > 0) videoPlayer!.Advance(Frame.Clock.RealDelta);
    }

    private (Card Card, string Language, CardBuilder Builder)? Prepare(int code, bool isSmall = false)
    {
        if (CardsManager.GetRenderCard(code) is not { Id: not 0 } card) return null;
        var language = card.isPre ? Language.GetPrereleaseConfig() : Language.GetCardConfig();
        return (card, language, GetCardBuilder(GetCardStyleByCode(code, isSmall)));
    }
}
