namespace Corvane3.Engine.Views;

/// <summary>Leads to another node of the same template, or to one of its components. The field's type says what is meant.</summary>
public sealed record PartReference(NodeTemplate Node, PartRecord? Part = null);
