using System.Collections.Concurrent;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Keeps each frame for as long as faces are painted with it: a collection frees those that nobody holds, 3 MB each.</summary>
internal sealed class FrameCache
{
    /// <summary>How far the metal of a plate reaches beyond it.</summary>
    private const float Rim = 3;

    /// <summary>What is seen in place of the art.</summary>
    private static readonly SKColor ArtTop = new(0x3A, 0x54, 0x94), ArtFoot = new(0x14, 0x22, 0x46);

    private readonly ConcurrentDictionary<(FrameKind, SpecialCards.CardFrameType, CardRenderer.CardStyle, bool), WeakReference<Sprite>> frames = [];
    private readonly ConcurrentDictionary<(CardRenderer.CardStyle, bool, bool), Texture> masks = [];
    private readonly ConcurrentDictionary<(FrameKind, SpecialCards.CardFrameType, CardRenderer.CardStyle, bool), Texture> early = [];

    public Sprite Get(Card card, CardRenderer.CardStyle style) => Get(KeyOf(card, style));

    /// <summary>
    /// A small frame for the time until a face is there. Never waits: the first who asks sees a mere sketch of it until it is
    /// painted beside the main thread.
    /// </summary>
    public Texture GetNow(Card card, CardRenderer.CardStyle style) => early.GetOrAdd(KeyOf(card, style), PaintEarly);

    public Texture GetMask(CardRenderer.CardStyle style, bool pendulum, bool opaque) => masks.GetOrAdd((style, pendulum, opaque), PaintMask);

    /// <summary>Paints the face of an unknown card: a frame, and a question mark.</summary>
    public static void PaintUnknown(SKCanvas canvas)
    {
        new FramePainter(canvas, FrameLook.Of(FrameKind.Token), FrameKind.Token).PaintStandard(false);
        Plates.Fill(canvas, FaceMap.Art, 14, new SKColor(0x1B, 0x2C, 0x55), new SKColor(0x07, 0x0C, 0x1A));
        canvas.Translate(FaceMap.Art.MidX, FaceMap.Art.MidY);
        canvas.Scale(170);
        using var paint = new SKPaint { Color = Plates.Brass, IsAntialias = true };
        Marks.Sign(canvas, Sign.Spell, paint);
    }

    private static (FrameKind, SpecialCards.CardFrameType, CardRenderer.CardStyle, bool) KeyOf(Card card, CardRenderer.CardStyle style) =>
        (KindOf(card), SpecialCards.GetFrameType(card), style, card.HasType(CardType.Pendulum));

    private static FrameKind KindOf(Card card)
    {
        ReadOnlySpan<(CardType Type, FrameKind Kind)> order =
        [
            (CardType.Link, FrameKind.Link), (CardType.Xyz, FrameKind.Xyz), (CardType.Synchro, FrameKind.Synchro), (CardType.Fusion, FrameKind.Fusion),
            (CardType.Spell, FrameKind.Spell), (CardType.Trap, FrameKind.Trap), (CardType.Ritual, FrameKind.Ritual),
            (CardType.Token, FrameKind.Token), (CardType.Normal, FrameKind.Normal),
        ];
        foreach (var (type, kind) in order)
        {
            if (card.HasType(type)) return kind;
        }
        return FrameKind.Effect;
    }

    private Sprite Get((FrameKind, SpecialCards.CardFrameType, CardRenderer.CardStyle, bool) key)
    {
        if (frames.TryGetValue(key, out var known) && known.TryGetTarget(out var kept)) return kept;
        var frame = Make(key);
        frames[key] = new WeakReference<Sprite>(frame);
        return frame;
    }

    private Texture PaintEarly((FrameKind Kind, SpecialCards.CardFrameType, CardRenderer.CardStyle Style, bool) key)
    {
        const int Width = FaceMap.Width / 4, Height = FaceMap.Height / 4;
        var shown = Texture.Paint($"{key.Kind} frame", Width, Height, canvas => Sketch(canvas, key.Kind, key.Style), mipLevels: true);
        Finish(shown, key).Forget();
        return shown;
    }

    private static void Sketch(SKCanvas canvas, FrameKind kind, CardRenderer.CardStyle style)
    {
        var isStandard = style == CardRenderer.CardStyle.KEL_VES;
        var look = FrameLook.Of(kind);
        canvas.Scale(0.25f);
        Plates.Fill(canvas, FaceMap.Card, 28, FramePainter.Edge, FramePainter.Edge);
        Plates.Fill(canvas, SKRect.Inflate(FaceMap.Card, -16, -16), 20, look.Top, look.Foot);
        Plates.Fill(canvas, isStandard ? FaceMap.Art : FaceMap.SpeedArt, 14, ArtTop, ArtFoot);
        Plates.Fill(canvas, isStandard ? FaceMap.TextPlate : FaceMap.SpeedTextPlate, 14, FramePainter.Parchment, FramePainter.ParchmentFoot);
    }

    private async Task Finish(Texture shown, (FrameKind, SpecialCards.CardFrameType, CardRenderer.CardStyle, bool) key)
    {
        var painted = await Task.Run(() => Texture.Paint("", shown.Width, shown.Height, canvas =>
        {
            Plates.Fill(canvas, SKRect.Inflate(new(0, 0, shown.Width, shown.Height), -4, -4), 8, ArtTop, ArtFoot);
            canvas.DrawSprite(Get(key), new SKRect(0, 0, shown.Width, shown.Height));
        }));
        shown.Repaint(canvas => canvas.DrawBitmap(painted.Pixels, 0, 0, SKSamplingOptions.Default));
    }

    private static Sprite Make((FrameKind Kind, SpecialCards.CardFrameType Special, CardRenderer.CardStyle Style, bool Pendulum) key) =>
        new(Texture.Paint($"{key.Kind} frame", FaceMap.Width, FaceMap.Height, canvas =>
        {
            var look = key.Special == SpecialCards.CardFrameType.Normal ? FrameLook.Of(key.Kind) : FrameLook.Of(key.Special);
            var painter = new FramePainter(canvas, look, key.Kind);
            if (key.Style == CardRenderer.CardStyle.KEL_VES) painter.PaintStandard(key.Pendulum);
            else painter.PaintSpeed(key.Pendulum);
        }));

    private static Texture PaintMask((CardRenderer.CardStyle Style, bool Pendulum, bool Opaque) key) =>
        Texture.Paint("text mask", FaceMap.Width, FaceMap.Height, canvas =>
    {
        var standard = key.Style == CardRenderer.CardStyle.KEL_VES;
        List<SKRect> plates = [standard ? FaceMap.TextPlate : FaceMap.SpeedTextPlate];
        if (key.Pendulum)
            plates.AddRange(
                standard
                    ? [FaceMap.PendulumPlate, FaceMap.LeftScale, FaceMap.RightScale]
                    : [FaceMap.SpeedPendulumPlate, FaceMap.SpeedLeftScale, FaceMap.SpeedRightScale]);
        if (!key.Opaque) plates.Add(standard ? FaceMap.NamePlate : FaceMap.SpeedNamePlate);
        foreach (var plate in plates) Plates.Fill(canvas, SKRect.Inflate(plate, Rim, Rim), 15, SKColors.White, SKColors.White);
    });
}
