using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Events;

/// <summary>
/// An event of a component, with a value. Files bind calls to it, which clones copy, and code adds listeners, which they don't. A listener that fails is logged
/// and does not stop the others.
/// </summary>
public class Signal<T> : ISignal, ICopied
{
    private BoundCall[] calls = [];
    private Action<T>[] listeners = [];

    public IReadOnlyList<BoundCall> Calls => calls;

    /// <summary>True if a file or code listens.</summary>
    public bool HasListeners => calls.Length + listeners.Length > 0;

    Type ISignal.ValueType => typeof(T);

    public void Bind(BoundCall call) => calls = [.. calls, call];

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener) => listeners = [.. listeners.Where(other => other != listener)];

    /// <summary>Takes out what code added. Calls that a file bound stay.</summary>
    public void RemoveListeners() => listeners = [];

    /// <summary>Calls the bound methods, then the listeners in the order in which they were added.</summary>
    public void Raise(T value)
    {
        foreach (var call in calls) Try(call, static (call, value) => call.Invoke(value), value);
        foreach (var listener in listeners) Try(listener, static (listener, value) => listener(value), value);
    }

    void ICopied.TakeFrom(object source, CloneMap map) =>
        calls = Array.ConvertAll(((Signal<T>)source).calls, call => call.In(map));

    private static void Try<TWho>(TWho who, Action<TWho, T> call, T value)
    {
        try
        {
            call(who, value);
        }
        catch (Exception failure)
        {
            Log.Error($"A listener failed: {who}", failure);
        }
    }
}
