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

    /// <summary>The most wanted first.</summary>
    protected bool Choose(List<ClientCard> targets)
    {
        if (targets.Count == 0) return false;
        AI.SelectCard(targets);
        return true;
    }

    /// <summary>The most wanted first. Always agrees.</summary>
    protected bool ChooseIds(params int[] ids)
    {
        AI.SelectCard(ids);
        return true;
    }

    /// <summary>Declines without a list, or when it is too short.</summary>
    protected bool ChooseMaterials(List<ClientCard>? materials, int min = 1)
    {
        if (materials == null || materials.Count < min) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Any of the bot's monsters with these codes, if it has enough of them.</summary>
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
