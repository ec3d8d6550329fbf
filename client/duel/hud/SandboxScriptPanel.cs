using Corvane3;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Kestrel.Sandbox;

/// <summary>Shows a board's steps beside the table, one at a time. The arrow keys turn them too.</summary>
public sealed class SandboxScriptPanel : Component, IFlat
{
    private IReadOnlyList<SandboxStep> script = [];
    private int index;

    public Label Body { get; set; } = null!;
    public Label Counter { get; set; } = null!;
    public Control Back { get; set; } = null!;
    public Control Next { get; set; } = null!;
    public ScrollArea Scroll { get; set; } = null!;

    /// <summary>Shows the steps of a script. Without any, the panel is hidden.</summary>
    public void SetScript(IReadOnlyList<SandboxStep> steps)
    {
        (script, index, Node.Active) = (steps, 0, steps.Count > 0);
        if (steps.Count > 0) Step(0);
    }

    public void Step(int delta)
    {
        index = Math.Clamp(index + delta, 0, script.Count - 1);
        Body.Text = SandboxScenario.Display(script[index].text);
        Counter.Text = Loc.Text("STEP {0} / {1}", index + 1, script.Count);
        (Back.Interactable, Next.Interactable) = (index > 0, index < script.Count - 1);
        Scroll.VerticalPosition = 1;
    }

    protected override void OnFrame()
    {
        if (script.Count < 2 || !Program.instance.kelcore.NeedResponseInput()) return;
        var keys = Program.instance.Input.Now.Keys;
        if (keys.WasPressed(Key.Left)) Step(-1);
        else if (keys.WasPressed(Key.Right)) Step(1);
    }
}
