/*
 * Reads the name straight after the base fields, so derived constructors start just past it.
 */
namespace Oxbrill;

public abstract class NamedObject : EditorExtension
{
    public readonly string m_Name;

    protected NamedObject(ObjectReader r) : base(r) => m_Name = r.ReadAlignedString();
}
