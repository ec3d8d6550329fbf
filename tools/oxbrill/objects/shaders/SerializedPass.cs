/*
 * Reads one pass: its keyword data, name table, render state, a program for each stage, and its
 * names and tags. Initializers run from top to bottom, so the declarations are the file layout,
 * and each version test leaves a field empty or null without reading.
 */
namespace Oxbrill;

public sealed class SerializedPass(ObjectReader r)
{
    public readonly Hash128[] m_EditorDataHash = r.From(2020, 2) ? r.Aligned(r.ReadArray(() => new Hash128(r))) : [];
    public readonly byte[] m_Platforms = r.From(2020, 2) ? r.Aligned(r.ReadUInt8Array()) : [];
    /// <summary>
    /// The local mask comes first in the file. Both calls advance the same reader, so they can't be
    /// swapped.
    /// </summary>
    public readonly ushort[] m_LocalKeywordMask = KeywordMask(r), m_GlobalKeywordMask = KeywordMask(r);
    public readonly KeyValuePair<string, int>[] m_NameIndices = r.ReadNamed(r.ReadInt32);
    public readonly PassType m_Type = (PassType)r.ReadInt32();
    public readonly SerializedShaderState m_State = new(r);
    public readonly uint m_ProgramMask = r.ReadUInt32();
    public readonly SerializedProgram progVertex = new(r), progFragment = new(r), progGeometry = new(r), progHull = new(r), progDomain = new(r);
    public readonly SerializedProgram? progRayTracing = r.From(2019, 3) ? new(r) : null;
    public readonly bool m_HasInstancingVariant = r.ReadBoolean();
    /// <summary>
    /// From 2018 one more byte follows the instancing flag, and the two share the padding before
    /// this string.
    /// </summary>
    public readonly string m_UseName = r.SkipIf(r.From(2018), 1).Align().ReadAlignedString();
    public readonly string m_Name = r.ReadAlignedString(), m_TextureName = r.ReadAlignedString();
    public readonly SerializedTagMap m_Tags = new(r);
    /// <summary>
    /// Read for 2021.2 only; SerializedProgram reads its own mask from 2022.1.
    /// </summary>
    public readonly ushort[] m_SerializedKeywordStateMask = r.Within(2021, 2) ? r.Aligned(r.ReadUInt16Array()) : [];

    private static ushort[] KeywordMask(ObjectReader r) => r.From(2020, 2) && r.Below(2021, 2) ? r.Aligned(r.ReadUInt16Array()) : [];
}
