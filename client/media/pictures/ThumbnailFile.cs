using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>The small copy of one picture file. Its name tells of which file, of which moment and how large it is.</summary>
internal sealed class ThumbnailFile(string folder, string source, int maxSize)
{
    public string Source => source;

    public int MaxSize => maxSize;

    internal string FilePath
    {
        get
        {
            var time = FileTime.Of(source).Ticks;
            return Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{PathHash(source)}_{time}_{maxSize}.png"));
        }
    }

    /// <summary>Null if there is no copy. A damaged one goes, and the source is read in its place.</summary>
    public Texture? Read()
    {
        var file = FilePath;
        if (!File.Exists(file)) return null;
        try
        {
            if (Texture.Decode(source, File.ReadAllBytes(file), mipLevels: true) is { } picture) return picture;
            File.Delete(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{file} cannot be used: {failure.Message}");
        }
        return null;
    }

    /// <summary>Takes the place of all copies of what the same file was before. Those of other sizes stay.</summary>
    public void Write(SKBitmap picture)
    {
        try
        {
            var file = FilePath;
            using var encoded = picture.Encode(SKEncodedImageFormat.Png, 100);
            SafeFile.Write(file, encoded.SaveTo); // a stream that failed within the native encoder would end the process
            var moment = Path.GetFileName(file[..file.LastIndexOf('_')]);
            foreach (var old in Directory.EnumerateFiles(folder, PathHash(source) + "_*.png"))
                if (!Path.GetFileName(old).StartsWith(moment, StringComparison.Ordinal)) File.Delete(old);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The small copy of {source} cannot be kept", failure);
        }
    }

    /// <summary>Tells paths apart that differ in nothing but their case, as some systems do.</summary>
    private static string PathHash(string path) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(path)).AsSpan(0, 8));
}
