using System.Collections.Concurrent;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Where the finish of a rare card lies: on its art, less on the frame, not on what is to be read.</summary>
internal static class CardFinish
{
    private const int Fraction = 4, Width = FaceMap.Width / Fraction, Height = FaceMap.Height / Fraction;

    private static readonly ConcurrentDictionary<(CardRenderer.CardStyle Style, bool Pendulum), Texture> Masks = [];
    private static readonly ConcurrentDictionary<(int Code, CardRenderer.CardStyle Style), Texture> OverFrameMasks = [];

    /// <summary>Returns the mask of a card's finish. Cards whose art leaves its window have masks of their own, since the finish covers that too.</summary>
    public static Task<Texture> MaskOf(Card card, bool isSmall) => Task.Run(async () =>
    {
        var key = (Style: CardRenderer.GetCardStyleByCode(card.Id, isSmall), Pendulum: card.HasType(CardType.Pendulum));
        if (OverFrameMasks.TryGetValue((card.Id, key.Style), out var known)) return known;
        return await CardImageLoader.LoadOverFrameAsync(card.Id) is { } art
            ? OverFrameMasks.GetOrAdd((card.Id, key.Style), own => Paint(own.Code, own.Style, key.Pendulum, art))
            : Masks.GetOrAdd(key, key => Paint(card.Id, key.Style, key.Pendulum, null));
    });

    /// <summary>Forgets the masks, since card faces have another style from now on.</summary>
    public static void ForgetOverFrames() => OverFrameMasks.Clear();

    private static Texture Paint(int code, CardRenderer.CardStyle style, bool pendulum, Texture? overFrame) => Texture.Paint("finish", Width, Height, canvas =>
    {
        canvas.Clear(new SKColor(0x60, 0x60, 0x60));
        canvas.Scale(1f / Fraction);
        using var white = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(style == CardRenderer.CardStyle.HASTEL_DUEL ? FaceMap.SpeedArt : pendulum ? FaceMap.PendulumArt : FaceMap.Art, white);
        if (overFrame is not null)
            Tint(canvas, overFrame is { Width: 512, Height: 1024 } ? TextureProcessor.InvertAlpha(overFrame) : overFrame, SKColors.White); // as faces show it
        Tint(canvas, TextureManager.container.GetDescMask(style, pendulum, code, overFrame), SKColors.Black);
    });

    /// <summary>Lays one color wherever the picture has something.</summary>
    private static void Tint(SKCanvas canvas, Texture picture, SKColor color)
    {
        using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.DrawSprite(new Sprite(picture), FaceMap.Card, SkiaConversions.Smooth, paint);
    }
}
