using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Tools.Lab;

internal sealed partial class GiftOnTop : Folly
{
    public override string Sentence => "A player lays a card from the opponent's graveyard on the top of his deck, though the bottom would have done.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (effect is not { Source: { } source, Targets: [{ Location: CardLocation.Deck } card] } || card.Owner == effect.Player) return;
        if (card == Duel.Table[card.Owner].Deck[^1] && OffersBoth().IsMatch(TextOf(source))) Note(effect.Player, NameOf(card));
    }

    [GeneratedRegex("the top or the bottom of its owner's Deck")]
    private static partial Regex OffersBoth();
}
