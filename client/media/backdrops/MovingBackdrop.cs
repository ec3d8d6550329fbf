using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>
/// A view over the moor that lives: its sheets follow the pointer, each as far as it is near, fog drifts, the glyphs breathe and
/// sparks rise. It is painted on other threads and comes up over its own sky.
/// </summary>
public sealed class MovingBackdrop : Component
{
    private const float PixelsPerUnit = 100, Reach = 0.5f, SecondsToAppear = 0.7f, SecondsToFollow = 0.3f;

    private readonly List<(BackdropLayer Layer, SpriteRenderer Sheet, double Since)> sheets = [];
    private readonly List<SpriteRenderer> fogs = [];

    /// <summary>Held only so that <see cref="BackdropSheets.Of"/> still knows these sheets while they are seen.</summary>
    private BackdropSheets? painted;

    private SpriteRenderer? shade;
    private Node? sparks;
    private Vector2 looksAt;
    private double since = double.MaxValue;
    private bool hasLand = true, isStill;

    /// <summary>Which view it is; the number of its folder.</summary>
    public string Number { get; set; } = "1";

    /// <summary>Leaves only what moves, over a picture of the player's own.</summary>
    public void HideLand()
    {
        hasLand = false;
        painted = null;
        foreach (var (_, sheet, _) in sheets) sheet.Node.Destroy();
        sheets.Clear();
    }

    protected override void OnCreated()
    {
        painted = BackdropSheets.Of(int.TryParse(Number, out var number) ? number : 1);
        var sky = Node.GetOrAdd<SpriteRenderer>();
        sky.Size = new Vector2(19.2f, 10.8f);
        sky.Sprite ??= new Sprite(Texture.Paint("first sky", 2, 64, canvas => PaintSky(canvas, painted.View)));
        sky.SortingOrder = -1;
        Rise(painted).Forget();
    }

    protected override void OnFrame()
    {
        var (now, isPlain) = (Frame.Clock.RealTime, Node.Tree!.ParticleShare < 1); // the player may change the quality at any time
        if (isStill && isPlain) return;
        isStill = isPlain && now > since + SecondsToAppear; // what stands still costs slow machines nothing
        if (sparks is not null) sparks.Active = !isPlain;
        Follow();
        var time = (float)now;
        var breath = 0.72f + 0.2f * MathF.Sin(time * 0.9f) + 0.08f * MathF.Sin(time * 2.3f + 1);
        var sway = new Vector2(MathF.Sin(time * 0.11f), MathF.Cos(time * 0.083f) * 0.4f) * 0.3f;
        foreach (var (layer, sheet, begun) in sheets)
        {
            var away = (looksAt + sway) * (-Reach * layer.Near);
            sheet.Transform.Position = new Vector3(MiddleOf(layer) + away, 0);
            sheet.Tint = Rgba.White.WithAlpha(ShareOf(now - begun) * (layer.Shines ? breath : 1));
        }
        if (shade is null) return;
        shade.Tint = Rgba.White.WithAlpha(ShareOf(now - since));
        Drift(time, ShareOf(now - since));
    }

    private void Follow()
    {
        var input = Node.Tree!.Events.Input;
        var wish = input.IsPointerInside ? Vector2.Clamp(input.Pointer / Node.Tree.ScreenSize * 2 - Vector2.One, -Vector2.One, Vector2.One) : Vector2.Zero;
        looksAt += (wish - looksAt) * (1 - MathF.Exp(-(float)Frame.Clock.RealDelta / SecondsToFollow));
    }

    /// <summary>Moves the fog. Each bank is twice as long as the view and begins again when its first half has gone by.</summary>
    private void Drift(float time, float appeared)
    {
        for (var i = 0; i < fogs.Count; i++)
        {
            var way = time * (0.12f + i / 2 * 0.1f) % 22;
            fogs[i].Transform.Position = new Vector3(way - 22 + i % 2 * 22, i < 2 ? -2.2f : -3.9f, 0);
            fogs[i].Tint = Rgba.White.WithAlpha(0.5f * appeared);
        }
    }

    /// <summary>Adds the painted sheets, one a frame, since each has to be uploaded to the GPU.</summary>
    private async Task Rise(BackdropSheets painted)
    {
        var pictures = painted.Paint();
        for (var i = 0; i < pictures.Length; i++)
        {
            var picture = await pictures[i];
            if (!this.Alive()) return;
            if (hasLand) AddSheet(painted.Layers[i], picture, i);
            await Frame.Next();
        }
        var fog = await painted.PaintFog();
        if (!this.Alive()) return;
        for (var i = 0; i < 4; i++) fogs.Add(AddSprite($"Fog {i}", fog, new Vector2(22, i < 2 ? 2.2f : 2.8f), i < 2 ? 5 : 9));
        shade = AddShade(painted.View);
        AddSparks(painted.View);
        since = Frame.Clock.RealTime;
    }

    private void AddSheet(BackdropLayer layer, Texture picture, int order)
    {
        var sheet = AddSprite(layer.Name, picture, new Vector2(layer.Bounds.Width, layer.Bounds.Height) / PixelsPerUnit, order * 2);
        if (layer.Shines) sheet.Material = new Material("Picture", "light") { Blend = Blend.Add };
        sheets.Add((layer, sheet, Frame.Clock.RealTime));
    }

    private SpriteRenderer AddSprite(string name, Texture picture, Vector2 size, int order)
    {
        var sprite = new Node(name, Node) { Layer = Node.Layer }.Add<SpriteRenderer>();
        sprite.Sprite = new Sprite(picture);
        sprite.Size = size;
        sprite.SortingOrder = order;
        sprite.Tint = Rgba.Clear;
        return sprite;
    }

    /// <summary>The light falls off towards the edges, most of all on the left, where menus have their words.</summary>
    private SpriteRenderer AddShade(Backdrop view) =>
        // behind the glyphs, which shine all the same
        AddSprite("Shade", Texture.Paint("shade", 96, 54, canvas => BackdropPainter.PaintShade(canvas, view)), new Vector2(19.6f, 11.2f), 7);

    private void AddSparks(Backdrop view)
    {
        sparks = new Node("Sparks", Node) { Layer = Node.Layer, Active = false };
        sparks.Transform.Position = new Vector3(0, -3, 0);
        sparks.Add(new ParticleSystem
        {
            Rate = 7, Life = new(4, 8), Box = new Vector3(19, 3, 0), StartSize = new(0.03f, 0.09f),
            StartColor = Rgba.Parse($"#{view.Light.Glow.Red:X2}{view.Light.Glow.Green:X2}{view.Light.Glow.Blue:X2}"),
            Velocity = new Vector3(0.1f, 0.35f, 0), Noise = 0.4f, NoiseFrequency = 0.3f,
        });
        var picture = sparks.Add<ParticleRenderer>();
        picture.SortingOrder = 11;
        picture.Material = new Material("Picture", "light") { Blend = Blend.Add };
    }

    /// <summary>How much of something is to be seen that came so long ago.</summary>
    private static float ShareOf(double seconds) => Math.Clamp((float)seconds / SecondsToAppear, 0, 1);

    private static Vector2 MiddleOf(BackdropLayer layer) => new Vector2(layer.Bounds.MidX, -layer.Bounds.MidY) / PixelsPerUnit;

    private static void PaintSky(SKCanvas canvas, Backdrop view)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 64),
            [view.Light.Zenith, view.Light.Sky, view.Light.Horizon, view.Light.Ground, view.Light.Ground], [0, 0.35f, 0.62f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
    }
}
