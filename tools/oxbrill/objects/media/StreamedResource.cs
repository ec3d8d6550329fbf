namespace Oxbrill;

/// <summary>Media bytes in a resource file; with an empty source they follow in the object.</summary>
public sealed record StreamedResource(string m_Source, long m_Offset, long m_Size)
{
    internal ResourceReader Open(ObjectReader r) => m_Source == "" ? new(r, m_Size) : new(m_Source, r.assetsFile, m_Offset, m_Size);
}
