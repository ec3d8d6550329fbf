using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Kestrel.Duel.Recipe;

/// <summary>Two switches on the own extra-deck list: keep it open, and show the tiles.</summary>
public sealed class RecipeListTools : Component, IFlat
{
    private static readonly Rgba OnColor = new(1, 0.92f, 0.55f, 1), OffColor = new(1, 1, 1, 0.65f);

    public Picture lockIcon { get; set; } = null!;

    public Picture tilesIcon { get; set; } = null!;

    public bool Locked { get; private set; }

    public void OnListRefreshed(bool isOwnExtraList)
    {
        (Node.Active, Locked) = (isOwnExtraList, Locked && isOwnExtraList);
        Refresh();
    }

    public void ToggleLock()
    {
        Locked = !Locked;
        Refresh();
        Node.GetInParents<CardList>()!.RelayoutForRecipeHints();
    }

    public void ToggleTiles()
    {
        RecipeHints.TilesVisible = !RecipeHints.TilesVisible;
        Refresh();
        Node.GetInParents<CardList>()!.RelayoutForRecipeHints();
    }

    private void Refresh() => (lockIcon.Tint, tilesIcon.Tint) = (Locked ? OnColor : OffColor, RecipeHints.TilesVisible ? OnColor : OffColor);
}
