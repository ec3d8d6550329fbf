namespace Kestrel.Bot;

/// <summary>A character's answers to chain, yes/no and option prompts.</summary>
public sealed class Responses
{
    public Dictionary<int, string?> chain = [];

    /// <summary>The answers to yes/no prompts, by text id or by card code.</summary>
    public Dictionary<int, bool> yesNo = [];

    /// <summary>The index of the option to choose, by the code of the card that the first option belongs to.</summary>
    public Dictionary<int, int> options = [];

    public List<int> preferOptions = [];

    public bool IsEmpty => chain.Count + yesNo.Count + options.Count + preferOptions.Count == 0;

    public ChainPolicy ChainPolicyOf(int cardId) => Words.Fold(cardId == 0 ? null : chain.GetValueOrDefault(cardId)) switch
    {
        "always" => ChainPolicy.Always,
        "never" => ChainPolicy.Never,
        "problematic" => ChainPolicy.Problematic,
        "enemyturn" => ChainPolicy.EnemyTurn,
        _ => ChainPolicy.Default,
    };

    public bool? YesNoFor(int desc) => yesNo.TryGetValue(desc, out var answer) || (desc >> 4 != 0 && yesNo.TryGetValue(desc >> 4, out answer)) ? answer : null;

    internal void Normalize() => (chain, yesNo, options, preferOptions) = (chain ?? [], yesNo ?? [], options ?? [], preferOptions ?? []);
}
