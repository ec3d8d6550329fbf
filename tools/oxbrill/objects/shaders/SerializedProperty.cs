/*
 * Reads one declared shader property with its attributes, type, flags and defaults.
 */
namespace Oxbrill;

public sealed class SerializedProperty(ObjectReader r)
{
    public readonly string m_Name = r.ReadAlignedString(), m_Description = r.ReadAlignedString();
    public readonly string[] m_Attributes = r.ReadStringArray();
    public readonly SerializedPropertyType m_Type = (SerializedPropertyType)r.ReadInt32();
    public readonly uint m_Flags = r.ReadUInt32();
    /// <summary>
    /// Four numbers are read whatever the type, and the default texture follows even for a number.
    /// </summary>
    public readonly float[] m_DefValue = r.ReadSingleArray(4);
    public readonly SerializedTextureProperty m_DefTexture = new(r);
}
