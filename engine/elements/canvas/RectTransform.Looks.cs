using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

public sealed partial class RectTransform
{
    // What is to be known of a node whenever the tree is drawn or searched, entered by the components themselves.
    internal Graphic[] Graphics = [];
    internal CanvasGroup? CanvasGroup;
    internal ClipMask? Clip;
}
