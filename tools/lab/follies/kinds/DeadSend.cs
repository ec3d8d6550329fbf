using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed partial class DeadSend : Folly
{
    public override string Sentence =>
        "A monster that is only used from the hand is sent from the deck to the graveyard, though others would do something there.";

    public override void OnChoice(CardChoice choice)
    {
        if (choice is not { Hint: HintMsg.ToGrave, Chosen: [{ Location: CardLocation.Deck } sent] }) return;
        if (WorksThere(sent) || !HandOnly().IsMatch(TextOf(sent))) return;
        if (choice.Instead(sent).Find(WorksThere) is { } better) Note(choice.Player, $"{NameOf(sent)}, not {NameOf(better)}");
    }

    [GeneratedRegex("send this card from your hand|discard this card")]
    private static partial Regex HandOnly();

    private static bool WorksThere(Card card) => Wakes().IsMatch(TextOf(card));

    [GeneratedRegex("this card is in your Graveyard|this card is sent (from your (hand or )?Deck )?to the Graveyard|banish this card from your Graveyard")]
    private static partial Regex Wakes();
}
