namespace Corvane3.Rules;

/// <summary>Makes duels. Any thread may ask for one.</summary>
public interface IRulesEngine : IDisposable
{
    IRulesDuel CreateDuel(uint seed);

    /// <summary>Takes eight seeds.</summary>
    IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds);
}
