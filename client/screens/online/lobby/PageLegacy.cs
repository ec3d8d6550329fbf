using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.IO;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The lobby's page for joining a server by its address, with the saved servers and those that card packs announce.</summary>
public sealed class PageLegacy : LobbyPage
{
    private const string Editable = "1", ReadOnly = "0";
    private const int RowWidth = 700, Padding = 6;

    private HostPresets? presets;
    private SuperScrollView? hostSuperScrollView, zpkSuperScrollView;

    public TextInput InputName => Part<TextInput>("InputFieldName");
    public TextInput InputHost => Part<TextInput>("InputFieldHost");
    public TextInput InputPort => Part<TextInput>("InputFieldPort");
    public TextInput InputPassword => Part<TextInput>("InputFieldPassword");
    public Control ButtonJoin => Part<Control>("ButtonJoin");

    /// <summary>The file is fixed at first use, whatever the language becomes.</summary>
    private HostPresets Presets => presets ??= HostPresets.ForLanguage();

    private static int RowHeight => PropertyOverrider.NeedMobileLayout() ? 108 : 84;

    /// <summary>Fills the fields from the configuration.</summary>
    public void ResetLegacy()
    {
        InputName.SetText(MultiplayerService.PlayerName, tells: false);
        InputHost.SetText(Config.Get(ClientOptions.Host) is { Length: > 0 } host ? host : DataFolder.Current.Services.PublicDuels, tells: false);
        InputPort.SetText(Config.Get(ClientOptions.Port), tells: false);
        InputPassword.SetText(Config.Get(GameOptions.Password), tells: false);
    }

    /// <summary>Lists the servers whose name contains the text.</summary>
    public void PrintAddresses(string search)
    {
        List<string[]> saved = [.. Presets.All.Select(address => new[] { address.name, address.host, address.port, address.password, Editable })];
        List<string[]> announced = [.. PackServers().Select(server => new[] { server.ServerName, server.ServerHost, server.ServerPort, "", ReadOnly })];
        Part<Label>("TextEmpty").Node.Active = saved.Count == 0;
        Part<Label>("TextZPK").Node.Parent!.Active = announced.Count > 0;
        Print(hostSuperScrollView ??= MakeList("ScrollRectPreset"), saved);
        Print(zpkSuperScrollView ??= MakeList("ScrollRectZPK"), announced);
        Online.lastSelectedAddressItem = TopRow(hostSuperScrollView) ?? TopRow(zpkSuperScrollView);

        void Print(SuperScrollView list, List<string[]> rows) => list.Update(rows.FindAll(row => row[0].Contains(search, StringComparison.OrdinalIgnoreCase)));
    }

    public void FitRows()
    {
        hostSuperScrollView?.SetItemSize(RowWidth, RowHeight);
        zpkSuperScrollView?.SetItemSize(RowWidth, RowHeight);
    }

    public void AddAddress(string name) => ShowChange(Presets.Add(new HostAddress(name, InputHost.Text.Trim(), InputPort.Text.Trim(), InputPassword.Text)));

    public void DeleteAddress(string hostName) => ShowChange(Presets.Delete(hostName));

    /// <summary>The focus goes along with the address, so that the next press moves it on.</summary>
    public void AddressMoveUp(string hostName)
    {
        if (!Presets.MoveUp(hostName)) return;
        PrintAddresses("");
        var index = hostSuperScrollView!.items.FindIndex(item => item.args[0] == hostName);
        if (hostSuperScrollView.EnsureIndexVisible(index)?.Get<SelectionToggle_Address>() is not { } row) return; // another copy of the game has deleted it
        row.Selectable!.Select();
        row.btnMoveUp.Get<Control>()!.Select();
    }

    public void SetHost(string host, string port, string passwd)
    {
        (InputHost.Text, InputPort.Text, InputPassword.Text) = (host, port, passwd);
        OnHostChange(host);
        OnPortChange(port);
        OnPasswordChange(passwd);
    }

    public void OnNameChange(string name) => Store(SeatOptions.OwnName, name);

    public void OnHostChange(string host) => Store(ClientOptions.Host, host);

    public void OnPortChange(string port) => Store(ClientOptions.Port, port);

    public void OnPasswordChange(string password) => Store(GameOptions.Password, password);

    public void OnPresetSave() => Program.instance.ui_.Prompt(Loc.Text("Enter a name for this server"), "", AddAddress, validation: ValidationType.NoSpace);

    public void OnJoin() => Online.KF_OnlineGame(InputName.Text, InputHost.Text, InputPort.Text, InputPassword.Text);

    public override void SelectDefault() => ButtonJoin.Select();

    public void SelectLastAddressItem() => SelectRow(Online.lastSelectedAddressItem?.Chosen?.Node.Get<SelectionToggle_Address>());

    public void SelectZpkServerButton() => SelectRow(zpkSuperScrollView?.EnsureIndexVisible(0)?.Get<SelectionToggle_Address>());

    public void SelectHostServerButton() =>
        SelectRow(hostSuperScrollView?.EnsureIndexVisible(hostSuperScrollView.items.Count - 1)?.Get<SelectionToggle_Address>());

    private static IEnumerable<MobileServerConfig> PackServers()
    {
        foreach (var text in ResourceManager.GetAllIniTexts())
            if (MobileServerConfig.TryParse(text, out var server)) yield return server;
    }

    /// <summary>The first row that has an object: the list may have been left scrolled.</summary>
    private static SelectionToggle_Address? TopRow(SuperScrollView list) =>
        list.items.Find(item => item.gameObject is not null)?.gameObject!.Get<SelectionToggle_Address>();

    private static void SelectRow(SelectionToggle_Address? row)
    {
        if (!row.Alive()) return;
        UserInput.NextSelectionIsAxis = true;
        row.Selectable!.Select();
    }

    private static void Store(Option<string> option, string value)
    {
        Config.Set(option, value);
        Config.Save();
    }

    private static void ItemOnListRefresh(string[] data, Node node)
    {
        var row = node.Get<SelectionToggle_Address>()!;
        row.addressName = data[0];
        row.addressHost = data[1];
        row.addressPort = data[2];
        row.addressPassword = data[3];
        row.editable = data[4] == Editable;
        row.Refresh();
    }

    private SuperScrollView MakeList(string label) =>
        new(1, RowWidth, RowHeight, Padding, 0, Part<SelectionToggle_Address>("RowTemplate").Node, ItemOnListRefresh, Part<ScrollArea>(label));

    /// <summary>Lists the addresses again, and sets the focus anew, since its row may be gone.</summary>
    private void ShowChange(bool hasChanged)
    {
        if (!hasChanged) return;
        PrintAddresses("");
        Online.Select(false);
    }
}
