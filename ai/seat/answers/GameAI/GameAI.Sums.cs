using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Kestrel.Bot;

namespace Auton.Game;

public sealed partial class GameAI
{
    // Twenty cards already have a million combinations.
    private const int MaxCombinations = 20_000;

    /// <summary>A monster of the field with so much attack is not tributed while others will do.</summary>
    private const int StrongAttack = 2000;

    /// <summary>
    /// Chooses as few cards as possible whose values add up to <paramref name="sum"/>: exactly if <paramref name="mode"/> is set, else at least. Empty if
    /// that is impossible.
    /// </summary>
    public IList<ClientCard> OnSelectSum(IList<ClientCard> cards, int sum, int min, int max, int hint, bool mode)
    {
        cards = ForTeam(cards, hint);
        if (Executor.OnSelectSum(cards, sum, min, max, hint, mode) is { } answer) return answer;
        if (SelectForSum(hint, cards, sum, min, max) is { } materials && Reaches(materials, sum, mode)) return materials;
        if (mode && sum == 0 && min == 0) return [];
        if (hint == HintMsg.Release)
        {
            cards = [.. cards.OrderBy(LossOf)];
            if (Fewest([.. cards.Where(card => !card.InMonsterZone() || card.Attack < StrongAttack)], sum, min, max, mode) is { } weak) return weak;
        }
        var found = Fewest(cards, sum, min, max, mode);
        if (found == null) Logger.WriteErrorLine("Fail to select sum.");
        return found ?? [];
    }

    private static IList<ClientCard>? Fewest(IList<ClientCard> cards, int sum, int min, int max, bool mode)
    {
        if (min <= 1 && SingleCard(cards, sum, mode) is { } single) return [single];
        if (mode && cards.Count <= max && Reaches(cards, sum, mode)) return cards;
        return Enumerable.Range(0, cards.Count + 1).Where(k => k >= Math.Max(2, min) && k <= max)
            .SelectMany(k => CardContainer.GetCombinations(cards, k))
            .Take(MaxCombinations)
            .Select(combination => combination.ToList())
            .FirstOrDefault(combination => Reaches(combination, sum, mode));
    }

    private IList<ClientCard>? SelectForSum(int hint, IList<ClientCard> cards, int sum, int min, int max) => hint switch
    {
        HintMsg.SynchroMaterial => PreparedMaterials(cards, min, max, hint) ?? Executor.OnSelectSynchroMaterial(cards, sum, min, max),
        HintMsg.Release or HintMsg.Remove => PreparedMaterials(cards, min, max, hint) ?? Executor.OnSelectRitualTribute(cards, sum, min, max),
        _ => null,
    };

    /// <summary>How much it hurts to tribute the card. What lies in the graveyard is lost already.</summary>
    private static int LossOf(ClientCard card) => card.Location == CardLocation.Grave ? int.MinValue : card.Atk();

    private static ClientCard? SingleCard(IList<ClientCard> cards, int sum, bool mode) =>
        cards.FirstOrDefault(card => Fits(card.OpParam2, sum, mode)) ?? cards.FirstOrDefault(card => Fits(card.OpParam1, sum, mode));

    /// <summary>True if the values of the cards reach the sum. Cards with two values count either all with the first one or all with the second one.</summary>
    private static bool Reaches(IList<ClientCard> cards, int sum, bool mode) =>
        Fits(cards.Sum(card => card.OpParam1), sum, mode)
        || Fits(cards.Sum(card => card.OpParam2 != 0 ? card.OpParam2 : card.OpParam1), sum, mode);

    private static bool Fits(int value, int sum, bool mode) => mode ? value == sum : value >= sum;
}
