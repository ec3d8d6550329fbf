using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>The ground of a picture in layers, the far ones pale with air, and what stands on it.</summary>
internal static class Lands
{
    public static void Paint(Brush brush, Land land)
    {
        if (land == Land.Deep) Shafts(brush);
        var horizon = land is Land.Sea ? 430 : brush.Dice.Between(375, 430);
        for (var layer = 0; layer < 3; layer++)
        {
            var near = layer / 2f;
            var color = brush.Palette.Horizon.Mix(brush.Palette.Sky, 0.55f).Mix(brush.Palette.Ground, 0.24f + near * 0.56f);
            var level = horizon + layer * (Brush.Size - horizon) * 0.31f;
            if (land is Land.Sea or Land.Deep) Waves(brush, level, color, layer, land);
            else Ridge(brush, land, level, color, layer);
            if (layer == 1) Landmark(brush, land, level, color.Mix(brush.Palette.Ground, 0.3f));
            Mist(brush, level);
        }
    }

    /// <summary>Paints stalks, stones or spray in front of everything.</summary>
    public static void Foreground(Brush brush, Land land)
    {
        var dark = brush.Palette.Ground;
        var dice = brush.Dice;
        brush.Wash(520, Brush.Size, [dark.Fade(0), dark.Fade(0.85f)]);
        if (land is Land.Sea or Land.Deep or Land.Hall) return;
        for (var i = 0; i < 64; i++)
        {
            var x = dice.Between(-10, 650);
            var edge = MathF.Abs(x / 320 - 1);
            var height = (18 + 80 * edge * edge) * dice.Between(0.6f, 1.3f);
            var lean = dice.Between(-16, 16);
            brush.Shape(dark.Mix(brush.Palette.Sky, dice.Between(0, 0.16f)), new(x - 3.2f, 642), new(x + lean, 642 - height), new(x + 3.2f, 642));
        }
    }

    private static void Ridge(Brush brush, Land land, float level, SKColor color, int layer)
    {
        var dice = brush.Dice;
        var (a, b, c) = (dice.Between(0, 6), dice.Between(0, 6), dice.Between(0, 6));
        var steep = land switch { Land.Peaks => 95, Land.Tors => 52, Land.Hall => 0, _ => 30 } * (1 - layer * 0.28f);
        using var path = new SKPathBuilder();
        path.MoveTo(-5, Brush.Size + 5);
        for (var x = -5f; x <= 645; x += 15)
        {
            var rise = MathF.Sin(x / 150 + a) * 0.6f + MathF.Sin(x / 67 + b) * 0.3f;
            if (land == Land.Peaks) rise = MathF.Abs(MathF.Sin(x / 105 + a)) * 1.2f - 0.5f + MathF.Abs(MathF.Sin(x / 41 + b)) * 0.35f;
            if (land == Land.Tors) rise = MathF.Round(rise * 3) / 3 + MathF.Sin(x / 23 + c) * 0.06f;
            path.LineTo(x, level - rise * steep);
        }
        path.LineTo(645, Brush.Size + 5);
        using var hill = path.Detach();
        brush.Fill(hill, SKShader.CreateLinearGradient(new(0, level - steep), new(0, level + 150),
            [color.Mix(brush.Palette.Sun, 0.14f), color.Mix(brush.Palette.Ground, 0.35f)], SKShaderTileMode.Clamp));
    }

    private static void Waves(Brush brush, float level, SKColor color, int layer, Land land)
    {
        var dice = brush.Dice;
        if (land == Land.Deep)
        {
            for (var i = 0; i < 9; i++) Kelp(brush, dice.Between(0, Brush.Size), color, dice.Between(90, 300) - layer * 40);
            return;
        }
        brush.Wash(level, Brush.Size, [color.Mix(brush.Palette.Sky, 0.35f), color]);
        for (var i = 0; i < 26; i++)
        {
            var y = level + MathF.Pow(dice.Next(), 1.6f) * (Brush.Size - level);
            var width = 12 + (y - level) * 0.5f + dice.Between(0, 40);
            var x = i % 2 == 0 ? brush.Sun.X + dice.Between(-70, 70) : dice.Between(0, Brush.Size);
            brush.Line(x - width, y, x + width, y, 1.2f + layer, brush.Palette.Sun.Fade(i % 2 == 0 ? 0.5f : 0.16f));
        }
    }

    private static void Kelp(Brush brush, float x, SKColor color, float height)
    {
        var sway = brush.Dice.Between(-40, 40);
        brush.Once(Curves.Limb([new(x, 650, 9), new(x + sway, 650 - height * 0.5f, 7), new(x - sway * 0.4f, 650 - height, 0)]), color);
    }

    private static void Shafts(Brush brush)
    {
        for (var i = 0; i < 7; i++)
        {
            var x = brush.Dice.Between(-60, 600);
            var width = brush.Dice.Between(14, 60);
            brush.Shape(brush.Palette.Sun.Fade(0.11f), new(x + 90, -10), new(x + 90 + width, -10), new(x - 40 + width * 2.2f, 650), new(x - 60, 650));
        }
    }

    private static void Mist(Brush brush, float level) =>
        brush.Wash(level + 8, level + 95, [brush.Palette.Horizon.Fade(0), brush.Palette.Horizon.Fade(0.26f), brush.Palette.Horizon.Fade(0)]);

