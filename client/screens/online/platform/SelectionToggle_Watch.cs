using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A running duel of the platform. A press joins it as a spectator.</summary>
public sealed class SelectionToggle_Watch : SelectionToggle_ScrollRectItem
{
    public string roomId { get; set; } = "";
    public string player0Name { get; set; } = "";
    public string player1Name { get; set; } = "";

    private static Program Game => Program.instance;

    /// <summary>Characters that no font of the label has become question marks.</summary>
    public static string GetSafeDisplayName(string name, Label label) =>
        string.Concat(name.EnumerateRunes().Select(sign => FontLibrary.Shared.Has(label.Style.Font, sign) ? sign.ToString() : "?"));

    public override void Refresh()
    {
        ShowDuelists();
        base.Refresh();
    }

    public override async Task RefreshAsync()
    {
        refreshed = false;
        var token = cts?.Token ?? Destroyed;
        if (!Appearance.loaded)
        {
            await Frame.Until(() => Appearance.loaded, token);
            ShowDuelists();
        }
        await Task.WhenAll(ShowAvatar("Face0", player0Name, token), ShowAvatar("Face1", player1Name, token));
        refreshed = true;
    }

    public override void OnClick()
    {
        PlayClick();
        WaitPasswordToJoin().Forget();
    }

    public override void OnSubmit() => OnClick();

    public override int GetColumnsCount() => list?.GetColumnCount() ?? 1;

    public override int GetButtonsCount() => list?.items.Count ?? 1;

    public override void OnNavigationLeftBorder() => Selectable?.MoveOn(MoveDirection.Left);

    public override void OnNavigationRightBorder() => Node.GetInParents<PageQuillnet>()?.SelectDefault();

    public override void OnNavigationUpBorder() => Selectable?.MoveOn(MoveDirection.Up);

    protected override void OnCreated()
    {
        base.OnCreated();
        exclusiveToggle = toggleWhenSelected = manuallySetNavigation = simpleMove = false;
    }

    private void ShowDuelists()
    {
        ShowDuelist(0, player0Name, Appearance.defaultFace0);
        ShowDuelist(1, player1Name, Appearance.defaultFace1);
    }

    /// <param name="face">Null right after the start.</param>
    private void ShowDuelist(int seat, string name, Sprite? face)
    {
        var (label, picture) = (GetElement<Label>($"Player{seat}Name")!, GetElement<Picture>($"Face{seat}")!);
        label.Text = GetSafeDisplayName(name, label);
        (picture.Sprite, picture.Enabled) = (face, face is not null);
    }

    /// <summary>Shows a user's picture. The token is canceled when the tile is reused for another room.</summary>
    private async Task ShowAvatar(string label, string userName, CancellationToken token)
    {
        if (await Game.PlatformAvatars.GetAvatarAsync(userName, token) is { } picture && this.Alive()) GetElement<Picture>(label)!.Texture = picture;
    }

    private async Task WaitPasswordToJoin()
    {
        var (platform, page) = (Game.Quillnet, Node.GetInParents<PageQuillnet>());
        if (await platform.GetJoinRoomPassword(roomId, isPrivate: false) is { } password && page is { IsActive: true } && !TcpHelper.Connected)
            Game.JoinPlatformRoom(platform.Addresses.duelUrl, platform.Addresses.athleticPort, password);
    }
}
