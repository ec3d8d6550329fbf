namespace Kestrel.Bot;

/// <summary>More attack for a battle in which it does not count, or that is won anyway.</summary>
internal sealed class NeedlessBoost : Objection
{
    public override bool IsCertain => true;

    public override bool KnowsEffect => true;

    public override string? To(Move move, Outlook now)
    {
        var text = now.EffectOf(move);
        if (!text.BoostsForBattle || now.Bot.BattlingMonster is not { } own || now.Enemy.BattlingMonster is not { } rival) return null;
        if (own.IsDefense() && !text.BoostsDefense) return "it defends itself";
        return now.IsOwnTurn && rival.IsFaceup() && rival.IsDefense() && own.Attack > rival.Defense ? "the battle is won without it" : null;
    }
}
