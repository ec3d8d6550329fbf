using Corvane3.Engine.Drawing;
using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>Shows the art of a card without its frame, or a character.</summary>
public sealed class ArtRawImageHandler : CardPictureHolder
{
    private (int Card, string? Character) shown;

    /// <summary>The player may have replaced the art, so it is loaded anew for whoever asks next.</summary>
    public ArtRawImageHandler()
    {
        SystemEvent.OnVideoCardConfigChange += Outdate;
        Destroyed.Register(() => SystemEvent.OnVideoCardConfigChange -= Outdate);
    }

    public void SetArt(int code) => Show((code, null), token => CardImageLoader.LoadArtAsync(code, token: token), () => CardImageLoader.ReleaseArt(code));

    public void SetCharacter(string id) => Show((0, id), _ => Program.instance.ScriptPictures.Characters.LoadAvatarAsync(id), () => { }); // which keeps them

    private void Show((int, string?) wanted, Func<CancellationToken, Task<Texture?>> load, Action release)
    {
        if (wanted == shown) return;
        Forget();
        shown = wanted;
        RawImage.Texture = TextureManager.container.unknownArt.Texture; // not a white square, nor the art of a recycled row
        Borrow(load, release);
    }

    private void Outdate() => shown = default;
}
