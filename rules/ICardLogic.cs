namespace Corvane3.Rules;

/// <summary>Knows what single cards do. The rules ask it once for every card that joins a duel.</summary>
internal interface ICardLogic
{
    /// <summary>Adds the card's effects to <see cref="ManagedDuel.Effects"/>.</summary>
    void AddEffects(ManagedDuel duel, Card card);

    /// <summary>Runs a script that is not a card's own. False when there is none of that name, or it fails.</summary>
    bool Run(ManagedDuel duel, string script);
}
