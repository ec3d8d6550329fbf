using Corvane3.Engine.Scene;
using Corvane3.Utility;

namespace Corvane3;

/// <summary>A companion beside a player. An Aetherfall figure acts by animator triggers, a Starfold figure by timelines.</summary>
public sealed partial class Mate : Component
{
    public enum MateType { Aetherfall, Starfold }

    public enum MateAction { Initial, Entry, Tap, BattlePhase, Attack, GetDamage, Victory, Defeat, Random }

    public MateType type { get; set; }

    /// <summary>The code of its item.</summary>
    public int code { get; set; }

    /// <summary>Where it is attached at its entry.</summary>
    public Node? parent { get; set; }

    /// <summary>Plays an action. One for which the figure has no animation does nothing.</summary>
    public void Play(MateAction action)
    {
        if (action == MateAction.Entry && parent.Alive() && Node.Parent != parent) Node.SetParent(parent);
        if (type == MateType.Starfold) PlayStarfold(action);
        else if (TriggersOf(action).Any(trigger => TryPlayAetherfallTrigger(trigger, out _))) QueueAetherfallVoiceFallback(action);
    }

    [Contract] public void SetTimeScale(float timeScale)
    {
        if (type == MateType.Aetherfall) Tools.SetAnimatorTimescale(Node, timeScale);
    }

    protected override void OnFirstFrame()
    {
        if (type == MateType.Starfold) EnsureStarfoldInitialized();
        else EnsureAetherfallInitialized();
    }
}
