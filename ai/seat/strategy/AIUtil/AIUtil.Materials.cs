using System.Numerics;
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

public sealed partial class AIUtil
{
    // Beyond these the number of combinations explodes; no field holds as many useful cards.
    private const int MaxXyzCandidates = 16;
    private const int MaxSynchroSteps = 20_000;

    /// <summary>Lists every set of materials for an Xyz summon; sets with few and early cards come first.</summary>
    public List<List<ClientCard>> GetXyzMaterials(IEnumerable<ClientCard?> param_pre_materials, int level, int material_count,
        bool material_count_above = false, Func<ClientCard, bool>? material_func = null)
    {
        var candidates = param_pre_materials.OfType<ClientCard>()
            .Where(card => !IsSetMonster(card) && card.Level == level && !card.IsMonsterNotBeXyzMaterial())
            .Take(MaxXyzCandidates).ToList();
        var result = new List<List<ClientCard>>();
        if (candidates.Count < material_count) return result;

        var usable = 0;
        for (var i = 0; i < candidates.Count; i++)
            if (material_func == null || material_func(candidates[i])) usable |= 1 << i;

        for (var mask = 1; mask < 1 << candidates.Count; mask++)
        {
            var count = BitOperations.PopCount((uint)(mask & usable));
            if (IsEnough(count, material_count, material_count_above)) result.Add(Subset(candidates, mask & usable));
        }
        return result;
    }

    /// <summary>Lists the sets of tuners and other monsters with this total level. Tries only one of several alike.</summary>
    public List<List<ClientCard>> GetSynchroMaterials(IEnumerable<ClientCard?> param_pre_materials, int level, int tuner_count, int n_tuner_count,
        bool tuner_count_above = false, bool n_tuner_count_above = true,
        Func<ClientCard, bool>? tuner_func = null, Func<ClientCard, bool>? n_tuner_func = null)
    {
        var candidates = param_pre_materials.OfType<ClientCard>()
            .Where(card => !IsSetMonster(card) && card.Level > 0 && !card.IsMonsterNotBeSynchroMaterial())
            .Where(card => IsTuner(card) || n_tuner_func == null || n_tuner_func(card))
            .OrderBy(KindOf).ToList();
        if (candidates.Count < tuner_count + n_tuner_count) return [];
        return WithLevelSum(candidates, level, KindOf).FindAll(HasRightTuners);

        bool IsTuner(ClientCard card) => card.IsTuner() && (tuner_func == null || tuner_func(card));
        (int Level, bool IsTuner) KindOf(ClientCard card) => (card.Level, IsTuner(card));

        bool HasRightTuners(List<ClientCard> cards)
        {
            var tuners = cards.Count(IsTuner);
            return IsEnough(tuners, tuner_count, tuner_count_above) && IsEnough(cards.Count - tuners, n_tuner_count, n_tuner_count_above);
        }
    }

    /// <summary>Lists the sets of cards whose levels add up to <paramref name="level"/>. The candidates must be sorted by kind.</summary>
    private static List<List<ClientCard>> WithLevelSum(List<ClientCard> candidates, int level, Func<ClientCard, (int Level, bool IsTuner)> kindOf)
    {
        var found = new List<List<ClientCard>>();
        var open = new Stack<(int Last, int Sum, List<ClientCard> Cards)>();
        for (var i = 0; i < candidates.Count && candidates[i].Level <= level; i++)
            open.Push((i, candidates[i].Level, [candidates[i]]));

        for (var steps = 0; steps < MaxSynchroSteps && open.TryPop(out var part); steps++)
        {
            if (part.Sum == level) found.Add(part.Cards);
            for (var i = part.Last + 1; i < candidates.Count && candidates[i].Level <= level - part.Sum; i++)
            {
                if (i == part.Last + 1 || kindOf(candidates[i]) != kindOf(candidates[i - 1]))
                    open.Push((i, part.Sum + candidates[i].Level, [.. part.Cards, candidates[i]]));
            }
        }
        return found;
    }

    private static List<ClientCard> Subset(List<ClientCard> cards, int mask) =>
        [.. cards.Where((_, i) => (mask & 1 << i) != 0)];

    private static bool IsEnough(int count, int wanted, bool orMore) => count == wanted || (orMore && count > wanted);

    private static bool IsSetMonster(ClientCard card) => card.Location == CardLocation.MonsterZone && card.IsFacedown();
}
