/*
 * Wraps the list of properties that a shader declares.
 */
namespace Oxbrill;

public sealed class SerializedProperties(ObjectReader r)
{
    public readonly SerializedProperty[] m_Props = r.ReadArray(() => new SerializedProperty(r));
}
