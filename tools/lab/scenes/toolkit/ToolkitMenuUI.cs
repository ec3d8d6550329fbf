/*
 * Holds the actions of a menu screen, which open other screens, popups and panels or change the
 * layout. Most answers come back through callbacks to Say, which replaces the text of the label
 * Said, so the latest outcome can be read there. Popups are asked for through Ui, the UIManager of
 * the running Program. Screens are found by type among its servants, so ToolkitRows and
 * ToolkitSettings must be registered before they are opened.
 */
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.UI.Popup;

namespace Corvane3.Tools.Lab;

public sealed class ToolkitMenuUI : ServantUI
{
    private static readonly string[] Towns =
        ["Ashford", "r:Bellmoor is closed", "Crowthorn", "g:Dunlantern", "b:Tidewick", "Peatgate", "Stonebridge", "Heatherby", "Chalkness"];

    private static UIManager Ui => Program.instance.ui_;

    public void Say(string text) => Manager!.GetElement<Label>("Said")!.Text = text;

    public void OpenRows() => Program.instance.ShiftToServant(Program.instance.servants.OfType<ToolkitRows>().First());

    public void OpenSettings() => Program.instance.ShowSubServant(Program.instance.servants.OfType<ToolkitSettings>().First());

    public void AskOnce() =>
        Ui.Confirm("Leave the moor?", "The lanterns go out behind you.", "Leave", "Stay", warning: true, onYes: () => Say("Left"), onNo: () => Say("Stayed"));

    public void AskAgain()
    {
        Ui.Confirm("Are you sure?", "Something stands above this question.", "Go on", "Back", onYes: () => Say("Went on"));
        // Asked for at once, without waiting for an answer to the question, so both popups are
        // wanted at the same time.
        Ui.Alert("Well then", "This has to go first.");
    }

    public void Tell() => Ui.Alert(
        "A long word",
        string.Join(' ', Enumerable.Repeat("When the light goes the stones wake, and what is written on them comes true until morning.", 18)),
        alignLeft: true);

    public void Read() =>
        Ui.ShowText("From the chronicle", string.Join('\n', Enumerable.Range(1, 40).Select(n => $"Night {n}: nobody saw the heron, and it was there.")));

    public void Name() => Ui.Prompt("What is your name?", "Dorrel", name => Say($"Welcome, {name}."), () => Say("No name"), ValidationType.Path);

    /// <summary>
    /// The callback receives an index into Towns, so the choices must keep that order. The entry is
    /// parsed again to show its Text and not the raw string.
    /// </summary>
    public void Choose() =>
        Ui.Choose("Where to?", "The carriage leaves at dusk.", [.. Towns.Select(Choice.Parse)], place => Say($"To {Choice.Parse(Towns[place]).Text}"));

    public void ShowHand() => Ui.ShowPopup<Corvane3.UI.Popup.PopupRockPaperScissors>("Popup/PopupRockPaperScissors.prefab", popup =>
    {
        popup.args = ["Who begins?"];
        popup.handAction = hand => Say($"Hand {hand}");
    });

    public void Work() => Ui.ShowPopup<Corvane3.UI.Popup.PopupProgress>("Popup/PopupProgress.prefab", popup =>
    {
        popup.args = ["Drawing cards"];
        popup.cancelAction = () => Say("Stopped");
        // Runs for three seconds and hides the popup at the end; halfway, ShowWork writes "120 of
        // 240".
        Tween.Between(0f, 1f, 3, share => ShowWork(popup, share)).Eased(Ease.Linear).For(popup).OnComplete(popup.Hide);
    });

    /// <summary>Shows a popup of the older family.</summary>
    public void Rise(string kind)
    {
        // The kind completes the address, so it must name a view that carries a PopupBase.
        var popup = Program.instance.Library.Make("PopupRising/" + kind, Ui.popup).Get<PopupBase>()!;
        // Entries go by position: title, text, then the two answers. They are filled in before
        // Show, and PopupText gets thirty lines in place of one.
        popup.selections =
        [
            "Whose turn is it?", kind == "PopupText"
                ? string.Join('\n', Enumerable.Repeat("The bells under the water ring once for each of the drowned.", 30))
                : "The bells ring once for each of the drowned.", "Mine", "Yours",
        ];
        popup.whenQuitDo = () => Say("It sank");
        popup.Show();
    }

    /// <summary>
    /// Labels and actions are paired by position, so both lists need the same length; Deck and
    /// Cards have null as their action.
    /// </summary>
    public void OpenMenu() => Ui.ShowSubMenu(
        ["Deck", "Rename", "Copy", "Share", "Cards", "Sort", "Shuffle"],
        [null, () => Say("Rename"), () => Say("Copy"), () => Say("Share"), null, () => Say("Sort"), () => Say("Shuffle")]);

    public void OpenPanel() => Program.instance.Library.Make("lab/toolkit/panel", Ui.SidePanels).Get<ToolkitPanel>()!.Show();

    public void OpenSheet() => Program.instance.Library.Make("lab/toolkit/sheet", Ui.popup).Get<ToolkitSheet>()!.Show();

    public void Wait()
    {
        // Shown and hidden within one call, with no work in between.
        Ui.ShowLoading();
        Ui.HideLoading();
    }

    /// <summary>Switches to the other layout or back, while everything is shown.</summary>
    public void ChangeLayout()
    {
        // Picks the opposite of the layout in use, and stores it before Ui.ChangeLayout, which is
        // not told the choice.
        Config.Set(ClientOptions.Layout, PropertyOverrider.NeedMobileLayout() ? LayoutChoice.Desktop : LayoutChoice.Mobile);
        Ui.ChangeLayout();
    }

    private static void ShowWork(Corvane3.UI.Popup.PopupProgress popup, float share)
    {
        popup.progressBar!.Value = share;
        popup.text!.Text = $"{share * 240:0} of 240";
    }
}
