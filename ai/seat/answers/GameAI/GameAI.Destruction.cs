using Auton.Game.AI;

namespace Auton.Game;

public sealed partial class GameAI
{
    /// <summary>Replaces the opponent's cards that it is vain to remove by others on offer, the strongest first.</summary>
    private IList<ClientCard> AimWell(IList<ClientCard> chosen, IList<ClientCard> offered, int hint)
    {
        if (!chosen.Any(IsVain)) return chosen;
        var others = new Queue<ClientCard>(
            offered.Except(chosen).Where(card => card.Controller == 1 && !IsVain(card)).OrderByDescending(card => card.Attack));
        return [.. chosen.Select(card => IsVain(card) && others.TryDequeue(out var other) ? other : card)];

        bool IsVain(ClientCard card) => Memory.IsSpent(card) || (hint == HintMsg.Destroy && Memory.IsDestructionProof(card));
    }
}
