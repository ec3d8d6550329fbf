using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>The sprites that replace a control's own one in its states. Null keeps the own one.</summary>
public sealed record ControlSprites : IOwned
{
    public Sprite? Highlighted { get; set; }
    public Sprite? Selected { get; set; }
    public Sprite? Pressed { get; set; }
    public Sprite? Disabled { get; set; }

    public Sprite? Of(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Selected => Selected,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => null,
    };
}
