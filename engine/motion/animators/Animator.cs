using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>
/// Moves its node and what is below it from state to state. Beside a control whose look is an animation it shows the
/// control's state, by triggers or states that are named like it.
/// </summary>
public sealed class Animator : Component, IControlAnimation
{
    private readonly AnimatedProperties properties = new();
    private readonly HashSet<string> triggers = [];
    private readonly HashSet<string> bools = [];
    private LayerPlayback[] layers = [];
    private AnimatorController? controller;
    private readonly List<string> taken = [];
    private bool isStill;
    private bool isShown;

    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (controller == value) return;
            controller = value;
            Restart();
        }
    }

    public double Speed { get; set; } = 1;

    public TimeKind Clock { get; set; }

    /// <summary>Goes on where it was when its node was switched off. Otherwise it begins afresh.</summary>
    public bool KeepsState { get; set; }

    public int LayerCount => controller?.Layers.Count ?? 0;

    /// <summary>Starts whatever waits for the trigger; it stays set until something takes it. False when nothing here knows it.</summary>
    public bool SetTrigger(string trigger)
    {
        if (!HasTrigger(trigger)) return false;
        triggers.Add(trigger);
        isStill = false;
        return true;
    }

    public void ResetTrigger(string trigger) => triggers.Remove(trigger);

    public bool HasTrigger(string trigger) => controller?.Triggers.Contains(trigger) == true;

    public void SetBool(string name, bool value)
    {
        if (value ? bools.Add(name) : bools.Remove(name)) isStill = false;
    }

    public bool GetBool(string name) => bools.Contains(name);

    /// <summary>True if there is such a state. It may be named alone or behind its layer: "Base.Idle".</summary>
    public bool HasState(string name, int layer = -1) => Find(name, layer) is not null;

    /// <summary>What the layer is doing.</summary>
    public AnimatorStatus Current(int layer = 0)
    {
        Begin();
        return layer < layers.Length ? layers[layer].Moment : new AnimatorStatus("", 0, 0, false);
    }

    /// <summary>Goes to a state, or plays a clip of this name when there is no such state. False when there is neither.</summary>
    public bool Play(string name, int layer = -1, double time = 0) => Go(name, layer, 0, time);

    /// <summary>Lets the look go over to a state within some seconds.</summary>
    public bool FadeTo(string name, double seconds, int layer = -1) => Go(name, layer, seconds, 0);

    /// <summary>Puts everything back and begins with the first states.</summary>
    public void Restart()
    {
        properties.Restore();
        layers = [];
        triggers.Clear();
        taken.Clear();
        isStill = isShown = false;
    }

    /// <summary>Shows at once what it would show in the next frame.</summary>
    public void Refresh()
    {
        Begin();
        isShown = true;
        foreach (var layer in layers) layer.Show();
        properties.Write();
    }

    void IControlAnimation.Show(ControlState state)
    {
        foreach (var other in Enum.GetValues<ControlState>()) ResetTrigger(other.ToString());
        var name = state.ToString();
        if (!SetTrigger(name)) FadeTo(name, Node.Get<Control>()?.Colors.FadeSeconds ?? 0);
    }

    protected override void OnEnabled() => isStill = isShown = false;

    protected override void OnFrame()
    {
        if (isStill) return;
        var seconds = Node.Tree!.Loop.Clock.DeltaOn(Clock) * Speed;
        Begin();
        var playing = layers;
        foreach (var layer in playing)
        {
            layer.Advance(seconds, Node);
            if (layers != playing || !IsActive) return; // an event may end it all
            if (layer.State is not null) FollowTransitions(layer);
        }
        triggers.ExceptWith(taken);
        taken.Clear();
        Refresh();
        isStill = Array.TrueForAll(layers, layer => layer.IsStill && !IsTimed(layer));
    }

    /// <summary>Refreshes an animator that has just started or changed its state, so that this is seen in the same frame.</summary>
    protected override void OnLateFrame()
    {
        if (!isShown) Refresh();
    }

    protected override void OnDisabled()
    {
        if (KeepsState) return;
        Restart();
        bools.Clear();
    }

    private void Begin()
    {
        if (layers.Length > 0 || controller is null) return;
        layers = [.. controller.Layers.Select(layer => new LayerPlayback(layer, properties))];
        foreach (var layer in layers)
            if (layer.Layer.States is [var first, ..]) layer.Enter(first, Node, 0);
    }

    private (int Layer, AnimatorState State)? Find(string name, int layer)
    {
        for (var i = Math.Max(0, layer); i < LayerCount && (layer < 0 || i == layer); i++)
        {
            var known = controller!.Layers[i];
            var inLayer = name.StartsWith(known.Name + ".", StringComparison.Ordinal) ? known.Find(name[(known.Name.Length + 1)..]) : null;
            if ((inLayer ?? known.Find(name)) is { } state) return (i, state);
        }
        return null;
    }

    private bool Go(string name, int layer, double seconds, double time)
    {
        var found = Find(name, layer);
        if (found is null && controller?.Clips.FirstOrDefault(clip => clip.Name == name) is { } clip && LayerCount > 0)
            found = (Math.Max(0, layer), new AnimatorState { Name = name, Clip = clip });
        if (found is not var (number, state) || number >= LayerCount) return false;
        Begin();
        layers[number].Enter(state, Node, seconds, time);
        isStill = isShown = false;
        return true;
    }

    private void FollowTransitions(LayerPlayback layer)
    {
        var way = layer.State!.Transitions.Find(way => IsOpen(way, layer))
            ?? layer.Layer.Transitions.Find(way => (way.On.Length > 0 || way.To != layer.State.Name) && IsOpen(way, layer));
        if (way is null || layer.Layer.Find(way.To) is not { } next) return;
        taken.Add(way.On); // other layers may take it in the same frame
        layer.Enter(next, Node, way.Seconds);
    }

    private bool IsOpen(AnimatorTransition way, LayerPlayback layer)
    {
        if (way.On.Length > 0 && !triggers.Contains(way.On)) return false;
        if (way.After is { } share && !layer.HasPlayed(share)) return false;
        foreach (var name in way.If.AsSpan().Split(' '))
        {
            var word = way.If.AsSpan(name);
            if (word.IsEmpty) continue;
            var wanted = word[0] != '!';
            if (bools.GetAlternateLookup<ReadOnlySpan<char>>().Contains(wanted ? word : word[1..]) != wanted) return false;
        }
        return true;
    }

    /// <summary>True if the state will be left after some time, whatever else happens.</summary>
    private static bool IsTimed(LayerPlayback layer) =>
        layer.State?.Transitions.Exists(way => way.After is { } share && !layer.HasPlayed(share)) == true;
}
