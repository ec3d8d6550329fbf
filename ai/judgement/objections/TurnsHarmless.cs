using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>
/// An own monster destroyed to turn the opponent's face-down, while none of them would win a battle. In the opponent's turn only those matter that attack.
/// In the battle phase such a card has other effects.
/// </summary>
internal sealed class TurnsHarmless : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (now.Duel.Phase is not (DuelPhase.Main1 or DuelPhase.Main2)) return null;
        if (now.Texts.Of(move.Card.Data) is not { DestroysOwnFirst: true, TurnsFaceDown: true }) return null;
        var (own, rivals) = (now.Bot.GetMonsters(), now.Enemy.GetMonsters().FindAll(monster => monster.IsFaceup()));
        var isFeared = now.IsOwnTurn
            ? rivals.Exists(rival => rival.IsMonsterDangerous() || !own.Exists(monster => monster.Attack > rival.GetDefensePower()))
            : rivals.Exists(rival => rival.IsAttack() && own.Exists(monster => rival.Attack > monster.GetDefensePower()));
        return isFeared ? null : "nothing to fear from them";
    }
}
