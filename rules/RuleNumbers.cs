namespace Corvane3.Rules;

/// <summary>Numbers of the rules of play that servers, screens and opponents need, too.</summary>
public static class RuleNumbers
{
    public const int NewestGeneration = 5;

    /// <summary>The cards that a player keeps at the end of his turn, unless an effect says otherwise.</summary>
    public const int HandLimit = 6;
}
