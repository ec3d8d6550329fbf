using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>What attacks of the player would come to, if each of these monsters made its own.</summary>
/// <param name="last">The attack of one more, which comes now and strikes after the others.</param>
internal sealed class BattleForecast(Outlook now, List<ClientCard> attackers, int? last = null)
{
    /// <summary>The damage with no monster in the way.</summary>
    public int Damage => attackers.Sum(now.AttackOfTurn) + (last ?? 0);

    public bool WinsUnopposed => Damage >= now.Enemy.LifePoints;

    public bool WinsOnOpenField => WinsUnopposed && now.Enemy.GetMonsterCount() == 0;

    /// <summary>The attackers win as the table is: on an open field, past the opponent's monsters, or by an attack on one of them.</summary>
    public bool Wins => WinsOnOpenField || attackers.Where(now.WillPassMonsters).Sum(now.AttackOfTurn) >= now.Enemy.LifePoints
        || Attacks.Any(attack => now.DamageOnMonsters(attack) >= now.Enemy.LifePoints);

    /// <summary>The attackers win, or should do so once they have beaten all of the opponent's monsters.</summary>
    public bool ShouldWin => WinsUnopposed && (Wins || (DamageThrough >= now.Enemy.LifePoints
        && LeftOf(now.Enemy.GetMonsters(), Attacks.Select(attack => now.Enemy.GetMonsters().FindAll(rival => now.ShouldFall(rival, attack)))).Count == 0));

    /// <summary>The damage that gets through while each of the opponent's monsters stops one attack, the strongest that of the strongest.</summary>
    public int DamageThrough => BoardEvaluator.SwingDamage(
        Attacks, now.Enemy.GetMonsters().Select(rival => rival.IsAttack() ? rival.Attack : int.MaxValue));

    /// <summary>The opponent's monsters that still stand afterwards.</summary>
    public List<ClientCard> Left => LeftOf(now.Enemy.GetMonsters());

    private IEnumerable<int> Attacks => attackers.Select(now.AttackOnField).Concat(last is { } attack ? [attack] : []);

    /// <summary>Those on the list that still stand afterwards.</summary>
    public List<ClientCard> LeftOf(List<ClientCard> rivals) => LeftOf(rivals, Attacks.Select(attack => now.PreyOf(attack).FindAll(now.CanFall)));

    /// <summary>The rivals that are left on the list when each attacker has beaten the strongest of its prey. Who can beat few has the first choice.</summary>
    public static List<ClientCard> LeftOf(List<ClientCard> rivals, IEnumerable<IReadOnlyCollection<ClientCard?>> preys)
    {
        foreach (var prey in preys.OrderBy(prey => prey.Count))
            if (rivals.Where(prey.Contains).MaxBy(rival => (rival.Attack, rival.GetDefensePower())) is { } beaten) rivals.Remove(beaten);
        return rivals;
    }
}
