using Auton.Game;

namespace Kestrel.Bot;

/// <summary>The simulated outcome of one activation.</summary>
internal sealed class EffectPlan(ClientCard card, EffectModel? model)
{
    public ClientCard Card => card;
    public EffectModel? Model => model;
    public ClientCard? Target { get; set; }

    /// <summary>The gain over doing nothing; negative infinity if the effect is not worth using, with the reason in <see cref="Why"/>.</summary>
    public float Delta { get; set; }

    /// <summary>The gain from the target alone, without the card's own cost and the pending attack.</summary>
    public float BestTargetWorth { get; set; }

    /// <summary>The duel is won if it is this target that the effect removes.</summary>
    public bool IsDecisive { get; set; }

    public int Candidates { get; set; }
    public string? Why { get; set; }
}
