using System.Collections.Concurrent;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.IO;
using Corvane3.Loop;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>
/// Makes, keeps and hands out every picture that shows a card. Painting, reading and writing happen beside the main
/// thread. See <see cref="CardImageLoader"/> for what is asked of it.
/// </summary>
public sealed class CardPictures
{
    private const int ArtSize = 640, NarrowestCard = 32, FacesAtOnce = 16;

    /// <summary>The largest size of a card on the table. At full size the cache would not hold the faces of one deck.</summary>
    private const int TableWidth = FaceMap.Width * 3 / 4, TableHeight = FaceMap.Height * 3 / 4;

    private const long FaceBytes = 96 << 20, ArtBytes = 32 << 20, CloseupBytes = 32 << 20, OverFrameBytes = 64 << 20;

    private readonly RefCountedPictures faces = new("Card", FaceBytes), arts = new("Art", ArtBytes), closeups = new("Closeup", CloseupBytes),
        overFrames = new("Over-frame", OverFrameBytes);
    private readonly VideoCards videos = new();
    private readonly ConcurrentDictionary<int, WeakReference<Texture>> names = [];
    private readonly ConcurrentDictionary<string, bool> unreadable = [];
    private readonly ConcurrencyLimiter work = new(Math.Min(Environment.ProcessorCount, 3));

    /// <summary>A queue of its own: in the other one, no face of a long list would be drawn until all of its arts were painted.</summary>
    private readonly ConcurrencyLimiter faceWork = new(Math.Clamp(Environment.ProcessorCount / 4, 1, 2));

    /// <summary>Each face holds its art until it is drawn. Without a limit, those of a thousand cards would take 3 GB.</summary>
    private readonly ConcurrencyLimiter begun = new(FacesAtOnce);
    private readonly PictureDiskCache kept = new(DataFolder.Current);
    private readonly FrameThrottle share = new();

    public bool LastCardFoundArt { get; private set; }

    public bool LastCardRenderSucceed { get; private set; }

    public async Task<Texture?> LoadCard(int code, bool persistent, bool forceTexture, FaceSize size, bool priority, CancellationToken token)
    {
        persistent |= ResourceManager.CardHasOverFrame(code);
        var texture = forceTexture || !CardRenderer.CardHasVideoArt(code) ? null : await videos.Take(code, persistent, token);
        texture ??= await faces.Take(KeyOf(code, size), stop => Task.Run(() => MakeFace(code, size, priority, stop), stop), persistent, token);
        try
        {
            await share.Take(texture, token);
            return texture;
        }
        catch when (texture != null)
        {
            ReleaseCard(code, size);
            throw;
        }
    }

    public Texture? TryTakeCard(int code, FaceSize size) => faces.TryTake(KeyOf(code, size));

    /// <summary>Gives back a moving or still face. If both are in use, the still one goes first, since it stays whole where it is shown.</summary>
    public void ReleaseCard(int code, FaceSize size)
    {
        var key = KeyOf(code, size);
        if (!faces.IsLent(key) && videos.IsLent(code)) videos.Release(code);
        else faces.Release(key);
    }

    public int CountOf(int code)
    {
        var still = Enum.GetValues<FaceSize>().Sum(size => faces.Holders(KeyOf(code, size)));
        return still > 0 ? still : videos.Holders(code);
    }

    public Task<Texture?> LoadArt(int code, bool persistent, bool priority, CancellationToken token) =>
        arts.Take(code, stop => Task.Run(() => MakeArt(code, priority, stop), stop), persistent, token);

    public void ReleaseArt(int code) => arts.Release(code);

    public Task<Texture?> LoadCloseup(int code, CancellationToken token) =>
        closeups.Take(code, stop => Task.Run(() => ReadCloseup(code, stop), stop), true, token);

    public void ReleaseCloseup(int code) => closeups.Release(code);

    /// <summary>Loads art that leaves its window, which only players add; null for most cards. Nobody has to give it back.</summary>
    public async Task<Texture?> LoadOverFrame(int code, CancellationToken token)
    {
        if (!ResourceManager.CardHasOverFrame(code)) return null;
        var picture = await overFrames.Take(code, stop => Task.Run(() => ReadOverFrame(code, stop), stop), true, token);
        if (picture != null) overFrames.Release(code);
        return picture;
    }

