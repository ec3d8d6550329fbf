using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Kestrel.Duel.Recipe;

/// <summary>
/// What a monster of the own extra-deck list gets: its figures, the tiles of its material, a glow while it can be summoned, gray while
/// material is missing, and the highlight on the table under pointer or focus.
/// </summary>
public sealed class RecipeListItemBadge : Component, IFlat, IPointerEnter, IPointerExit
{
    private static readonly Rgba DimFace = new(0.55f, 0.55f, 0.55f, 1);

    private DuelSession session = null!;
    private Picture face = null!;
    private Recipe? recipe;
    private bool isMeant;

    /// <summary>Takes the item's picture.</summary>
    public Node art { get; set; } = null!;

    public Shape glow { get; set; } = null!;

    public Label stats { get; set; } = null!;

    public RecipeSlotTiles tiles { get; set; } = null!;

    public RecipeStatus? status { get; private set; }

    public static void Attach(CardListItem item, DuelSession session)
    {
        if (item.card is not { data.Id: > 0 } card) return;
        var data = CardDescription.WithUnknownValues(card.data, card.p);
        var badge = item.Node.AddView("duel/recipes/Badge").Get<RecipeListItemBadge>()!;
        (badge.session, badge.face) = (session, item.face.RawImage);
        item.face.Node.SetParent(badge.art);
        item.cardBack.Active = false; // gray means missing material here
        item.Focused += badge.Mean;
        badge.stats.Text = data.GetAttackString()
            + (data.HasType(CardType.Link) ? "" : $"<color=#B8BCC8>/</color><size=88%><color=#C4C8D4>{data.GetDefenseString()}</color></size>");
        badge.WaitForRecipe(data.Id).Forget();
    }

    public void OnPointerEnter(PointerEvent e) => Mean(true);

    public void OnPointerExit(PointerEvent e) => Mean(false);

    protected override void OnDestroyed()
    {
        session.PromptOpened -= Refresh;
        if (!session.IsOver) session.Highlighter.ClearFor(this);
    }

    /// <summary>Called when pointer or focus have come to the monster, or left it.</summary>
    private void Mean(bool meant)
    {
        isMeant = meant;
        if (isMeant) Refresh();
        else session.Highlighter.ClearForDelayed(this).Forget();
    }

    private async Task WaitForRecipe(int code)
    {
        var found = await RecipeEngine.Current.GetAsync(code).WaitAsync(Destroyed);
        if (!found.HasRecipe || IsDestroyed) return;
        recipe = found;
        (glow.Line, glow.Shadow) = (RecipeHints.BorderRim(recipe.kind), RecipeHints.BorderHalo(recipe.kind));
        tiles.Show(recipe, RecipeTileMapper.Layout(recipe), tiles.Rect!.Size);
        session.PromptOpened += Refresh;
        Refresh();
    }

    private void Refresh()
    {
        if (recipe is null) return;
        status = session.Highlighter.Check(recipe);
        tiles.SetStatus(status);
        var lacksMaterial = !status.completeWithHand && !status.summonableNow; // some monsters have a second way, with other material
        (glow.Node.Active, face.Tint) = (status.summonableNow, lacksMaterial ? DimFace : Rgba.White);
        if (isMeant) session.Highlighter.Show(this, recipe, status);
    }
}
