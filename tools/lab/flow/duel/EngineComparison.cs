using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Holds a seat's state against what the engine says of the same duel.</summary>
internal static class EngineComparison
{
    private const Query Fields = Query.Code | Query.Position | Query.Attack | Query.Defence | Query.OverlayCard | Query.Counters | Query.EquipCard;

    public static readonly CardLocation[] Locations =
    [
        CardLocation.Deck, CardLocation.Hand, CardLocation.MonsterZone, CardLocation.SpellZone, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra,
    ];

    /// <summary>
    /// Lists the differences in words; empty if life points, places and all that the viewer may see are right, and nothing is wrongly assumed.
    /// </summary>
    public static List<string> Differences(DuelState state, IRulesDuel duel, int viewer)
    {
        var found = new List<string>();
        var field = Package.Parse(duel.QueryField()).Read<ReloadField>();
        for (var player = 0; player < 2; player++)
        {
            var side = state.Setup.LocalPlayer(player);
            Expect(found, $"life of side {side}", (player == 0 ? field.Player0 : field.Player1).LifePoints, Math.Max(0, state.Sides[side].Life));
            foreach (var location in Locations)
            {
                Expect(found, $"{location} of side {side}", duel.CountCards(player, location), state.Cards.GetLocationCardCount(location, side));
                var records = new MessageReader(duel.QueryCards(player, location, Fields));
                while (CardQuery.TryRead(ref records, out var query))
                    if (!query.IsEmpty) Compare(found, state, query, viewer);
            }
        }
        return found;
    }

    private static void Compare(List<string> found, DuelState state, in CardQuery query, int viewer)
    {
        var place = state.Setup.ToGps(query.Place);
        if (state.Cards.GCS_Get(place) is not { } card)
        {
            found.Add($"no card at {place}");
            return;
        }
        var isVisible = place.location != CardLocation.Deck && !Viewer.MayNotSee(viewer, query.Place);
        if (isVisible || card.data.Id != 0) Expect(found, $"code at {place}", query.Code, card.data.Id);
        if (!place.InLocation(CardLocation.Deck | CardLocation.Hand)) Expect(found, $"face of {card}", place.IsFaceUp, card.p.IsFaceUp);
        if (!place.IsOnField) return;
        Expect(found, $"position of {card}", place.position, card.p.position);
        Expect(found, $"material of {card}", string.Join(' ', query.Overlays.ToArray()), string.Join(' ', card.overlays.Select(unit => unit.data.Id)));
        Expect(found, $"counters of {card}", query.Counters.ToArray().Sum(entry => entry >> 16), card.cardCounters.Values.Sum());
        if (query.Has(Query.EquipCard)) Expect(found, $"bearer of {card}", state.Cards.GCS_Get(state.Setup.ToGps(query.EquipTarget)), card.equipedCard);
        if (isVisible && place.location == CardLocation.MonsterZone) Expect(found, $"attack of {card}", Math.Max(0, query.Attack), card.data.Attack);
    }

    private static void Expect<T>(List<string> found, string what, T engine, T client)
    {
        if (!Equals(engine, client)) found.Add($"{what}: engine {engine}, client {client}");
    }
}
