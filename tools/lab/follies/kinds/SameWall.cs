using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class SameWall : Folly
{
    private readonly HashSet<(int Player, Card Target, int Life)> survivors = [];

    public override string Sentence =>
        "A face-up monster that a stronger one could not destroy in defense position is attacked again, and again nothing happens.";

    public override void OnFought(Fight fight)
    {
        if (fight is not { Target: { } target, Battle: { Target.Destroyed: 0 } battle, IsForced: false } || fight.Damage.Any(one => one != 0)) return;
        if (battle.Attacker.Attack > battle.Target.Defence && !survivors.Add((fight.Player, target, target.Lives)) && fight.IsSeen)
            Note(fight.Player, $"{NameOf(fight.Attacker)} at {NameOf(target)}");
    }
}
