using Corvane3.Engine.Drawing;

namespace Corvane3.UI;

/// <summary>
/// Holds what pages have shown last, so that it is there when the player comes back to them. One store for all pages bounds
/// what they take together.
/// </summary>
internal sealed class RecentPictures
{
    private const long MaxPixels = 12 << 20, MaxPixelsInDuel = 4 << 20;

    private readonly List<Texture> pictures = [];
    private long pixels;

    /// <summary>Adds a picture as the newest, also if it was there before.</summary>
    public void Add(Texture picture)
    {
        if (!pictures.Remove(picture)) pixels += PixelsOf(picture);
        pictures.Add(picture);
        Shrink(MaxPixels);
    }

    /// <summary>Drops older pictures, since a duel needs the memory itself. The newest stay for the screen to which the player returns.</summary>
    public void ShrinkForDuel() => Shrink(MaxPixelsInDuel);

    private void Shrink(long most)
    {
        var old = 0;
        while (pixels > most && old < pictures.Count - 1) pixels -= PixelsOf(pictures[old++]);
        pictures.RemoveRange(0, old);
    }

    private static long PixelsOf(Texture picture) => (long)picture.Width * picture.Height;
}
