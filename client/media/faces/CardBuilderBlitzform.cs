/*
 * Lays out and paints faces of the speed format for each FaceSize. SetCard lets the base clear old
 * parts and fill the shared ones, adds texts, pictures and level, then has PlaceValues arrange the
 * boxes by Size, which must therefore be set before. The base's Paint later calls PaintPicture and
 * PaintParts, which read the flags, boxes and texts left by SetCard. A builder can serve one card
 * after another, because ResetParts and PlaceValues set back what the last one changed.
 */
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.IO;
using Corvane3.Loop;
using Corvane3.Media;
using SkiaSharp;

namespace Corvane3;

/// <summary>The face of the speed format: a large picture, and numbers in place of rows of stars.</summary>
public sealed class CardBuilderBlitzform() : CardBuilder(Places)
{
    /// <summary>
    /// Both are heights for movePartsY. On a whole pendulum card, -72 lowers the plates from
    /// 668–734 to 740–806, between the pendulum text and the type line. On the table, 114 raises
    /// them from 634–734 to 520–620, clear of the pendulum text that starts at 628.
    /// </summary>
    private const float moveDistance = -72, AbovePendulumPlate = 114, ListTypeSize = 52;
    private static readonly SKPoint cardNamePosition = new(44, 18), cardNameKelPosition = new(56, 38);

    private static readonly FaceLayout Places = new()
    {
        Name = new(44, 18, 588, 98),
        Attribute = new(604, 22, 676, 94),
        Ruby = new(594, 80, 686, 100),
        TypeLine = new(48, 748, 656, 784),
        Text = new(48, 786, 656, 964),
        PendulumText = new(100, 628, 604, 710),
        LeftScale = new(43, 662, 81, 714),
        RightScale = new(623, 662, 661, 714),
        Code = new(354, 981, 662, 1005),
        Author = new(42, 981, 350, 1005),
        TypeAnchor = TextAnchor.MiddleLeft,
        CodeAnchor = TextAnchor.MiddleRight,
        MaxTextSize = 28,
        MaxPendulumTextSize = 23,
    };

    private static readonly SKRect AllText = Places.Text, PendulumBody = new(48, 844, 656, 962);
    private static readonly SKRect WideArt = FaceMap.SpeedArt with { Bottom = 640 };
    private static readonly SKRect ArrowFrame = new(FaceMap.SpeedArt.Left + 12, FaceMap.SpeedArt.Top + 12,
        FaceMap.SpeedArt.Right - 12, FaceMap.SpeedArt.Bottom - 20);

    /// <summary>How far rating and attack of a link monster stand from the usual places, so that no arrow is hidden.</summary>
    private static readonly (float Level, float Atk) BetweenArrows = (78, 130);

    /// <summary>
    /// In order: the middle of the level stone, its radius, the size of its number, the plates of
    /// attack and defense, and the size of their numbers.
    /// </summary>
    private static readonly ValueLayout WholeValues = new(new(84, 688), 52, 76, new(268, 668, 464, 734), new(470, 668, 666, 734), 60);

    /// <summary>A hand shows no more than name and picture, so the values stand on it. They have no captions, and fill their plates.</summary>
    private static readonly ValueLayout TableValues = new(new(94, 674), 62, 100, new(268, 634, 464, 734), new(470, 634, 666, 734), 100);

    /// <summary>The places of the values in lists, where they cover the rules text, which is too small to read there.</summary>
    private static readonly ValueLayout ListValues = new(new(78, 74), 58, 104, new(46, 750, 350, 862), new(356, 750, 660, 862), 132);

    /// <summary>The sign of a Spell or Trap on the table, where no words tell them apart, and to some people no colors.</summary>
    private static readonly SKRect LargeSign = new(550, 6, 698, 154);

    /// <summary>
    /// Monsters in lists have their type line from 872 on, since the value plates reach down to
    /// 862. Other cards have no plates and use the higher place.
    /// </summary>
    private static readonly SKRect ListTypeBelowValues = new(48, 872, 656, 940), ListType = new(48, 752, 656, 832), ListBody = new(48, 836, 656, 964);

    private static readonly SKRect TypeLine = Places.TypeLine, PendulumTypeLine = new(48, 812, 656, 846);

