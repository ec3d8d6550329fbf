using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>One layer of one animator at work.</summary>
internal sealed class LayerPlayback(AnimatorLayer layer, AnimatedProperties properties)
{
    private readonly List<(int Mask, Vector4 Value)> look = [];
    private readonly List<(int Mask, Vector4 Value)> before = [];
    private BoundCurve[] curves = [];
    private double changeSeconds;
    private double changed;
    private double eventsUpTo;
    private double length;
    private bool isNew;

    public AnimatorLayer Layer => layer;

    public AnimatorState? State { get; private set; }

    public double Time { get; private set; }

    private bool IsChanging => changed < changeSeconds;

    /// <summary>True if nothing can change any more by itself.</summary>
    public bool IsStill => !IsChanging && (State?.Clip is not { } clip || (!clip.Loops && Time >= length));

    public AnimatorStatus Moment
    {
        get
        {
            var speed = State is { Speed: > 0 } ? State.Speed : 1;
            return new AnimatorStatus(State?.Name ?? "", Time / speed, length / speed, IsChanging);
        }
    }

    /// <summary>Goes over to a state. What is seen now is where the change starts, also in the middle of another one.</summary>
    public void Enter(AnimatorState state, Node root, double seconds, double time = 0)
    {
        State = state;
        Time = time;
        isNew = true;
        eventsUpTo = time > 0 ? time : -1;
        (changed, changeSeconds) = (0, seconds);
        length = state.Clip?.Length ?? 0;
        curves = state.Clip is { } clip ? properties.Bind(clip, root) : [];
        before.Clear();
        before.AddRange(look);
    }

    /// <summary>Advances the state's time. A state is seen at its beginning before its time runs.</summary>
    public void Advance(double seconds, Node root)
    {
        if (State is not { } state) return;
        if (isNew) seconds = 0;
        changed += seconds;
        Time += seconds * state.Speed;
        if (state.Clip is { Events.Count: > 0 } clip) RaiseEvents(clip, root);
    }

    /// <summary>Whether the transition's time has come.</summary>
    public bool HasPlayed(double share) => Time >= share * length;

    /// <summary>Lays its look over what earlier layers have set.</summary>
    public void Show()
    {
        isNew = false;
        while (look.Count < properties.Count) look.Add(default);
        for (var i = 0; i < look.Count; i++) look[i] = default;
        var time = (float)ClipTime();
        foreach (var (curve, property, mask) in curves)
        {
            var (had, value) = look[property];
            look[property] = (had | mask, ChannelMask.Choose(mask, new Vector4(curve.At(time)), value));
        }
        if (IsChanging) GoOver((float)(changed / changeSeconds));
        for (var i = 0; i < look.Count; i++) Lay(properties[i], look[i].Mask, look[i].Value);
    }

    private double ClipTime() => State?.Clip is { Loops: true } && length > 0 ? Time % length : Time;

    private void GoOver(float share)
    {
        for (var i = 0; i < look.Count; i++)
        {
            var (mask, value) = look[i];
            var (old, from) = i < before.Count ? before[i] : default;
            if ((mask | old) == 0) continue;
            var rest = properties[i].Rest;
            look[i] = (mask | old, Vector4.Lerp(ChannelMask.Choose(old, from, rest), ChannelMask.Choose(mask, value, rest), share));
        }
    }

    private void Lay(AnimatedProperty property, int mask, Vector4 value)
    {
        if (mask == 0 || layer.Weight <= 0) return;
        if (layer.Weight < 1) value = Vector4.Lerp(property.Mask == 0 ? property.Rest : property.Value, value, layer.Weight);
        property.Set(mask, value);
    }

    private void RaiseEvents(MotionClip clip, Node root)
    {
        var (from, to) = (eventsUpTo, Time);
        eventsUpTo = Time;
        var state = State;
        if (!clip.Loops || length <= 0)
        {
            MotionEvents.Raise(clip, root, from, to);
            return;
        }
        for (var round = Math.Floor(Math.Max(0, from) / length); round * length <= to; round++)
        {
            // The end of a round is the beginning of the next one: an event at 0 is raised there.
            MotionEvents.Raise(clip, root, Math.Max(from - round * length, -1), Math.Min(to - round * length, length));
            if (State != state) return; // an event may lead on to another state
        }
    }
}
