using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.Duel;

/// <summary>Puts face and sleeve on a card model. It holds one reference to the face picture, and releases it with the model.</summary>
public sealed class CardFace
{
    private const double BlendSeconds = 0.1;
    private const int SolidQueue = 2000;

    private readonly MeshRenderer body, ghost;

    /// <summary>The material shared by all cards, so that they are drawn in one call. A card gets a copy only while it is gray, fading in or foiled.</summary>
    private readonly Material plain;

    private Material? foil, own;
    private CancellationTokenSource loading = new();
    private Texture? placeholder;
    private (int Code, bool IsLabeled) held;
    private float blend;

    public CardFace(CardModel model, Texture edge)
    {
        (body, ghost) = (model.Body, model.GetElement<MeshRenderer>("Ghost")!);
        plain = body.MaterialOf(Shapes.Front);
        body.Materials = [plain, plain, plain];
        body.Pictures = [TextureManager.container.unknownCard.Texture, null, edge];
        SystemEvent.OnVideoCardConfigChange += ReloadFaceWhenConfigChange;
        model.Destroyed.Register(() =>
        {
            SystemEvent.OnVideoCardConfigChange -= ReloadFaceWhenConfigChange;
            Release();
        });
    }

    /// <summary>The code whose face is shown or loading.</summary>
    public int Code { get; private set; }

    /// <summary>0 is in color, 1 gray.</summary>
    public float Monochrome
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ApplyMaterial();
        }
    }

    /// <summary>Whether a label has the card's numbers, so that its face leaves them out.</summary>
    public bool IsLabeled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Code > 0) ExchangeFace();
        }
    }

    /// <summary>Whether the face shows faintly through the back.</summary>
    public bool ShowsThrough { get => ghost.Node.Active; set => ghost.Node.Active = value; }

    public void SetSleeve(Material? sleeve)
    {
        var isPlain = sleeve is null || sleeve.Shader == Material.Picture;
        body.Materials[Shapes.Back] = isPlain ? plain : sleeve!;
        body.SetPicture(Shapes.Back, isPlain ? sleeve?.GetTexture(Material.Picture) ?? CardBack.Of("") : null);
    }

    /// <summary>Shows a card's face. Code 0 keeps the last one, which stays visible while the card turns over.</summary>
    public void SetFace(int code)
    {
        if (code > 0 && code != Code) Load(code);
    }

    private void ReloadFaceWhenConfigChange()
    {
        if (Code > 0) Load(Code);
    }

    private void Load(int code)
    {
        Release();
        Code = code;
        foil = CardRarity.GetRarity(code) is CardRarity.Rarity.Normal or CardRarity.Rarity.Unknown
            ? null
            : MaterialLoader.GetCardMaterial(code, threeD: false, isSmall: true);
        foil?.Queue = SolidQueue;
        SetBlend(0);
        if (!CardRenderer.CardHasVideoArt(code) && CardImageLoader.TryAcquireTableCard(code, IsLabeled) is { } cached)
        {
            held = (code, IsLabeled);
            Show(cached);
            return;
        }
        // In the hand an empty frame would look like a card with nothing on it; on the field a back would look like a card that is set.
        Show(placeholder = IsLabeled ? TextureManager.container.GetCardLoadingTexture(CardsManager.Get(code), isSmall: true) : CardBack.Of(""));
        SetFaceAsync(code, loading.Token).Forget();
    }

    /// <summary>Loads the same card's other face. The present one stays until that is there.</summary>
    private void ExchangeFace()
    {
        if (held.Code == 0)
        {
            Load(Code);
            return;
        }
        loading.Cancel();
        loading = new CancellationTokenSource();
        SetBlend(0);
        TakeFaceAsync(Code, loading.Token).Forget();
    }

    /// <returns>False if the face is no longer wanted.</returns>
    private async Task<bool> TakeFaceAsync(int code, CancellationToken token)
    {
        var isLabeled = IsLabeled;
        if (await CardImageLoader.LoadTableCardAsync(code, persistent: true, token, isLabeled) is not { } face) return false;
        if (token.IsCancellationRequested)
        {
            CardImageLoader.ReleaseTableCard(code, isLabeled);
            return false;
        }
        ReleaseHeld();
        held = (code, isLabeled);
        Show(face);
        return true;
    }

    private async Task SetFaceAsync(int code, CancellationToken token)
    {
        if (!await TakeFaceAsync(code, token)) return;
        SetBlend(1);
        await Tween.Between(1f, 0f, BlendSeconds, SetBlend).For(body).WaitAsync(token);
    }

    private void Show(Texture picture) => body.Picture = ghost.Picture = picture;

    private void SetBlend(float value)
    {
        blend = value;
        ApplyMaterial();
    }

    private void ApplyMaterial()
    {
        var material = foil ?? (Monochrome == 0 && blend == 0 ? plain : own ??= plain.Clone());
        body.Materials[Shapes.Front] = material;
        body.SetDirty();
        if (material == plain) return;
        material.Set("_Monochrome", Monochrome);
        material.Set("_LoadingBlend", blend);
        if (placeholder is not null) material.Set("_LoadingTex", placeholder);
    }

    private void Release()
    {
        loading.Cancel();
        loading = new CancellationTokenSource();
        ReleaseHeld();
    }

    private void ReleaseHeld()
    {
        if (held.Code != 0) CardImageLoader.ReleaseTableCard(held.Code, held.IsLabeled);
        held = default;
    }
}
