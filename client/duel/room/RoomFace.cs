using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Position = Corvane3.UI.ChatPanel.PlayerPosition;

namespace Corvane3.UI;

/// <summary>Shows who sits in the room, in its classic view and in the chat, with the face that <see cref="Duelist"/> gives them at the table.</summary>
internal static class RoomFace
{
    /// <param name="isWanted">Called when the pictures have been loaded. False if they are no longer wanted.</param>
    public static async Task ShowAsync(Picture picture, int seat, Func<bool> isWanted)
    {
        var duelist = await MeetAsync(seat);
        if (!picture.Alive() || !isWanted()) return;
        (picture.Sprite, picture.Material) = duelist.Face;
        picture.Node.Active = picture.Sprite is not null;
    }

    /// <summary>Returns who sits there now, with their pictures.</summary>
    public static async Task<Duelist> MeetAsync(int seat)
    {
        var duelist = new Duelist(RoomServant.players[seat]?.name ?? "")
        {
            Character = DuelCast.CharacterOfSeat(seat), GuestFace = PersonPicture.GuestFaceOf(seat),
        };
        var (mode, number) = Cosmetics(seat);
        DuelAvatars.Dress(duelist, mode, SeatOptions.Seats[number]);
        if (seat != MultiplayerService.SelfSeat() && RoomServant.TryGetOnlineAppearanceForPlayer(seat, out var look))
            await DuelAvatars.DressAsync(duelist, look, number);
        await duelist.LoadPortraitAsync();
        return duelist;
    }

    /// <summary>Returns whose cosmetics a seat has: the mode, and the number in <see cref="SeatOptions.Seats"/>.</summary>
    private static (DuelMode Mode, int Seat) Cosmetics(int seat)
    {
        var position = ChatPanel.GetPlayerPosition(seat);
        return (position >= Position.WatchMe ? DuelMode.Watch : DuelMode.Duel, position switch
        {
            Position.Op or Position.WatchOp => 1,
            Position.MyTag or Position.WatchMyTag => 2,
            Position.OpTag or Position.WatchOpTag => 3,
            _ => 0,
        });
    }
}
