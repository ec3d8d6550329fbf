using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The room's page.</summary>
public sealed class RoomReactUI : ReactServantUI
{
    private RoomServant? room;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        room = (RoomServant)servant;
        room.Changed += BumpData;
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (room is not null) room.Changed -= BumpData;
    }

    public sealed class Bridge(RoomReactUI ui) : CommonBridge(ui)
    {
        private static RoomServant Room => Program.instance.room;

        public string GetLobbyJson() => LobbyJson.Build(Room.State);

        public bool SubmitDeck(string? group, string deckName)
        {
            if (!MultiplayerService.SubmitDeck(group, deckName)) return false;
            Room.Realize();
            return true;
        }

        public bool ToggleReady() => MultiplayerService.SetReady(!MultiplayerService.SelfReady);

        public void ClearDeck()
        {
            if (!Room.CanChangeDeck()) return;
            Config.SetConfigDeck("", needCheck: false);
            ui.BumpData();
        }

        public bool RandomizeDeck(string? group)
        {
            var everywhere = group == DeckStore.AllGroups;
            if (DeckStore.TryRandomDeck(everywhere ? "" : group, everywhere, MultiplayerService.ConfiguredDeck.ToString(), out var pickedGroup, out var name))
                return SubmitDeck(pickedGroup, name);
            Notify.Problem(Loc.TrF("该范围内没有卡组。", "No decks in that scope."));
            return false;
        }

        public void StartDuel() => MultiplayerService.StartDuel();
    }
}
