using Corvane3;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Kestrel.Sandbox;

/// <summary>"Reset" and "Exit", which a sandbox duel shows in place of the chain button.</summary>
public sealed class SandboxStripButtons : Component, IFlat
{
    public void OnReset()
    {
        var duel = SandboxCore.Current;
        if (duel.CurrentScenarioPath is { } path)
            Log.Info($"{SandboxState.Prefix}reset: {duel.LaunchLua(path, Program.instance.kelcore.returnServant, duel.CurrentScript)}");
        else MessageManager.Cast(Loc.Text("Sandbox: nothing to reset — no board is running."));
    }

    /// <summary>Leaves at once, also while a prompt has claimed the back action.</summary>
    public void OnLeave()
    {
        if (Program.instance.kelcore is { showing: true } screen) screen.OnExit();
    }
}
