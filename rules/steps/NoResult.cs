namespace Corvane3.Rules;

/// <summary>The result of a step that has none.</summary>
internal readonly struct NoResult;
