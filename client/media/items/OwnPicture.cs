using Corvane3.Engine.Drawing;

namespace Corvane3;

/// <summary>Pictures that the player put into "Picture/DIY" himself.</summary>
internal static class OwnPicture
{
    /// <summary>A PNG file or else a JPEG file of this name. None when there is neither, or nobody can read it.</summary>
    public static async Task<Texture?> LoadAsync(string name)
    {
        foreach (var ending in (string[])[".png", ".jpg"])
        {
            var file = DataFolder.Current.PathOf($"Picture/DIY/{name}{ending}");
            if (File.Exists(file)) return await Task.Run(() => Texture.Load(file)) is var picture && picture == Texture.Missing ? null : picture;
        }
        return null;
    }
}
