using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An attack on the opponent's only monster, while a weaker attacker could clear the way and leave enough attack to win the duel.</summary>
internal sealed class SpendsFinisher : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (move.Target is not { } guard || now.Enemy.GetMonsterCount() != 1) return null;
        var ready = now.ReadyAttackers.FindAll(own => !own.Attacked);
        return !WinsBehind(move.Card) && ready.Exists(own => WinsBehind(own) && Clears(own)) ? "a weaker monster can clear the way to win" : null;

        bool WinsBehind(ClientCard first) => ready.Sum(now.AttackOfTurn) - now.AttackOfTurn(first) >= now.Enemy.LifePoints;

        bool Clears(ClientCard own) => now.AttackOn(own, guard, now.Board()).Attack!.Outcome is { DefenderDies: true, AttackerDies: false };
    }
}
