using Corvane3.Engine.Drawing;

namespace Corvane3;

/// <summary>Pictures that the player put into "Picture/DIY".</summary>
internal static class CustomPicture
{
    /// <summary>A PNG file or else a JPEG file of this name. Null if there is neither that can be read.</summary>
    public static async Task<Texture?> LoadAsync(string name) => await Load($"{name}.png") ?? await Load($"{name}.jpg");

    private static Task<Texture?> Load(string file) => TextureManager.LoadPicFromFileAsync(Program.PATH_DIY + file);
}