    /// <summary>
    /// Of these three pictures a card shows one at most: SetPendulum chooses by the proportions of
    /// the art, and other cards use this one.
    /// </summary>
    public FaceImage illust { get; } = new(FaceMap.SpeedArt) { Covers = true };
    public FaceImage illustPendulum { get; } = new(FaceMap.SpeedArt) { Covers = true };
    public FaceImage illustPendulumWide { get; } = new(WideArt) { Covers = true };
    public FaceText numAtk { get; } = new(new(300, 666, 460, 734), Number) { Color = Rgba.White };
    public FaceText numDef { get; } = new(new(502, 666, 662, 734), Number) { Color = Rgba.White };
    public FaceText numMaxAtk { get; } = new(new(400, 602, 662, 660), Number with { Size = 52 }) { Color = Rgba.White };

    /// <summary>The number of the level or, for a link monster, its rating.</summary>
    public FaceText numLevel { get; } = new(new(32, 640, 136, 736), Level) { Color = Rgba.White };

    /// <summary>
    /// Has the same box as numLevel, so only one of them may have text. PaintValues also takes text
    /// here as the mark of an Xyz monster when it chooses the stone.
    /// </summary>
    public FaceText numRank { get; } = new(new(32, 640, 136, 736), Level) { Color = Rgba.White };

    public bool legend { get; private set; }
    /// <summary>
    /// True for monsters. Level and value plates are painted only then, and only then may the
    /// picture fill the frame.
    /// </summary>
    public bool moveParts { get; private set; }

    /// <summary>How far the values stand above their usual place.</summary>
    public float movePartsY { get; private set; }

    /// <summary>
    /// False for link monsters, which get no defense plate. It is true for Spells and Traps as
    /// well, where moveParts keeps the plates away.
    /// </summary>
    public bool def { get; private set; }
    public bool maxAtk { get; private set; }
    /// <summary>
    /// The arrows in the order of MarkersOf, or null when the card is no link monster; PaintValues
    /// relies on the null to tell them apart.
    /// </summary>
    public bool[]? link { get; private set; }

    protected override CardRenderer.CardStyle CardStyle => CardRenderer.CardStyle.HASTEL_DUEL;

    private static TextStyle Number => new() { Font = "Narrow", Bold = true, Size = 60, Wraps = false,
        Anchor = TextAnchor.MiddleRight, Outline = new TextOutline(Rgba.Black.WithAlpha(0.6f), 2) };

    private static TextStyle Level =>
        new() { Font = "Narrow", Bold = true, Size = 76, Wraps = false, Anchor = TextAnchor.MiddleCenter, Outline = new TextOutline(Rgba.Black, 2.5f) };

    /// <summary>
    /// Names are as large as in the base, but type lines are smaller, 28 instead of 41 here, as
    /// their box is only 36 high.
    /// </summary>
    protected override (float Name, float Type) FontSizeSimplifiedChinese() => (52, 28);
    protected override (float Name, float Type) FontSizeTraditionalChinese() => (57, 29);
    protected override (float Name, float Type) FontSizeKorean() => (52, 28);
    protected override (float Name, float Type) FontSizeJapanese() => (57, 30);
    protected override (float Name, float Type) FontSizeEnglish() => (65, 31);

    public override void SetCardName(Card card, string? language)
    {
        base.SetCardName(card, language);
        // Lasts only when the name is painted alone. The base's SetCard comes through here too,
        // but its ResetParts then moves the name back, and ProcessOverframe decides anew.
        if (ResourceManager.CardHasOverFrame(card.Id)) MoveCardNameRectTo(!CardRenderer.OverFrameIsOpaque(card.Id, null));
    }

    private bool IsOnTable => Size is FaceSize.Table or FaceSize.Labeled;

    /// <summary>Whether the picture takes the place of name and numbers, which nobody could read on a card that lies on the table.</summary>
    private bool FillsFrame => Size == FaceSize.Labeled && moveParts && !illustOverframe.Visible && !imageOverframe.Visible;

    /// <summary>
    /// The table layout also serves labeled faces, and any size that is not named here.
    /// </summary>
    private ValueLayout Values => Size switch { FaceSize.Whole => WholeValues, FaceSize.Thumbnail => ListValues, _ => TableValues };

