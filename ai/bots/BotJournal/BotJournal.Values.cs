using System.Globalization;
using System.Text.Json.Nodes;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

internal sealed partial class BotJournal
{
    /// <summary>Moves the entries of the second object to the first. A key that the first has keeps its place and gets the new value.</summary>
    private static JsonObject Join(JsonObject first, JsonObject second)
    {
        var entries = second.ToList();
        second.Clear();
        foreach (var (key, value) in entries) first[key] = value;
        return first;
    }

    private static JsonArray ListOf<T>(IEnumerable<T> items, Func<T, JsonNode?> convert) => [.. items.Select(convert)];

    private static JsonArray ListOf(IEnumerable<int> codes) => ListOf(codes, code => code);

    private static JsonObject Named(ClientCard card, JsonObject details) => Join(new() { ["card"] = card.Id, ["name"] = card.Name }, details);

    private static JsonObject CardRef(ClientCard card) => Named(card, new()
    {
        ["owner"] = OwnerWord(card.Controller),
        ["location"] = card.Location.ToString(),
        ["position"] = card.InMonsterZone() ? PositionWord(card.Position) : null,
        ["atk"] = card.InMonsterZone() && card.IsFaceup() ? card.Attack : null,
    });

    /// <summary>The score rounded to one decimal, which is written even if it is 0. Null if it is not finite.</summary>
    private static JsonNode? JScore(float? score) =>
        score is { } value && float.IsFinite(value) ? Math.Round((decimal)Math.Clamp(value, -1e15, 1e15), 1, MidpointRounding.ToEven) + 0.0m : null;

    private static int JAtk(ClientCard card) => card is { Attack: < 1, Data: { } data } ? data.Attack : card.Attack;

    private static int JDef(ClientCard card) => card is { Defense: < 1, Data: { } data } ? data.Defense : card.Defense;

    private JsonArray EffectTags(ClientCard card) => ListOf(texts.Of(card.Data).Verbs, verb => verb);

    private bool SelfScopedRemoval(ClientCard? card) => texts.Of(card?.Data).IsSelfScopedRemoval;

    private static string PositionWord(CardPosition position) =>
        (position & CardPosition.FaceDown) != 0 ? "set" : position.HasFlag(CardPosition.FaceUpAttack) ? "attack" : "defense";

    private static string OwnerWord(int controller) => controller == 0 ? "bot" : "enemy";

    private static string? OwnersWord(IEnumerable<ClientCard> cards) =>
        cards.Select(card => OwnerWord(card.Controller)).Distinct().ToList() switch { [] => null, [var one] => one, _ => "both" };

    private static string CardTypeWord(ClientCard card) =>
        card.Is(CardType.Trap) ? "trap" : card.Is(CardType.Spell) ? "spell" : card.Is(CardType.Monster) ? "monster" : "other";

    private static string HintWord(int hint) => hint switch
    {
        HintMsg.Release => "release",
        HintMsg.Discard => "discard",
        HintMsg.Destroy => "destroy",
        HintMsg.Remove => "banish",
        HintMsg.ToGrave => "toGrave",
        HintMsg.ReturnToHand => "return",
        HintMsg.AddToHand => "addToHand",
        HintMsg.ToDeck => "toDeck",
        HintMsg.SpSummon => "spsummon",
        HintMsg.Equip => "equip",
        HintMsg.Tribute => "tribute",
        HintMsg.Disable => "negate",
        _ => hint.ToString(CultureInfo.InvariantCulture),
    };
}
