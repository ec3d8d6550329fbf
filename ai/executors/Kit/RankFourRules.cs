using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Conditions for the xyz monsters that any deck of level 4 monsters can summon.</summary>
internal static class RankFourRules
{
    private const int PoacherDamage = 800;

    /// <summary>The poacher comes, in defense, when his shot ends the duel, or two shots do and there are monsters for both.</summary>
    public static bool SummonsPoacher(GameAI ai)
    {
        var shots = ai.Duel.Fields[0].GetMonsterCount() >= 4 ? 2 : 1;
        if (ai.Duel.Fields[1].LifePoints > shots * PoacherDamage) return false;
        ai.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>The dragon that halves attack comes when the bot's best attacker cannot win.</summary>
    public static bool SummonsHalvingDragon(AIUtil util) => util.GetBestAttack(util.Enemy) >= util.GetBestAttack(util.Bot);

    /// <summary>Always agrees; detaches any material and targets the strongest attacker.</summary>
    public static bool AimsHalvingDragon(GameAI ai, AIUtil util)
    {
        if (util.GetOneEnemyBetterThanValue(util.GetBestAttack(util.Enemy), onlyATK: true) is not { } target) return true;
        ai.SelectCard(0);
        ai.SelectNextCard(target);
        return true;
    }
}
