namespace Corvane3.UI;

/// <summary>Settings that change in mid-duel. Keys that are read at each use or each frame need no case here.</summary>
public sealed partial class KelCore
{
    public void ApplySetting(string key)
    {
        if (key == ModeOptions.Acc.In(Setup.Mode).Key && Session.Accing) Hud.SetSpeed(isFast: true);
        else if (key == ClientOptions.DuelRecipeHints.Key) Hud.CardList.Hide(force: true);
        else if (key == ModeOptions.Voice.In(Setup.Mode).Key) Hud.Avatars.CheckCharaFace();
        else if (key == ClientOptions.FieldVfx.Key) Session.Stage.Weather.OnToggle();
        else if (key == ClientOptions.BGMbyMySide.Key) Session.Stage.ChangeMusic();
        else if (key == ClientOptions.DuelAdvice.Key) Session.Stage.PhaseButton?.Suggested = Session.Controls.Advice.NextPhase;
    }
}
