using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>
/// An own monster destroyed to turn the opponent's face-down, while none of them would win a battle. In the opponent's turn only those matter that attack, and
/// what they would beat has to be worth more than the one destroyed.
/// </summary>
internal sealed class TurnsHarmless : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (now.EffectOf(move) is not { DestroysOwnFirst: true, TurnsFaceDown: true } text) return null;
        var (own, rivals) = (now.Bot.GetMonsters(), now.Enemy.GetMonsters().FindAll(monster => monster.IsFaceup()));
        var price = own.Concat(text.DestroysFromHand ? now.Bot.Hand.Where(card => card.Is(CardType.Monster)) : [])
            .Where(card => card != move.Card).Select(card => card.Atk()).DefaultIfEmpty().Min();
        var isFeared = now.IsOwnTurn
            ? rivals.Exists(rival => rival.IsMonsterDangerous() || !own.Exists(monster => monster.Attack > rival.GetDefensePower()))
            : rivals.Exists(rival => rival.IsAttack()
                && own.Exists(monster => rival.Attack > monster.GetDefensePower() && (monster == move.Card || monster.Attack > price)));
        return isFeared ? null : "nothing to fear from them";
    }
}
