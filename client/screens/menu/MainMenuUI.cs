using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The classic main menu behind "Classic Menu": every mode in one list, and the platform's news.</summary>
public sealed class MainMenuUI : ServantUI
{
    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        Title!.Text = "Corvane3 v" + Program.Version;
        Manager!.GetElement<Picture>("Logo")!.Texture = Logo.Picture;
    }

    /// <summary>Adjusts to language, layout and wallpaper, which change only while the menu is hidden.</summary>
    public override void ShowEvent()
    {
        EnsureButtonsWidth();
        Manager!.GetElement("Logo")!.Active = !Program.instance.ui_.HasWallpaper; // whose figure stands there
    }

    public void OnSolo() => Open(Nav.ToSolo);

    public void OnOnline() => Open(Nav.ToOnline);

    public void OnPuzzle() => Open(Nav.ToPuzzles);

    public void OnReplay() => Open(Nav.ToReplays);

    public void OnCutin() => Open(() => Nav.To(Program.instance.cutin));

    public void OnMate() => Open(() => Nav.To(Program.instance.mate));

    public void OnDeck() => Open(Nav.ToDecks);

    public void OnSetting() => Open(Nav.ToSettings);

    public void OnLeave() => parentServant!.OnExit();

    /// <summary>Opens a screen, unless the program was started for one task and leads nowhere else.</summary>
    private static void Open(Action go)
    {
        if (!Program.exitOnReturn) go();
    }

    private void EnsureButtonsWidth()
    {
        var buttons = Node.GetInChildren<SelectionButton_MainMenu>(inactive: true).ToList();
        var width = buttons.Max(button => button.GetPreferredWidth());
        foreach (var button in buttons) button.SetWidth(width);
    }
}
