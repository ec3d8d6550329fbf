using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An executor that looks ahead and picks among the answers that its own table could give to an idle prompt.</summary>
public interface IIdlePlanner
{
    /// <summary>Whether it wants to choose at this prompt.</summary>
    bool KSTR_WantsPlan();

    /// <summary>
    /// The chosen answer, as <see cref="MainPhaseAction.ToValue"/> gives it, or none. <paramref name="walk"/> tells
    /// what the table would answer when only some answers were allowed.
    /// </summary>
    int? KSTR_PlanIdle(MainPhase main, Func<Func<MainPhaseAction, bool>?, MainPhaseAction> walk);
}
