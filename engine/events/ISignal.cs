namespace Corvane3.Engine.Events;

/// <summary>A signal as files see it: something to which calls can be bound.</summary>
public interface ISignal
{
    Type ValueType { get; }

    void Bind(BoundCall call);
}
