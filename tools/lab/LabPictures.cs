/*
 * Lays out pictures in a grid of square cells and saves the sheet as PNG.
 */
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Sheets of pictures.</summary>
internal static class LabPictures
{
    /// <summary>Writes square pictures side by side into a PNG file.</summary>
    public static void SaveSheet(IReadOnlyList<Texture> pictures, int columns, int side, string file)
    {
        // Rounds the rows up: 5 pictures in 4 columns with side 100 give 400 by 200 pixels. A
        // single short row narrows the sheet.
        using var sheet = new SKBitmap(Math.Min(columns, pictures.Count) * side, (pictures.Count + columns - 1) / columns * side);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x0F, 0x1A, 0x35));
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        foreach (var (i, picture) in pictures.Index())
            canvas.DrawBitmap(picture.Pixels, SKRect.Create(i % columns * side + 4, i / columns * side + 4, side - 8, side - 8), sampling);
        // Encoding is finished before the file is written.
        using var encoded = sheet.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(file, encoded.SaveTo);
    }
}
