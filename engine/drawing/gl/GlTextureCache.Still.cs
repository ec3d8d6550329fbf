namespace Corvane3.Engine.Drawing;

internal sealed partial class GlTextureCache
{
    /// <summary>Still pictures, whose pixels are only here. So they stay for as long as the texture lives, shown or not.</summary>
    private readonly List<(WeakReference<Texture> Texture, uint Picture)> taken = [];

    /// <summary>Takes the pixels of a still picture over, whole and in a texture of their own.</summary>
    private GlTextureEntry Take(Texture texture)
    {
        var picture = OwnTexture((texture.Id, 0));
        var pixels = texture.Pixels; // held here, since another composer may take them over too
        Upload(picture, new PixelRows(pixels), texture);
        GC.KeepAlive(pixels);
        texture.DropPixels();
        taken.Add((new(texture), picture.Texture));
        lent.Add(texture, picture);
        return picture;
    }

    private void FreeTaken()
    {
        for (var i = taken.Count - 1; i >= 0; i--)
        {
            if (taken[i].Texture.TryGetTarget(out _)) continue;
            gl.DeleteTexture(taken[i].Picture);
            taken.RemoveAt(i);
        }
    }
}
