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
            log.Error(Loc.Text("The input folder does not exist: ") + inputFolder);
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
            log.Error(Loc.Text("The face lies outside of the body: left={0}, bottom={1}, bodySize={2}x{3}", left, bottom, body.Width, body.Height));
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
            log.Warning(name + Loc.Text(": body is missing"));
            return false;
        }
        using SKBitmap? body = SKBitmap.Decode(bodyPath), face = facePath == null ? null : SKBitmap.Decode(facePath);
        if (body == null || (facePath != null && face == null))
        {
            log.Error(Loc.Text("{0}: a picture could not be loaded (body: {1}, face: {2})", name, bodyPath, facePath));
            return false;
        }
        CheckSize(name + ": Body", body, BodySize);
        if (face != null) CheckSize(name + ": Face", face, FaceSize);

        using var picture = face == null ? body.Copy() : MergeImages(body, face);
        using var png = picture?.Encode(SKEncodedImageFormat.Png, 100);
        if (png == null) log.Error(name + Loc.Text(": pictures could not be merged"));
        else SafeFile.Write(output, png.SaveTo);
        return png != null;
    }

    private void CheckSize(string what, SKBitmap picture, int size)
    {
        if (picture.Width != size || picture.Height != size) log.Warning(Loc.Text("{0} is {2}x{3}, not {1}x{1}", what, size, picture.Width, picture.Height));
    }

    private static string? Find(string folder, string file) =>
        Languages.Select(language => Path.Combine(folder, "images", language, file)).FirstOrDefault(File.Exists);

    [GeneratedRegex("^sn([0-9]+)$", RegexOptions.IgnoreCase)]
    private static partial Regex CharacterFolder();
}
