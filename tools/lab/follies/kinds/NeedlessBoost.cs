using System.Text.RegularExpressions;

namespace Corvane3.Tools.Lab;

internal sealed partial class NeedlessBoost : Folly
{
    private Fight? fight;

    public override string Sentence => "A player pays for ATK in a battle with a monster in defense position that is weaker anyway.";

    public override void OnAttack(Fight begun) => fight = begun;

    public override void OnChained(ChainedEffect effect)
    {
        if (fight is not { Target: { IsInDefencePosition: true, IsFaceUp: true, IsInBattle: true } target, Attacker: { IsInBattle: true } attacker }) return;
        if (effect.Player != fight.Player || effect.Source is not { } source || !BoostsInBattle().IsMatch(TextOf(source))) return;
        if (Duel.Values.Attack(attacker) > Duel.Values.Defence(target)) Note(effect.Player, $"{NameOf(source)} against {NameOf(target)}");
    }

    [GeneratedRegex("you can (detach|send|discard|pay)[^.]*gains [^.]*ATK[^.]* for that battle")]
    private static partial Regex BoostsInBattle();
}
