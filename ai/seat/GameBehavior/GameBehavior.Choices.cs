using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private static readonly CardPosition[] Positions =
        [CardPosition.FaceUpAttack, CardPosition.FaceDownAttack, CardPosition.FaceUpDefence, CardPosition.FaceDownDefence];

    private void OnSelectOption(SelectOption prompt) => _answer.Int(_ai.OnSelectOption(prompt.Options.ToArray()));

    private void OnSelectPosition(SelectPosition prompt)
    {
        var offered = Array.FindAll(Positions, position => (prompt.Positions & position) != 0);
        _answer.Int((int)(offered.Length == 1 ? offered[0] : _ai.OnSelectPosition(prompt.Code, offered)));
    }

    private void OnSelectPlace(SelectPlace prompt) => AnswerPlaces(ZoneOffer.ForPlace(~prompt.Blocked), prompt.Count);

    private void OnSelectDisfield(SelectDisfield prompt) => AnswerPlaces(ZoneOffer.ForDisfield(~prompt.Blocked), prompt.Count);

    /// <summary>Asks for zones of the first offer; if it needs more zones, it takes them from the other offers.</summary>
    private void AnswerPlaces(List<ZoneOffer> offers, int count)
    {
        var first = offers[0];
        var chosen = _ai.OnSelectPlace(TakeSelectHint(), first.Player, first.Location, first.Available);
        var places = first.Only(chosen).Places().Concat(offers.SelectMany(offer => offer.Places())).Distinct();
        foreach (var (player, location, sequence) in places.Take(Math.Max(count, 1)))
            _answer.One(new ShortPlace(GetLocalPlayer(player), location, sequence));
    }

    private void OnAnnounceRace(AnnounceRace prompt)
    {
        var chosen = _ai.OnAnnounceRace(prompt.Count, BitsOf((int)prompt.Races, bit => (CardRace)bit));
        _answer.Int(chosen.Take(prompt.Count).Sum(race => (int)race));
    }

    private void OnAnnounceAttrib(AnnounceAttrib prompt)
    {
        var chosen = _ai.OnAnnounceAttrib(prompt.Count, BitsOf((int)prompt.Attributes, bit => (CardAttribute)bit));
        _answer.Int(chosen.Take(prompt.Count).Sum(attribute => (int)attribute));
    }

    private void OnAnnounceCard(AnnounceCard prompt)
    {
        var filter = new DeclarationFilter(prompt.Filter);
        var available = new List<int>();
        foreach (var card in NamedCardsManager.GetAllCards())
            if (filter.Accepts(card.Data)) available.Add(card.Id);
        if (available.Count == 0) throw new InvalidOperationException("No avail card found for announce!");
        _answer.Int(_ai.OnAnnounceCard(available));
    }

    private void OnAnnounceNumber(AnnounceNumber prompt) => _answer.Int(_ai.OnAnnounceNumber(prompt.Numbers.ToArray()));

    private static List<T> BitsOf<T>(int mask, Func<int, T> name) =>
        [.. Enumerable.Range(0, 31).Select(bit => 1 << bit).Where(bit => (mask & bit) != 0).Select(name)];
}
