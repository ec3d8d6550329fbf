namespace Corvane3.UI;

/// <summary>A screen with a <see cref="ChooserUI"/>. It is opened from the settings, also over a duel, and returns there.</summary>
public abstract class ChooserServant : Servant
{
    public override float BlackAlpha => 0.6f;

    public override float SubBlackAlpha => 0.9f;

    private ChooserUI View => GetUI<ChooserUI>()!;

    public override void Initialize()
    {
        returnServant = Game.setting;
        base.Initialize();
    }

    public override void PerFrameFunction()
    {
        if (!NeedResponseInput()) return;
        if (UserInput.WasLeftShoulderPressed) View.OnPlayerLeft();
        if (UserInput.WasRightShoulderPressed) View.OnPlayerRight();
        base.PerFrameFunction();
    }

    /// <summary>Handles Back. With keys or pad it first leads from a page to its tab.</summary>
    public override void OnReturn()
    {
        if (inTransition) return;
        if (returnAction is { } action)
        {
            action();
            return;
        }
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (UserInput.NeedDefaultSelect() && View.IsFocusOnPage) View.SelectDefaultSelectable();
        else OnExit();
    }
}
