namespace Corvane3.Engine.Events;

/// <summary>Who moved the selection: a press of the pointer, a step by key or pad, or code.</summary>
public enum SelectionCause { Code, Pointer, Move }
