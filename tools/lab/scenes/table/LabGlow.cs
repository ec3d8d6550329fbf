/*
 * Paints one round white light, held in a static texture that the instances share, and gives it to
 * the sprite renderer on the same node, which must exist by the time the component is created.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Gives the sprite beside it a soft round light to show.</summary>
public sealed class LabGlow : Component
{
    private static readonly Texture Round = Texture.PaintLater("glow", 128, 128, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new(64, 64), 64, [SKColors.White, SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(0)],
            [0, 0.3f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(0, 0, 128, 128, paint);
    });

    protected override void OnCreated() => Node.Get<SpriteRenderer>()!.Sprite = new Sprite(Round);
}
