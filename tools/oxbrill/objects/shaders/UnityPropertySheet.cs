/*
 * Reads a material's saved values as four lists of named entries, one for each kind.
 */
namespace Oxbrill;

public sealed class UnityPropertySheet(ObjectReader r)
{
    public readonly KeyValuePair<string, UnityTexEnv>[] m_TexEnvs = r.ReadNamed(() => new UnityTexEnv(r));
    /// <summary>
    /// Empty below 2021, where the floats follow the textures directly.
    /// </summary>
    public readonly KeyValuePair<string, int>[] m_Ints = r.From(2021) ? r.ReadNamed(r.ReadInt32) : [];
    public readonly KeyValuePair<string, float>[] m_Floats = r.ReadNamed(r.ReadSingle);
    public readonly KeyValuePair<string, Color>[] m_Colors = r.ReadNamed(r.ReadColor4);
}
