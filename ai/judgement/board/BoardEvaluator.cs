using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>Rates a board with one number, from the bot's point of view.</summary>
public sealed record BoardEvaluator(float Aggression = 0.5f, float HandCardValue = 130, float CounterAttackWeight = 0)
{
    public const int DefaultUnknownPower = 1500;
    public const float Lethal = 100_000;

    public static BoardEvaluator Default { get; } = new();

    public float Score(ClientField bot, ClientField enemy) => Score(BoardView.From(bot, enemy, DefaultUnknownPower));

    public float Score(BoardView view)
    {
        var (bot, enemy) = (view.Bot, view.Enemy);
        if (bot.Lp <= 0) return -Lethal;
        if (enemy.Lp <= 0) return Lethal;

        var aggression = Math.Clamp(Aggression, 0, 1);
        var caution = (1.5f - aggression) * 0.5f;
        return caution * bot.Lp - (aggression + 0.5f) * 0.5f * enemy.Lp + Presence(bot, enemy) - Presence(enemy, bot) + view.Bonus
            - Math.Max(0, CounterAttackWeight) * caution * Exposure(bot, BestAttack(enemy));
    }

    public static float MonsterValue(MonsterView m) => 600 * m.Threat + 250 + 0.35f * Math.Max(0, m.Power) + (m.Known ? 0 : 50);

    public static float ThreatOf(ClientCard? card) =>
        card is not { Id: not 0 } ? 0
        : card.IsFloodgate() ? 1
        : card.IsMonsterInvincible() ? 0.8f
        : card.IsMonsterDangerous() ? 0.7f
        : card.IsShouldNotBeTarget() ? 0.3f
        : 0;

    public static int MostValuable(List<MonsterView> list) => Best(list, MonsterValue);

    public static int LeastValuable(List<MonsterView> list) => Best(list, view => -MonsterValue(view));

    /// <summary>The index of the monster with the highest value, or the first of several; -1 if none qualifies.</summary>
    public static int Best(List<MonsterView> list, Func<MonsterView, float> value, Func<MonsterView, bool>? qualifies = null)
    {
        var best = -1;
        for (var i = 0; i < list.Count; i++)
            if (qualifies?.Invoke(list[i]) != false && (best < 0 || value(list[i]) > value(list[best]))) best = i;
        return best;
    }

    public static int EnemyAttackTotal(ClientField enemy) => Seen(enemy).Where(card => card.IsAttack()).Sum(card => Math.Max(0, card.Attack));

    public static int BestEnemyAttack(ClientField enemy) => BestAttack(enemy.GetMonsters());

    public static int BestAttack(List<ClientCard> monsters) =>
        monsters.Where(card => card.IsSeen() && card.IsAttack()).Select(card => card.Attack).Append(0).Max();

    /// <summary>The highest attack that could come next turn, when monsters in defense position have turned.</summary>
    public static int BestEnemyReach(ClientField enemy) => Seen(enemy).Select(card => card.Attack).Append(0).Max();

    public static int BestEnemyPower(ClientField enemy) => Seen(enemy).Select(card => card.GetDefensePower()).Append(0).Max();

    /// <summary>The damage that gets through if the strongest attackers are each blocked by one of the strongest blockers.</summary>
    public static int SwingDamage(IEnumerable<int> attackers, IEnumerable<int> blockers)
    {
        var sorted = blockers.OrderDescending().ToList();
        return attackers.OrderDescending().Select((attack, place) => Math.Max(0, attack - Math.Max(0, sorted.ElementAtOrDefault(place)))).Sum();
    }

    public static int SwingDamage(ClientField bot, ClientField enemy, int unknownPower) => SwingDamage(
        bot.GetMonsters().Where(card => card.IsFaceup() && card.IsAttack()).Select(card => card.Attack),
        enemy.GetMonsters().Select(card => card.IsKnown() ? card.GetDefensePower() : unknownPower));

    public static int SwingDamage(BoardView view) =>
        SwingDamage(view.Bot.Monsters.Where(m => m.CanAttack).Select(m => m.Atk), view.Enemy.Monsters.Select(m => m.Power));

    private static IEnumerable<ClientCard> Seen(ClientField field) => field.GetMonsters().Where(card => card.IsSeen());

    private static int BestAttack(SideView side) => side.Monsters.Aggregate(0, (best, m) => m.CanAttack ? Math.Max(best, m.Atk) : best);

    /// <summary>The damage that the bot would take from one attack on its weakest attacker, or on its empty field.</summary>
    private static int Exposure(SideView bot, int attack) =>
        bot.Monsters.Count == 0 ? attack : bot.Monsters.Aggregate(0, (worst, m) => m.AttackPos && attack > 0 ? Math.Max(worst, attack - m.Atk) : worst);

    private float Presence(SideView side, SideView other)
    {
        var attack = BestAttack(side);
        var dominates = side.Monsters.Count > 0 && other.Monsters.TrueForAll(m => attack > Math.Max(0, m.Power));
        return side.Monsters.Sum(MonsterValue) + (dominates ? 200 : 0) + 140 * side.Backrow + 400 * side.FloodgateSpells + HandCardValue * side.Hand;
    }
}
