using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>A seat of the classic room. The host presses the own seat to get ready, and another one to kick its player.</summary>
public sealed class SelectionButton_RoomPlayer : SelectionButton
{
    /// <summary>What the face was made from.</summary>
    private object? dressedFor;

    public int playerIndex { get; set; }

    private bool IsOwn => RoomServant.SelfType == playerIndex;

    private static bool CanManage => RoomServant.IsHost && !Program.instance.room.HasBegun;

    /// <summary>Shows the seat's player. The button lies on the plate of its free seat, which is hidden in a room without that seat.</summary>
    public void Realize(RoomState room)
    {
        var player = room[new RoomSeat(playerIndex)];
        Node.Parent!.Active = playerIndex < room.SeatCount;
        Node.Parent.Children[0].Active = player is null && !Program.instance.room.HasBegun;
        Node.Active = player is not null;
        if (player is null) return;
        SetButtonText(player.name);
        SetReadyIcon(player.ready);
        SetButtonTextColor(Node.Theme.Color(IsOwn ? "ownSeat" : "ivory"));
        var made = (player.name, player.Appearance, IsOwn ? DeckKey.InUse.ToString() : "");
        if (made.Equals(dressedFor)) return;
        dressedFor = made;
        RoomFace.ShowAsync(GetAvatar(), playerIndex, () => made.Equals(dressedFor)).Forget();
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
}
