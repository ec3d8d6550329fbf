using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace LumoSystem.ElementSystem;

/// <summary>Gives a part of a view the label by which code finds it. The callbacks are carried along with the asset and never called.</summary>
public class ElementObject : Component
{
    /// <summary>Compared exactly.</summary>
    public string? label { get; set; }

    public Signal<object?> callbackVoid { get; } = new();
    public Signal<int> callbackInt { get; } = new();
    public Signal<float> callbackFloat { get; } = new();
    public Signal<System.Numerics.Vector2> callbackVector2 { get; } = new();
    public Signal<string> callbackString { get; } = new();
    public Signal<bool> callbackBool { get; } = new();
}
