using System.Text.Json.Serialization;

namespace Kestrel.Bot;

public sealed class ComboStep
{
    public int card;
    public string? action = "Activate";

    /// <summary>The text id of the effect to activate; -1 for any.</summary>
    public int desc = -1;

    public Condition? when;

    /// <summary>True if the combo may skip this step.</summary>
    public bool optional;

    [JsonIgnore]
    public RuleAction Action => ParseAction(action);

    public static RuleAction ParseAction(string? s) => Words.Fold(s) switch
    {
        "summon" => RuleAction.Summon,
        "spsummon" or "specialsummon" => RuleAction.SpSummon,
        "set" => RuleAction.Set,
        "repos" or "reposition" or "flip" => RuleAction.Repos,
        _ => RuleAction.Activate,
    };
}
