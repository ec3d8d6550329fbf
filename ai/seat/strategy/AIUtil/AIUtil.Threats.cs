using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

public sealed partial class AIUtil
{
    /// <summary>The enemy card that most needs to go: a floodgate, else a monster that no battle beats, else one that is too strong.</summary>
    public ClientCard? GetProblematicEnemyCard(int attack = 0, bool canBeTarget = false) =>
        Enemy.MonsterZone.GetFloodgate(canBeTarget)
        ?? Enemy.SpellZone.GetFloodgate(canBeTarget)
        ?? UnbeatableEnemyMonster(attack, canBeTarget);

    public ClientCard? GetProblematicEnemyMonster(int attack = 0, bool canBeTarget = false) =>
        Enemy.MonsterZone.GetFloodgate(canBeTarget) ?? UnbeatableEnemyMonster(attack, canBeTarget);

    public ClientCard? GetProblematicEnemySpell() => Enemy.SpellZone.GetFloodgate();

    public ClientCard? GetBestEnemyCard(bool onlyFaceup = false, bool canBeTarget = false) =>
        GetBestEnemyMonster(onlyFaceup, canBeTarget) ?? GetBestEnemySpell(onlyFaceup);

    /// <summary>The enemy monster that most needs to go, else the strongest, else any, even one that is face-down or cannot be targeted.</summary>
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

    /// <summary>The enemy monster that no battle beats, or that is too strong for <paramref name="attack"/>; 0 stands for the bot's best attack.</summary>
    private ClientCard? UnbeatableEnemyMonster(int attack, bool canBeTarget) =>
        Enemy.MonsterZone.GetDangerousMonster(canBeTarget)
        ?? Enemy.MonsterZone.GetInvincibleMonster(canBeTarget)
        ?? GetOneEnemyBetterThanValue(attack == 0 ? GetBestAttack(Bot) : attack, true, canBeTarget);
}
