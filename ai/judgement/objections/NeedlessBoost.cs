namespace Kestrel.Bot;

/// <summary>More attack for a battle with a monster in defense position that is weaker anyway.</summary>
internal sealed class NeedlessBoost : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now) =>
        now.IsOwnTurn && now.Texts.Of(move.Card.Data).BoostsForBattle
        && now.Bot.BattlingMonster is { } attacker && now.Enemy.BattlingMonster is { } target && target.IsFaceup() && target.IsDefense()
        && attacker.Attack > target.Defense ? "the battle is won without it" : null;
}
