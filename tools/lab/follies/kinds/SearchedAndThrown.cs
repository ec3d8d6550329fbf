using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class SearchedAndThrown : Folly
{
    private readonly HashSet<int> searched = [];

    public override string Sentence =>
        "A card that an effect fetched from the deck this turn is discarded, though others would have done. Not counted if its text speaks of the graveyard, "
        + "or of being discarded or banished.";

    public override void OnTurnOver(int player) => searched.Clear();

    public override void OnMove(in Move move)
    {
        var isDrawn = (move.Reason & (int)MoveReason.Draw) != 0;
        if (!isDrawn && move is { From.Location: CardLocation.Deck, To.Location: CardLocation.Hand, Code: not 0 }) searched.Add(move.Code);
    }

    public override void OnChoice(CardChoice choice)
    {
        if (choice.Hint is not (HintMsg.Discard or HintMsg.ToGrave)) return;
        if (choice.Chosen.FirstOrDefault(card => card.Location == CardLocation.Hand && searched.Contains(card.Code)) is not { } thrown) return;
        if (!Helps().IsMatch(TextOf(thrown)) && choice.Instead(thrown).Exists(other => other.Code != thrown.Code)) Note(choice.Player, NameOf(thrown));
    }

    [GeneratedRegex("Graveyard|discard|banish", RegexOptions.IgnoreCase)]
    private static partial Regex Helps();
}
