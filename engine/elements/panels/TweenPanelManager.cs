using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>A panel whose coming and going are nothing but animations of its parts, tagged by id. Hidden, it switches itself off.</summary>
public sealed class TweenPanelManager : Component
{
    public string showID { get; set; } = "Show";
    public string hideID { get; set; } = "Hide";

    /// <summary>The panel shows itself whenever it is enabled.</summary>
    public bool autoPlay { get; set; } = true;

    /// <summary>Seconds from the start of hiding until the panel is switched off.</summary>
    public float shutDownDelay { get; set; } = 0.4f;

    /// <summary>The animated parts, gathered when the panel is created.</summary>
    public List<TweenPanelInitializer> initializers { get; } = [];

    /// <summary>Runs while the panel is about to be switched off.</summary>
    public Tween? shutDownTween { get; private set; }

    public void Show()
    {
        TweenLifecycle.Kill(shutDownTween);
        Node.Active = true;
        foreach (var part in Parts()) part.Play(showID, fromHidden: true);
    }

    public void Hide()
    {
        foreach (var part in Parts()) part.Play(hideID, fromHidden: false);
        TweenLifecycle.Kill(shutDownTween);
        shutDownTween = Tween.Wait(shutDownDelay).For(Node).OnComplete(ShutDown);
    }

    protected override void OnCreated() => initializers.AddRange(Node.GetInChildren<TweenPanelInitializer>(inactive: true));

    protected override void OnEnabled()
    {
        if (autoPlay) Show();
        else foreach (var part in Parts()) part.TakeHiddenLook();
    }

    protected override void OnDisabled() => Stop();

    private void ShutDown()
    {
        shutDownTween = null;
        Stop();
        Node.Active = false;
    }

    private void Stop()
    {
        TweenLifecycle.Kill(shutDownTween);
        shutDownTween = null;
        foreach (var part in Parts()) part.Stop();
        TweenLifecycle.KillFor(Node);
    }

    private IEnumerable<TweenPanelInitializer> Parts() => initializers.Where(part => part.Alive());
}
