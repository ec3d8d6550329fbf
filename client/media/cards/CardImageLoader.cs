using System.Runtime.CompilerServices;
using Corvane3.Engine.Drawing;
using Corvane3.Media;

namespace Corvane3;

/// <summary>
/// Loads the pictures of cards. A face, an art or a close-up must be given back with the matching release; over-frames and names are not counted. Each data
/// folder has its own pictures.
/// </summary>
public static class CardImageLoader
{
    public const int CARD_NAME_HEIGHT = 175;
    public const float DEFAULT_ASPECT = 0.68595827f;

    /// <summary>A picture narrower than this shows a whole card and not its art.</summary>
    public const float CROP_ASPECT_THRESHOLD = 0.85f;

    public const int THUMB_WIDTH = 256;

    private static readonly ConditionalWeakTable<DataFolder, CardPictures> All = [];

    public static int ThumbHeight => (int)MathF.Round(THUMB_WIDTH / DEFAULT_ASPECT);

    /// <summary>Whether the last art was somebody's picture or made for a card that is known.</summary>
    [Contract] public static bool lastCardFoundArt => Pictures.LastCardFoundArt;

    [Contract] public static bool lastCardRenderSucceed => Pictures.LastCardRenderSucceed;

    private static CardPictures Pictures => All.GetValue(DataFolder.Current, _ => new CardPictures());

    public static Task InitializeAsync()
    {
        SystemEvent.OnVideoCardConfigChange -= CheckArtVideoConfig;
        SystemEvent.OnVideoCardConfigChange += CheckArtVideoConfig;
        return CardRenderer.LoadFontsAsync();
    }

    /// <param name="persistent">Keep the face when nobody holds it, as long as there is room.</param>
    /// <param name="forceTexture">A still face, also of a card whose art moves. Moving ones have no thumbnails.</param>
    /// <param name="priority">Do not wait for the crowd.</param>
    public static Task<Texture?> LoadCardAsync(int code, bool persistent = false, CancellationToken token = default,
        bool forceTexture = false, bool thumbnail = false, bool priority = false) =>
        Pictures.LoadCard(code, persistent, forceTexture, SizeOf(thumbnail), priority, token);

    /// <summary>The still face with one more holder if it is there already; never waits.</summary>
    public static Texture? TryAcquireCached(int code, bool thumbnail) => Pictures.TryTakeCard(code, SizeOf(thumbnail));

    public static void ReleaseCard(int code, bool thumbnail = false) => Pictures.ReleaseCard(code, SizeOf(thumbnail));

    /// <summary>A face for the duel table: large enough for a card that is held up, with the numbers on the picture unless a label has them.</summary>
    public static Task<Texture?> LoadTableCardAsync(int code, bool persistent, CancellationToken token, bool isLabeled = false) =>
        Pictures.LoadCard(code, persistent, forceTexture: false, TableSize(isLabeled), priority: isLabeled, token);

    public static Texture? TryAcquireTableCard(int code, bool isLabeled = false) => Pictures.TryTakeCard(code, TableSize(isLabeled));

    public static void ReleaseTableCard(int code, bool isLabeled = false) => Pictures.ReleaseCard(code, TableSize(isLabeled));

    public static int GetCardReferenceCount(int code) => Pictures.CountOf(code);

    public static Task<Texture?> LoadArtAsync(int code, bool persistent = false, CancellationToken token = default, bool priority = false) =>
        Pictures.LoadArt(code, persistent, priority, token);

    public static void ReleaseArt(int code) => Pictures.ReleaseArt(code);

    /// <summary>Loads the figure of a card without its ground, which players add themselves; null for most.</summary>
    public static Task<Texture?> LoadCloseupAsync(int code, CancellationToken token = default) => Pictures.LoadCloseup(code, token);

    public static void ReleaseCloseup(int code) => Pictures.ReleaseCloseup(code);

    public static Task<Texture?> LoadOverFrameAsync(int code, CancellationToken token = default, bool priority = false) => Pictures.LoadOverFrame(code, token);

    [Contract] public static Texture? GetOverFrame(int code) => Pictures.OverFrameOf(code);

    public static Texture LoadCardName(int code) => Pictures.NameOf(code);

    /// <summary>Faces and names are drawn anew from now on, as after a change of language or style.</summary>
    public static void ClearCache() => Pictures.Clear();

    private static FaceSize TableSize(bool isLabeled) => isLabeled ? FaceSize.Labeled : FaceSize.Table;

    private static FaceSize SizeOf(bool thumbnail) => thumbnail ? FaceSize.Thumbnail : FaceSize.Whole;

    /// <summary>Drops the cached videos if the player has switched them off. Whoever shows a card asks for it again, and gets a still face.</summary>
    private static void CheckArtVideoConfig()
    {
        if (!Config.Get(ClientOptions.VideoCard)) Pictures.ClearVideos();
    }
}
