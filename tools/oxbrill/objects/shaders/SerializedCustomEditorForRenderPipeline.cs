/*
 * Names a custom editor and then the render pipeline type it goes with.
 */
namespace Oxbrill;

public sealed class SerializedCustomEditorForRenderPipeline(ObjectReader r)
{
    public readonly string customEditorName = r.ReadAlignedString(), renderPipelineType = r.ReadAlignedString();
}
