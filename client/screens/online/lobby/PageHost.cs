using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>The form for hosting a room. Its controls hold the options; nothing is stored.</summary>
public sealed class PageHost : LobbyPage
{
    public SelectionButton ButtonRegulation => Part<SelectionButton>("ButtonRegulation");
    public SelectionButton ButtonPool => Part<SelectionButton>("ButtonPool");
    public SelectionButton ButtonMode => Part<SelectionButton>("ButtonMode");
    public SelectionToggle ToggleCheck => Part<SelectionToggle>("ToggleCheck");
    public SelectionToggle ToggleShuffle => Part<SelectionToggle>("ToggleShuffle");
    public TextInput InputTime => Part<TextInput>("InputFieldTime");
    public TextInput InputLP => Part<TextInput>("InputFieldLP");
    public TextInput InputHand => Part<TextInput>("InputFieldHand");
    public TextInput InputDraw => Part<TextInput>("InputFieldDraw");
    public TextInput InputPassword => Part<TextInput>("InputFieldPassword");
    public Control ButtonCreate => Part<Control>("ButtonCreate");

    /// <summary>Sets all choices to their defaults. Also runs when the language changes, since the choices are held as texts.</summary>
    public void ResetArgs()
    {
        ButtonRegulation.SetButtonText(RoomTexts.NameOf(BanlistManager.Banlists[0]));
        ButtonPool.SetButtonText(RoomTexts.Pools[0]);
        ButtonMode.SetButtonText(RoomTexts.Modes[0]);
        ToggleCheck.SetToggleOff();
        ToggleShuffle.SetToggleOff();
        InputTime.Text = $"{OnlineServant.DEFAULT_TIME}";
        InputLP.Text = $"{OnlineServant.DEFAULT_LP}";
        InputHand.Text = $"{OnlineServant.DEFAULT_HAND}";
        InputDraw.Text = $"{OnlineServant.DEFAULT_DRAW}";
        InputPassword.Text = "";
    }

    /// <summary>Shows the first banlist if the chosen one is gone, as with its pack.</summary>
    public void ReplaceMissingBanlist()
    {
        var shown = ButtonRegulation.GetButtonText();
        if (BanlistManager.Banlists.All(list => RoomTexts.NameOf(list) != shown)) ButtonRegulation.SetButtonText(RoomTexts.NameOf(BanlistManager.Banlists[0]));
    }

    public void OnRegulation() => Choose(Loc.Text("Banlist"), [.. BanlistManager.Banlists.Select(RoomTexts.NameOf)], ButtonRegulation);

    public void OnPool() => Choose(Loc.Text("Card Pool"), RoomTexts.Pools, ButtonPool);

    public void OnMode() => Choose(Loc.Text("Duel Mode"), RoomTexts.Modes, ButtonMode);

    public void OnHostCreate() => Online.CreateServer(GerHostArgs(), InputPassword.Text);

    /// <summary>Returns the choices as texts: label, banlist, card pool, mode, no deck check, no shuffle, time limit, life points, hand and draws.</summary>
    public List<string> GerHostArgs() =>
    [
        Loc.Text("Host a Duel"), GetBanlist(), ButtonPool.GetButtonText(), ButtonMode.GetButtonText(),
        ToggleCheck.isOn ? "T" : "F", ToggleShuffle.isOn ? "T" : "F", $"{GetTime()}", $"{GetLP()}", $"{GetHand()}", $"{GetDraw()}",
    ];

    /// <summary>Returns the name by which the chosen list is found.</summary>
    private string GetBanlist()
    {
        var shown = ButtonRegulation.GetButtonText();
        return BanlistManager.Banlists.FirstOrDefault(list => RoomTexts.NameOf(list) == shown)?.Name ?? shown;
    }

    // The upper bounds are those of the fields in the room's settings packet.
    public int GetTime() => InputTime.ReadNumber(0, short.MaxValue, OnlineServant.DEFAULT_TIME);

    public int GetLP() => InputLP.ReadNumber(1, int.MaxValue, OnlineServant.DEFAULT_LP);

    public int GetHand() => InputHand.ReadNumber(1, byte.MaxValue, OnlineServant.DEFAULT_HAND);

    public int GetDraw() => InputDraw.ReadNumber(0, byte.MaxValue, OnlineServant.DEFAULT_DRAW);

    public override void SelectDefault() => ButtonCreate.Select();

    protected override void OnCreated()
    {
        ResetArgs();
        SystemEvent.OnLanguageChange += ResetArgs;
        DataFolder.Current.GameData.HotReload.Reloaded += ReplaceMissingBanlist;
    }

    protected override void OnDestroyed()
    {
        SystemEvent.OnLanguageChange -= ResetArgs;
        DataFolder.Current.GameData.HotReload.Reloaded -= ReplaceMissingBanlist;
    }

    private static void Choose(string title, List<string> names, SelectionButton button) =>
        Program.instance.ui_.Choose(title, "", [.. names.Select(name => new Choice(name))], index => button.SetButtonText(names[index]));
}
