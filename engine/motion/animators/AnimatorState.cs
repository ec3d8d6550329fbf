using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>One thing that an animator can be doing.</summary>
public sealed class AnimatorState : IRecord
{
    public string Name { get; set; } = "";

    /// <summary>The clip that plays in this state. Null if everything rests.</summary>
    public MotionClip? Clip { get; set; }

    public double Speed { get; set; } = 1;

    /// <summary>The first that is open is taken.</summary>
    public List<AnimatorTransition> Transitions { get; set; } = [];
}
