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
        Borrow(token => CardImageLoader.LoadArtAsync(code, token: token), () => CardImageLoader.ReleaseArt(code));
    }
}
