using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using Position = Corvane3.UI.ChatPanel.PlayerPosition;

namespace Corvane3.UI;

/// <summary>A seat of the classic room. The host presses the own seat to get ready, and another one to kick its player.</summary>
public sealed class SelectionButton_RoomPlayer : SelectionButton
{
    /// <summary>The face and frame codes that were asked for last, and their pictures once they are there.</summary>
    private (int Face, int Frame)? syncedIds;
    private OnlineAvatar synced;

    public int playerIndex { get; set; }

    private bool IsOwn => RoomServant.SelfType == playerIndex;

    private static bool CanManage => RoomServant.IsHost && !Program.instance.room.HasBegun;

    /// <summary>The button lies on the plate of its free seat, which is hidden in a room without that seat.</summary>
    public void Realize(RoomState room)
    {
        var player = room[new RoomSeat(playerIndex)];
        Node.Parent!.Active = playerIndex < room.SeatCount;
        Node.Parent.Children[0].Active = player is null;
        Node.Active = player is not null;
        if (player is null) return;
        SetButtonText(player.name);
        SetReadyIcon(player.ready);
        SetButtonTextColor(Program.instance.Library.Theme.Color(IsOwn ? "ownSeat" : "ivory"));
        if (player.Appearance is { } look && syncedIds != (look.Face, look.Frame)) LoadOnlineAvatarAsync(look).Forget();
        if (player.Appearance is null) (syncedIds, synced) = (null, default);
        ShowAvatar();
    }

    public Picture GetAvatar() => GetElement<Picture>("Avatar")!;

    public void SetReadyIcon(bool ready)
    {
        SetElementActive("ReadyIcon", ready);
        SetElementActive("WaitingIcon", !ready);
    }

    public void OnPress()
    {
        if (!CanManage) return;
        var view = Node.GetInParents<RoomServantUI>()!;
        if (IsOwn) view.OnReady();
        else view.OnKick(playerIndex);
    }

    public override void CallHoverOnEvent()
    {
        base.CallHoverOnEvent();
        SetElementActive("KickIcon", CanManage && !IsOwn);
    }

    public override void CallHoverOffEvent()
    {
        base.CallHoverOffEvent();
        SetElementActive("KickIcon", false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SetElementActive("KickIcon", false);
    }

    /// <summary>Whose cosmetics stand for this seat: the context, and the number in <see cref="ConfigKeys.Seats"/>.</summary>
    private (Appearance.Condition Context, int Seat) Cosmetics()
    {
        var position = ChatPanel.GetPlayerPosition(playerIndex);
        return (position >= Position.WatchMe ? Appearance.Condition.Watch : Appearance.Condition.Duel, position switch
        {
            Position.Op or Position.WatchOp => 1,
            Position.MyTag or Position.WatchMyTag => 2,
            Position.OpTag or Position.WatchOpTag => 3,
            _ => 0,
        });
    }

    private void ShowAvatar()
    {
        var (context, seat) = Cosmetics();
        var avatar = GetAvatar();
        avatar.Sprite = synced.Face ?? Appearance.Assets.Face(context, ConfigKeys.Seats[seat]);
        avatar.Material = synced.Frame ?? Appearance.Assets.Frame(context, ConfigKeys.Seats[seat]);
        avatar.Node.Active = avatar.Sprite is not null;
    }

    private async Task LoadOnlineAvatarAsync(OnlineAppearanceData look)
    {
        (syncedIds, synced) = ((look.Face, look.Frame), default);
        var loaded = await OnlineAvatar.LoadAsync(look, Cosmetics().Seat);
        if (!this.Alive() || syncedIds != (look.Face, look.Frame)) return;
        synced = loaded;
        ShowAvatar();
    }
}
