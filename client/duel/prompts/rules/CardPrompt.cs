namespace Corvane3.Duel;

/// <summary>A question about cards, as the card popup and the field both show it.</summary>
/// <param name="Cancel">Null if the player cannot decline.</param>
public sealed record CardPrompt(string Hint, CardSelection Selection, Action Confirm, Action? Cancel = null)
{
    /// <summary>True if declining is as good an answer as confirming, so that neither button stands out.</summary>
    public bool IsOffer { get; init; }

    /// <summary>True if declining only takes back what the player has begun or chosen, so that Back may do it. It answers no other question.</summary>
    public bool IsRevocable { get; init; }

    /// <summary>True where hardly anybody stops at the fewest cards, as when monsters are summoned or the opponent's cards destroyed.</summary>
    public bool IsForMany { get; init; }

    /// <summary>Lower for the cards that players choose more often. Keys and pad begin there.</summary>
    public Func<GameCard, int> Rank { get; init; } = _ => 0;

    public string ConfirmText { get; init; } = Loc.Text("OK");

    public string CancelText { get; init; } = Loc.Text("Cancel");

    /// <summary>The question, and how far the selection has come, in one piece.</summary>
    public string Title => (Hint.Length > 0 ? Hint : Loc.Text("Choose a card"))
        + (Selection.Progress is { Length: > 0 } progress ? $"  ({progress.Replace(' ', '\u00A0')})" : "");
}