    public override void SetCard(Card card, string? language, Texture? art, Texture? overFrame)
    {
        // Has to come first: it resets the flags and texts set below, and decides whether the
        // overframe pictures are visible, which FillsFrame asks for.
        base.SetCard(card, language, art, overFrame);
        tmpSpellTrapType.Text = TypeLineOf(card.GetTypeForBlitzformRender());
        def = !card.HasType(CardType.Link);
        (numAtk.Text, numDef.Text) = (card.GetAttackString(), def ? card.GetDefenseString() : "");
        moveParts = card.HasType(CardType.Monster);
        if (card.HasType(CardType.Pendulum)) SetPendulum(card, art);
        else
        {
            illust.Show(art);
            SetBody(card.Desc ?? "", card);
        }
        // Link and Xyz monsters get their white name in SetLevel; other monsters keep the dark one
        // from ResetParts.
        if (moveParts) SetLevel(card);
        else tmpCardName.Color = Rgba.White;
        legend = card.HasType(CardType.Legend);
        maxAtk = card.IsMaximumCard(true);
        if (maxAtk) numMaxAtk.Text = card.GetMaximumAttackString(true);
        // Follows the texts and SetPendulum, because it empties some texts again, squeezes the
        // name and replaces the movePartsY of pendulum cards.
        PlaceValues(card);
        // The windows are set for every card, since they would otherwise keep the shape that the
        // card before needed.
        var window = FillsFrame ? FaceMap.LabeledArt : FaceMap.SpeedArt;
        (illust.Box, illustPendulum.Box, illustPendulumWide.Box) = (window, window, FillsFrame ? window : WideArt);
        // Paint draws texts after the parts, so these would stand on top of the picture that fills
        // the frame.
        if (FillsFrame) foreach (var text in new[] { tmpCardName, tmpAttrRuby, tmpDescriptionPendulum, textLScale, textRScale }) text.Text = "";
    }

    protected override void SetPassword(Card card) =>
        textPassword.Text = Settings.Data.CardRenderPassword ? card.GetBlitzformPasswordForRender() : "";

    protected override void SetAllIllustPartsOff()
    {
        base.SetAllIllustPartsOff();
        // Runs before the new art is shown. Otherwise a wide picture of the last card could stay
        // visible next to the square one of this card.
        illust.Visible = illustPendulum.Visible = illustPendulumWide.Visible = false;
    }

    protected override void ResetParts()
    {
        base.ResetParts();
        legend = false;
        moveParts = false;
        movePartsY = 0;
        def = false;
        maxAtk = false;
        link = null;
        // Boxes go back as well as texts, because SetPendulum and PlaceValues move them and a
        // plain card on a whole face sets none of these three itself.
        foreach (var number in new[] { numAtk, numDef, numMaxAtk, numLevel, numRank }) number.Text = "";
        (tmpDescription.Box, tmpSpellTrapType.Box, imageAttr.Box) = (AllText, TypeLine, Places.Attribute);
        MoveCardNameRectTo(true);
    }

    /// <summary>Shows art as tall as the card. The frame stays here.</summary>
    protected override void ShowInPlaceOfFrame(Texture overFrame) => illustOverframe.Show(overFrame);

    protected override void ProcessOverframe(Card card, Texture? overFrame, Texture? art)
    {
        base.ProcessOverframe(card, overFrame, art);
        // Without an overframe, or with one of 512 by 1024, the name stays where ResetParts put
        // it; for other sizes an opaque one moves it.
        if (overFrame is not (null or { Width: 512, Height: 1024 }) && CardRenderer.OverFrameIsOpaque(card.Id, overFrame)) MoveCardNameRectTo(false);
    }

    /// <summary>Moves the name to its place on this face, or to that of the standard face.</summary>
    private void MoveCardNameRectTo(bool own)
    {
        var corner = own ? cardNamePosition : cardNameKelPosition;
        tmpCardName.Box = SKRect.Create(corner.X, corner.Y, CardNameRectMaxWidth, 80);
    }

