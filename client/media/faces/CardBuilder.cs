using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using Corvane3.Media;
using SkiaSharp;

namespace Corvane3;

/// <summary>
/// Fills the parts of a card face from a card's record, and paints those that are shown. This is what the styles share.
/// </summary>
public abstract partial class CardBuilder
{
    /// <summary>Grows whenever faces change, so that kept ones are drawn anew.</summary>
    public const int Version = 8;

    public const float CardNameRectMaxWidth = 544;

    private static readonly Rgba Dark = Rgba.Parse("#1C1408");
    private static readonly Rgba NameShadow = new(0, 0, 0, 0.55f);

    public bool cardCanvas { get; protected set; } = true;
    public FaceText tmpCardName { get; }
    public FaceText tmpDescription { get; }
    public FaceText tmpDescriptionPendulum { get; }
    public FaceText tmpSpellTrapType { get; }
    public FaceText tmpAttrRuby { get; }
    public FaceText tmpAuther { get; }
    public FaceText textLScale { get; }
    public FaceText textRScale { get; }
    public FaceText textPassword { get; }
    public FaceImage imageFrame { get; } = new(FaceMap.Card);
    public FaceImage imageOverframe { get; } = new(FaceMap.Card);
    public FaceImage illustOverframe { get; } = new(FaceMap.Card);
    public FaceImage imageAttr { get; }

    /// <summary>The name has a line around it, since it stands on a picture.</summary>
    public bool needOutline { get; protected set; }

    /// <summary>The size of the face. Small faces have larger numbers.</summary>
    public FaceSize Size { get; set; }

    public string currentFontLanguage { get; private set; } = "";

    /// <summary>The size of the type line in the current language.</summary>
    protected float TypeSize { get; private set; }

    private readonly FaceLayout places;

    protected CardBuilder(FaceLayout places)
    {
        this.places = places;
        tmpCardName = new(places.Name, new TextStyle { Font = "Title", Bold = true, Wraps = false, Anchor = TextAnchor.MiddleLeft, IsPlain = true });
        tmpDescription = new(places.Text, Body(places.MaxTextSize)) { NarrowBelow = 15 };
        tmpDescriptionPendulum = new(places.PendulumText, Body(places.MaxPendulumTextSize)) { NarrowBelow = 15 };
        tmpSpellTrapType = new(places.TypeLine, new TextStyle { Bold = true, Wraps = false, Anchor = places.TypeAnchor, MinSize = 16, Font = "Text" });
        tmpAttrRuby =
            new(places.Ruby,
                new TextStyle { Font = "Narrow", Bold = true, Size = 17, Wraps = false, Anchor = TextAnchor.MiddleCenter,
                    IsPlain = true, Outline = new TextOutline(Dark, 2.4f) }) { Color = Rgba.White };
        tmpAuther = new(places.Author, Small(TextAnchor.MiddleRight));
        textPassword = new(places.Code, Small(places.CodeAnchor));
        var scale = new TextStyle { Font = "Narrow", Bold = true, Size = 48, MinSize = 30, Wraps = false, Anchor = TextAnchor.MiddleCenter };
        textLScale = new(places.LeftScale, scale);
        textRScale = new(places.RightScale, scale);
        imageAttr = new(places.Attribute);
    }

    /// <summary>Sizes of the name and of the type line for each language that cards are written in.</summary>
    protected virtual (float Name, float Type) FontSizeSimplifiedChinese() => (52, 41);
    protected virtual (float Name, float Type) FontSizeTraditionalChinese() => (57, 41);
    protected virtual (float Name, float Type) FontSizeKorean() => (52, 41);
    protected virtual (float Name, float Type) FontSizeJapanese() => (57, 41);
    protected virtual (float Name, float Type) FontSizeEnglish() => (65, 44);

    protected abstract CardRenderer.CardStyle CardStyle { get; }

    /// <summary>Paints only the name, white and squeezed into its room.</summary>
    public virtual void SetCardName(Card card, string? language)
    {
        SwitchLanguage(language);
        tmpCardName.Text = card.Name ?? "";
        tmpCardName.Color = Rgba.White;
        var width = tmpCardName.NaturalWidth;
        tmpCardName.ScaleX = width > CardNameRectMaxWidth ? CardNameRectMaxWidth / width : 1;
        cardCanvas = false;
        needOutline = false;
    }

    public virtual void SetCard(Card card, string? language, Texture? art, Texture? overFrame)
    {
        SetCardName(card, language);
        cardCanvas = true;
        SetAllIllustPartsOff();
        ResetParts();
        SetPassword(card);
        imageFrame.Show(TextureManager.container.GetCardFrame(card, CardStyle).Texture);
        imageAttr.Show(TextureManager.container.GetCardAttributeIcon(card, true, CardStyle).Texture);
        tmpAttrRuby.Text = IDS.GetAttributeRubyText(card, currentFontLanguage);
        ProcessOverframe(card, overFrame, art);
    }

