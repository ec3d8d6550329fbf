using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>One living scene: everything below its root is stepped by the frame loop that it was made for.</summary>
public sealed class SceneTree : IDisposable
{
    private readonly List<(SceneObject Thing, double Due)> doomed = [];
    private readonly List<IDisposable> hooks;
    private Vector2 screenSize = new(1920, 1080);

    public SceneTree(FrameLoop loop)
    {
        Loop = loop;
        Events = new InterfaceEvents(this);
        Root = new Node("Root");
        Root.JoinTree(this);
        Root.RefreshActive();
        hooks =
        [
            loop.On(FramePhase.InterfaceEvents, Events.Step),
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

    public InterfaceEvents Events { get; }

    /// <summary>The canvases that are shown, the covering ones last.</summary>
    public CanvasStack Canvases { get; } = new();

    /// <summary>The cameras, lights and things in space.</summary>
    public SpaceIndex Space { get; } = new();

    /// <summary>The size of the picture that canvases fill, in pixels.</summary>
    public Vector2 ScreenSize
    {
        get => screenSize;
        set
        {
            if (screenSize == value || value.X <= 0 || value.Y <= 0) return;
            screenSize = value;
            Canvases.Fit();
        }
    }

    /// <summary>Whether views take their mobile values, as the user or the device wants it. See <see cref="SetLayout"/>.</summary>
    public bool HasMobileLayout { get; private set; }

    public bool IsOnMobileDevice { get; private set; }

    /// <summary>How many of all particles are born, from 0 to 1. Slow machines want fewer.</summary>
    public float ParticleShare { get; set; } = 1;

    /// <summary>Grows whenever something in the tree may look different.</summary>
    public int LookVersion { get; private set; }

    internal FrameSteps Steps { get; } = new();

    /// <summary>Says which layout holds. Every view takes its values for it at once, hidden ones too.</summary>
    public void SetLayout(bool mobile, bool onMobileDevice = false)
    {
        HasMobileLayout = mobile;
        IsOnMobileDevice = onMobileDevice;
        foreach (var overrider in Root.GetInChildren<PropertyOverrider>(inactive: true)) overrider.Override();
    }

    /// <summary>Destroys everything but the lasting children of the root: the change to another scene.</summary>
    public void Clear()
    {
        foreach (var child in Root.Children.Where(child => !child.Lasting).ToList()) child.Destroy();
    }

    /// <summary>Tells every component that was ever awake that the program ends.</summary>
    public void Quit()
    {
        foreach (var component in Root.CollectAll()) component.NotifyQuit();
    }

    /// <summary>Takes the tree out of the loop and destroys all that is in it.</summary>
    public void Dispose()
    {
        foreach (var hook in hooks) hook.Dispose();
        foreach (var child in Root.Children.ToList()) child.DestroyNow();
    }

    internal void Repaint() => LookVersion++;

    internal void ScheduleDestroy(SceneObject thing, float delay) => doomed.Add((thing, Loop.Clock.Time + delay));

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
