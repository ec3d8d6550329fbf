using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3;

namespace LumoSystem.ElementSystem;

/// <summary>Gives a part of a view the label by which code finds it. The callbacks are carried along with the asset and never called.</summary>
public class ElementObject : Component
{
    /// <summary>Compared exactly.</summary>
    public string? label { get; set; }

    [Contract] public Signal<object?> callbackVoid { get; } = new();
    [Contract] public Signal<int> callbackInt { get; } = new();
    [Contract] public Signal<float> callbackFloat { get; } = new();
    [Contract] public Signal<System.Numerics.Vector2> callbackVector2 { get; } = new();
    [Contract] public Signal<string> callbackString { get; } = new();
    [Contract] public Signal<bool> callbackBool { get; } = new();
}
