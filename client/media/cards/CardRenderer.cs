using System.Collections.Concurrent;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.Media;

namespace Corvane3;

/// <summary>Draws card faces and name strips into its own picture, without a window. Any thread may use one, but one at a time.</summary>
public sealed class CardRenderer : IDisposable
{
    private static readonly ConcurrentDictionary<int, bool> opaqueCache = [];

    private readonly Dictionary<CardStyle, CardBuilder> builders = [];

    /// <summary>The values stand under "CardStyle" in the configuration.</summary>
    public enum CardStyle
    {
        KEL_VES,
        HASTEL_DUEL,
    }

    /// <summary>What the last call has drawn. The next one draws over it.</summary>
    public Texture renderTexture { get; } = RenderTexturePool.Get(FaceMap.Width, FaceMap.Height);

    /// <summary>Reads the fonts ahead, so that the first face does not wait for them.</summary>
    public static Task LoadFontsAsync() => Task.Run(() => FontLibrary.Shared.Picture(0));

    public static CardStyle GetCardStyleByCode(int code) => NeedBlitzformStyle(code) ? CardStyle.HASTEL_DUEL : CardStyle.KEL_VES;

    public static bool NeedBlitzformStyle(int code) =>
        code is >= 120000000 and <= 129999999 || Config.Get("CardStyle") == nameof(CardStyle.HASTEL_DUEL);

    /// <summary>Whether a card's over-frame art hides the frame; what nobody has said yet counts as hiding it.</summary>
    public static bool OverFrameIsOpaque(int code, Texture? overFrame)
    {
        if (opaqueCache.TryGetValue(code, out var known)) return known;
        return overFrame == null || opaqueCache.GetOrAdd(code, overFrame.Name == "Opaque");
    }

    public static void SetOverFrameOpaque(int code, bool opaque) => opaqueCache[code] = opaque;

    public CardBuilder GetCardBuilder(CardStyle style)
    {
        if (!builders.TryGetValue(style, out var builder))
            builders[style] = builder = style == CardStyle.KEL_VES ? new CardBuilderKel() : new CardBuilderBlitzform();
        return builder;
    }

    /// <summary>False when nobody knows the card; then nothing is drawn.</summary>
    public bool RenderCard(int code, Texture? art, Texture? overFrame)
    {
        if (Prepare(code) is not var (card, language, builder)) return false;
        builder.SetCard(card, language, art, overFrame);
        renderTexture.Repaint(builder.Paint);
        return true;
    }

    /// <summary>Draws the name alone, white on nothing, where it stands on the face.</summary>
    public void RenderName(int code)
    {
        if (Prepare(code) is not var (card, language, builder)) return;
        builder.SetCardName(card, language);
        renderTexture.Repaint(builder.Paint);
    }

    public void Dispose() => RenderTexturePool.Return(renderTexture);

    private (Card Card, string Language, CardBuilder Builder)? Prepare(int code)
    {
        if (CardsManager.GetRenderCard(code) is not { Id: not 0 } card) return null;
        var language = card.isPre ? Language.GetPrereleaseConfig() : Language.GetCardConfig();
        return (card, language, GetCardBuilder(GetCardStyleByCode(code)));
    }
}
