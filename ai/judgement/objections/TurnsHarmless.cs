using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>
/// An own monster destroyed to turn the opponent's face-down, while none of them would win a battle. In the opponent's turn only those matter that attack.
/// </summary>
internal sealed class TurnsHarmless : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (now.EffectOf(move) is not { DestroysOwnFirst: true, TurnsFaceDown: true }) return null;
        var (own, rivals) = (now.Bot.GetMonsters(), now.Enemy.GetMonsters().FindAll(monster => monster.IsFaceup()));
        var isFeared = now.IsOwnTurn
            ? rivals.Exists(rival => rival.IsMonsterDangerous() || !own.Exists(monster => monster.Attack > rival.GetDefensePower()))
            : rivals.Exists(rival => rival.IsAttack() && own.Exists(monster => rival.Attack > monster.GetDefensePower()));
        return isFeared ? null : "nothing to fear from them";
    }
}
