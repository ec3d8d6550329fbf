namespace Corvane3.Tools.Lab;

/// <summary>Something about a card that cannot be right, and the account of a duel that shows it.</summary>
internal sealed record Fault(string Text, Func<DuelAccount>? Account = null);
