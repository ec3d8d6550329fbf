namespace Corvane3.Rules;

/// <summary>What a <see cref="Messages.Hint"/> is about.</summary>
internal enum HintKind
{
    Moment = 1,
    Log = 2,

    /// <summary>What the next prompt is for: one of <see cref="SelectFor"/>, or the code of the card to be placed.</summary>
    Select = 3,

    Option = 4,
    Race = 6,
    Attribute = 7,
    Code = 8,
    Number = 9,
    Card = 10,
    Zone = 11,
}
