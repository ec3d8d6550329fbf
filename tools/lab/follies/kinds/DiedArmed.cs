using System.Text.RegularExpressions;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed partial class DiedArmed : Folly
{
    private Fight? fight;
    private Card? refused;

    public override string Sentence => "A player loses by an attack that he could have stopped with a card that was on offer.";

    public override void OnAttack(Fight begun) => (fight, refused) = (begun, null);

    public override void OnDeclined(int player, IReadOnlyList<Card> cards)
    {
        if (fight is { Battle: null } && player != fight.Player) refused = cards.FirstOrDefault(card => Stops(TextOf(card))) ?? refused;
    }

    public override void OnDuelOver()
    {
        if (fight is not { Battle: not null } || refused is null || Duel.Table[1 - fight.Player].LifePoints > 0) return;
        if (fight.Damage[1 - fight.Player] > 0) Note(1 - fight.Player, $"{NameOf(refused)} against {NameOf(fight.Attacker)}");
    }

    private static bool Stops(string text) => StopsAttack().IsMatch(text) && !text.Contains("both players take damage", StringComparison.Ordinal);

    [GeneratedRegex("negate (the|that) attack|banish the attacking|"
        + "target 1 (face-up )?monster (on the field|your opponent controls); (destroy|return|banish)", RegexOptions.IgnoreCase)]
    private static partial Regex StopsAttack();
}
