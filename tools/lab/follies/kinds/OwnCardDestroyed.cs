using Auton.Game.AI;

namespace Corvane3.Tools.Lab;

internal sealed class OwnCardDestroyed : Folly
{
    public override string Sentence =>
        "Of cards to destroy, a player chooses one of his own and leaves one of the opponent's. Not counted if its text speaks of being destroyed.";

    public override void OnChoice(CardChoice choice)
    {
        if (choice.Hint != HintMsg.Destroy || choice.Chosen.FirstOrDefault(card => card.Controller == choice.Player && card.IsOnField) is not { } own) return;
        if (TextOf(own).Contains("destroyed", StringComparison.OrdinalIgnoreCase)) return;
        if (choice.Instead(own).Find(card => card.Controller != choice.Player) is { } better) Note(choice.Player, $"{NameOf(own)}, not {NameOf(better)}");
    }
}
