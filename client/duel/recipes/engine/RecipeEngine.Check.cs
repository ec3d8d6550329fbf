using Corvane3;

namespace Kestrel.Duel.Recipe;

/// <content>Checks a recipe against the player's cards.</content>
public sealed partial class RecipeEngine
{
    public static bool Matches(RecipeSlot slot, RecipeCardData card)
    {
        if (!card.IsMonster || (slot.requiredLevel > 0 && card.PlainLevel != slot.requiredLevel)) return false;
        return slot.kind switch
        {
            SlotKind.NamedCard => card.IsAmong(slot.namedIds),
            SlotKind.Tuner or SlotKind.NonTuner => card.IsTuner == (slot.kind == SlotKind.Tuner) && slot.filter?.Invoke(card) != false,
            SlotKind.LevelSum or SlotKind.AnyMonster => true,
            _ => card.IsAmong(slot.namedIds) || (slot.filter?.Invoke(card) ?? slot.namedIds.Length == 0),
        };
    }

    /// <summary>Checks a recipe greedily: the slot with the fewest candidates picks first, and nothing is given back.</summary>
    public static RecipeStatus Evaluate(Recipe recipe, BoardSnapshot board)
    {
        var status = new RecipeStatus();
        if (!recipe.HasRecipe) return status;
        var slots = recipe.slots.Select((slot, index) => (index, slot, pool: PoolFor(slot))).ToList();
        var used = new HashSet<BoardCard>();
        var ritualLevel = 0;
        foreach (var (index, slot, pool) in slots.Where(one => one.slot.kind != SlotKind.LevelSum).OrderBy(one => one.pool.Count))
        {
            var picked = status.matches[index] = [.. pool.Except(used).Take(slot.max)];
            used.UnionWith(picked);
            if (picked.Count < slot.min) status.missingSlots.Add(index);
            else if (ritualLevel == 0 && recipe.kind == RecipeKind.Ritual && picked.Count > 0) ritualLevel = picked[0].data.PlainLevel;
        }
        foreach (var (index, slot, pool) in slots.Where(one => one.slot.kind == SlotKind.LevelSum))
        {
            var (target, sum, picked) = (slot.levelSum > 0 ? slot.levelSum : ritualLevel, 0, status.matches[index] = []);
            foreach (var card in pool.Where(card => card.data.PlainLevel > 0).OrderByDescending(card => card.data.PlainLevel).Where(used.Add))
            {
                picked.Add(card);
                if ((sum += card.data.PlainLevel) >= target) break;
            }
            if (target < 1 || (slot.levelSumExact ? sum != target : sum < target)) status.missingSlots.Add(index);
        }
        status.summonableNow = status.completeWithHand = status.missingSlots.Count == 0;
        return status;

        List<BoardCard> PoolFor(RecipeSlot slot) =>
            [.. board.InZones(slot.allowedZones).Where(card => Matches(slot, card.data) && !(recipe.kind == RecipeKind.Xyz && card.data.Is(CardType.Token)))];
    }

    /// <summary>The codes that could fill a slot: all that it names, then fitting ones up to the limit.</summary>
    [Contract] public static List<int> CandidateIds(RecipeSlot slot, BoardSnapshot? board, int limit)
    {
        var named = slot.namedIds.Where(id => id > 0).Distinct().ToList();
        if (board is null || slot.kind == SlotKind.NamedCard) return named;
        var others = board.cards.Select(card => card.data).Concat(board.extraCandidateIds.Select(RecipeDataSource.GetCard).OfType<RecipeCardData>());
        return [.. named, .. others.Where(card => Matches(slot, card)).Select(card => card.Id).Except(named).Take(limit - named.Count)];
    }
}
