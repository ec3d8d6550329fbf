namespace Corvane3.Edition;

/// <summary>An operation or property. The parameters are null where they are not known; the result also where there is none.</summary>
public sealed record OperationRow(OperationKind Kind, string Name, IReadOnlyList<TypeName>? Parameters, TypeName? Result)
{
    public override string ToString() => Name + (Parameters is null ? "" : $"({string.Join(',', Parameters)})") + (Result is null ? "" : $":{Result}");
}
