using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Duel.Recipe;

/// <summary>The switches and colors of the material hints.</summary>
public static class RecipeHints
{
    public const float ExtraListItemScale = 1.25f, ExtraListLeftGutter = 150;

    [Contract] public static string ConfigKey => ClientOptions.DuelRecipeHints.Key;

    [Contract] public static string TilesConfigKey => ClientOptions.DuelRecipeTiles.Key;

    public static bool Enabled => Config.Get(ClientOptions.DuelRecipeHints);

    public static bool TilesVisible { get => Config.Get(ClientOptions.DuelRecipeTiles); set => Config.Set(ClientOptions.DuelRecipeTiles, value); }

    public static bool IsOwnExtraList(CardLocation location, int controller) => controller == 0 && (location & CardLocation.Extra) != 0 && Enabled;

    public static Rgba BorderHalo(RecipeKind kind) => kind == RecipeKind.Xyz ? new(1, 0.85f, 0.45f, 1) : new(0.98f, 0.78f, 1, 1);

    public static Rgba BorderRim(RecipeKind kind) => kind == RecipeKind.Xyz ? new(1, 0.95f, 0.75f, 1) : new(1, 0.92f, 1, 1);
}
