/*
 * Reads layers, state machines, value descriptions and defaults from one reader. Each nested
 * constructor must stop exactly where the next begins, so neither order nor length may change.
 */
namespace Oxbrill;

/// <summary>The compiled form of a controller.</summary>
public sealed class ControllerConstant(ObjectReader r)
{
    public readonly LayerConstant[] m_LayerArray = r.ReadArray(() => new LayerConstant(r));
    public readonly StateMachineConstant[] m_StateMachineArray = r.ReadArray(() => new StateMachineConstant(r));
    public readonly ValueArrayConstant m_Values = new(r);
    public readonly ValueArray m_DefaultValues = new(r);
}
