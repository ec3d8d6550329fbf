/*
 * Reads the parsed form of a shader from its properties down to its subshaders, passes and
 * programs, each type reading its own part from the one shared reader. A wrong version test in any
 * of them therefore misplaces all that follows.
 */
namespace Oxbrill;

public sealed class SerializedShader(ObjectReader r)
{
    public readonly SerializedProperties m_PropInfo = new(r);
    public readonly SerializedSubShader[] m_SubShaders = r.ReadArray(() => new SerializedSubShader(r));
    /// <summary>
    /// Names and flags both start with 2021.2 and are empty before.
    /// </summary>
    public readonly string[] m_KeywordNames = r.From(2021, 2) ? r.ReadStringArray() : [];
    public readonly byte[] m_KeywordFlags = r.From(2021, 2) ? r.Aligned(r.ReadUInt8Array()) : [];
    public readonly string m_Name = r.ReadAlignedString(), m_CustomEditorName = r.ReadAlignedString(), m_FallbackName = r.ReadAlignedString();
    public readonly SerializedShaderDependency[] m_Dependencies = r.ReadArray(() => new SerializedShaderDependency(r));
    public readonly SerializedCustomEditorForRenderPipeline[] m_CustomEditorForRenderPipelines =
        r.From(2021) ? r.ReadArray(() => new SerializedCustomEditorForRenderPipeline(r)) : [];
    public readonly bool m_DisableNoSubshadersMessage = r.Aligned(r.ReadBoolean());
}
