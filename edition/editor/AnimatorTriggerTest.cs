using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tools.Editor;

/// <summary>Logs the parameters of the animator beside it, and fires one trigger each time <see cref="test"/> is set.</summary>
public sealed class AnimatorTriggerTest : Component
{
    public string trigger { get; set; } = "";
    public bool test { get; set; }

    protected override void OnFirstFrame()
    {
        if (Node.Get<Animator>()?.Controller is not { } controller) return;
        foreach (var name in controller.Triggers) Log.Info(Loc.Text(": parameter {0}, type {1}", name, "Trigger"));
        foreach (var name in controller.Bools) Log.Info(Loc.Text(": parameter {0}, type {1}", name, "Bool"));
    }

    protected override void OnFrame()
    {
        if (test) Node.Get<Animator>()?.SetTrigger(trigger);
        test = false;
    }
}
