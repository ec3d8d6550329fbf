using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Conditions for the Xyz monsters that any deck with level 4 monsters can summon.</summary>
internal static class RankFourRules
{
    private const int PoacherDamage = 800;

    /// <summary>Summons the Poacher in defense position if one shot ends the duel, or two with at least four monsters.</summary>
    public static bool SummonsPoacher(GameAI ai)
    {
        var shots = ai.Duel.Fields[0].GetMonsterCount() >= 4 ? 2 : 1;
        if (ai.Duel.Fields[1].LifePoints > shots * PoacherDamage) return false;
        ai.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>True if the dragon that halves attack should be summoned, as an enemy attacker is at least as strong as the bot's best.</summary>
    public static bool SummonsHalvingDragon(AIUtil util) => util.GetBestAttack(util.Enemy) >= util.GetBestAttack(util.Bot);

    /// <summary>Targets the strongest attacker with the dragon that halves attack, and detaches any material. Always returns true.</summary>
    public static bool AimsHalvingDragon(GameAI ai, AIUtil util)
    {
        if (util.GetOneEnemyBetterThanValue(util.GetBestAttack(util.Enemy), onlyATK: true) is not { } target) return true;
        ai.SelectCard(0);
        ai.SelectNextCard(target);
        return true;
    }
}
