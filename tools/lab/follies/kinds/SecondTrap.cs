namespace Corvane3.Tools.Lab;

internal sealed class SecondTrap : Folly
{
    public override string Sentence => "In one chain, a player answers an attack twice running with effects that wait for attacks.";

    public override void OnChained(ChainedEffect effect)
    {
        if (effect.AnswersAttack && effect.Player != Duel.TurnPlayer && Watch.Chain.LastOrDefault() is { } last && last.Player == effect.Player
            && Watch.Chain.Any(link => link.Player == effect.Player && link.AnswersAttack))
            Note(effect.Player, effect.Source is { } source ? NameOf(source) : "");
    }
}
