namespace Corvane3.Rules;

/// <summary>Where a rules engine looks up cards. Duels on several threads may ask at once.</summary>
public interface ICardSource
{
    /// <summary>Finds a card. False for an unknown one.</summary>
    bool TryGet(int code, out CardData card);

    /// <summary>All known cards, if the source can list them.</summary>
    IEnumerable<int> Codes => [];
}
