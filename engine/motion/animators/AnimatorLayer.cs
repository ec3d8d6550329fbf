using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>States of which one holds at a time. Later layers lie over earlier ones where both move the same thing.</summary>
public sealed class AnimatorLayer : IRecord
{
    public string Name { get; set; } = "Base";

    /// <summary>How far it covers the layers below, from 0 to 1.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The first is the one it begins with.</summary>
    public List<AnimatorState> States { get; set; } = [];

    /// <summary>Ways that are open from every state.</summary>
    public List<AnimatorTransition> Transitions { get; set; } = [];

    public AnimatorState? Find(string name) => States.Find(state => state.Name == name);
}