    /// <summary>The over-frame if it is still there; never loads.</summary>
    public Texture? OverFrameOf(int code)
    {
        var picture = overFrames.TryTake(code);
        if (picture != null) overFrames.Release(code);
        return picture;
    }

    /// <summary>The upper rows of the card with nothing but its name, the same for all who show it at a time.</summary>
    public Texture NameOf(int code)
    {
        if (names.TryGetValue(code, out var known) && known.TryGetTarget(out var shown)) return shown;
        using var renderer = new CardRenderer();
        renderer.RenderName(code);
        var name = Texture.Paint($"CardName_{code}", renderer.renderTexture.Width, CardImageLoader.CARD_NAME_HEIGHT,
            canvas => canvas.DrawBitmap(renderer.renderTexture.Pixels, 0, 0, SKSamplingOptions.Default));
        names[code] = new WeakReference<Texture>(name);
        return name;
    }

    public void Clear()
    {
        foreach (var pictures in (RefCountedPictures[])[faces, arts, closeups, overFrames]) pictures.Clear();
        names.Clear();
        videos.Clear();
    }

    public void ClearVideos() => videos.Clear();

    private static long KeyOf(int code, FaceSize size) => (uint)code | (long)size << 32;

    private async Task<Texture?> MakeFace(int code, FaceSize size, bool priority, CancellationToken token)
    {
        LastCardRenderSucceed = true;
        var card = CardsManager.Get(code, true);
        if (card.Id == 0) return UnknownCard();

        var isKept = size == FaceSize.Thumbnail && !ResourceManager.CardHasPicture(code) && !ResourceManager.CardHasOverFrame(code);
        var (name, madeFrom) = isKept ? FileOf(code) : ("", 0);
        if (name != "" && kept.Load(name, madeFrom) is { } ready) return WithCorners(ready);

        using var turn = await begun.Enter(priority, token);
        var art = await LoadArt(code, false, priority, token);
        try
        {
            if (art == null) Log.Error($"Get null from ArtLoad for Card {card.Id}:");
            var overFrame = await LoadOverFrame(code, token);
            if (overFrame != null) CardRenderer.SetOverFrameOpaque(code, overFrame.Name == "Opaque");
            using (await faceWork.Enter(priority, token))
            {
                using var renderer = new CardRenderer();
                var shown = art ?? TextureManager.container.unknownArt.Texture;
                if (!renderer.RenderCard(code, shown, overFrame, size)) return UnknownCard();
                var drawn = renderer.renderTexture;
                var face = size switch
                {
                    FaceSize.Thumbnail => Reduced(drawn, code),
                    FaceSize.Table or FaceSize.Labeled => Scaled($"TableCard_{code}", drawn.Pixels, TableWidth, TableHeight),
                    _ => Texture.FromBitmap($"Card_{code}", drawn.Pixels.Copy(), mipLevels: true),
                };
                if (name != "" && FileOf(code) == (name, madeFrom)) kept.Save(name, madeFrom, face.Pixels); // the language may have changed meanwhile
                return face;
            }
        }
        finally
        {
            if (art != null) ReleaseArt(code);
        }
    }

    private async Task<Texture?> MakeArt(int code, bool priority, CancellationToken token)
    {
        LastCardFoundArt = true;
        if (await ReadOwn("Art", code, ResourceManager.GetCardIllustAsync, Decode, priority, token) is { } own) return own;
        if (await ReadOwn("Card", code, ResourceManager.GetCardImageAsync, Decode, priority, token) is { } whole)
            return whole.Width >= NarrowestCard && (float)whole.Width / whole.Height < CardImageLoader.CROP_ASPECT_THRESHOLD
                ? ArtCropper.CutOut(whole, code)
                : whole;

        var card = CardsManager.Get(code, true);
        LastCardFoundArt = card.Id != 0;
        if (card.Id == 0)
        {
            Log.Error($"{code} art is null");
            return null;
        }
        card.Id = code; // another print has another picture
        var madeFrom = CardArt.NumberOf(card);
        using (await work.Enter(priority, token))
        {
            if (kept.Load($"Art/{code}", madeFrom) is { } ready) return ready;
            var painted = CardArt.Paint(card, ArtSize);
            kept.Save($"Art/{code}", madeFrom, painted);
            return Texture.FromBitmap($"Art_{code}", painted, mipLevels: true);
        }
    }

