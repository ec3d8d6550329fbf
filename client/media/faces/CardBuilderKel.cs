using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using Corvane3.Media;
using SkiaSharp;

namespace Corvane3;

/// <summary>The face of the standard style.</summary>
public sealed class CardBuilderKel() : CardBuilder(Places)
{
    private static readonly FaceLayout Places = new()
    {
        Name = new(56, 38, 600, 116),
        Attribute = new(606, 42, 676, 112),
        Ruby = new(596, 96, 686, 116),
        TypeLine = new(64, 118, 642, 164),
        Text = new(62, 758, 642, 962),
        PendulumText = new(116, 641, 588, 731),
        LeftScale = new(56, 678, 96, 736),
        RightScale = new(608, 678, 648, 736),
        Code = new(52, 979, 300, 1003),
        Author = new(300, 979, 652, 1003),
        TypeAnchor = TextAnchor.MiddleRight,
        MaxTextSize = 26,
        MaxPendulumTextSize = 23,
        TypeSize = 0.72f,
    };

    private static readonly SKRect MonsterText = new(62, 783, 642, 928), AllText = Places.Text;
    private const int MaxLevels = 12, MaxRanks = 13;
    private const float StarStep = 43.5f, StarSize = 20.5f, RowMiddle = 141;

    public FaceImage illust { get; } = new(FaceMap.Art) { Covers = true };
    public FaceImage illustPendulum { get; } = new(FaceMap.PendulumArt) { Covers = true };
    public FaceImage illustPendulumSquare { get; } = new(FaceMap.PendulumArt) { Covers = true };
    public FaceImage illustPendulumWide { get; } = new(new SKRect(FaceMap.PendulumArt.Left, FaceMap.PendulumArt.Top, FaceMap.PendulumArt.Right, 634))
    {
        Covers = true,
    };
    public FaceText tmpMonsterType { get; } = new(new(62, 750, 642, 784),
        new TextStyle { Bold = true, Wraps = false, Anchor = TextAnchor.MiddleLeft, MinSize = 14 });
    public FaceText numAtk { get; } = new(new(388, 930, 478, 966), Number);
    public FaceText numDef { get; } = new(new(550, 930, 640, 966), Number);

    /// <summary>How many stars are shown; none hides the row.</summary>
    public int levels { get; private set; }

    public int ranks { get; private set; }

    /// <summary>How far the first rank star stands from the left.</summary>
    public float rankPadding { get; private set; }

    /// <summary>Which of the eight arrows are lit, in the order of the bits without the middle. Null for other cards.</summary>
    public bool[]? linkMarkers { get; private set; }

    public int imageLinkCount { get; private set; }

    /// <summary>The line with attack and defence.</summary>
    public bool noneEffectArea { get; private set; }

    public bool def { get; private set; }

    protected override CardRenderer.CardStyle CardStyle => CardRenderer.CardStyle.KEL_VES;

    private static TextStyle Number => new() { Font = "Narrow", Bold = true, Size = 33, MinSize = 20, Wraps = false, Anchor = TextAnchor.MiddleRight };

    public override void SetCard(Card card, string? language, Texture? art, Texture? overFrame)
    {
        base.SetCard(card, language, art, overFrame);
        def = !card.HasType(CardType.Link);
        (numAtk.Text, numDef.Text) = (card.GetAttackString(), card.GetDefenseString());
        if (card.HasType(CardType.Pendulum)) SetPendulum(card, art);
        else
        {
            illust.Show(art);
            SetBody(card.Desc ?? "", card);
        }
        if (card.HasType(CardType.Monster)) SetMonster(card);
        else
        {
            tmpCardName.Color = tmpSpellTrapType.Color = Rgba.White;
            tmpSpellTrapType.Text = TypeLineOf(card.GetSpellTypeForKelRender());
        }
    }

    protected override void SwitchLanguage(string? language)
    {
        base.SwitchLanguage(language);
        var latin = Language.UseLatin(currentFontLanguage);
        tmpMonsterType.Style = tmpMonsterType.Style with { Size = latin ? 28 : 26, Font = latin ? "Narrow" : "Text" };
        tmpMonsterType.ScaleX = 1;
    }

    protected override void SetFont(string ideographs)
    {
        base.SetFont(ideographs);
        tmpMonsterType.Style = tmpMonsterType.Style with { Ideographs = ideographs };
    }

    protected override void SetAllIllustPartsOff()
    {
        base.SetAllIllustPartsOff();
        illust.Visible = illustPendulum.Visible = illustPendulumSquare.Visible = illustPendulumWide.Visible = false;
    }

    protected override void ResetParts()
    {
        base.ResetParts();
        tmpMonsterType.Text = "";
        levels = 0;
        ranks = 0;
        linkMarkers = null;
        imageLinkCount = 0;
        noneEffectArea = false;
        def = false;
        tmpDescription.Box = AllText;
    }

    private void SetPendulum(Card card, Texture? art)
    {
        if (art != null) (art.Width == art.Height ? illustPendulumSquare : art.Height < art.Width ? illustPendulumWide : illustPendulum).Show(art);
        var texts = card.GetDescriptionSplit(true);
        tmpDescriptionPendulum.Text = TextForRender(texts[0], card);
        SetBody(texts[1], card);
        (textLScale.Text, textRScale.Text) = ($"{card.LScale}", $"{card.RScale}");
    }

    private void SetMonster(Card card)
    {
        tmpMonsterType.Text = TypeLineOf(card.GetTypeForBlitzformRender());
        tmpDescription.Box = MonsterText;
        noneEffectArea = true;
        var level = SpecialCards.IsLevelZeroMonster(card) ? 0 : card.Level;
        if (card.HasType(CardType.Link))
        {
            tmpCardName.Color = Rgba.White;
            linkMarkers = MarkersOf(card);
            imageLinkCount = card.GetLinkCount();
        }
        else if (card.HasType(CardType.Xyz))
        {
            tmpCardName.Color = Rgba.White;
            ranks = Math.Min(level, MaxRanks);
            rankPadding = level <= 12 ? 25 : 0;
        }
        else levels = Math.Min(level, MaxLevels);
    }

    protected override void PaintPicture(SKCanvas canvas)
    {
        foreach (var picture in new[] { illust, illustPendulum, illustPendulumSquare, illustPendulumWide }) picture.Paint(canvas);
    }

    protected override void PaintParts(SKCanvas canvas)
    {
        for (var i = 0; i < levels; i++) FaceParts.Star(canvas, 632 - i * StarStep, RowMiddle, StarSize, false);
        for (var i = 0; i < ranks; i++) FaceParts.Star(canvas, 57 + rankPadding + i * StarStep, RowMiddle, StarSize, true);
        if (linkMarkers != null) FaceParts.Arrows(canvas, FaceMap.Art, linkMarkers, 30);
        tmpMonsterType.Paint(canvas);
        if (noneEffectArea) PaintValues(canvas);
    }

    private void PaintValues(SKCanvas canvas)
    {
        using var line = new SKPaint { Color = new SKColor(0x4A, 0x36, 0x16, 150), StrokeWidth = 1.6f, IsAntialias = true };
        canvas.DrawLine(62, 930, 642, 930, line);
        FaceParts.Caption(canvas, "ATK", 350, 949);
        numAtk.Paint(canvas);
        if (def)
        {
            FaceParts.Caption(canvas, "DEF", 512, 949);
            numDef.Paint(canvas);
        }
        else FaceParts.LinkRating(canvas, imageLinkCount, new SKRect(502, 933, 642, 965));
    }
}
