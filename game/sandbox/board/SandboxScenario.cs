using System.Globalization;
using System.Text.RegularExpressions;
using Corvane3;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;

namespace Kestrel.Sandbox;

/// <summary>A duel position that is laid out by hand.</summary>
public sealed partial class SandboxScenario
{
    public const string NewName = "Sandbox";

    public string name = "Untitled";

    /// <summary>The card that the board tests; 0 for none.</summary>
    public int subjectCode;

    public int firstPlayer;
    public bool attackFirstTurn = true;

    /// <summary>The generation of the rules. Boards whose file does not name it were laid out under the fourth.</summary>
    public int duelRule = 4;

    public string hint = "";

    /// <summary>The older form of <see cref="script"/>; emptied on reading.</summary>
    public List<string> steps = [];

    public List<SandboxStep> script = [];
    public SandboxPlayerSpec you = new();
    public SandboxPlayerSpec opponent = new();

    /// <summary>An empty board, which plays by the rules of every other duel.</summary>
    public static SandboxScenario Empty() => new() { name = NewName, duelRule = RuleNumbers.NewestGeneration };

    [Contract] public static SandboxScenario Default()
    {
        var board = new SandboxScenario { name = NewName };
        board.you.Add(46986414, SandboxZone.Hand).Add(53129443, SandboxZone.Hand);
        board.opponent.Add(89631139, SandboxZone.Hand);
        return board;
    }

    /// <summary>Throws a <see cref="System.Text.Json.JsonException"/> when the text is no board.</summary>
    public static SandboxScenario Parse(string json)
    {
        var board = Json.Read<SandboxScenario>(json);
        (board.name, board.hint) = (board.name ?? "", board.hint ?? "");
        (board.you, board.opponent) = (board.you ?? new(), board.opponent ?? new());
        board.firstPlayer = board.firstPlayer == 1 ? 1 : 0;
        board.duelRule = Math.Clamp(board.duelRule, 1, RuleNumbers.NewestGeneration);
        board.you.Clamp();
        board.opponent.Clamp();
        board.LiftLegacySteps();
        return board;
    }

    /// <summary>Replaces "{code}" by the card's name, where there is such a card.</summary>
    public static string ExpandCardRefs(string? text) => CardRefPattern().Replace(text ?? "", match =>
        int.TryParse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var code) && CardsManager.Find(code)?.Name is { Length: > 0 } name
            ? name
            : match.Value);

    /// <summary>A hint or step as the player reads it. Those of the shipped boards are translated.</summary>
    public static string Display(string? text) => ExpandCardRefs(Loc.Text(text ?? ""));

    public static string Summarize(SandboxScenario board)
    {
        List<string> parts = [.. CountZones(board.you, "your {0}"), .. CountZones(board.opponent, "their {0}")];
        if (parts.Count == 0) parts.Add(Loc.Text("empty board"));
        if (board.firstPlayer == 1) parts.Add(Loc.Text("they go first"));
        if (board.you.lifePoints != SandboxPlayerSpec.DefaultLifePoints || board.opponent.lifePoints != SandboxPlayerSpec.DefaultLifePoints)
            parts.Add($"LP {board.you.lifePoints} / {board.opponent.lifePoints}");
        return string.Join(" · ", parts);
    }

    public static string ZoneLabel(SandboxZone zone) => Loc.Text(zone switch
    {
        SandboxZone.Deck => "deck",
        SandboxZone.Hand => "hand",
        SandboxZone.MonsterZone => "MZ",
        SandboxZone.SpellTrapZone => "S/T",
        SandboxZone.FieldZone => "field zone",
        SandboxZone.Grave => "grave",
        SandboxZone.Banish => "banished",
        SandboxZone.Extra => "extra",
        SandboxZone.PendulumZone => "P-zone",
        _ => "material",
    });

    /// <summary>The name as the player reads it. Those of the shipped boards are translated.</summary>
    public string Title() => Loc.NameTitle(name);

    public SandboxPlayerSpec For(int player) => player == 0 ? you : opponent;

    private static IEnumerable<string> CountZones(SandboxPlayerSpec side, string format) =>
        from zone in side.cards.Where(card => card.code > 0).CountBy(card => card.Zone())
        orderby zone.Key
        select Loc.Text(format, ZoneLabel(zone.Key)) + (zone.Value > 1 ? $" x{zone.Value}" : "");

    private void LiftLegacySteps()
    {
        script = [.. (script ?? []).OfType<SandboxStep>()];
        if (script.Count == 0) script.AddRange((steps ?? []).Select(text => new SandboxStep { text = text ?? "" }));
        steps = [];
    }

    [GeneratedRegex(@"\{(\d{4,})\}")]
    private static partial Regex CardRefPattern();
}
