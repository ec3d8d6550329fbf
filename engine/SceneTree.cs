using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Space;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

/// <summary>A scene: its frame loop updates everything below its root.</summary>
public sealed class SceneTree : IDisposable
{
    private readonly List<(Node Node, double Due)> doomed = [];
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
            loop.On(FramePhase.Layout, Sweep), // destroy first, so that destroyed nodes are neither laid out nor drawn
            loop.On(FramePhase.Layout, Layout.Run),
            loop.On(FramePhase.Destruction, Sweep),
        ];
    }

    public Node Root { get; }

    public FrameLoop Loop { get; }

    /// <summary>Where nodes of this scene find views and the theme.</summary>
    public ViewLibrary? Views { get; set; }

    public LayoutPass Layout { get; } = new();

    public InterfaceEvents Events { get; }

    /// <summary>The visible canvases, back to front.</summary>
    public CanvasStack Canvases { get; } = new();

    /// <summary>The cameras, lights and 3D renderers.</summary>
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

    /// <summary>Whether views use their mobile values. See <see cref="SetLayout"/>.</summary>
    public bool HasMobileLayout { get; private set; }

    public bool IsOnMobileDevice { get; private set; }

    /// <summary>The fraction of particles that are emitted, from 0 to 1. Lower it on slow machines.</summary>
    public float ParticleShare { get; set; } = 1;

    /// <summary>What is drawn with the tree without being in it, each into a target of its own.</summary>
    public List<DrawPass> Guests { get; } = [];

    /// <summary>Incremented whenever the tree may need to be redrawn.</summary>
    public int LookVersion { get; private set; }

    internal FrameSteps Steps { get; } = new();

    /// <summary>Switches the layout. All views, hidden ones too, apply its values at once.</summary>
    public void SetLayout(bool mobile, bool onMobileDevice = false)
    {
        HasMobileLayout = mobile;
        IsOnMobileDevice = onMobileDevice;
        foreach (var overrider in Root.GetInChildren<PropertyOverrider>(inactive: true)) overrider.Override();
    }

    /// <summary>Calls the quit hook of every component that was created.</summary>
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

    internal void ScheduleDestroy(Node node, float delay) => doomed.Add((node, Loop.Clock.Time + delay));

    private void Sweep()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            var (node, due) = doomed[i];
            if (due > Loop.Clock.Time && !node.IsDestroyed) continue;
            doomed.RemoveAt(i--);
            node.DestroyNow();
        }
    }
}
