using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>Saves card faces as picture files, in the size and format of the settings file.</summary>
public static class CardPictureExport
{
    private const int MaxSide = 4096, JpegQuality = 92;

    /// <summary>Returns the file's path in the data folder, or null if there is no face or it cannot be written.</summary>
    public static async Task<string?> SaveAsync(int code)
    {
        if (await CardImageLoader.LoadCardAsync(code, forceTexture: true, priority: true) is not { } face) return null;
        var isPng = ".png".Equals(Settings.Data.SavedCardFormat, StringComparison.OrdinalIgnoreCase);
        var path = $"{Program.PATH_CARD_PIC}{code}{(isPng ? ".png" : ".jpg")}";
        try
        {
            await Task.Run(() =>
            {
                using var encoded = Resized(face).Pixels.Encode(isPng ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg, JpegQuality);
                SafeFile.Write(DataFolder.Current.PathOf(path), encoded.SaveTo);
            });
            return path;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be written", failure);
            return null;
        }
        finally
        {
            CardImageLoader.ReleaseCard(code);
        }
    }

    private static Texture Resized(Texture face) =>
        Settings.Data.SavedCardSize is [> 0 and <= MaxSide and var width, > 0 and <= MaxSide and var height]
            ? TextureProcessor.Scale(face, width, height)
            : face;
}
