using System.Numerics;
using Corvane3;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Kestrel.Duel.Recipe;

/// <summary>One tile: a named card's art, or icons and words. A click on a card or on "?" shows a description.</summary>
public sealed class RecipeTileView : Component, IFlat, IPointerExit
{
    private const float MissingAlpha = 0.65f, WordShare = 0.4f, LargestIcon = 44;

    private int described;

    public CanvasGroup group { get; set; } = null!;

    public Shape frame { get; set; } = null!;

    public ArtRawImageHandler art { get; set; } = null!;

    public Node icon { get; set; } = null!;

    public Label word { get; set; } = null!;

    public Label count { get; set; } = null!;

    /// <summary>Its card was clicked, and the pointer has stayed on it since.</summary>
    public bool IsRead { get; private set; }

    public void Show(RecipeTile tile, Recipe recipe, Vector2 size)
    {
        described = tile.kind switch { TileKind.Art => tile.artId, TileKind.Unknown => recipe.cardId, _ => 0 };
        frame.Line = RecipeHints.BorderRim(recipe.kind);
        var (badge, content) = (count.Node.Parent!, word.Node.Parent!.Rect!);
        (badge.Active, count.Text) = (tile.count.Length > 0, tile.count);
        if (badge.Active) content.OffsetMax = content.OffsetMax with { Y = -badge.Rect!.Height };
        word.Text = tile.kind == TileKind.Unknown ? "?" : tile.word;
        word.Node.Active = word.Text.Length > 0;
        art.Node.Active = tile.kind == TileKind.Art;
        if (tile.kind == TileKind.Art) art.SetArt(tile.artId);
        var room = (size.Y - 16) * (word.Node.Active ? 1 - WordShare : 1);
        foreach (var shown in tile.icons) AddIcon(shown, recipe.kind, Math.Min(Math.Min(room / tile.icons.Count, size.X * 0.55f), LargestIcon));
        word.Node.Order = word.Node.Parent!.Children.Count - 1;
    }

    /// <summary>What is missing is dimmed, frame and art twice, so that its words can still be read.</summary>
    public void SetMatched(bool isMatched)
    {
        group.Opacity = isMatched ? 1 : MissingAlpha;
        frame.Tint = art.RawImage.Tint = Rgba.White.WithAlpha(group.Opacity);
    }

    public void OnClick()
    {
        if (described == 0) return;
        IsRead = true;
        Node.GetInParents<KelCoreUI>()!.CardDescription.Show(described, place: null);
    }

    public void OnPointerExit(PointerEvent e) => IsRead = false;

    private static Sprite SpriteOf(TileIcon icon, RecipeKind kind) => icon.kind switch
    {
        IconKind.Level => kind == RecipeKind.Xyz ? TextureManager.container.typeRank : TextureManager.container.typeLevel,
        IconKind.Attribute => TextureManager.container.GetCardAttributeIcon(new() { Type = (int)CardType.Monster, Attribute = icon.bits }, render: false),
        IconKind.Race => TextureManager.GetCardRaceIcon(icon.bits),
        _ => TextureManager.container.tuner,
    };

    private void AddIcon(TileIcon shown, RecipeKind kind, float size)
    {
        var row = icon.Clone(icon.Parent);
        row.Active = true;
        var (picture, text) = (row.Children[0], row.Children[1].Get<Label>()!);
        picture.Get<Picture>()!.Sprite = SpriteOf(shown, kind);
        var room = picture.Get<LayoutElement>()!;
        room.PreferredWidth = room.PreferredHeight = shown.text.Length > 0 ? size * 0.75f : size;
        (text.Node.Active, text.Text, text.FontSize) = (shown.text.Length > 0, shown.text, size * 0.7f);
    }
}
