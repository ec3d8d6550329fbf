using Corvane3.Engine.Scene;

namespace Corvane3.Edition;

/// <summary>A component of a listed class. It has no hooks, and so never enters the frame loop.</summary>
public sealed class ListedPart : Component, IStub
{
    public InlineObject Listed { get; set; } = new();

    /// <summary>Where the class derives from a working component, that component stands beside this one and does the work.</summary>
    public Component? Ancestor { get; set; }

    /// <summary>Finds a part by the full name of its class or of a base class.</summary>
    public static ListedPart? On(Node node, string className) => node.Components.OfType<ListedPart>()
        .FirstOrDefault(part => ClassTables.All.Lineage(part.Listed.Class).Any(type => type.Row?.FullName == className));

    public object? Call(string operation, params object?[] arguments) => StubRule.Call(Listed.Class, Node, operation, arguments);
}
