using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

public sealed partial class AIUtil
{
    /// <summary>The enemy card that most needs to go: one that locks, one that no battle beats, then one too strong.</summary>
    public ClientCard? GetProblematicEnemyCard(int attack = 0, bool canBeTarget = false) =>
        Enemy.MonsterZone.GetFloodgate(canBeTarget)
        ?? Enemy.SpellZone.GetFloodgate(canBeTarget)
        ?? UnbeatableEnemyMonster(attack, canBeTarget);

    public ClientCard? GetProblematicEnemyMonster(int attack = 0, bool canBeTarget = false) =>
        Enemy.MonsterZone.GetFloodgate(canBeTarget) ?? UnbeatableEnemyMonster(attack, canBeTarget);

    public ClientCard? GetProblematicEnemySpell() => Enemy.SpellZone.GetFloodgate();

    public ClientCard? GetBestEnemyCard(bool onlyFaceup = false, bool canBeTarget = false) =>
        GetBestEnemyMonster(onlyFaceup, canBeTarget) ?? GetBestEnemySpell(onlyFaceup);

    /// <summary>The last resort, a card of any kind, may be face-down or no lawful target.</summary>
    public ClientCard? GetBestEnemyMonster(bool onlyFaceup = false, bool canBeTarget = false) =>
        GetProblematicEnemyMonster(0, canBeTarget)
        ?? Enemy.MonsterZone.GetHighestAttackMonster(canBeTarget)
        ?? (onlyFaceup ? null : Enemy.GetMonsters().FirstOrDefault());

    public ClientCard? GetBestEnemySpell(bool onlyFaceup = false)
    {
        var spells = Enemy.GetSpells();
        return GetProblematicEnemySpell()
            ?? spells.Find(card => card.IsFaceup() && card.HasType(CardType.Continuous | CardType.Field))
            ?? (onlyFaceup ? null : spells.FirstOrDefault());
    }

    /// <summary>An attack of 0 stands for the best of the AI's own.</summary>
    private ClientCard? UnbeatableEnemyMonster(int attack, bool canBeTarget) =>
        Enemy.MonsterZone.GetDangerousMonster(canBeTarget)
        ?? Enemy.MonsterZone.GetInvincibleMonster(canBeTarget)
        ?? GetOneEnemyBetterThanValue(attack == 0 ? GetBestAttack(Bot) : attack, true, canBeTarget);
}
