using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>The focus of keys and pad: at most one node of a tree is selected, and its event says why.</summary>
public sealed class Focus
{
    private Node? selected;

    internal Focus()
    {
    }

    public Node? Selected => selected.Alive() ? selected : null;

    /// <summary>How the selection came to be where it is.</summary>
    public SelectionEvent Last { get; private set; } = new(SelectionCause.Code, null, null);

    /// <summary>Raised after both nodes have been told.</summary>
    public Signal<SelectionEvent> Changed { get; } = new();

    /// <summary>Moves the selection; null selects nothing.</summary>
    public void Select(Node? node, SelectionCause cause = SelectionCause.Code, MoveDirection? direction = null)
    {
        var before = Selected;
        if (node == before) return;
        var change = new SelectionEvent(cause, before, node, direction);
        selected = node;
        Last = change;
        Dispatch.Tell<IDeselected>(before, handler => handler.OnDeselected(change));
        if (selected != node) return; // somebody who heard of it chose otherwise
        Dispatch.Tell<ISelected>(node, handler => handler.OnSelected(change));
        Changed.Raise(change);
    }

    /// <summary>Moves the selection one step by key or pad.</summary>
    public void Move(MoveDirection direction) =>
        Dispatch.Send<IMove>(Selected, handler => handler.OnMove(new MoveEvent(direction)));

    /// <summary>Confirms the selected node.</summary>
    public void Submit() => Dispatch.Send<ISubmit>(Selected, handler => handler.OnSubmit(Last));
}