    private static void Landmark(Brush brush, Land land, float ground, SKColor color)
    {
        var dice = brush.Dice;
        var left = dice.Luck(0.5f);
        switch (land)
        {
            case Land.Stones:
                for (var i = 0; i < 7; i++)
                {
                    var x = i * 100 + dice.Between(-25, 25);
                    Stone(brush, x, ground + 40, dice.Between(13, 26), dice.Between(60, 150), color, dice.Luck(0.4f));
                }
                break;
            case Land.Village:
                for (var i = 0; i < 6; i++) House(brush, (left ? 20 : 330) + i * 52, ground + 36 + dice.Between(-8, 12), dice.Between(26, 40), color);
                Tower(brush, left ? 565 : 70, ground + 50, dice.Between(170, 240), color);
                break;
            case Land.Wood:
                for (var i = 0; i < 10; i++)
                {
                    var x = i < 5 ? dice.Between(-20, 190) : dice.Between(450, 660);
                    Tree(brush, x, ground + 70, -90 + dice.Between(-7, 7), dice.Between(70, 110), dice.Between(7, 13), color, 5);
                }
                break;
            case Land.Ruin:
                for (var i = 0; i < 4; i++) Arch(brush, i * 190 - 40, ground + 60, dice.Between(120, 230), color);
                break;
            case Land.Hall:
                for (var i = 0; i < 5; i++) Column(brush, i * 150 + 20, color);
                break;
        }
    }

    private static void Stone(Brush brush, float x, float foot, float half, float height, SKColor color, bool awake)
    {
        var lean = brush.Dice.Between(-9, 9);
        brush.Shape(color, new(x - half, foot), new(x - half * 0.8f + lean, foot - height * 0.86f), new(x + lean, foot - height),
            new(x + half * 0.85f + lean, foot - height * 0.8f), new(x + half, foot));
        if (!awake) return;
        brush.Halo(x + lean, foot - height * 0.55f, 46, brush.Palette.Glow.Fade(0.6f));
        Glyphs.Paint(brush, brush.Dice.Below(900), x + lean * 0.6f, foot - height * 0.55f, half * 0.62f, 2.4f, brush.Palette.Glow);
    }

    private static void House(Brush brush, float x, float foot, float half, SKColor color)
    {
        brush.Shape(color, new(x - half, foot + 30), new(x - half, foot - half), new(x, foot - half * 2.1f),
            new(x + half, foot - half), new(x + half, foot + 30));
        if (brush.Dice.Luck(0.3f)) return;
        brush.Halo(x, foot - half * 0.5f, 30, brush.Palette.Glow.Fade(0.5f));
        brush.Shape(brush.Palette.Glow, new(x - 4, foot - half * 0.7f), new(x + 4, foot - half * 0.7f),
            new(x + 4, foot - half * 0.2f), new(x - 4, foot - half * 0.2f));
    }

    private static void Tower(Brush brush, float x, float foot, float height, SKColor color)
    {
        brush.Shape(color, new(x - 27, foot), new(x - 20, foot - height), new(x - 29, foot - height - 8),
            new(x, foot - height - 74), new(x + 29, foot - height - 8), new(x + 20, foot - height), new(x + 27, foot));
        brush.Halo(x, foot - height + 20, 44, brush.Palette.Glow.Fade(0.7f));
        brush.Dot(x, foot - height + 20, 7, brush.Palette.Glow);
    }

    private static void Tree(Brush brush, float x, float y, float turn, float length, float width, SKColor color, int forks)
    {
        var (toX, toY) = (x + MathF.Cos(turn * MathF.PI / 180) * length, y + MathF.Sin(turn * MathF.PI / 180) * length);
        brush.Line(x, y, toX, toY, width, color);
        if (forks == 0) return;
        var dice = brush.Dice;
        Tree(brush, toX, toY, turn - dice.Between(12, 38), length * dice.Between(0.6f, 0.82f), width * 0.66f, color, forks - 1);
        Tree(brush, toX, toY, turn + dice.Between(12, 38), length * dice.Between(0.6f, 0.82f), width * 0.66f, color, forks - 1);
    }

    private static void Arch(Brush brush, float x, float foot, float height, SKColor color)
    {
        using var wall = new SKPathBuilder();
        wall.AddPoly(
            [new(x, foot), new(x, foot - height), new(x + 32, foot - height - 20), new(x + 78, foot - height - 8),
             new(x + 120, foot - height * 0.8f), new(x + 130, foot)], true);
        using var whole = wall.Detach();
        wall.AddRoundRect(SKRect.Create(x + 34, foot - height * 0.74f, 62, height), 31, 31);
        using var gate = wall.Detach();
        brush.Once(whole.Op(gate, SKPathOp.Difference)!, color);
    }

    private static void Column(Brush brush, float x, SKColor color)
    {
        brush.Shape(color, new(x - 20, 640), new(x - 15, 120), new(x - 34, 90), new(x - 34, -5), new(x + 34, -5),
            new(x + 34, 90), new(x + 15, 120), new(x + 20, 640));
        brush.Line(x - 7, 130, x - 9, 640, 4, brush.Palette.Sun.Fade(0.22f));
    }
}
