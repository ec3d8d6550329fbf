using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>Shows the art of a card without its frame.</summary>
public sealed class ArtRawImageHandler : CardPictureHolder
{
    private int shown;

    public void SetArt(int code)
    {
        if (code == shown) return;
        Forget();
        shown = code;
        RawImage.Texture = TextureManager.container.unknownArt.Texture; // not a white square, nor the art of a recycled row
        Borrow(token => CardImageLoader.LoadArtAsync(code, token: token), () => CardImageLoader.ReleaseArt(code));
    }
}
