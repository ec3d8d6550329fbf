namespace Corvane3.Pages;

/// <summary>A box over the whole page, for dialogs.</summary>
internal sealed class LayerElement(PageStage stage, int id, string tag) : BoxElement(stage, id, tag)
{
    public override bool IsLayer => true;
}
