using System.Reflection;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>A call that a file bound to an event: a public method, with a constant or with the event's own value.</summary>
public sealed class BoundCall
{
    private readonly MethodInfo method;
    private readonly ParameterInfo? parameter;

    /// <summary>Binds a method. Without a constant it gets the event's value, if it takes one.</summary>
    public BoundCall(Component target, MethodInfo method, object? constant = null)
    {
        Target = target;
        Constant = constant;
        this.method = method;
        parameter = method.GetParameters() switch
        {
            [] => null,
            [var only] => only,
            _ => throw new ArgumentException($"{method.Name} takes more than one argument."),
        };
    }

    public Component Target { get; }

    public object? Constant { get; }

    /// <summary>The call in a clone of the subtree that holds it.</summary>
    public BoundCall In(CloneMap map) => new(map.Of(Target), method, Constant);

    public void Invoke(object? value)
    {
        if (Target.Alive()) method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, parameter is null ? null : [Constant ?? value], null);
    }

    public override string ToString() => $"{Target.GetType().Name}.{method.Name}";
}