    private void PlaceValues(Card card)
    {
        var (layout, isWhole, isMonster) = (Values, Size == FaceSize.Whole, card.HasType(CardType.Monster));
        // A box of 104 by 96 around the middle of the stone: for (84, 688) it runs from 32 to 136
        // and from 640 to 736.
        numLevel.Box = numRank.Box = SKRect.Create(layout.Stone.X - 52, layout.Stone.Y - 48, 104, 96);
        numLevel.Style = numRank.Style = Level with { Size = layout.LevelSize };
        (numAtk.Box, numDef.Box) = (BoxIn(layout.Attack), BoxIn(layout.Defense));
        // On whole cards the number stands at the right, beside its caption. Elsewhere it is
        // centered and may shrink, but not below 60.
        numAtk.Style = numDef.Style = isWhole ? Number : Number with { Size = layout.NumberSize, MinSize = 60, Anchor = TextAnchor.MiddleCenter };
        // The usual size is written back too: SwitchLanguage does nothing while the language stays
        // the same, so the size for lists would remain on the next card.
        tmpSpellTrapType.Style = tmpSpellTrapType.Style with { Size = Size == FaceSize.Thumbnail ? ListTypeSize : TypeSize };
        // Only SetPendulum makes this other than zero, so cards without a pendulum text are not
        // raised.
        if (IsOnTable && movePartsY != 0) movePartsY = AbovePendulumPlate; // below it they would leave the screen
        if (IsOnTable && !isMonster)
        {
            (imageAttr.Box, tmpAttrRuby.Text) = (LargeSign, "");
            // The large sign starts at 550, so the name has to end at 542.
            SqueezeName(tmpCardName.Box with { Right = LargeSign.Left - 8 });
        }
        if (Size != FaceSize.Thumbnail) return;
        (tmpSpellTrapType.Box, tmpDescription.Box) = (isMonster ? ListTypeBelowValues : ListType, ListBody);
        if (!isMonster) return;
        // In lists the plates have a fixed place at the bottom, so the shift of pendulum cards
        // must not apply.
        movePartsY = 0;
        // The text box starts at 836, under plates that end at 862, and texts are painted after
        // plates, so the rules would run across the values.
        tmpDescription.Text = "";
        // The stone sits in the upper left corner here, so the name starts at 78 + 58 + 8 = 144.
        SqueezeName(tmpCardName.Box with { Left = layout.Stone.X + layout.StoneRadius + 8 });

        void SqueezeName(SKRect room)
        {
            // Only ever narrows the name. One of natural width 600 comes with a scale of 544 /
            // 600, about 0.91; a room of 444 brings it down to 0.74.
            tmpCardName.ScaleX = Math.Min(tmpCardName.ScaleX, room.Width / tmpCardName.NaturalWidth);
            tmpCardName.Box = room;
        }

        // On whole cards 32 are left free for the caption, so the plate from 268 to 464 gives a
        // box from 300 to 460.
        SKRect BoxIn(SKRect plate) => isWhole ? new(plate.Left + 32, plate.Top - 2, plate.Right - 4, plate.Bottom) : SKRect.Inflate(plate, -4, 0);
    }

    private void SetPendulum(Card card, Texture? art)
    {
        // Negative, so the values go down and leave room for the pendulum text.
        movePartsY = moveDistance;
        (tmpDescription.Box, tmpSpellTrapType.Box) = (PendulumBody, PendulumTypeLine);
        // Art of 512 by 512 goes to illust, 1024 by 512 to the wide picture and 512 by 1024 to the
        // tall one. Without art all three stay hidden.
        if (art != null) (art.Width == art.Height ? illust : art.Height < art.Width ? illustPendulumWide : illustPendulum).Show(art);
        tmpDescriptionPendulum.Text = TextForRender(card.GetPendulumDescription(true), card);
        SetBody(card.GetMonsterDescription(true), card);
        (textLScale.Text, textRScale.Text) = ($"{card.LScale}", $"{card.RScale}");
    }

