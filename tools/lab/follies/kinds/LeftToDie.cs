using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class LeftToDie : DiesInAttackPosition
{
    public override string Sentence =>
        "A monster that could be turned is left in attack position before a stronger one, which destroys it in the next turn, undisturbed.";

    protected override bool Counts(Card card) => !IsNew(card) && Duel.Summons.CanChangePosition(card);
}
