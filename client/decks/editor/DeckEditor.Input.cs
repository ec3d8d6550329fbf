using Corvane3.Engine.Input;

namespace Corvane3.UI;

/// <summary>The shortcuts of keys and pad, and the focus.</summary>
public sealed partial class DeckEditor
{
    private bool isShoulderAlone;

    public override void PerFrameFunction()
    {
        FollowHurry();
        if (!IsUncovered || UserInput.Draging || View is not { } view) return;
        if (UserInput.InputFieldActivating)
        {
            ReadCommands(view, Game.Input.Now); // the other keys write
            return;
        }
        view.LastFocus = Game.Tree.Events.Focus.Selected;
        var isShortcut = ReadCommands(view, Game.Input.Now) || ReadKeys(view, Game.Input.Now);
        var isSearchOver = isShortcut || UserInput.MouseLeftDown || UserInput.MouseRightDown || UserInput.WasCancelPressed || UserInput.NeedDefaultSelect();
        if (isSearchOver) view.CardCollectionView.LeaveKeysToCards();
        if (isShortcut) return;
        if (UserInput.WasRightShoulderPressing)
        {
            if (UserInput.WasGamepadButtonWestPressed) view.ShowNextBadges();
            else if (UserInput.WasGamepadStartPressed) view.ShiftToAppearance();
        }
        else if (UserInput.WasCancelPressed && UserInput.TakeBack()) OnReturn(); // a right click edits the deck
        else if (UserInput.WasGamepadSelectPressed) view.SaveOrFinish();
        else if (UserInput.WasGamepadStartPressed) view.OnSubMenu();
        else if (UserInput.WasLeftTriggerPressed) view.ShowCardActionMenu();
        else if (UserInput.WasRightTriggerPressed) view.ChangePanel();
        else if (view._ResponseRegion == DeckEditorUI.ResponseRegion.Collection)
        {
            ReadCollectionShortcuts(view.CardCollectionView);
            if (WasShoulderPressedAlone(Game.Input.Now.Pad)) view.ChangeSideOfSelectedCard();
        }
        else if (UserInput.WasLeftShoulderPressed) view.ChangeSideOfSelectedCard();
        else if (UserInput.WasGamepadButtonNorthPressed) view.DeckView.ActivateInputField();
        else if (UserInput.WasGamepadButtonWestPressed) view.OnDeckButtonClicked();
    }

    public override void Select(bool forced)
    {
        if (!forced && !UserInput.NeedDefaultSelect() || View is not { } view) return;
        if (view.LastOpener is { } opener) opener.Select();
        else if (view._ResponseRegion == DeckEditorUI.ResponseRegion.Collection) view.SelectLastCollectionViewItem();
        else if (view._ResponseRegion == DeckEditorUI.ResponseRegion.Deck) view.SelectLastDeckViewItem();
        else view.CardActionMenu.SelectDefaultButton();
    }

    public override void JudgeInputBlockerExitMark(object mark)
    {
        if (mark is DeckEditorUI.ResponseRegion region) View?._ResponseRegion = region;
    }

    private static bool ReadCommands(DeckEditorUI view, InputSnapshot input)
    {
        if (!input.Modifiers.IsCommand()) return false;
        if (input.Keys.WasPressed(Key.S)) view.SaveOrFinish();
        else if (input.Keys.WasPressed(Key.F) && view.CardCollectionView.FilterAndSortArea.Active) view.CardCollectionView.ActivateInputField();
        else return false;
        return true;
    }

    private static bool ReadKeys(DeckEditorUI view, InputSnapshot input)
    {
        if (input.Keys.WasPressed(Key.Tab)) view.ChangePanel();
        else if (input.Keys.WasPressed(Key.Space)) view.ShowCardActionMenu();
        else if (input.Keys.WasPressed(Key.S)) view.ChangeSideOfSelectedCard();
        else return false;
        return true;
    }

    /// <summary>Beside the card list, the left shoulder changes what other buttons do. It acts itself when it is let go without one.</summary>
    private bool WasShoulderPressedAlone(Buttons<PadButton> pad)
    {
        if (pad.WasPressed(PadButton.LeftShoulder)) isShoulderAlone = true;
        if (pad.WasPressed(PadButton.North) || pad.WasPressed(PadButton.West)) isShoulderAlone = false;
        return isShoulderAlone && pad.WasReleased(PadButton.LeftShoulder);
    }

    private static void ReadCollectionShortcuts(CardCollectionView collection)
    {
        var isShifted = UserInput.WasLeftShoulderPressing;
        if (UserInput.WasRightStickPressed) collection.OnTabRight();
        else if (UserInput.WasLeftStickPressed && collection.area == CardCollectionView.Area.Collection) collection.HideRelatedCard(); // searches again
        else if (!collection.FilterAndSortArea.Active) return;
        else if (UserInput.WasGamepadButtonNorthPressed && isShifted) collection.ShowSortOrder();
        else if (UserInput.WasGamepadButtonNorthPressed) collection.ActivateInputField();
        else if (UserInput.WasGamepadButtonWestPressed && isShifted) collection.ResetFilters();
        else if (UserInput.WasGamepadButtonWestPressed) collection.ShowFilters();
    }
}
