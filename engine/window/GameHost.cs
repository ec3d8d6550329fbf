using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Window;

/// <summary>Shows one scene in one window: brings it the user's input at the start of a frame, and draws it at the end.</summary>
public sealed class GameHost : IDisposable
{
    private readonly FrameLoop loop;
    private readonly GlComposer composer;
    private readonly List<IDisposable> hooks = [];
    private Rect? typedAt;

    /// <summary>Opens a window for the scene, which stays untouched until <see cref="Connect"/>.</summary>
    public GameHost(SceneTree tree, string title, WindowSettings settings, InputCollector input)
    {
        (Tree, Input) = (tree, input);
        loop = tree.Loop;
        Window = new GameWindow(title, settings, Input);
        composer = new GlComposer(Window.Gl, ShaderLibrary.Shared);
        Passes = new ScenePasses(tree);
        Window.PictureLost += DrawAgain;
    }

    /// <summary>Opens a window and shows the scene in it at once.</summary>
    public GameHost(SceneTree tree, string title, WindowSettings settings) : this(tree, title, settings, new InputCollector()) => Connect();

    public SceneTree Tree { get; }

    public GameWindow Window { get; }

    public InputCollector Input { get; }

    public IDesktop Desktop { get; } = new SdlDesktop();

    public ScenePasses Passes { get; }

    /// <summary>How things in space are drawn. Without a graphics card the plainest level is chosen.</summary>
    public DrawingQuality Quality
    {
        get => composer.Quality;
        set
        {
            composer.Quality = value;
            Tree.ParticleShare = value.Particles;
        }
    }

    /// <summary>The processor draws, since there is no graphics card.</summary>
    public bool DrawsInSoftware => composer.IsSoftware;

    /// <summary>Called when the user closes the window. If it returns false, the window stays open.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>Called when an X server has gone, as at the end of a desktop session. The process ends right after, and no frame follows.</summary>
    public Action? DisplayLost
    {
        get => XErrors.DisplayLost;
        set => XErrors.DisplayLost = value;
    }

    /// <summary>A frame that looks different from the last one is about to be shown; <see cref="ReadPicture"/> has it now.</summary>
    public event Action? Drawn;

    /// <summary>From the next frame on, the scene is shown and gets the user's input.</summary>
    public void Connect()
    {
        Tree.ScreenSize = new Vector2(Window.Width, Window.Height);
        Tree.Events.Source = () => Input.Current;
        Tree.Events.Clipboard = Desktop.Clipboard;
        Tree.ParticleShare = composer.Quality.Particles;
        hooks.AddRange([loop.On(FramePhase.Input, TakeInput), loop.On(FramePhase.Drawing, Draw)]);
    }

    public Texture ReadPicture() => composer.Read();

    /// <summary>Draws the next frame also if it looks like the last one.</summary>
    public void DrawAgain() => composer.Forget();

    public void Dispose()
    {
        foreach (var hook in hooks) hook.Dispose();
        composer.Dispose();
        Window.Dispose();
    }

    private void TakeInput()
    {
        Window.ReadEvents();
        if (Window.TakeClosing() && MayClose?.Invoke() != false) loop.Stop();
        Input.NextFrame();
        Tree.ScreenSize = new Vector2(Window.Width, Window.Height);
    }

    /// <summary>Shows input methods and screen keyboards while a text field is edited or waits for its first letter, at its caret.</summary>
    private void FollowTyping()
    {
        var caret = Tree.Events.TypingTarget?.CaretOnScreen ?? (Tree.Events.ExpectsText() ? new Rect() : null);
        if (caret == typedAt) return;
        typedAt = caret;
        if (caret is { } place) Window.BeginTyping(place);
        else Window.EndTyping();
    }

    private void Draw()
    {
        FollowTyping();
        loop.IsUnseen = Window.IsHidden;
        if (Window.IsHidden) return;
        loop.IsStill = !composer.Compose(Passes.Collect(), Window.Width, Window.Height, (float)loop.Clock.Time);
        if (loop.IsStill) return;
        Drawn?.Invoke();
        Window.Present();
    }
}
