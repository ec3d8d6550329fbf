using System.Runtime.CompilerServices;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;

namespace Corvane3.Edition;

/// <summary>An object of a listed class: its row and the values that data gave to its fields.</summary>
public class ListedObject : IRecord
{
    /// <summary>Records of a working type have no room for further values; they are never cloned.</summary>
    private static readonly ConditionalWeakTable<object, ListedObject> Beside = [];

    public FoundType Class { get; set; } = null!;

    /// <summary>The values of the fields that were set or read; others are missing.</summary>
    public Dictionary<string, object?> Values { get; set; } = [];

    /// <summary>A field. What the data left out is empty.</summary>
    public object? this[string field]
    {
        get => Values.TryGetValue(field, out var value) ? value : Values[field] = StubRule.Unset(Class, field);
        set => Values[field] = value;
    }

    /// <summary>Returns the listed side of a component or record; null if its class is not listed.</summary>
    public static ListedObject? Of(object owner) => owner switch
    {
        ListedObject listed => listed,
        ListedPart part => part.Listed,
        Component component => component.Node.Components.OfType<ListedPart>().FirstOrDefault(part => part.Ancestor == component)?.Listed,
        _ => Beside.TryGetValue(owner, out var listed) ? listed : null,
    };

    public object? Call(string operation, params object?[] arguments) => StubRule.Call(Class, null, operation, arguments);

    internal void StandBeside(object record) => Beside.Add(record, this);
}
