using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Says what is moved when somebody drags here.</summary>
public sealed class DragCard : Component
{
    [Contract] public RectTransform? dragTarget { get; set; }
}
