namespace Auton.Game.AI;

public sealed partial class AIUtil
{
    public IList<ClientCard> SelectPreferredCards(ClientCard preferred, IList<ClientCard> cards, int min, int max) =>
        max > 0 && cards.Contains(preferred) ? [preferred] : [];

    public IList<ClientCard> SelectPreferredCards(int preferred, IList<ClientCard> cards, int min, int max) =>
        [.. cards.Where(card => card.IsCode(preferred)).Take(max)];

    /// <summary>Takes cards off the front of <paramref name="preferred"/> for as long as they are offered.</summary>
    public IList<ClientCard> SelectPreferredCards(IList<ClientCard> preferred, IList<ClientCard> cards, int min, int max)
    {
        var left = cards.ToList();
        var selected = new List<ClientCard>();
        while (preferred.Count > 0 && selected.Count < max && left.Remove(preferred[0]))
        {
            selected.Add(preferred[0]);
            preferred.RemoveAt(0);
        }
        return selected;
    }

    /// <summary>Picks the offered cards with the preferred codes, in the order of these codes.</summary>
    public IList<ClientCard> SelectPreferredCards(IList<int> preferred, IList<ClientCard> cards, int min, int max) =>
        [.. preferred.SelectMany(id => cards.Where(card => card.IsCode(id))).Distinct().Take(max)];

    /// <summary>
    /// Fits a choice to the limits of the prompt: cuts it at the maximum, and fills one that is too small up to the maximum, not just to the minimum.
    /// Null if too few cards are offered.
    /// </summary>
    public IList<ClientCard>? CheckSelectCount(IEnumerable<ClientCard> _selected, IList<ClientCard> cards, int min, int max)
    {
        var selected = _selected.Distinct().ToList();
        if (selected.Count < min)
        {
            foreach (var card in cards)
            {
                if (!selected.Contains(card)) selected.Add(card);
                if (selected.Count >= max) break;
            }
        }
        if (selected.Count < min)
        {
            Logger.WriteErrorLine("Not enough cards to CheckSelectCount, using default");
            return null;
        }
        return [.. selected.Take(max)];
    }
}
