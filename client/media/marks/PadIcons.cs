/*
 * Finds the sign of a pad button for a family of pads, as text through NameOf or as a picture
 * through Make. Both read the same two tables, whose entries must stand in the order of the
 * GamePadButton values, as they are found by position. Words such as "cross" or "views" in the
 * tables are keys, which NameOf turns into characters or words and Sign into strokes; other
 * entries are shown as they stand. NameOf applies the player's swap of confirm and back itself,
 * while Make paints exactly the button it is given.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using Corvane3.UI;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>The signs of pad buttons, as they are printed on the pads of each family.</summary>
internal static class PadIcons
{
    private static readonly SKColor Key = new(0x2A, 0x33, 0x48), Ivory = new(0xF4, 0xEE, 0xDD);
    private static readonly SKColor Green = new(0x7C, 0xD0, 0x7A), Red = new(0xF0, 0x72, 0x6A), Blue = new(0x6E,
        0xAE, 0xF4), Yellow = new(0xF4, 0xCE, 0x62), Pink = new(0xF0, 0x9A, 0xC4);

    /// <summary>The four buttons under the right thumb: south, east, west, north.</summary>
    private static readonly Dictionary<PadFamily, (string Sign, SKColor Color)[]> Thumb = new()
    {
        [PadFamily.Xbox] = [("A", Green), ("B", Red), ("X", Blue), ("Y", Yellow)],
        [PadFamily.Nintendo] = [("B", Ivory), ("A", Ivory), ("Y", Ivory), ("X", Ivory)],
        [PadFamily.PlayStation] = [("cross", Blue), ("circle", Red), ("square", Pink), ("triangle", Green)],
    };

    /// <summary>Those above and between: shoulders, triggers, sticks, select and start.</summary>
    private static readonly Dictionary<PadFamily, string[]> Others = new()
    {
        [PadFamily.Xbox] = ["LB", "RB", "LT", "RT", "L", "R", "views", "lines"],
        [PadFamily.Nintendo] = ["L", "R", "ZL", "ZR", "L", "R", "minus", "plus"],
        [PadFamily.PlayStation] = ["L1", "R1", "L2", "R2", "L", "R", "views", "lines"],
    };

    /// <summary>The button that the player presses for one of the game's: confirm and back may have changed places.</summary>
    public static GamePadButton PressedFor(GamePadButton button) => button switch
    {
        GamePadButton.ButtonSouth when Config.Get(ClientOptions.SwapConfirm) => GamePadButton.ButtonEast,
        GamePadButton.ButtonEast when Config.Get(ClientOptions.SwapConfirm) => GamePadButton.ButtonSouth,
        _ => button,
    };

    /// <summary>The button in a running text. Without a pad it is that of the most common family.</summary>
    public static string NameOf(PadFamily family, GamePadButton button)
    {
        // Swapped before the lookup, so the text names the button the player really presses: with
        // SwapConfirm on, ButtonSouth reads "B" on an Xbox pad.
        button = PressedFor(button);
        // None has no row in either table, and looking it up would throw.
        var known = family == PadFamily.None ? PadFamily.Xbox : family;
        // The thumb buttons are found by their value, the others by their distance from
        // LeftShoulder. A button two after LeftShoulder is "LT", "ZL" or "L2", depending on the
        // family.
        var sign = button <= GamePadButton.ButtonNorth ? Thumb[known][(int)button].Sign : Others[known][button - GamePadButton.LeftShoulder];
        // Only the keys need replacing. The same key can read differently: "views" is "Create" on
        // a PlayStation pad and "View" on an Xbox one.
        return sign switch
        {
            "cross" => "×",
            "circle" => "○",
            "square" => "□",
            "triangle" => "△",
            "minus" => "−",
            "plus" => "+",
            "views" => known == PadFamily.PlayStation ? "Create" : "View",
            "lines" => known == PadFamily.PlayStation ? "Options" : "Menu",
            _ => sign,
        };
    }

    /// <summary>
    /// The family must have a row in both tables. There is no fallback as in NameOf, so None would
    /// throw as soon as the picture is painted.
    /// </summary>
    public static Sprite Make(PadFamily family, GamePadButton button) => Icons.Round($"{family} {button}", canvas =>
    {
        if (button <= GamePadButton.ButtonNorth)
        {
            Disc(canvas, 0.94f);
            var (sign, color) = Thumb[family][(int)button];
            Sign(canvas, sign, color);
            return;
        }
        // Tested before the plates, since a stick would otherwise get one. The smaller disc on top
        // of the larger makes it look like a stick seen from above.
        if (button is GamePadButton.LeftStick or GamePadButton.RightStick)
        {
            Disc(canvas, 0.94f);
            Disc(canvas, 0.66f);
        }
        else Plate(canvas, button >= GamePadButton.Select ? 0.44f : 0.56f);
        // The sign goes on last, over its ground, and also because writing letters leaves the
        // canvas scaled.
        Sign(canvas, Others[family][button - GamePadButton.LeftShoulder], Ivory);
    });

    /// <summary>
    /// The rim is centered on the edge, so a radius of 0.94 reaches 0.965 and stays within the
    /// picture.
    /// </summary>
    private static void Disc(SKCanvas canvas, float radius)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, -radius), new(0, radius),
            [Plates.Blend(Key, SKColors.White, 0.22f), Plates.Blend(Key, SKColors.Black, 0.4f)], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { Shader = shader, IsAntialias = true };
        using var rim = new SKPaint { Color = Plates.Blend(Key, SKColors.White, 0.5f), Style = SKPaintStyle.Stroke, StrokeWidth = 0.05f, IsAntialias = true };
        canvas.DrawCircle(0, 0, radius, fill);
        canvas.DrawCircle(0, 0, radius, rim);
    }

    /// <summary>
    /// The width is fixed and only the height varies. The corners follow the height, 0.336 for a
    /// high of 0.56, so flat and tall plates look alike.
    /// </summary>
    private static void Plate(SKCanvas canvas, float high)
    {
        var box = new SKRect(-0.94f, -high, 0.94f, high);
        using var shader = SKShader.CreateLinearGradient(new(0, -high), new(0, high),
            [Plates.Blend(Key, SKColors.White, 0.22f), Plates.Blend(Key, SKColors.Black, 0.4f)], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { Shader = shader, IsAntialias = true };
        using var rim = new SKPaint { Color = Plates.Blend(Key, SKColors.White, 0.5f), Style = SKPaintStyle.Stroke, StrokeWidth = 0.05f, IsAntialias = true };
        canvas.DrawRoundRect(box, high * 0.6f, high * 0.6f, fill);
        canvas.DrawRoundRect(box, high * 0.6f, high * 0.6f, rim);
    }

    private static void Sign(SKCanvas canvas, string sign, SKColor color)
    {
        // Serves the drawn signs only; letters take just the color.
        using var line = new SKPaint { Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = 0.13f,
            StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
        // A new key in the tables needs a case here and a line in NameOf, or else the key itself
        // is written out as letters.
        switch (sign)
        {
            case "cross":
                canvas.DrawLine(-0.4f, -0.4f, 0.4f, 0.4f, line);
                canvas.DrawLine(-0.4f, 0.4f, 0.4f, -0.4f, line);
                break;
            case "circle": canvas.DrawCircle(0, 0, 0.46f, line); break;
            case "square": canvas.DrawRect(new SKRect(-0.4f, -0.4f, 0.4f, 0.4f), line); break;
            case "triangle":
                using (var path = new SKPathBuilder())
                {
                    path.AddPoly([new(0, -0.52f), new(0.5f, 0.34f), new(-0.5f, 0.34f)], true);
                    using var triangle = path.Detach();
                    canvas.DrawPath(triangle, line);
                }
                break;
            // Both share the level stroke, and plus adds the upright one.
            case "minus" or "plus":
                canvas.DrawLine(-0.26f, 0, 0.26f, 0, line);
                if (sign == "plus") canvas.DrawLine(0, -0.26f, 0, 0.26f, line);
                break;
            case "lines":
                for (var i = -1; i <= 1; i++) canvas.DrawLine(-0.34f, i * 0.2f, 0.34f, i * 0.2f, line);
                break;
            case "views":
                // The two windows overlap by 0.22 by 0.18. The thinner line leaves 0.14 by 0.10 of
                // that open, where the usual 0.13 would leave only 0.09 by 0.05.
                line.StrokeWidth = 0.08f;
                canvas.DrawRect(new SKRect(-0.36f, -0.24f, 0.1f, 0.1f), line);
                canvas.DrawRect(new SKRect(-0.12f, -0.08f, 0.36f, 0.26f), line);
                break;
            default:
                // Letters are laid out in hundredths, so the box of ±100 is the square of ±1. One
                // letter such as "A" gets size 122, two such as "LB" get 84 so as to fit. The
                // scale is not undone, so nothing may be painted after this.
                canvas.Scale(0.01f);
                // Rgba is given shares from 0 to 1 here, hence the division of the color's bytes
                // by 255.
                new FaceText(new(-100, -100, 100, 100), new TextStyle { Font = "Narrow", Bold = true, Size = sign.Length > 1 ? 84 : 122, Wraps = false,
                    Anchor = TextAnchor.MiddleCenter }) { Text = sign,
                        Color = new Rgba(color.Red / 255f, color.Green / 255f, color.Blue / 255f, 1) }.Paint(canvas);
                break;
        }
    }
}
