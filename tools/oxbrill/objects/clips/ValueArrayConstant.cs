/*
 * Wraps the value list that Clip converts to generic bindings.
 */
namespace Oxbrill;

public sealed class ValueArrayConstant(ObjectReader r)
{
    public readonly ValueConstant[] m_ValueArray = r.ReadArray(() => new ValueConstant(r));
}
