using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>Puts cards on a duel's table and reads it, by lines such as "their grave: Lantern Moth; 2 x Saltmarsh Eel".</summary>
internal sealed class TableText(ManagedDuel duel, Func<int, string> nameOf, Func<string, int> codeOf)
{
    private static readonly Dictionary<string, CardLocation> Places = new()
    {
        ["field"] = CardLocation.MonsterZone, ["spells"] = CardLocation.SpellZone, ["hand"] = CardLocation.Hand, ["deck"] = CardLocation.Deck,
        ["grave"] = CardLocation.Grave, ["banished"] = CardLocation.Removed, ["extra"] = CardLocation.Extra,
    };

    /// <summary>Puts cards on the table as a line says. Deck cards are written from the top.</summary>
    public void Lay(string line)
    {
        var (player, place, text) = Split(line);
        if (place == "life") duel.SetPlayer(player, int.Parse(text), 0, 1);
        else foreach (var (name, how) in Entries(text)) Lay(player, Places[place], codeOf(name), how);
    }

    /// <summary>What the line's place holds now, written as the line would be. The order matters nowhere.</summary>
    public (string Expected, string Actual) Compare(string line)
    {
        var (player, place, text) = Split(line);
        if (place == "life") return (text, duel.Table[player].LifePoints.ToString());
        if (place is "attack" or "defence") return (text, ValueOf(player, place == "attack", text));
        var expected = Entries(text).Select(entry => Write(nameOf(codeOf(entry.Name)), entry.How)).Order(StringComparer.Ordinal);
        var showsPosition = text.Contains('(');
        var actual = CardsAt(player, Places[place]).Select(card => Write(nameOf(card.Code), showsPosition ? PositionOf(card) : ""))
            .Order(StringComparer.Ordinal);
        return (string.Join("; ", expected), string.Join("; ", actual));
    }

    private static string Write(string name, string how) => how.Length == 0 ? name : $"{name} ({how})";

    private static string PositionOf(Card card) => card.IsFaceDown ? "set" : card.IsIn(CardLocation.MonsterZone) && card.IsInDefencePosition ? "defence" : "";

    /// <summary>Takes "Night Post Rider 1900".</summary>
    private string ValueOf(int player, bool isAttack, string text)
    {
        var name = text[..text.LastIndexOf(' ')];
        var card = CardsAt(player, CardLocation.MonsterZone).First(card => card.Code == codeOf(name));
        return $"{name} {(isAttack ? duel.Values.Attack(card) : duel.Values.Defence(card))}";
    }

    private IEnumerable<Card> CardsAt(int player, CardLocation place) =>
        (place & CardLocation.Onfield) != 0 ? duel.Table[player].Zones(place).OfType<Card>() : duel.Table[player].Pile(place);

    private static (int Player, string Place, string Text) Split(string line)
    {
        var parts = line.Split(':', 2, StringSplitOptions.TrimEntries);
        return parts[0].Split(' ') switch
        {
            ["my", var place] when parts.Length == 2 => (0, place, parts[1]),
            ["their", var place] when parts.Length == 2 => (1, place, parts[1]),
            _ => throw new FormatException($"\"{line}\" is no line of a table"),
        };
    }

    private static IEnumerable<(string Name, string How)> Entries(string text)
    {
        foreach (var entry in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var times = entry.Split(" x ", 2);
            var (count, rest) = times.Length == 2 ? (int.Parse(times[0]), times[1]) : (1, entry);
            var how = rest.EndsWith(')') ? rest[(rest.LastIndexOf('(') + 1)..^1] : "";
            var name = how.Length == 0 ? rest : rest[..rest.LastIndexOf('(')].Trim();
            for (; count > 0; count--) yield return (name, how);
        }
    }

    private void Lay(int player, CardLocation place, int code, string how)
    {
        var isOnField = (place & CardLocation.Onfield) != 0;
        var (zone, position) = (0, isOnField ? CardPosition.FaceUpAttack : CardPosition.FaceDownDefence);
        if (place is CardLocation.Grave or CardLocation.Removed) position = CardPosition.FaceUpAttack;
        if (how == "defence") position = CardPosition.FaceUpDefence;
        if (how == "set") position = CardPosition.FaceDownDefence;
        if (how == "face-up") position = CardPosition.FaceUpAttack;
        if (how == "extra zone") zone = 5;
        while (isOnField && duel.Table.At(player, place, zone) is not null) zone++;
        if (place == CardLocation.SpellZone && duel.Knows(code, out var card) && card.Is(CardType.Field)) zone = Side.FieldZone;
        duel.AddCard(code, player, player, place, place == CardLocation.Deck ? 1 : zone, position);
    }
}
