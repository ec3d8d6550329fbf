namespace Corvane3.Engine.Events;

/// <summary>One step by key or pad.</summary>
public sealed record MoveEvent(MoveDirection Direction);