    private void SetLevel(Card card)
    {
        // Monsters that SpecialCards names show 0, whatever level their record has.
        var level = SpecialCards.IsLevelZeroMonster(card) ? 0 : card.Level;
        // Link is asked before Xyz. These monsters show their number of links instead of a level,
        // and numRank stays empty.
        if (card.HasType(CardType.Link))
        {
            tmpCardName.Color = Rgba.White;
            link = MarkersOf(card);
            numLevel.Text = $"{card.GetLinkCount()}";
        }
        else if (card.HasType(CardType.Xyz))
        {
            tmpCardName.Color = Rgba.White;
            numRank.Text = $"{level}";
        }
        else numLevel.Text = $"{level}";
    }

    protected override void PaintPicture(SKCanvas canvas)
    {
        foreach (var picture in new[] { illust, illustPendulum, illustPendulumWide }) picture.Paint(canvas);
    }

    protected override void PaintParts(SKCanvas canvas)
    {
        // By now Paint has drawn the frame over the picture, so the picture is painted once more
        // on top of it, cut to the window with its corners.
        if (FillsFrame)
        {
            using var window = Plates.CutCorners(FaceMap.LabeledArt, 20);
            canvas.Save();
            canvas.ClipPath(window, antialias: true);
            PaintPicture(canvas);
            canvas.Restore();
            Plates.Inlay(canvas, FaceMap.LabeledArt, 20, 4);
        }
        if (legend) PaintLegend(canvas);
        if (moveParts && Size != FaceSize.Labeled)
        {
            canvas.Save();
            // Y grows downward on the canvas, hence the minus: a positive movePartsY raises the
            // values.
            canvas.Translate(-3, -movePartsY);
            PaintValues(canvas);
            canvas.Restore();
        }
        if (link != null && !IsOnTable) FaceParts.Arrows(canvas, ArrowFrame, link, 34); // the table has arrows around the card
    }

    private void PaintValues(SKCanvas canvas)
    {
        var (layout, isWhole) = (Values, Size == FaceSize.Whole);
        // Only link monsters outside of lists are shifted, the level by 78 and the values by 130.
        // Translations add up, so the second one below moves by the remaining 52.
        var (levelX, atkX) = link == null || Size == FaceSize.Thumbnail ? (0, 0) : BetweenArrows;
        canvas.Translate(levelX, 0);
        FaceParts.LevelStone(canvas, layout.Stone.X, layout.Stone.Y, layout.StoneRadius,
            link != null ? FrameKind.Link : numRank.Text != "" ? FrameKind.Xyz : FrameKind.Fusion);
        numLevel.Paint(canvas);
        numRank.Paint(canvas);
        canvas.Translate(atkX - levelX, 0);
        FaceParts.ValuePlate(canvas, layout.Attack, isWhole ? "ATK" : "", new SKColor(0xA8, 0x34, 0x24));
        numAtk.Paint(canvas);
        if (def) FaceParts.ValuePlate(canvas, layout.Defense, isWhole ? "DEF" : "", new SKColor(0x24, 0x54, 0x9C));
        numDef.Paint(canvas);
        if (!maxAtk) return;
        // The plate below is placed for whole cards, whose attack plate starts at 668. On the
        // table that one starts at 634, so this goes up by 34, to 572–626.
        if (IsOnTable) canvas.Translate(0, layout.Attack.Top - WholeValues.Attack.Top);
        FaceParts.ValuePlate(canvas, new SKRect(268, 606, 666, 660), "MAXIMUM ATK", new SKColor(0xB0, 0x7C, 0x1C));
        numMaxAtk.Paint(canvas);
    }

    private static void PaintLegend(SKCanvas canvas)
    {
        // Starts at 112, below the name's own box, which ends at 98.
        var plate = new SKRect(46, 112, 196, 148);
        Plates.Fill(canvas, plate, 9, new SKColor(0xFF, 0xE6, 0x9A), new SKColor(0xC0, 0x84, 0x24));
        Plates.Inlay(canvas, plate, 9, 2);
        new FaceText(plate, new TextStyle { Font = "Title", Bold = true, Size = 25, Wraps = false, Anchor = TextAnchor.MiddleCenter }) { Text = "Legend",
            Color = Rgba.Parse("#3A2206") }.Paint(canvas);
    }

    /// <summary>Where level and values stand.</summary>
    private sealed record ValueLayout(SKPoint Stone, float StoneRadius, float LevelSize, SKRect Attack, SKRect Defense, float NumberSize);
}
