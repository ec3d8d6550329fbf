namespace Corvane3.Edition;

/// <summary>A type with its name looked up: a row of the tables, a type of our own, or else one of the <see cref="TypeWords"/>.</summary>
public sealed record FoundType(string Word, IReadOnlyList<FoundType> Arguments, ClassRow? Row = null, Type? Real = null)
{
    public bool IsKnown => (Row is not null || Real is not null || TypeWords.Contains(Word)) && Arguments.All(argument => argument.IsKnown);

    public override string ToString() => (Row?.FullName ?? Real?.FullName ?? Word) + (Arguments.Count == 0 ? "" : $"<{string.Join(',', Arguments)}>");
}
