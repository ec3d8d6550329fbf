namespace Corvane3.Rules.Messages;

/// <summary>What a <see cref="Hint"/> is about, and so what its data means.</summary>
public enum HintKind
{
    /// <summary>A point of the turn that players can respond to.</summary>
    Moment = 1,
    Log = 2,

    /// <summary>What the next prompt is for: the number of a system text, or the code of the card to be placed.</summary>
    Select = 3,

    Option = 4,
    Effect = 5,
    Race = 6,
    Attribute = 7,
    Code = 8,
    Number = 9,

    /// <summary>The code of a card whose effect is applied.</summary>
    Card = 10,
    Zone = 11,
}