    private async Task<Texture?> ReadOverFrame(int code, CancellationToken token)
    {
        var opaque = await ReadOwn("OverFrame", code, ResourceManager.GetCardOverFrameAsync, PixelPicture.Decode, false, token);
        if ((opaque ?? await ReadOwn("OverFrame", code, ResourceManager.GetCardOverFrame2Async, PixelPicture.Decode, false, token)) is not { } pixels)
            return null;
        var picture = pixels.ToTexture(opaque != null ? "Opaque" : "Transparent");
        if (picture.Width > FaceMap.Width) // a face shows no more
            picture = Scaled(picture.Name, picture.Pixels, FaceMap.Width, Math.Max(1, picture.Height * FaceMap.Width / picture.Width), SkiaConversions.Smooth);
        return TextureProcessor.PadBottomToMatchAspect(picture, CardImageLoader.DEFAULT_ASPECT);
    }

    private Task<Texture?> ReadCloseup(int code, CancellationToken token) =>
        ReadOwn("Closeup", code, ResourceManager.GetCardCloseupAsync, DecodeCloseup, false, token);

    /// <summary>Loads the picture that the player has added for the card. One that cannot be read is ignored, and logged once.</summary>
    private async Task<T?> ReadOwn<T>(string kind, int code, Func<int, CancellationToken, Task<byte[]?>> find,
        Func<string, byte[], T?> decode, bool priority, CancellationToken token) where T : class
    {
        var (name, problem) = ($"{kind}_{code}", "it is no picture");
        try
        {
            if (await find(code, token) is not { } file) return null;
            using (await work.Enter(priority, token))
                if (decode(name, file) is { } picture) return picture;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            problem = failure.Message;
        }
        if (unreadable.TryAdd(name, true)) Log.Warn($"The file for {name} is not shown: {problem}");
        return null;
    }

    private static Texture? Decode(string name, byte[] file) => Texture.Decode(name, file, mipLevels: true);

    /// <summary>The table shows a figure no larger than a face, and keeps all that stand on it.</summary>
    private static Texture? DecodeCloseup(string name, byte[] file) => Texture.Decode(name, file, mipLevels: true, maxSide: FaceMap.Height);

    private Texture UnknownCard()
    {
        LastCardRenderSucceed = false;
        return TextureManager.container.unknownCard.Texture;
    }

    /// <summary>Where a thumbnail is kept, and a number for all that it shows.</summary>
    private static (string Name, long MadeFrom) FileOf(int code)
    {
        if (CardsManager.GetRenderCard(code) is not { } card) return ("", 0);
        var style = CardRenderer.GetCardStyleByCode(code, isSmall: true);
        return ($"{style}/{code}",
            PictureDiskCache.NumberOf(string.Join('|', CardBuilder.Version, CardArt.NumberOf(card), Language.GetCardConfig(), Settings.Data.CardRenderPassword,
            card.Name, card.Desc, card.LScale, card.RScale, card.Attack, card.Defense, SpecialCards.IsLevelZeroMonster(card),
            SpecialCards.GetFrameType(card))));
    }

    /// <summary>A clean small copy: halved once, as often as it goes, then brought to its size.</summary>
    private static Texture Reduced(Texture face, int code) =>
        Scaled($"CardThumb_{code}", face.Halved(1), CardImageLoader.THUMB_WIDTH, CardImageLoader.ThumbHeight);

    /// <summary>Cuts the corners off a kept face, since its file has no transparency.</summary>
    private static Texture WithCorners(Texture face) => Texture.Paint(face.Name, face.Width, face.Height, canvas =>
    {
        var scale = (float)face.Width / FaceMap.Width;
        using var outline = Plates.CutCorners(new SKRect(0, 0, face.Width, face.Height), FaceMap.SpeedCut * scale);
        canvas.ClipPath(outline, antialias: true);
        canvas.DrawBitmap(face.Pixels, 0, 0, SKSamplingOptions.Default);
    }, mipLevels: true);

    private static Texture Scaled(string name, SKBitmap picture, int width, int height) => Scaled(name, picture, width, height, new(SKFilterMode.Linear));

    private static Texture Scaled(string name, SKBitmap picture, int width, int height, SKSamplingOptions sampling) =>
        Texture.Paint(name, width, height, canvas => canvas.DrawBitmap(picture, new SKRect(0, 0, width, height), sampling), mipLevels: true);
}
