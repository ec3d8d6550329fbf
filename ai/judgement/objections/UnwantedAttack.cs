namespace Kestrel.Bot;

/// <summary>An attack that the character does not make.</summary>
internal sealed class UnwantedAttack : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (rules, target) = (now.Rules.battle, move.Target);
        return rules.neverAttackWith.Contains(move.Card.Id) || (move.Attack!.Outcome.Uncertain && !rules.attackFacedown)
            || (target?.IsSeen() == true && rules.avoidAttackInto.Contains(target.Id)) ? "policy never" : null;
    }
}
