using Corvane3.Duel;
using Kestrel.Duel.Recipe;

namespace Corvane3.UI;

/// <summary>Settings that change in mid-duel. Keys that are read at each use or each frame need no case here.</summary>
public sealed partial class KelCore
{
    public void ApplySetting(string key)
    {
        if (key == Setup.ModeKey("Acc") && Session.Accing) Hud.SetSpeed(isFast: true);
        else if (key == RecipeHints.ConfigKey) Hud.CardList.Hide(force: true);
        else if (key == Setup.ModeKey("Voice")) Hud.Avatars.CheckCharaFace();
        else if (key == CardVfxSystem.ConfigKey) Session.Stage.Weather.OnToggle();
    }
}
