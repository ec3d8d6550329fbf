using System.Text.RegularExpressions;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed partial class IdleBoost : Folly
{
    private readonly List<(Card Source, Card Target)> boosts = [];

    public override string Sentence => "A monster gets ATK for its player's own turn, and does not attack in it.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (effect.Player != Duel.TurnPlayer || effect is not { Source: { } source, Targets: [{ } target] } || target.Controller != effect.Player) return;
        if (target.IsOnField && target.ReasonCard != source && Boosts().IsMatch(TextOf(source))) boosts.Add((source, target));
    }

    public override void OnTurnOver(int player)
    {
        foreach (var (source, target) in boosts)
            if (target is { AttacksThisTurn: 0, IsOnField: true }) Note(player, $"{NameOf(target)} by {NameOf(source)}");
        boosts.Clear();
    }

    [GeneratedRegex(@"gains \d+ ATK[^.;]* until the end of this turn")]
    private static partial Regex Boosts();
}
