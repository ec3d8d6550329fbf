using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.Utility;

namespace Corvane3;

/// <summary>
/// The central object: it owns the managers and the screens, steps them every frame, and hands over from screen to screen.
/// The program makes one and names it <see cref="Main"/>; a test makes its own, which then counts for the test's code alone.
/// </summary>
public sealed partial class Program : IDisposable
{
    private static readonly AsyncLocal<Program?> Entered = new();
    private readonly Program? before = Entered.Value;
    private readonly HashSet<object> failed = [];
    private readonly List<IDisposable> hooks;

    public Program(SceneTree tree, InputCollector input, ViewLibrary library)
    {
        Entered.Value = this;
        Tree = tree;
        tree.Views = library;
        Views = new LibraryViews(library);
        library.Texts.Translator = text => Loc.Text(text);
        Input = new InputReader(tree, input);
        Screen = new ScreenWatcher(tree);
        ui_ = library.Make("UIRoot", tree.Root).Get<UIManager>()!;
        message_ = ui_.Toasts.Add<MessageManager>();
        input.IgnoresKeys = () => ui_.IsCurtainSeen;
        managers.AddRange([ui_, message_]);
        hooks =
        [
            tree.Loop.On(FramePhase.InterfaceEvents, Input.Step),
            tree.Loop.On(FramePhase.InterfaceEvents, Screen.Step),
            tree.Loop.On(FramePhase.Network, () => link?.Update()),
            tree.Loop.On(FramePhase.Managers, () => StepAll(managers, static manager => manager.PerFrameFunction())),
            tree.Loop.On(FramePhase.Screens, () => StepAll(servants, static servant => servant.PerFrameFunction())),
            tree.Loop.On(FramePhase.Screens, () => Closing.Step()),
            tree.Loop.On(FramePhase.Screens, () => Unsaved.Step()),
        ];
    }

    /// <summary>The one of the process, for all code that has no other.</summary>
    public static Program? Main { get; set; }

    /// <summary>The running program; null before the start, and if a view is drawn without the program around it.</summary>
    public static Program? Current => Entered.Value ?? Main;

    public static Program instance => Current ?? throw new InvalidOperationException("The program has not started yet.");

    /// <summary>False from the moment at which the program begins to end.</summary>
    public static bool Running => Current is { isRunning: true };

    /// <summary>The platform's folder of asset packs.</summary>
    public static string root => DeviceInfo.OnMobile ? "Android/" : "StandaloneWindows64/";

    /// <summary>The program was started straight into one task, and ends when that is left.</summary>
    public static bool exitOnReturn
    {
        get => Current is { leavesOnReturn: true };
        set => instance.leavesOnReturn = value;
    }

    public SceneTree Tree { get; }

    public ViewLibrary Library => Tree.Views!;

    public InputReader Input { get; }

    public ScreenWatcher Screen { get; }

    /// <summary>Where screens, popups and panels get their views from.</summary>
    public IViewSource Views { get; set; }

    public ISounds Sounds { get; set; } = new SilentSounds();

    public IDesktop Desktop { get; set; } = new HeadlessDesktop();

    public IDisplay Display { get; set; } = new HeadlessDisplay();

    /// <summary>The signs of the buttons on the pad in use; null until they are loaded.</summary>
    public Func<GamePadButton, Sprite?>? PadIcons { get; set; }

    /// <summary>Finds materials by name.</summary>
    public Func<string, Task<Material>> Materials { get; set; } = name => Task.FromResult(new Material(name));

    internal PlayedSound LastSoundEvent { get; set; } = PlayedSound.None;

    public UIManager ui_ { get; }

    public MessageManager message_ { get; }

    public UpdateService Updates { get; init; } = new(Version);

    /// <inheritdoc cref="SoloReturnTarget"/>
    internal Servant? SoloReturn { get; set; }

    /// <summary>How fast the game goes: animations, timers, all that waits on the scaled clock.</summary>
    public float TimeScale
    {
        get => (float)Tree.Loop.Clock.Scale;
        set => Tree.Loop.Clock.Scale = value;
    }

    public List<Manager> managers { get; } = [];

    /// <summary>All screens, in the order in which they are stepped.</summary>
    public List<Servant> servants { get; } = [];

    /// <summary>Adds a screen behind the others. Its view is loaded when it is first shown.</summary>
    public T AddServant<T>() where T : Servant, new()
    {
        var servant = ui_.MakeScreen(typeof(T).Name).Add<T>();
        servants.Add(servant);
        return servant;
    }

    public void InitializeAllServants()
    {
        foreach (var servant in servants) StartSteps.Try(servant.GetType().Name, servant.Initialize);
    }

    /// <summary>Ends the stepping; the scene stays to its owner.</summary>
    public void Dispose()
    {
        isRunning = false;
        foreach (var hook in hooks) hook.Dispose();
        link?.Dispose();
        ScriptPictures.Files.Dispose();
        if (Entered.Value == this) Entered.Value = before;
        if (Main == this) Main = null;
    }

    private bool isRunning = true;
    private bool leavesOnReturn;

    /// <summary>Steps all components. One that fails neither stops the others nor fills the log.</summary>
    private void StepAll<T>(List<T> all, Action<T> step) where T : Component
    {
        for (var i = 0; i < all.Count; i++)
        {
            try
            {
                step(all[i]);
            }
            catch (Exception failure)
            {
                if (failed.Add(all[i])) Log.Error($"{all[i].GetType().Name} failed in its frame step", failure);
            }
        }
    }
}
