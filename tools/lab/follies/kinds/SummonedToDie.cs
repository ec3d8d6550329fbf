using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class SummonedToDie : DiesInAttackPosition
{
    public override string Sentence =>
        "A monster is summoned or turned to attack position before a stronger one, neither attacks nor uses an effect, and the next turn destroys it.";

    protected override bool Counts(Card card) => IsNew(card) && !Watch.WasUsed(card);
}
