namespace Corvane3.Duel;

/// <summary>What an action button shows, and what a click on it does.</summary>
public sealed record DuelAction(ButtonType Type, Action Run)
{
    public string Hint { get; init; } = UI.DuelButton.HintOf(Type);

    /// <summary>False for what had better be left. Then the button is gray.</summary>
    public bool IsGood { get; init; } = true;
}
