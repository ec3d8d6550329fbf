using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Names the node that is moved when this one is dragged.</summary>
public sealed class DragCard : Component
{
    [Contract] public RectTransform? dragTarget { get; set; }
}
