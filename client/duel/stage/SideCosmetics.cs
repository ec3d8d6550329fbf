using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.UI;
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
        if ((side == 1 || setup.condition == KelCore.Condition.Watch) && RoomServant.TryGetOnlineAppearanceForSide(side, out var synced))
            chosen = Of(synced.Field, synced.Grave, synced.Stand, synced.Mate, setup.condition == KelCore.Condition.Replay ? null : synced.Protector);
        else if ((side == 0 ? OwnDeck(setup) : OpponentDeck(setup)) is { } deck)
            chosen = Of(deck.Field, deck.Grave, deck.Stand, deck.Mate, side == 0 ? deck.Protector : null);
        return setup.ForcedMat is { } forced ? chosen with { Mat = forced } : chosen;
    }

    private static SideCosmetics Configured(DuelSetup setup, int side)
    {
        var mate = Items.NumberOf(Setting("Mate"));
        return new(Setting("Field"), Setting("Grave"), StandOf(Setting("Stand")), mate < 0 ? Program.instance.items.mates[0].id : mate, null);

        string Setting(string kind) => Config.Get(setup.ModeKey($"{kind}{side}"));
    }

    private static SideCosmetics Of(int mat, int grave, int stand, int mate, int? sleeve) =>
        new($"{mat}", $"{grave}", StandOf($"{stand}"), mate, sleeve is null ? null : $"{sleeve}");

    private static string? StandOf(string code) => code == None ? null : code;

    /// <summary>The setting outlives a solo duel, and must not dress the opponents of rooms and replays.</summary>
    private static Deck? OpponentDeck(DuelSetup setup) =>
        setup.condition == KelCore.Condition.Duel && RoomServant.FromSolo ? SoloOpponentAppearance.TryGetOpponentDeck() : null;

    private static Deck? OwnDeck(DuelSetup setup)
    {
        if (setup.condition != KelCore.Condition.Duel || setup.inPuzzle || Config.GetBool("OverrideDeckAppearance")) return null;
        return DeckStore.TryRead(DeckKey.InUse);
    }
}
