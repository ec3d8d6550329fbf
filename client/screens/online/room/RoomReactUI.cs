using Corvane3.Engine.Drawing;
using Corvane3.Net;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The room's page.</summary>
public sealed class RoomReactUI : DeckLibraryReactUI
{
    private RoomServant? room;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        room = (RoomServant)servant;
        room.Changed += BumpData;
        room.Left += ForgetPlace;
    }

    public override void Show(bool cover)
    {
        base.Show(cover);
        if (RoomServant.Origin == RoomOrigin.Solo) ShowInPlace();
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override async Task<Sprite?> LoadSpriteForKeyAsync(string key) =>
        PersonPicture.SeatOf(key) is { } seat ? await PersonPicture.LoadAsync(seat) is { } picture ? new Sprite(picture) : null
            : await base.LoadSpriteForKeyAsync(key);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (room is null) return;
        room.Changed -= BumpData;
        room.Left -= ForgetPlace;
    }

    /// <summary>The next room does not begin at this one's list of decks.</summary>
    private void ForgetPlace() => launchedFromHere = false;

    public sealed class Bridge(RoomReactUI ui) : DeckLibraryBridge(ui)
    {
        private static RoomServant Room => Program.instance.room;

        public string GetLobbyJson() => LobbyJson.Build(Room.State);

        public bool SubmitDeck(string? group, string deckName)
        {
            if (!MultiplayerService.SubmitDeck(group, deckName)) return false;
            Room.Realize();
            return true;
        }

        public bool ToggleReady() => Room.ToggleReady();

        [Contract] public void ClearDeck()
        {
            if (!Room.CanChangeDeck()) return;
            Config.SetConfigDeck("", needCheck: false);
            ui.BumpData();
        }

        public bool RandomizeDeck(string? group) =>
            DrawDeck(group, DeckKey.InUse.ToString()) is { } deck && SubmitDeck(deck.Group, deck.Name);

        [Contract] public void SetPickerOpen(bool open) => SetNestedView(open);

        public void SwitchChat() => Room.SwitchChat();

        public void StartDuel() => MultiplayerService.StartDuel();

        public void Kick(int seat) => Room.Kick(seat);

        public void AddBot() => ui.LeaveFor(Room.AddBot);

        public void Watch() => TcpHelper.CtosMessage_HsToObserver();

        public void TakeSeat() => TcpHelper.CtosMessage_HsToDuelist();
    }
}
