using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Scene;

/// <summary>Writes down every hook that it hears of.</summary>
internal sealed class Diary : Component
{
    public List<string>? Lines { get; set; }

    public string Who { get; set; } = "";

    public Action? WhenCreated { get; set; }

    protected override void OnCreated()
    {
        Write("created");
        WhenCreated?.Invoke();
    }

    protected override void OnEnabled() => Write("on");

    protected override void OnFirstFrame() => Write("first");

    protected override void OnFrame() => Write("frame");

    protected override void OnLateFrame() => Write("late");

    protected override void OnDisabled() => Write("off");

    protected override void OnDestroyed() => Write("destroyed");

    private void Write(string what) => Lines?.Add((Who + " " + what).Trim());
}
