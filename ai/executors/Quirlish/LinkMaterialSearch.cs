using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Finds Link Material that adds up to a rating: first the highest Link Monster, then the cheapest monsters that count as one.
/// Cards with an avoided code are used only if no set works without them.
/// </summary>
internal sealed class LinkMaterialSearch(int rating, int minCount, int maxCount, int[] avoidIds, Func<List<ClientCard>, bool> accepts)
{
    private readonly List<ClientCard> chosen = [];

    public static int LinkValOf(ClientCard card) => card.HasType(CardType.Link) ? Math.Max(1, card.LinkCount) : 1;

    /// <summary>Returns the material in the order of choice; empty if there is no set.</summary>
    public List<ClientCard> Find(List<ClientCard> pool)
    {
        chosen.Clear();
        return Extend(pool.FindAll(card => !IsAvoided(card)), 0) || Extend(pool, 0) ? [.. chosen] : [];
    }

    private bool IsAvoided(ClientCard card) => avoidIds.Contains(card.Id);

    private bool Extend(List<ClientCard> available, int sum)
    {
        if (chosen.Count > maxCount || sum + Math.Max(0, minCount - chosen.Count) > rating) return false;
        if (sum == rating) return accepts(chosen);

        var ordered = InOrderOfTrial(available);
        foreach (var card in ordered)
        {
            foreach (var amount in AmountsOf(card))
            {
                chosen.Add(card);
                if (Extend(ordered.FindAll(other => other != card), sum + amount)) return true;
                chosen.RemoveAt(chosen.Count - 1);
            }
        }
        return false;
    }

    private List<ClientCard> InOrderOfTrial(List<ClientCard> cards)
    {
        var byValue = chosen.Count == 0 ? cards.OrderByDescending(LinkValOf) : cards.OrderBy(LinkValOf).ThenBy(card => card.HasType(CardType.Link));
        return [.. byValue.ThenBy(IsAvoided).ThenBy(card => card.Attack)];
    }

    private int[] AmountsOf(ClientCard card)
    {
        var value = LinkValOf(card);
        int[] amounts = chosen.Count == 0 ? [Math.Min(value, rating - Math.Max(0, minCount - 1)), 1] : [1, value];
        return [.. amounts.Distinct()];
    }
}
