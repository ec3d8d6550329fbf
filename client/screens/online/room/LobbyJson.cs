using System.Text.Json.Nodes;
using Corvane3.Duel;
using Corvane3.Net;
using Corvane3.Server;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The room as the room page reads it.</summary>
internal static class LobbyJson
{
    private const int SeatCount = 2;

    public static string Build(RoomState room) => new JsonObject
    {
        ["selfSeat"] = MultiplayerService.SelfSeat(),
        ["isHost"] = room.IsHost,
        ["fromSolo"] = RoomServant.FromSolo,
        ["fromLocalHost"] = RoomServant.FromLocalHost,
        ["hostAddresses"] = new JsonArray([.. RoomServant.FromLocalHost ? MultiplayerService.HostAddresses : []]),
        ["hostPort"] = MultiplayerService.HostedPort,
        ["siding"] = RoomServant.NeedSide || RoomServant.SideWaitingObserver,
        ["matchMode"] = room.Settings.Mode == (int)RoomMode.Match,
        ["startLp"] = room.Settings.StartLp,
        ["startHand"] = room.Settings.StartHand,
        ["drawCount"] = room.Settings.DrawCount,
        ["timeLimit"] = room.Settings.TimeLimit,
        ["noCheckDeck"] = room.Settings.NoCheckDeck,
        ["noShuffleDeck"] = room.Settings.NoShuffleDeck,
        ["banlist"] = RoomTexts.BanlistName(room.Settings.BanlistHash),
        ["hasBegun"] = Program.instance.room.HasBegun,
        ["status"] = Program.instance.room.Status,
        ["chat"] = Program.instance.ui_.chatPanel.Caption,
        ["observers"] = room.ObserverCount,
        ["canStart"] = room.IsHost && room.AllReady,
        ["seatCount"] = SeatCount,
        ["seats"] = new JsonArray([.. Enumerable.Range(0, SeatCount).Select(index => BuildSeat(room, new RoomSeat(index)))]),
    }.ToJsonString();

    private static JsonObject BuildSeat(RoomState room, RoomSeat seat)
    {
        var json = new JsonObject { ["index"] = seat.Number, ["occupied"] = room[seat] is not null };
        if (room[seat] is not { } player)
        {
            if (RoomServant.FromSolo && room.Self.IsDuelist && seat != room.Self) SeatOpponentAhead(json);
            return json;
        }
        var isSelf = seat == room.Self;
        json["name"] = string.IsNullOrWhiteSpace(player.name) ? Loc.Text("Duelist") : player.name;
        json["isSelf"] = isSelf;
        // Of the others' seats the server says nothing, and one who watches may be the host.
        json["isHost"] = isSelf ? room.IsHost : room.Self.IsDuelist && !room.IsHost && room.ObserverCount == 0 && !PersonPicture.IsAi(seat.Number);
        json["ready"] = player.ready;
        json["wins"] = Program.instance.room.WinsOf(seat.Number < room.TeamSize == room.IsInFirstTeam ? 0 : 1);
        if (isSelf) AddLibraryDeck(json, DeckKey.InUse, isOwn: true);
        else if (RoomServant.FromSolo && DuelSeats.OpponentDeck is { } declared) AddSoloOpponent(json, declared, player.name);
        else AddAnnouncedDeck(json, player.Appearance);
        if (PersonPicture.IsPerson(seat.Number)) json["person"] = PersonPicture.KeyOf(seat.Number);
        else json["characterId"] ??= CharacterRegistry.Named(player.name)?.id;
        return json;
    }

    /// <summary>Shows the opponent in their seat before the AI has joined, which takes a moment.</summary>
    private static void SeatOpponentAhead(JsonObject seat)
    {
        if (DuelSeats.OpponentDeck is not { } declared) return;
        AddSoloOpponent(seat, declared, Program.instance.Link.LastSolo?.Command["Name"]);
        (seat["occupied"], seat["name"]) = (true, Loc.Text("Duelist"));
    }

    private static void AddSoloOpponent(JsonObject seat, string deck, string? name)
    {
        AddLibraryDeck(seat, DeckKey.Parse(deck), isOwn: false);
        if (DuelCast.AiCalled(name) is { } ai) (seat["characterId"], seat["characterName"]) = (ai.id, ai.DisplayName);
    }

    /// <summary>Adds the player's own deck, or that of the AI, which announces none.</summary>
    private static void AddLibraryDeck(JsonObject seat, DeckKey key, bool isOwn)
    {
        var (deckCase, pickup) = DeckArt.Of(key);
        AddDeck(seat, key.Exists ? key : null, deckCase, CharacterRegistry.ForDeck(key.ToString()));
        seat["pickup"] = new JsonArray([.. pickup]);
        seat["canInspect"] = isOwn && key.Exists;
    }

    private static void AddAnnouncedDeck(JsonObject seat, OnlineAppearanceData? look)
    {
        DeckKey? key = look is { DeckName.Length: > 0 } ? new DeckKey(look.DeckGroup, look.DeckName) : null;
        AddDeck(seat, key, look?.Case ?? 0, CharacterRegistry.ById(look?.CharacterId));
        seat["canInspect"] = false;
    }

    private static void AddDeck(JsonObject seat, DeckKey? key, int deckCase, Character? owner)
    {
        if (key is null) (deckCase, owner) = (0, null);
        seat["hasDeck"] = key is not null;
        seat["deckName"] = key?.Name ?? "";
        seat["deckGroup"] = key?.Group ?? "";
        seat["deckCase"] = deckCase;
        seat["characterId"] = owner?.id;
        seat["characterName"] = owner?.DisplayName;
    }
}
