using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>A link of the current chain.</summary>
/// <param name="Effect">Null if it could not be told from other effects of the card.</param>
internal sealed record ChainedEffect(int Player, int Link, Card? Source, Effect? Effect)
{
    public List<Card?> Targets { get; } = [];

    public bool AnswersAttack => Effect?.Event == DuelEvent.AttackDeclared;

    /// <summary>It resolved, and nothing at all happened.</summary>
    public bool WasIdle { get; set; }
}
