using Auton.Game;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>The plan of the bot's effect that is resolving or being paid for; null if the effect has no model.</summary>
    private EffectPlan? OpenModelledActivation()
    {
        var plan = Duel.GetCurrentSolvingChainCard() is { } solving && solving.IsOurs() && solving != openActivation?.Card
            ? new EffectPlan(solving, Rules.EffectFor(solving.Id))
            : openActivation;
        return plan?.Model == null ? null : plan;
    }
}
