using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A condition on the state of the duel, for a combo or one of its steps. Missing keys are not tested.</summary>
public sealed class Condition
{
    public List<int>? handHas, handLacks, fieldHas, fieldLacks, handOrFieldHas, graveHas, graveLacks, banishedHas, extraHas, enemyFieldHas, enemyFieldLacks;
    public int? handMin, handMax, botMonstersMin, botMonstersMax, enemyMonstersMin, enemyMonstersMax, enemyBackrowMax, enemyCountersMin;
    public int? turnMin, turnMax, lpBelow, enemyLpBelow;
    public bool? goingFirst, noSummonYet, lethal;

    /// <summary>The required phase: "main1", "main2", "main", "battle" or "enemy".</summary>
    public string? phase;

    public bool Holds(ClientField bot, ClientField enemy, Duel duel) =>
        All(handHas, bot.HasInHand) && None(handLacks, bot.HasInHand)
        && All(fieldHas, id => OnField(bot, id)) && None(fieldLacks, id => OnField(bot, id))
        && All(handOrFieldHas, id => bot.HasInHand(id) || OnField(bot, id))
        && All(graveHas, bot.HasInGraveyard) && None(graveLacks, bot.HasInGraveyard)
        && All(banishedHas, bot.HasInBanished) && All(extraHas, bot.HasInExtra)
        && All(enemyFieldHas, id => OnField(enemy, id)) && None(enemyFieldLacks, id => OnField(enemy, id))
        && Within(bot.GetHandCount(), handMin, handMax)
        && Within(bot.GetMonsterCount(), botMonstersMin, botMonstersMax)
        && Within(enemy.GetMonsterCount(), enemyMonstersMin, enemyMonstersMax)
        && Within(enemy.GetSpellCount(), null, enemyBackrowMax)
        && Within(enemy.GetMonsters().Sum(card => card.Counters), enemyCountersMin, null)
        && Within(duel.Turn, turnMin, turnMax)
        && !(bot.LifePoints >= lpBelow) && !(enemy.LifePoints >= enemyLpBelow)
        && goingFirst != !duel.IsFirst
        && (noSummonYet != true || duel.LastSummonPlayer != 0)
        && (lethal == null || lethal == BoardEvaluator.SwingDamage(bot, enemy, BoardEvaluator.DefaultUnknownPower) >= enemy.LifePoints)
        && IsPhase(duel);

    private static bool All(List<int>? ids, Predicate<int> test) => ids?.TrueForAll(test) != false;

    private static bool None(List<int>? ids, Predicate<int> test) => ids?.Exists(test) != true;

    private static bool OnField(ClientField field, int id) => field.HasInMonstersZone(id) || field.HasInSpellZone(id);

    private static bool Within(int value, int? min, int? max) => !(value < min || value > max);

    private bool IsPhase(Duel duel) => Words.Fold(phase) switch
    {
        "main1" => duel is { Player: 0, Phase: DuelPhase.Main1 },
        "main2" => duel is { Player: 0, Phase: DuelPhase.Main2 },
        "main" => duel is { Player: 0, Phase: DuelPhase.Main1 or DuelPhase.Main2 },
        "battle" => duel.Phase is >= DuelPhase.BattleStart and <= DuelPhase.Battle,
        "enemy" => duel.Player == 1,
        _ => true,
    };
}
