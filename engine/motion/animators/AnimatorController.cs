using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>What animators do, as data. Any number of them share it.</summary>
public sealed class AnimatorController : IRecord
{
    private HashSet<string>? triggers;
    private HashSet<string>? bools;

    public AnimatorController()
    {
    }

    /// <summary>One layer that plays the clips as states of their names; the first one at once.</summary>
    public AnimatorController(params ReadOnlySpan<MotionClip> clips)
    {
        var layer = new AnimatorLayer();
        foreach (var clip in clips) layer.States.Add(new AnimatorState { Name = clip.Name, Clip = clip });
        Layers.Add(layer);
    }

    public string Name { get; set; } = "";

    public List<AnimatorLayer> Layers { get; set; } = [];

    /// <summary>Clips that no state plays and that can be played by name.</summary>
    public List<MotionClip> OtherClips { get; set; } = [];

    /// <summary>All clips, each one time.</summary>
    public IEnumerable<MotionClip> Clips =>
        Layers.SelectMany(layer => layer.States).Select(state => state.Clip).OfType<MotionClip>().Concat(OtherClips).Distinct();

    /// <summary>The triggers that some transition takes.</summary>
    public IReadOnlySet<string> Triggers => triggers ??= [.. Transitions.Select(way => way.On).Where(name => name.Length > 0)];

    /// <summary>The bools that some transition asks for.</summary>
    public IReadOnlySet<string> Bools => bools ??=
        [.. Transitions.SelectMany(way => way.If.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(name => name.TrimStart('!'))];

    private IEnumerable<AnimatorTransition> Transitions =>
        Layers.SelectMany(layer => layer.Transitions.Concat(layer.States.SelectMany(state => state.Transitions)));
}
