namespace Corvane3.Engine.Views;

/// <summary>Binds an event to a public method of a component, with an argument, or without one to pass on the event's value.</summary>
public sealed record CallRecord(PartReference Target, string Method, object? Argument = null);
