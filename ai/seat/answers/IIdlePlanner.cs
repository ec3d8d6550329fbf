using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An executor that looks ahead and picks among the answers that its own table could give to an idle prompt.</summary>
public interface IIdlePlanner
{
    /// <summary>True if the executor wants to choose the answer to this prompt.</summary>
    bool KSTR_WantsPlan();

    /// <summary>
    /// The chosen answer, as <see cref="MainPhaseAction.ToValue"/> gives it, or null. <paramref name="walk"/> returns what the table would answer if only
    /// some answers were allowed.
    /// </summary>
    int? KSTR_PlanIdle(MainPhase main, Func<Func<MainPhaseAction, bool>?, MainPhaseAction> walk);
}
