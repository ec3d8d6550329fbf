using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The lobby's page for the online platform: the login form, or the profile, the match buttons and the duels to watch.</summary>
public sealed class PageQuillnet : LobbyPage
{
    private const double PauseBetweenTries = 5;

    private Quillnet platform = null!;
    private Task retry = Task.CompletedTask;

    public TextInput InputAccount => Part<TextInput>("InputFieldAccount");

    public TextInput InputPassword => Part<TextInput>("InputFieldPassword");

    public SelectionButton ButtonLogin => Part<SelectionButton>("ButtonLogin");

    public SelectionButton ButtonAMatch => Part<SelectionButton>("ButtonAMatch");

    public SelectionButton ButtonEMatch => Part<SelectionButton>("ButtonEMatch");

    public SelectionButton_DeckSelector ButtonDeckSelector => Part<SelectionButton_DeckSelector>("DeckSelector");

    public UserProfile UserProfile => Part<UserProfile>("UserProfile");

    private static Program Game => Program.instance;

    public override void SelectDefault()
    {
        SelectionButton[] candidates = [ButtonLogin, Part<SelectionButton>("ButtonForget"), ButtonAMatch, Online.GetUI<OnlineServantUI>()!.ToggleQuillnet];
        candidates.FirstOrDefault(button => button.IsActive)?.Selectable?.Select();
    }

    public void OnQuillnetRegister()
    {
        if (!Game.Desktop.OpenAddress(platform.Addresses.SignUp)) Notify.Warn(Loc.Text("The web page can't be opened."));
    }

    public void OnAccountSubmit() => InputPassword.Edit();

    public void OnQuillnetLogin()
    {
        var (name, password) = (InputAccount.Text.Trim(), InputPassword.Text);
        if (name == "" || password == "")
        {
            Notify.Warn(Loc.Text("Enter your account and your password."));
            return;
        }
        Login(name, password).Forget();
    }

    public void OnExitLogin() => Game.ui_.Confirm(
        Loc.Text("Sign Out"), Loc.Text("Sign out?"), Loc.Text("OK"), Loc.Text("Cancel"), warning: false, onYes: ExitLogin);

    public void OnDeckSelect()
    {
        Game.deckSelector.SwitchCondition(DeckSelector.Condition.Quillnet);
        Game.ShiftToServant(Game.deckSelector);
    }

    public void OnAthleticMatch() => platform.Matching.Toggle(Quillnet.Ranked);

    public void OnEntertainMatch() => platform.Matching.Toggle(Quillnet.Casual);

    protected override void OnEnabled()
    {
        platform = Game.Quillnet;
        platform.AccountChanged += OnAccountChanged;
        ShowAccount();
    }

    /// <summary>Cancels the search for a match: one that arrived later would take the player out of whatever they have gone to do.</summary>
    protected override void OnDisabled()
    {
        platform.AccountChanged -= OnAccountChanged;
        platform.Matching.Cancel();
    }

    protected override void OnFrame()
    {
        if (platform.IsWaiting && retry.IsCompleted) retry = SignInAgain();
        if (platform.account is null) return;
        ButtonAMatch.SetButtonText(MatchCaption(Quillnet.Ranked, Loc.Text("Ranked Match")));
        ButtonEMatch.SetButtonText(MatchCaption(Quillnet.Casual, Loc.Text("Casual Match")));
        PartNode("TextSearching").Active = platform.Matching.Arena is not null;
    }

    private async Task Login(string name, string password)
    {
        InputPassword.Text = "";
        if (!await platform.Login(name, password) && platform.IsPasswordOpen && this.Alive()) InputPassword.Text = password;
    }

    private async Task SignInAgain()
    {
        await platform.TokenIn();
        await Frame.DelayReal(PauseBetweenTries);
    }

    private void ExitLogin()
    {
        InputAccount.Text = "";
        platform.Logout();
    }

    private void OnAccountChanged()
    {
        ShowAccount();
        if (Online.NeedResponseInput()) Online.Select(false);
    }

    private void ShowAccount()
    {
        PartNode("TextOff").Active = !platform.IsSetUp;
        PartNode("TextSigningIn").Active = platform.IsSigningIn;
        PartNode("PageWaiting").Active = platform.IsWaiting;
        PartNode("PageLogin").Active = platform is { IsSetUp: true, IsSigningIn: false, IsWaiting: false, account: null };
        PartNode("ButtonRegister").Active = platform.Addresses.SignUp != "";
        PartNode("PageFunction").Active = platform.account is not null;
        if (platform.account is not null) ButtonDeckSelector.SetConfigDeck(Loc.Text("No valid deck chosen"));
    }

    private string MatchCaption(string arena, string idleText) => platform.Matching switch
    {
        { Elapsed: var time } matching when matching.Arena == arena => $"{(int)time.TotalMinutes:D2}:{time.Seconds:D2}",
        var matching when matching.FailedArena == arena => Loc.Text("Search failed"),
        _ => idleText,
    };

    private Node PartNode(string label) => Part<Component>(label).Node;
}
