using Corvane3.Engine.Layout;
using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>One living scene: everything below its root is stepped by the frame loop that it was made for.</summary>
public sealed class SceneTree : IDisposable
{
    private readonly List<(SceneObject Thing, double Due)> doomed = [];
    private readonly List<IDisposable> hooks;

    public SceneTree(FrameLoop loop)
    {
        Loop = loop;
        Root = new Node("Root");
        Root.JoinTree(this);
        Root.RefreshActive();
        hooks =
        [
            loop.On(FramePhase.Components, Steps.RunFrame),
            loop.On(FramePhase.LateSteps, Steps.RunLate),
            loop.On(FramePhase.Layout, Sweep), // what is to go is neither laid out nor drawn
            loop.On(FramePhase.Layout, Layout.Run),
            loop.On(FramePhase.Destruction, Sweep),
        ];
    }

    public Node Root { get; }

    public FrameLoop Loop { get; }

    public LayoutPass Layout { get; } = new();

    internal FrameSteps Steps { get; } = new();

    /// <summary>Destroys everything but the lasting children of the root: the change to another scene.</summary>
    public void Clear()
    {
        foreach (var child in Root.Children.Where(child => !child.Lasting).ToList()) child.Destroy();
    }

    /// <summary>Tells every component that was ever awake that the program ends.</summary>
    public void Quit()
    {
        foreach (var component in Root.CollectAll()) component.TellQuit();
    }

    /// <summary>Takes the tree out of the loop and destroys all that is in it.</summary>
    public void Dispose()
    {
        foreach (var hook in hooks) hook.Dispose();
        foreach (var child in Root.Children.ToList()) child.DestroyNow();
    }

    internal void Doom(SceneObject thing, float delay) => doomed.Add((thing, Loop.Clock.Time + delay));

    private void Sweep()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            var (thing, due) = doomed[i];
            if (due > Loop.Clock.Time && !thing.IsDestroyed) continue;
            doomed.RemoveAt(i--);
            if (thing is Node node) node.DestroyNow();
            else ((Component)thing).DestroyNow();
        }
    }
}
