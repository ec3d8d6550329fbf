using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Answers prompts that leave no choice, unless the player has switched that off. Null means "ask the player".</summary>
public static class AutoAnswer
{
    public static bool Enabled => Config.Get(ClientOptions.DuelAutoAnswer);

    public static int? TryForcedChain(IReadOnlyList<GameCard> chainCards) =>
        Enabled && chainCards is [{ effects: [{ forced: true } effect] }] ? effect.ptr : null;

    public static byte[]? TryTakeAll(bool cancelable, int min, int max, IReadOnlyList<GameCard> cards) =>
        Enabled && !cancelable && min == max && min > 0 && (min == cards.Count || (min < cards.Count && cards.DistinctBy(card => card.Likeness).Count() == 1))
            ? CardSelection.AnswerWith([.. cards.Take(min)])
            : null;

    public static byte[]? TryTakeAllTribute(bool cancelable, int min, int max, IReadOnlyList<GameCard> cards) =>
        cards.All(card => card.levelForSelect_1 == 1) ? TryTakeAll(cancelable, min, max, cards) : null;

    /// <summary>True for copies of one card: in which order they act makes no difference.</summary>
    public static bool CanLeaveOrder(ReadOnlySpan<ListedCard> cards)
    {
        var listed = cards.ToArray();
        return Enabled && listed.DistinctBy(card => card.Code).Count() == 1 && listed.DistinctBy(card => card.Place).Count() == listed.Length;
    }

    public static void Announce(string? cardName) => MessageManager.Cast(Loc.Text("“[?]” resolved automatically.", cardName ?? ""));
}
