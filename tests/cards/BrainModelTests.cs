using System.Text.RegularExpressions;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules;
using Kestrel.Bot;

namespace Corvane3.Tests.Cards;

/// <summary>Each effect model of content/brain.json predicts what its card does on the real engine.</summary>
public sealed partial class BrainModelTests
{
    private const string Foe = "their field: Causeway Ox";
    private const string Attack = "my field: Causeway Ox|> attack with Causeway Ox";

    /// <summary>By card: the position and what is said, with # for the card and codes in braces. After an attack the bot is "their" side.</summary>
    private static readonly Dictionary<int, string> Cases = new()
    {
        [211060] = $"my field: #; {{211021}}|{Foe}|> activate #",
        [211140] = "my hand: #|my deck: {211020}|> activate #",
        [211220] = "my hand: #|> activate #",
        [211180] = "my hand: #; {211020}; {211040}|my extra: {211280}|> activate #|> choose {211020}; {211040}",
        [70368879] = "my hand: #|> activate #",
        [60600126] = "my hand: #|> activate #",
        [5990062] = "my hand: #|> activate #",
        [215080] = "my hand: #|my field: Moorwatch Ditcher|> activate #",
        [210100] = "my hand: #|my deck: {210180}|> activate #",
        [210180] = "my hand: #|my grave: {11224103}|> activate #",
        [210220] = $"my hand: #|my field: {{11224103}}|{Foe}|> activate #|> choose Causeway Ox",
        [79816536] = "my hand: #|my spells: Good Boots (set)|my deck: {213020}|> activate #|> no",
        [200180] = $"my field: #|{Foe}|> activate #",
        [214220] = "my hand: #|my grave: {214040}|> activate #",
        [214240] = "their spells: # (set)|their field: {214000}|my field: Causeway Ox|> attack with Causeway Ox at {214000}|> chain #",
        [216140] = "their spells: # (set)|their field: {200100}|my field: Causeway Ox|> attack with Causeway Ox at {200100}|> chain #",
        [217200] = "my spells: #|my deck: {217240}|> activate #",
        [44095762] = $"their spells: # (set)|{Attack}|> chain #",
        [212220] = $"their spells: # (set)|their grave: {{212020}}|{Attack}|> chain #",
    };

    private static readonly BrainRules Rules = BrainRules.Load(Path.Combine(Repository.Root, "content"), out _);

    public static TheoryData<int> Modeled => [.. Rules.effects.Keys];

    [Theory, MemberData(nameof(Modeled))]
    public void The_model_agrees_with_the_engine(int code)
    {
        var cards = CardTexts.All;
        var script = Code().Replace(Cases[code].Replace("#", $"{{{code}}}"), match => cards.NameOf(int.Parse(match.Groups[1].Value)));
        var bot = script.Contains("> attack") ? 1 : 0;
        var seen = new List<ClientField[]>();
        new WrittenDuel(new DuelText($"{code}", ["== model", .. script.Split('|'), "their extra:"])).Play([],
            duel => seen.Add([FieldOf(duel, bot, 0), FieldOf(duel, 1 - bot, 1)]));

        var (own, other) = (seen[0][0], seen[0][1]);
        var source = own.Hand.Concat(own.GetMonsters()).Concat(own.GetSpells()).First(card => card.Id == code);
        var context = new EffectContext(source, Attacker: bot == 1 ? other.GetMonsters()[0] : null);
        var predicted = EffectSimulator.Apply(BoardView.From(own, other, 0), Rules.EffectFor(code)!, own, other, context);
        Assert.Equal(Counts(BoardView.From(seen[^1][0], seen[^1][1], 0)), Counts(predicted));
    }

    private static string Counts(BoardView view) => string.Join(" | ", new[] { view.Bot, view.Enemy }
        .Select(side => $"{side.Lp} life, {side.Hand} in hand, {side.Monsters.Count} monsters, {side.Backrow} spells"));

    private static ClientField FieldOf(ManagedDuel duel, int player, int controller)
    {
        var side = duel.Table[player];
        var field = new ClientField { LifePoints = side.LifePoints };
        field.Init(side.Deck.Count, 0);
        field.Hand.AddRange(side.Hand.Select(Seen)!);
        side.Monsters.Select(Seen).ToArray().CopyTo(field.MonsterZone, 0);
        side.Spells.Select(Seen).ToArray().CopyTo(field.SpellZone, 0);
        return field;

        ClientCard? Seen(Card? card)
        {
            if (card == null) return null;
            using var known = NamedCardsManager.Enter(new NamedCards([new NamedCard(card.Printed, 0, "", "")]));
            return new ClientCard(card.Code, card.Location, card.Sequence, card.Position) { Controller = controller };
        }
    }

    [GeneratedRegex(@"\{(\d+)\}")]
    private static partial Regex Code();
}
