using Corvane3.Engine.Scene;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The deck library screen: a page, with the classic tile grid behind "Edit Decks".</summary>
public sealed class DeckSelector : Servant
{
    [Contract] public const bool UseReactUI = true;

    private string? handedGroup;

    public enum Condition { ForEdit, ForDuel, ForSolo, Quillnet }

    public Condition condition { get; private set; }

    public SelectionToggle_Deck? lastSelectedDeckItem { get; set; }

    /// <summary>The group that the view shows; empty for the root group and for all groups at once.</summary>
    public string DeckType => servantUI is IDeckLibraryView { deckType: not DeckStore.AllGroups } view ? view.deckType : "";

    public override int Depth => 4;

    public override string Label_UI => "ServantUI/DeckSelectorReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/DeckSelectorUI.prefab";

    protected override string ClassicViewCaption => "Edit Decks";

    protected override bool IsStartingPlace => condition == Condition.ForEdit;

    private DeckSelectorUI? Classic => GetUI<DeckSelectorUI>();

    public override void Initialize()
    {
        base.Initialize();
        SwitchCondition(Condition.ForEdit);
        DataFolder.Current.Config.DeckGroup = () => DeckType;
    }

    /// <summary>The other face begins with the group that this one shows.</summary>
    public override void ShowFace(ScreenFace face)
    {
        handedGroup = showing && face != Face ? (servantUI as IDeckLibraryView)?.deckType : null;
        base.ShowFace(face);
    }

    /// <summary>Returns the group that the face before has shown, once.</summary>
    public string? TakeHandedGroup()
    {
        var group = handedGroup;
        handedGroup = null;
        return group;
    }

    /// <summary>Sets what a deck is chosen for, and so where Back leads.</summary>
    public void SwitchCondition(Condition purpose)
    {
        condition = purpose;
        returnServant = purpose switch
        {
            Condition.ForEdit => Game.menu,
            Condition.ForDuel => Game.room,
            Condition.ForSolo => Game.solo,
            Condition.Quillnet => Game.online,
            _ => returnServant,
        };
    }

    /// <summary>Makes the deck the deck in use (for the solo list: the AI's), then opens the editor or returns to the screen that asked for a deck.</summary>
    public void Pick(DeckKey deck)
    {
        if (!showing) return;
        if (!deck.Exists)
        {
            Notify.Warn(Loc.Text("That deck no longer exists."));
            (servantUI as IDeckLibraryView)?.RefreshList();
            return;
        }
        if (condition == Condition.ForSolo) Config.Set(GameOptions.SoloAIDeck, deck.ToString());
        else Config.SetConfigDeck(deck.ToString(), needCheck: false);
        if (condition == Condition.ForEdit) Nav.ToDeckEditor(DeckEditor.Condition.EditDeck);
        else Nav.To(returnServant!);
    }

    /// <summary>Shows what a sync has changed in the library, unless the player is marking decks.</summary>
    public void OnFilesChanged()
    {
        if (showing && Classic is not { IsMultiSelecting: true }) (servantUI as IDeckLibraryView)?.RefreshList();
    }

    public override void OnReturn()
    {
        if (Classic is not { IsMultiSelecting: true } classic)
        {
            base.OnReturn();
            return;
        }
        Sounds.PlaySE("SE_MENU_CANCEL");
        classic.OnCancel();
    }

    public override bool NeedResponseInput() => base.NeedResponseInput() && Classic is not { buttonLayoutSwitching: true };

    public override void PerFrameFunction()
    {
        if (NeedResponseInput() && Classic is { } classic) RunShortcuts(classic);
        base.PerFrameFunction();
    }

    public override void Select(bool forced)
    {
        if (Classic is null || !lastSelectedDeckItem.Alive()) base.Select(forced);
        else if (forced || UserInput.NeedDefaultSelect()) lastSelectedDeckItem.Chosen?.Select();
    }

    [Contract] public void SelectLastDeckItem()
    {
        UserInput.NextSelectionIsAxis = true;
        Select(false);
    }

    private static void RunShortcuts(DeckSelectorUI view)
    {
        if (UserInput.WasLeftStickPressed) view.TogglePickupCard.SwitchToggle();
        if (ShortcutOf(view) is not { } shortcut) return;
        Sounds.PlaySE("SE_MENU_SELECT_01");
        shortcut();
    }

    private static Action? ShortcutOf(DeckSelectorUI view)
    {
        if (view.IsMultiSelecting) return UserInput.WasGamepadButtonWestPressed ? view.OnConfirm : null;
        if (UserInput.WasGamepadButtonWestPressed) return view.OnOnlineDeckView;
        if (UserInput.WasGamepadButtonNorthPressed) return view.ActivateInputField;
        if (UserInput.WasLeftShoulderPressed) return view.OnType;
        return UserInput.WasRightShoulderPressed ? view.OnDelete : null;
    }
}
