using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>
/// Pictures that were made once and are kept in the data folder. Each file begins with a number for what the picture was
/// made from, so that one that is out of date is made anew.
/// </summary>
internal sealed class PictureDiskCache(DataFolder folder)
{
    private const int Quality = 88;

    private bool cannotWrite;

    /// <summary>A number for everything that a picture depends on.</summary>
    public static long NumberOf(string everything) => BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(everything)));

    public Texture? Load(string name, long madeFrom)
    {
        var path = PathOf(name);
        if (!File.Exists(path)) return null;
        try
        {
            var bytes = File.ReadAllBytes(path);
            return bytes.Length > 8 && BinaryPrimitives.ReadInt64LittleEndian(bytes) == madeFrom
                ? Texture.Decode(name, bytes.AsSpan(8), mipLevels: true)
                : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return null;
        }
    }

    public void Save(string name, long madeFrom, SKBitmap picture)
    {
        if (cannotWrite || Frame.Ending.IsCancellationRequested) return;
        try
        {
            using var encoded = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
            var bytes = new byte[8 + encoded.Size];
            BinaryPrimitives.WriteInt64LittleEndian(bytes, madeFrom);
            encoded.AsSpan().CopyTo(bytes.AsSpan(8));
            SafeFile.Write(PathOf(name), file => file.Write(bytes));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            cannotWrite = true; // once is enough to know
            Log.Warn($"Pictures are not kept: {failure.Message}");
        }
    }

    private string PathOf(string name) => folder.PathOf($"{folder.MadePictures}/{name}");
}
