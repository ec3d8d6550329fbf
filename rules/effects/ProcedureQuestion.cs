namespace Corvane3.Rules;

/// <summary>How a player picks a summon procedure that shares one entry with another of its card.</summary>
/// <remarks>The same for a normal summon without tributes. On a replacement of destruction, <see cref="YesNo"/> asks without naming the card.</remarks>
internal enum ProcedureQuestion
{
    /// <summary>It is an entry of its own.</summary>
    None,
    YesNo,
    Option,
}
