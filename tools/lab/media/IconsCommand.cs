using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Draws every sign of the interface into one picture.</summary>
public sealed class IconsCommand : ILabCommand
{
    private const int Columns = 20, Size = 72, Gap = 8;

    public string Name => "icons";

    public string Help => "--out SHEET.png  draws the signs of the interface";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var icons = All(TextureManager.container).Where(icon => icon.Texture.Width == icon.Texture.Height).ToList();
        var rows = (icons.Count + Columns - 1) / Columns;
        Texture.Paint("icons", Columns * (Size + Gap) + Gap, rows * (Size + Gap) + Gap, canvas =>
        {
            canvas.Clear(new SKColor(0x0F, 0x1A, 0x35));
            for (var i = 0; i < icons.Count; i++)
                canvas.DrawSprite(icons[i], SKRect.Create(Gap + i % Columns * (Size + Gap), Gap + i / Columns * (Size + Gap), Size, Size));
        }).SavePng(file);
        return 0;
    }

    private static IEnumerable<Sprite> All(TextureContainer container)
    {
        foreach (var property in typeof(TextureContainer).GetProperties())
        {
            if (property.GetValue(container) is Sprite icon) yield return icon;
            else if (property.GetValue(container) is IEnumerable<Sprite> several) foreach (var one in several) yield return one;
        }
        foreach (var race in Enum.GetValues<CardRace>().Where(race => long.PopCount((long)race) == 1)) yield return container.GetRaceIcon((long)race);
    }
}
