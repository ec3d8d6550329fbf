using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Services;

namespace Corvane3.Duel;

/// <summary>The item codes of one side of the table.</summary>
/// <param name="Stand">Null for no stand.</param>
/// <param name="Sleeve">Null for the one chosen on the appearance screen.</param>
internal sealed record SideCosmetics(string Mat, string Grave, string? Stand, int Mate, string? Sleeve)
{
    private const string None = "0";

    /// <summary>The settings of the mode, unless a room seat has sent its own choice or a deck file has one. A forced mat wins over all.</summary>
    public static SideCosmetics Of(DuelSetup setup, int side)
    {
        var chosen = Configured(setup, side);
        if (setup.condition == KelCore.Condition.Replay)
        {
            if (setup.RecordedLooks.TryGetValue(setup.SpeakerOf(side, 0), out var worn)) chosen = UnlessChosen(setup, side, worn);
        }
        else if (setup.inPuzzle && side == 1 && CharacterRegistry.Named(setup.name_1) is { } opponent)
            chosen = chosen with { Mate = CompanionOf(opponent, chosen.Mate) };
        else if ((side == 1 || setup.condition == KelCore.Condition.Watch) && RoomServant.TryGetOnlineAppearanceForSide(side, out var synced))
            chosen = Of(synced.Field, synced.Grave, synced.Stand, synced.Mate, synced.Protector);
        else if ((side == 0 ? OwnDeck(setup) : OpponentDeck(setup)) is { } deck)
        {
            chosen = setup.condition == KelCore.Condition.Watch ? UnlessChosen(setup, side, LookOf(deck))
                : Of(deck.Field, deck.Grave, deck.Stand, deck.Mate, side == 0 ? deck.Protector : null);
        }
        return setup.ForcedMat is { } forced ? chosen with { Mat = forced } : chosen;
    }

    /// <summary>Adds what this side of the running duel shows to what its player has announced; an AI announces nothing.</summary>
    public static OnlineAppearanceData Record(DuelSetup setup, int side, OnlineAppearanceData? announced)
    {
        var worn = Of(setup, side);
        var first = Program.instance.kelcore.Session.Cast.SettingsSeat(side, member: 0);
        announced ??= new OnlineAppearanceData { Face = Number(Setting("Face", first)), Frame = Number(Setting("Frame", first)) };
        return announced with
        {
            Field = Number(worn.Mat), Grave = Number(worn.Grave), Stand = Number(worn.Stand), Mate = worn.Mate,
            Protector = Number(worn.Sleeve ?? Setting("Protector", $"{side}")),
        };

        string Setting(string kind, string seat) => Config.Get(SeatOptions.Item(setup.Mode, kind, seat));

        static int Number(string? code) => Math.Max(0, Items.NumberOf(code ?? None));
    }

    private static OnlineAppearanceData LookOf(Deck deck) =>
        new() { Field = deck.Field, Grave = deck.Grave, Stand = deck.Stand, Mate = deck.Mate, Protector = deck.Protector };

    /// <summary>What somebody brings, except where the player has chosen something else for replays or for watching.</summary>
    private static SideCosmetics UnlessChosen(DuelSetup setup, int side, OnlineAppearanceData worn)
    {
        return Of(
            Pick("Field", Items.ItemType.Mat, worn.Field), Pick("Grave", Items.ItemType.Grave, worn.Grave), Pick("Stand", Items.ItemType.Stand, worn.Stand),
            Pick("Mate", Items.ItemType.Mate, worn.Mate), Pick("Protector", Items.ItemType.Protector, worn.Protector));

        int Pick(string kind, Items.ItemType type, int brought)
        {
            var own = Items.NumberOf(Config.Get(SeatOptions.Item(setup.Mode, kind, $"{side}")));
            return own >= 0 && own != Program.instance.items.ListOf(type)[0].id ? own : brought;
        }
    }

    /// <summary>A companion by the character's number, unless the player has chosen one for that side. The first one is the player's own.</summary>
    private static int CompanionOf(Character character, int chosen)
    {
        var mates = Program.instance.items.mates;
        return chosen != mates[0].id || mates.Count < 2 ? chosen : mates[1 + character.VoiceNumbers.FirstOrDefault() % (mates.Count - 1)].id;
    }

    private static SideCosmetics Configured(DuelSetup setup, int side)
    {
        var mate = Items.NumberOf(Setting("Mate"));
        return new(Setting("Field"), Setting("Grave"), StandOf(Setting("Stand")), mate < 0 ? Program.instance.items.mates[0].id : mate, null);

        string Setting(string kind) => Config.Get(SeatOptions.Item(setup.Mode, kind, $"{side}"));
    }

    private static SideCosmetics Of(int mat, int grave, int stand, int mate, int? sleeve) =>
        new($"{mat}", $"{grave}", StandOf($"{stand}"), mate, sleeve is null ? null : $"{sleeve}");

    private static string? StandOf(string code) => code == None ? null : code;

    /// <summary>The setting outlives a solo duel, and must not dress the opponents of rooms and replays, nor those who play a deck of their own.</summary>
    private static Deck? OpponentDeck(DuelSetup setup)
    {
        var isSolo = setup.condition == KelCore.Condition.Duel && RoomServant.FromSolo;
        var ownDeck = isSolo && DuelSeats.OpponentDeck is not null ? null : GuestDeck(setup, 1);
        return ownDeck ?? (isSolo ? SoloOpponentAppearance.TryGetOpponentDeck() : null);
    }

    /// <summary>The deck of an AI who announces no look and is known by the name in the room, whatever the player calls them.</summary>
    private static Deck? GuestDeck(DuelSetup setup, int side)
    {
        var room = Program.instance.room.State;
        var name = TcpHelper.HasRoom && room.TeamSeat(side, 0) is { } seat ? room[seat]?.name : side == 0 ? setup.name_0 : setup.name_1;
        return CharacterRegistry.Named(name)?.decks is [{ path: { } path }, ..] ? DeckStore.TryRead(DeckKey.Parse(path)) : null;
    }

    private static Deck? OwnDeck(DuelSetup setup)
    {
        if (setup.condition == KelCore.Condition.Watch) return GuestDeck(setup, 0);
        if (!setup.IsContest || Config.Get(GameOptions.OverrideDeckAppearance)) return null;
        return DeckStore.TryRead(DeckKey.InUse);
    }
}
