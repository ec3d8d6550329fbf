namespace Corvane3.Edition;

/// <summary>A field. The tables know some run-time fields by name only.</summary>
public sealed record FieldRow(string Name, TypeName? Type, bool IsStored);
