using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>What a control's graphic is multiplied with in each state.</summary>
public sealed record ControlColors : IOwned
{
    public Rgba Normal { get; set; } = Rgba.White;
    public Rgba Highlighted { get; set; } = new(1.15f, 1.15f, 1.15f);
    public Rgba Pressed { get; set; } = new(0.78f, 0.78f, 0.78f);
    public Rgba Selected { get; set; } = new(1.15f, 1.15f, 1.15f);
    public Rgba Disabled { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);

    /// <summary>The seconds from one color to the next.</summary>
    public float FadeSeconds { get; set; } = 0.1f;

    public Rgba Of(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Selected => Selected,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
