namespace Corvane3.Rules;

/// <summary>The functions of a scripted effect, as numbered entries of its table. The host's script puts them there.</summary>
internal enum ScriptPart
{
    /// <summary>Whether the effect can be used: its condition, its cost and something to do it to.</summary>
    Check = 1,

    Cost,
    Target,
    Operation,
    Value,
    Filter,
    From,

    /// <summary>The condition of a continuous effect.</summary>
    While,
}
