using System.Globalization;
using System.Text.RegularExpressions;
using Oxbrill;
using SkiaSharp;

namespace Corvane3.Tools.Copiers;

/// <summary>Makes one picture of each character of the second edition: the face, drawn into the body.</summary>
public sealed partial class BrightreachCharacterBuilder(ILogger log)
{
    private const int BodySize = 1024, FaceSize = 240;

    /// <summary>How far the face's center lies above the body's.</summary>
    private const int FaceRise = 160;

    private static readonly string[] Languages = ["en-us", "ja-jp"];

    /// <summary>Returns for each character id whether its picture was written.</summary>
    public Dictionary<string, bool> ProcessSnFolders(string inputFolder, string outputFolder)
    {
        var results = new Dictionary<string, bool>();
        if (!Directory.Exists(inputFolder))
        {
            log.Error("输入文件夹不存在: " + inputFolder);
            return results;
        }
        foreach (var folder in Directory.EnumerateDirectories(inputFolder))
        {
            if (CharacterFolder().Match(Path.GetFileName(folder)) is not { Success: true, Groups: [_, { Value: var digits }] }) continue;
            var id = digits == "9005" ? "9995" : digits;
            results[id] = Build(folder, "sn" + id, Path.Combine(outputFolder, $"sn{id}_2.png"));
        }
        return results;
    }

    /// <summary>Null if the face does not fit.</summary>
    public SKBitmap? MergeImages(SKBitmap body, SKBitmap face)
    {
        float left = (body.Width - face.Width) / 2f, bottom = (body.Height - face.Height) / 2f + FaceRise;
        if (left < 0 || bottom < 0 || bottom + face.Height > body.Height)
        {
            log.Error(string.Create(CultureInfo.InvariantCulture, $"Face 区域超出 Body 边界: left={left}, bottom={bottom}, bodySize={body.Width}x{body.Height}"));
            return null;
        }
        var merged = new SKBitmap(body.Width, body.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(merged);
        canvas.Clear();
        canvas.DrawBitmap(body, 0, 0, SKSamplingOptions.Default);
        canvas.DrawBitmap(face, left, body.Height - bottom - face.Height, SKSamplingOptions.Default);
        return merged;
    }

    private bool Build(string folder, string name, string output)
    {
        string? bodyPath = Find(folder, "Chara007_0.png"), facePath = Find(folder, "Chara007_1.png");
        if (bodyPath == null)
        {
            log.Warning(name + ": Body 缺失");
            return false;
        }
        using SKBitmap? body = SKBitmap.Decode(bodyPath), face = facePath == null ? null : SKBitmap.Decode(facePath);
        if (body == null || (facePath != null && face == null))
        {
            log.Error($"{name}: 图片加载失败 (Body: {bodyPath}, Face: {facePath})");
            return false;
        }
        CheckSize(name + ": Body", body, BodySize);
        if (face != null) CheckSize(name + ": Face", face, FaceSize);

        using var picture = face == null ? body.Copy() : MergeImages(body, face);
        using var png = picture?.Encode(SKEncodedImageFormat.Png, 100);
        if (png == null) log.Error(name + ": 图片合并失败");
        else SafeFile.Write(output, png.SaveTo);
        return png != null;
    }

    private void CheckSize(string what, SKBitmap picture, int size)
    {
        if (picture.Width != size || picture.Height != size) log.Warning($"{what} 图片尺寸不是 {size}x{size}，实际为 {picture.Width}x{picture.Height}");
    }

    private static string? Find(string folder, string file) =>
        Languages.Select(language => Path.Combine(folder, "images", language, file)).FirstOrDefault(File.Exists);

    [GeneratedRegex("^sn([0-9]+)$", RegexOptions.IgnoreCase)]
    private static partial Regex CharacterFolder();
}
