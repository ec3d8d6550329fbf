using Corvane3.Engine.Drawing;

namespace Corvane3;

/// <summary>Pictures that the player put into "Picture/DIY".</summary>
internal static class CustomPicture
{
    /// <summary>A PNG file or else a JPEG file of this name. Null if there is neither that can be read.</summary>
    public static async Task<Texture?> LoadAsync(string name)
    {
        foreach (var ending in (string[])[".png", ".jpg"])
        {
            var file = DataFolder.Current.PathOf($"Picture/DIY/{name}{ending}");
            if (File.Exists(file) && await Task.Run(() => Texture.Load(file, mipLevels: true)) is var picture && picture != Texture.Missing) return picture;
        }
        return null;
    }
}