    /// <summary>Paints what is shown, from back to front.</summary>
    public void Paint(SKCanvas canvas)
    {
        if (cardCanvas)
        {
            PaintPicture(canvas);
            illustOverframe.Paint(canvas);
            imageFrame.Paint(canvas);
            imageOverframe.Paint(canvas);
            PaintParts(canvas);
            imageAttr.Paint(canvas);
            foreach (var text in new[] { tmpDescription, tmpDescriptionPendulum, tmpSpellTrapType, tmpAttrRuby,
                tmpAuther, textLScale, textRScale, textPassword }) text.Paint(canvas);
        }
        PaintName(canvas);
    }

    /// <summary>Which arrows a link monster has, in the order of the bits without the middle.</summary>
    protected static bool[] MarkersOf(Card card) => [.. new[] { 0, 1, 2, 3, 5, 6, 7, 8 }.Select(bit => (card.LinkMarker >> bit & 1) != 0)];

    protected abstract void PaintPicture(SKCanvas canvas);

    protected abstract void PaintParts(SKCanvas canvas);

    protected virtual void SwitchLanguage(string? language)
    {
        language ??= Language.GetCardConfig();
        if (language == currentFontLanguage) return;
        currentFontLanguage = language;
        var (name, type) = language switch
        {
            Language.SimplifiedChinese => FontSizeSimplifiedChinese(),
            Language.TraditionalChinese => FontSizeTraditionalChinese(),
            Language.Korean => FontSizeKorean(),
            Language.Japanese => FontSizeJapanese(),
            _ => FontSizeEnglish(),
        };
        // The title font draws small letters as small capitals, which is how Latin names are set.
        tmpCardName.Style = tmpCardName.Style with { Size = name * places.NameSize };
        TypeSize = type * places.TypeSize;
        tmpSpellTrapType.Style = tmpSpellTrapType.Style with { Size = TypeSize };
        SetFont(language switch { Language.Japanese => "Japanese", Language.TraditionalChinese => "Traditional", _ => "Han" });
    }

    /// <summary>Sets the font family that has the signs of the language.</summary>
    protected virtual void SetFont(string ideographs)
    {
        foreach (var text in new[] { tmpCardName, tmpDescription, tmpDescriptionPendulum, tmpSpellTrapType, tmpAttrRuby, tmpAuther })
            text.Style = text.Style with { Ideographs = ideographs };
    }

    protected virtual void SetPassword(Card card) =>
        textPassword.Text = Settings.Data.CardRenderPassword ? card.Id.ToString("D8", System.Globalization.CultureInfo.InvariantCulture) : "";

    protected virtual void SetAllIllustPartsOff() => illustOverframe.Visible = false;

    protected virtual void ResetParts()
    {
        tmpCardName.Color = Dark;
        foreach (var text in new[] { tmpDescription, tmpDescriptionPendulum, tmpSpellTrapType, tmpAttrRuby, tmpAuther, textPassword, textLScale, textRScale })
            text.Text = "";
        foreach (var text in new[] { tmpDescription, tmpDescriptionPendulum, tmpSpellTrapType, textLScale, textRScale }) text.Color = Dark;
        tmpAuther.Color = textPassword.Color = Rgba.White;
        imageOverframe.Visible = false;
        needOutline = false;
    }

    /// <summary>Puts art that leaves its window over the frame, except where the texts are.</summary>
    protected virtual void ProcessOverframe(Card card, Texture? overFrame, Texture? art)
    {
        if (overFrame == null) return;
        needOutline = true;
        var shown = overFrame;
        if (overFrame is { Width: 512, Height: 1024 })
        {
            if (art == null || art.Width != art.Height || card.HasType(CardType.Pendulum)) ShowInPlaceOfFrame(overFrame);
            shown = TextureProcessor.InvertAlpha(overFrame);
        }
        var mask = TextureManager.container.GetDescMask(CardStyle, card.HasType(CardType.Pendulum), card.Id, overFrame);
        imageOverframe.Show(TextureProcessor.ApplyMaskToAlpha(shown, mask, invertMask: true));
    }

    protected virtual void ShowInPlaceOfFrame(Texture overFrame)
    {
        imageFrame.Visible = false;
        illustOverframe.Show(overFrame);
    }

    private void PaintName(SKCanvas canvas)
    {
        var style = tmpCardName.Style;
        if (needOutline)
            tmpCardName.Style = style with { Outline = new TextOutline(tmpCardName.Color == Rgba.White ? Rgba.Black : Rgba.White, 3) };
        else if (cardCanvas && tmpCardName.Color == Rgba.White)
            tmpCardName.Style = style with { Shadow = new TextShadow(NameShadow, new(1.5f, -2), 3) };
        tmpCardName.Paint(canvas);
        tmpCardName.Style = style;
    }

    private static TextStyle Body(float size) =>
        new() { Size = size, MinSize = 11, IsPlain = true, LineSpacing = 0.94f, Overflow = TextOverflow.Ellipsis };

    /// <summary>The style of the small print below the texts, which is readable on frames of every color and on pictures.</summary>
    private static TextStyle Small(TextAnchor anchor) =>
        new() { Font = "Narrow", Bold = true, Size = 19, Wraps = false, Anchor = anchor, IsPlain = true,
            Outline = new TextOutline(Dark.WithAlpha(0.5f), 1.2f) };
}
