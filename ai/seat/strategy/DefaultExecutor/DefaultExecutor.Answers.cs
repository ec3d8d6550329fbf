using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Answers that a condition leaves for the next prompts. Each agrees, unless it has nothing to leave.
public abstract partial class DefaultExecutor
{
    protected bool Choose(ClientCard? target)
    {
        if (target == null) return false;
        AI.SelectCard(target);
        return true;
    }

    /// <summary>Pre-loads the targets for the next card prompt, the most wanted first. False if there are none.</summary>
    protected bool Choose(List<ClientCard> targets)
    {
        if (targets.Count == 0) return false;
        AI.SelectCard(targets);
        return true;
    }

    /// <summary>Pre-loads the codes of the cards to select, the most wanted first. Always returns true.</summary>
    protected bool ChooseIds(params int[] ids)
    {
        AI.SelectCard(ids);
        return true;
    }

    /// <summary>Pre-loads the materials. False if the list is null or has fewer than <paramref name="min"/> cards.</summary>
    protected bool ChooseMaterials(List<ClientCard>? materials, int min = 1)
    {
        if (materials == null || materials.Count < min) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Pre-loads any of the bot's monsters with these codes as materials. False if it has fewer than <paramref name="count"/> of them.</summary>
    protected bool ChooseMaterials(int[] ids, int count)
    {
        if (Bot.GetMonsters().Count(card => card.IsCode(ids)) < count) return false;
        AI.SelectMaterials(ids);
        return true;
    }

    protected bool SummonIn(CardPosition position)
    {
        AI.SelectPosition(position);
        return true;
    }
}
