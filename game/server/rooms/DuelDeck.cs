using Corvane3.Net.FromClient;

namespace Corvane3.Server;

/// <summary>A deck as a client has handed it in.</summary>
public sealed record DuelDeck(int[] Main, int[] Extra, int[] Side)
{
    public static DuelDeck From(UpdateDeck packet, IDeckValidator deckValidator)
    {
        var cards = packet.Cards.ToArray();
        return new DuelDeck(
            [.. cards.Where(code => !deckValidator.IsExtraCard(code))], [.. cards.Where(deckValidator.IsExtraCard)], packet.Side.ToArray());
    }

    /// <summary>True if the other deck has the same cards. Between the duels of a match they may only change places with the side deck.</summary>
    public bool IsRearranged(DuelDeck other) =>
        Main.Length == other.Main.Length && Extra.Length == other.Extra.Length && AllCards().SequenceEqual(other.AllCards());

    private IEnumerable<int> AllCards() => Main.Concat(Extra).Concat(Side).Order();
}
