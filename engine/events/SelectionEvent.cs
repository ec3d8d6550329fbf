using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>How the selection came to be where it is.</summary>
/// <param name="Direction">The way it went, when it moved by key or pad.</param>
public sealed record SelectionEvent(SelectionCause Cause, Node? Before, Node? Now, MoveDirection? Direction = null);
