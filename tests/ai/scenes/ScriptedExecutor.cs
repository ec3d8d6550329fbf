/*
 * Passes card and option choices to delegates that a test can replace between prompts, and gives
 * the test's own rules to the Outlook.
 */
using Auton.Game;
using Auton.Game.AI;
using Kestrel.Bot;

namespace Corvane3.Tests.Ai;

/// <summary>An executor whose table and answers a test writes itself.</summary>
internal sealed class ScriptedExecutor(GameAI ai, Auton.Game.Duel duel) : Executor(ai, duel)
{
    public Func<IList<ClientCard>, IList<ClientCard>?> Cards { get; set; } = _ => null;

    public Func<int> Option { get; set; } = () => -1;

    /// <summary>
    /// One instance goes to every Outlook that Look makes, so they share its settings.
    /// </summary>
    public BrainRules Rules { get; } = new();

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable) => Cards(cards);

    public override int OnSelectOption(IList<int> options) => Option();

    private protected override Outlook Look() => new(Duel, AI.Memory) { Rules = Rules };
}
