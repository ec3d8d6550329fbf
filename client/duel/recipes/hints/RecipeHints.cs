using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Duel.Recipe;

/// <summary>The switches and colors of the material hints.</summary>
public static class RecipeHints
{
    public const string ConfigKey = "DuelRecipeHints", TilesConfigKey = "DuelRecipeTiles";
    public const float ExtraListItemScale = 1.25f, ExtraListLeftGutter = 150;

    public static bool Enabled => Config.GetBool(ConfigKey, true);

    public static bool TilesVisible { get => Config.GetBool(TilesConfigKey, true); set => Config.SetBool(TilesConfigKey, value); }

    public static bool IsOwnExtraList(CardLocation location, int controller) => controller == 0 && (location & CardLocation.Extra) != 0 && Enabled;

    public static Rgba BorderHalo(RecipeKind kind) => kind == RecipeKind.Xyz ? new(1, 0.85f, 0.45f, 1) : new(0.98f, 0.78f, 1, 1);

    public static Rgba BorderRim(RecipeKind kind) => kind == RecipeKind.Xyz ? new(1, 0.95f, 0.75f, 1) : new(1, 0.92f, 1, 1);
}
