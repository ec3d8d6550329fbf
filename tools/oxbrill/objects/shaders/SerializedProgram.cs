namespace Oxbrill;

/// <summary>One stage of a pass, in all its variants.</summary>
public sealed class SerializedProgram(ObjectReader r)
{
    public readonly SerializedSubProgram[] m_SubPrograms = r.ReadArray(() => new SerializedSubProgram(r));
    public readonly SerializedProgramParameters? m_CommonParameters = r.Within(2020, 3, 2) || r.From(2021, 1, 1) ? new(r) : null;
    public readonly ushort[] m_SerializedKeywordStateMask = r.From(2022, 1) ? r.Aligned(r.ReadUInt16Array()) : [];
}
