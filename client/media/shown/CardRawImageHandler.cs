using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>Shows the face of a card, printed as its rarity says, or the back of one.</summary>
public sealed class CardRawImageHandler : CardPictureHolder
{
    /// <summary>Above this height a thumbnail would look coarse.</summary>
    private const float TallestThumbnail = 420;

    /// <summary>Loads the card back of a code. What brings card sleeves replaces it.</summary>
    public static Func<string, CancellationToken, Task<Texture?>> LoadBack { get; set; } = (code, _) => Task.FromResult<Texture?>(CardBack.Of(code));

    /// <summary>It listens from the start, since it may have a card before it is ever in sight.</summary>
    public CardRawImageHandler()
    {
        SystemEvent.OnVideoCardConfigChange += Reload;
        Destroyed.Register(() => SystemEvent.OnVideoCardConfigChange -= Reload);
    }

    public Card? card { get; private set; }

    /// <summary>The sleeve whose back is shown where there is no card.</summary>
    public string protectorCode { get; set; } = "";

    private bool IsSmall => Rect is not { } rect || rect.Height <= TallestThumbnail;

    public void SetCard(Card shown)
    {
        if (card?.Id != shown.Id) Load(shown);
    }

    /// <summary>Shows the card with this code. A code of 0 or below shows the back.</summary>
    public void SetCard(int code)
    {
        if (code > 0)
        {
            SetCard(CardsManager.Get(code));
            return;
        }
        ShowBack(token => LoadBack(protectorCode, token));
    }

    /// <summary>Shows the back of a card of one side of the duel.</summary>
    public void SetSleeve(int side)
    {
        if (TextureManager.SleeveOf(side)?.GetTexture(Material.Picture) is { } sleeve) ShowBack(_ => Task.FromResult<Texture?>(sleeve));
        else SetCard(0);
    }

    /// <summary>Updates the finish when this card's rarity has changed.</summary>
    public void RefreshRarity(int code)
    {
        if (card?.Id == code)
            RawImage.Material = CardRarity.GetRarity(code) == CardRarity.Rarity.Normal ? null : MaterialLoader.GetCardMaterial(code, threeD: false, IsSmall);
    }

    /// <summary>Moves a value of a material.</summary>
    [Contract] public static Task SetMaterialFloatAsync(Material material, string property, float end, float seconds, CancellationToken token = default) =>
        Tween.Between(material.GetFloat(property), end, seconds, value => material.Set(property, value)).WaitAsync(token);

    private void ShowBack(Func<CancellationToken, Task<Texture?>> load)
    {
        Forget();
        card = null;
        RawImage.Material = null;
        RawImage.Sprite ??= TextureManager.container.typeNone; // nothing yet, rather than a white card
        Borrow(load, () => { });
    }

    private void Load(Card shown)
    {
        Forget();
        card = shown;
        var (code, isSmall) = (shown.Id, IsSmall);
        RefreshRarity(code);
        var isMoving = CardRenderer.CardHasVideoArt(code);
        if (!isMoving && CardImageLoader.TryAcquireCached(code, isSmall) is { } ready)
            Borrow(_ => Task.FromResult<Texture?>(ready), () => CardImageLoader.ReleaseCard(code, isSmall));
        else
        {
            RawImage.Texture = TextureManager.container.GetCardLoadingTexture(shown, isSmall);
            Borrow(token => CardImageLoader.LoadCardAsync(code, token: token, thumbnail: isSmall), () => CardImageLoader.ReleaseCard(code, isSmall));
        }
    }

    /// <summary>Loads the face again: it may have to move now, or to stand still, or to be read in another language.</summary>
    private void Reload()
    {
        if (card is not { } shown) return;
        // Held meanwhile, or a face that stays as it is would be made anew.
        var (code, thumbnail) = (shown.Id, IsSmall);
        var same = CardImageLoader.TryAcquireCached(code, thumbnail);
        Load(shown);
        if (same != null) CardImageLoader.ReleaseCard(code, thumbnail);
    }
}
