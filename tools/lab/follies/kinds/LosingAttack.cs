namespace Corvane3.Tools.Lab;

internal sealed class LosingAttack : Folly
{
    public override string Sentence =>
        "A face-up monster is attacked by free choice, nothing is activated, and it destroys nothing and costs the attacker's player life points.";

    public override void OnFought(Fight fight)
    {
        if (fight is not { Target: { } target, Battle: { } battle, IsSeen: true, IsForced: false, IsDisturbed: false }) return;
        if (battle.Target.Destroyed == 0 && fight.Damage[fight.Player] > 0)
            Note(fight.Player, $"{NameOf(fight.Attacker)} {battle.Attacker.Attack} into {NameOf(target)} {battle.Target.Attack}/{battle.Target.Defence}");
    }
}
