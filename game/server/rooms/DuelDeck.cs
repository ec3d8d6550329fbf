using Corvane3.Net.FromClient;

namespace Corvane3.Server;

/// <summary>A deck as a client has handed it in.</summary>
public sealed record DuelDeck(int[] Main, int[] Extra, int[] Side)
{
    public static DuelDeck From(UpdateDeck packet, IDeckValidator deckValidator) =>
        new DuelDeck(packet.Cards.ToArray(), [], packet.Side.ToArray()).SortedBy(deckValidator);

    /// <summary>Puts each card into its pile. Card packs that are loaded or removed after the deck was handed in can change where one belongs.</summary>
    public DuelDeck SortedBy(IDeckValidator deckValidator)
    {
        var cards = Main.Concat(Extra).ToArray();
        return this with { Main = [.. cards.Where(code => !deckValidator.IsExtraCard(code))], Extra = [.. cards.Where(deckValidator.IsExtraCard)] };
    }

    /// <summary>True if the other deck has the same cards. Between the duels of a match they may only change places with the side deck.</summary>
    public bool IsRearranged(DuelDeck other) =>
        Main.Length == other.Main.Length && Extra.Length == other.Extra.Length && AllCards().SequenceEqual(other.AllCards());

    private IEnumerable<int> AllCards() => Main.Concat(Extra).Concat(Side).Order();
}
