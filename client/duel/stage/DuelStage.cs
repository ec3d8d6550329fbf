using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>The table of one showing, shared by the parts behind <see cref="DuelBGManager"/>. All of it goes with its node.</summary>
internal sealed class DuelStage(DuelSession session) : Component
{
    public DuelSession Session => session;

    /// <summary>The parent of everything on the table. It goes at the teardown, a moment before this component's own node.</summary>
    public Node Root { get; } = new("Table");

    /// <summary>The near and the far side; empty until the stage is built.</summary>
    public List<StageSide> Sides { get; } = [];

    /// <summary>The primary button went down, anywhere.</summary>
    public event Action? Pressed;

    public CancellationToken Token => Session.Token;

    public DuelState State => Session.State;

    public Node Make(string template) => DuelEffects.Make(template, Root);

    protected override void OnCreated() => Root.SetParent(Node);

    protected override void OnFrame()
    {
        if (UserInput.MouseLeftDown) Pressed?.Invoke();
    }
}
