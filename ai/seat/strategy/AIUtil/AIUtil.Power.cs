using Corvane3;

namespace Auton.Game.AI;

public sealed partial class AIUtil
{
    public int GetTotalAttackingMonsterAttack(int player) =>
        Duel.Fields[player].GetMonsters().Where(card => card.IsAttack()).Sum(card => card.Attack);

    /// <summary>The power of the strongest monster on this side, or -1 if no monster counts.</summary>
    public int GetBestPower(ClientField field, bool onlyATK = false) => Strongest(field, onlyATK)?.GetDefensePower() ?? -1;

    public int GetBestAttack(ClientField field) => GetBestPower(field, true);

    public bool IsOneEnemyBetterThanValue(int value, bool onlyATK = false) =>
        Enemy.MonsterZone.GetMonsters().Exists(card => IsBetter(card, value, onlyATK));

    /// <summary>True if every enemy monster is stronger than <paramref name="value"/>. False if the enemy has no monster.</summary>
    public bool IsAllEnemyBetterThanValue(int value, bool onlyATK = false)
    {
        var monsters = Enemy.MonsterZone.GetMonsters();
        return monsters.Count > 0 && monsters.TrueForAll(card => IsBetter(card, value, onlyATK));
    }

    [Contract] public bool IsEnemyBetter(bool onlyATK = false, bool all = false) => all ? IsAllEnemyBetter(onlyATK) : IsOneEnemyBetter(onlyATK);

    public bool IsOneEnemyBetter(bool onlyATK = false) => IsOneEnemyBetterThanValue(GetBestPower(Bot, onlyATK), onlyATK);

    public bool IsAllEnemyBetter(bool onlyATK = false) => IsAllEnemyBetterThanValue(GetBestPower(Bot, onlyATK), onlyATK);

    public ClientCard? GetBestBotMonster(bool onlyATK = false) => Strongest(Bot, onlyATK);

    public ClientCard? GetWorstBotMonster(bool onlyATK = false) => Weakest(Bot, onlyATK);

    [Contract] public ClientCard? GetWorstEnemyMonster(bool onlyATK = false) => Weakest(Enemy, onlyATK);

    /// <summary>The strongest enemy monster if it is at least as strong as <paramref name="value"/>, or null.</summary>
    public ClientCard? GetOneEnemyBetterThanValue(int value, bool onlyATK = false, bool canBeTarget = false) =>
        Counting(Enemy, onlyATK).Where(card => card.GetDefensePower() >= value && !(canBeTarget && card.IsShouldNotBeTarget()))
            .MaxBy(card => card.GetDefensePower());

    public ClientCard? GetOneEnemyBetterThanMyBest(bool onlyATK = false, bool canBeTarget = false) =>
        GetOneEnemyBetterThanValue(GetBestPower(Bot, onlyATK), onlyATK, canBeTarget);

    private static bool IsBetter(ClientCard card, int value, bool onlyATK) =>
        card.GetDefensePower() > value && (!onlyATK || card.IsAttack());

    private static ClientCard? Strongest(ClientField field, bool onlyATK) =>
        Counting(field, onlyATK).MaxBy(card => card.GetDefensePower());

    private static ClientCard? Weakest(ClientField field, bool onlyATK) =>
        Counting(field, onlyATK).MinBy(card => card.GetDefensePower());

    private static List<ClientCard> Counting(ClientField field, bool onlyATK) =>
        field.MonsterZone.GetMatchingCards(card => card.IsMonster() && (!onlyATK || card.IsAttack()));
}
