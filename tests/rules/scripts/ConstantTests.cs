/*
 * Compares the constants that Lua scripts use with the enums of the rules, so that neither can
 * change alone. The constant file is read once into a dictionary; each enum name is turned into
 * script spelling, given a prefix and looked up there. The check runs from enum to script, so a
 * constant that has no enum member goes unnoticed.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>Scripts and rules mean the same numbers.</summary>
public partial class ConstantTests
{
    /// <summary>
    /// An event may stand in the scripts at either offset: a DuelEvent of value 5 passes as 1005 or
    /// 1105.
    /// </summary>
    private const int OfCards = 1000, OfPlayers = 1100;

    /// <summary>
    /// Filled when the type is initialised, so a missing file or a name defined twice fails the
    /// test before any comparison.
    /// </summary>
    private static readonly Dictionary<string, int> Written = Line().Matches(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "script/constant.lua")))
        .ToDictionary(line => line.Groups["name"].Value, line => Number(line.Groups["value"].Value));

    [Fact]
    public void Every_number_is_that_of_the_rules()
    {
        Compare<CardType>("TYPE_");
        Compare<CardRace>("RACE_");
        Compare<CardAttribute>("ATTRIBUTE_");
        Compare<DuelPhase>("PHASE_");
        Compare<MoveReason>("REASON_");
        Compare<SelectFor>("SELECT_");
        Compare<Timing>("TIMING_");
        Compare<EffectCategory>("CATEGORY_");
        // The pairs name members whose script spelling does not follow from Upper: SkipsTurn would
        // become SKIPS_TURN, but scripts say SKIP_TURN.
        Compare<Change>("EFFECT_", ("SkipsTurn", "SKIP_TURN"), ("EffectsNegated", "NEGATED"));
        Compare<FilterWord>("OPCODE_", ("Subtract", "SUB"), ("Multiply", "MUL"), ("Divide", "DIV"), ("Negate", "NEG"),
            ("IsCode", "ISCODE"), ("IsSeries", "ISSETCARD"), ("IsType", "ISTYPE"), ("IsRace", "ISRACE"), ("IsAttribute", "ISATTRIBUTE"));
        Compare<EffectKind>("EFFECT_TYPE_", ("Continuous", "FIELD"));
        foreach (var happening in Enum.GetValues<DuelEvent>().Where(value => value != DuelEvent.None))
            Assert.Contains(Written["EVENT_" + Upper(happening.ToString())], new[] { OfCards + (int)happening, OfPlayers + (int)happening });
    }

    private static void Compare<T>(string prefix, params (string Name, string Script)[] others) where T : struct, Enum
    {
        foreach (var value in Enum.GetValues<T>())
        {
            if (value.ToString() == "None") continue;
            // Without a matching pair FirstOrDefault returns an empty tuple whose Script is null,
            // and Upper takes over.
            var name = others.FirstOrDefault(other => other.Name == value.ToString()).Script ?? Upper(value.ToString());
            Assert.True(Written.GetValueOrDefault(prefix + name, -1) == Convert.ToInt32(value), $"{prefix}{name} has to be {Convert.ToInt32(value)}");
        }
    }

    /// <summary>
    /// NormalSummoned becomes NORMAL_SUMMONED; the last step bridges British and American spelling.
    /// </summary>
    private static string Upper(string name) => Word().Replace(name, "_").ToUpperInvariant().Replace("DEFENCE", "DEFENSE");

    private static int Number(string text) =>
        text.StartsWith("0x", StringComparison.Ordinal) ? int.Parse(text[2..], NumberStyles.HexNumber) : int.Parse(text);

    /// <summary>
    /// Takes whole lines with a plain number. A constant written as an expression, with capital hex
    /// digits or with a trailing remark is skipped and then counts as missing.
    /// </summary>
    [GeneratedRegex("^(?<name>[A-Z0-9_]+) = (?<value>-?[0-9a-fx]+)$", RegexOptions.Multiline)]
    private static partial Regex Line();

    [GeneratedRegex("(?<=[a-z0-9])(?=[A-Z])")]
    private static partial Regex Word();
}
