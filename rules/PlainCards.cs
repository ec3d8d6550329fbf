namespace Corvane3.Rules;

/// <summary>Cards that do no more than the rules give them.</summary>
internal sealed class PlainCards : ICardLogic
{
    public void AddEffects(ManagedDuel duel, Card card) { }

    public bool Run(ManagedDuel duel, string script) => false;
}
