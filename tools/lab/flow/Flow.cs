using System.Diagnostics;
using System.Numerics;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Plays the user of a scene as a text file says, without a window. See tests/flows/README.md for the words.</summary>
public sealed class Flow : IDisposable
{
    private const double Timeout = 10;
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly SceneTree tree;
    private readonly InputCollector input;
    private readonly GameHost? window;
    private readonly HeadlessDesktop desktop = new();
    private readonly LabCamera camera;
    private readonly FlowInput hands;
    private readonly FlowFinder eyes;
    private readonly FlowData data = new();
    private readonly FlowErrors errors = new();
    private readonly IDisposable reach = Net.Reach.LimitToLoopback();
    private string? pictures;
    private ViewCoverage? coverage;
    private ScreenEdges? edges;
    private SoundRecorder? recorder;

    private Flow(string? pictures, Vector2? windowSize)
    {
        this.pictures = pictures;
        tree = new SceneTree(loop);
        if (windowSize is { } size) window = new GameHost(tree, "Flow", new WindowSettings((int)size.X, (int)size.Y, WaitsForScreen: false));
        else loop.On(FramePhase.Input, () => input!.NextFrame());
        input = window?.Input ?? new InputCollector();
        tree.Events.Source = () => input.Current;
        tree.Events.Clipboard = desktop.Clipboard;
        camera = new LabCamera(tree);
        hands = new FlowInput(loop, input);
        eyes = new FlowFinder(tree);
    }

    private ViewCoverage Coverage => coverage ?? throw new FlowException("\"track views\" must come before the start");

    /// <summary>Throws a <see cref="FlowException"/> with file and line where something is not as the file says.</summary>
    /// <param name="pictures">The folder for pictures. Without one they are only tried.</param>
    public static void Play(string file, string? pictures) => Play(file, File.ReadLines(file), pictures);

    /// <inheritdoc cref="Play(string, string?)"/>
    /// <param name="windowSize">If given, every frame is drawn in a real window, which needs a display.</param>
    public static void Play(string file, IEnumerable<string> lines, string? pictures, Vector2? windowSize = null)
    {
        if (windowSize is null) PlayLines(file, lines, pictures, windowSize);
        else lock (LabCamera.WindowSystem) PlayLines(file, lines, pictures, windowSize);
    }

    /// <summary>Plays the line "monkey" after the given start, with a watcher for <see cref="Monkey.AtHome"/>. A failure leaves a picture.</summary>
    internal static void PlayMonkey(string start, int steps, int seed, string pictures, Action<Monkey> atHome)
    {
        using var flow = new Flow(pictures, windowSize: null);
        flow.Do(new FlowLine(start));
        try
        {
            new Monkey(flow.tree, flow.hands, flow.errors, flow.camera, seed) { AtHome = atHome }.Play(steps);
        }
        catch (FlowException)
        {
            flow.Shoot($"monkey-{seed}.png", quality: 0);
            throw;
        }
    }

    /// <summary>Starts a duel, and says how long the opponent's first turn takes.</summary>
    internal static string TimeFirstTurn(string start)
    {
        using var flow = new Flow(pictures: null, windowSize: null);
        flow.Do(new FlowLine(start));
        return new TurnTimer(flow.tree, flow.errors).Measure();
    }

    private static void PlayLines(string file, IEnumerable<string> lines, string? pictures, Vector2? windowSize)
    {
        using var flow = new Flow(pictures, windowSize);
        flow.Run(file, lines, atEnd: flow.errors.CheckAtEnd);
    }

    private void Run(string file, IEnumerable<string> lines, Action? atEnd = null)
    {
        var number = 0;
        try
        {
            foreach (var text in lines)
            {
                number++;
                var line = new FlowLine(text);
                if (line.IsEmpty || line.Takes("if") && !Holds(line.Word("a condition"))) continue;
                if (line.Takes("include")) Include(Path.Combine(Path.GetDirectoryName(file)!, line.Word("a file")));
                else Do(line);
                if (!line.IsDone) throw new FlowException($"\"{line.Word("")}\" is too much");
                errors.Check();
            }
            atEnd?.Invoke();
        }
        catch (Exception problem)
        {
            var isMistake = problem is FlowException or LabUsageException or ViewException or IOException;
            throw new FlowException($"{file}:{number}: {(isMistake ? problem.Message : problem)}");
        }
    }

    public void Dispose()
    {
        Program.Current?.Quit();
        recorder?.Dispose();
        camera.Dispose();
        window?.Dispose();
        tree.Dispose();
        Program.Current?.Dispose();
        loop.Dispose();
        reach.Dispose();
        errors.Dispose();
        data.Dispose();
    }

    private void Include(string file)
    {
        LabUsageException.ThrowIfNoFile(file);
        Run(file, File.ReadLines(file));
    }

    private bool Holds(string condition) => condition switch
    {
        "mobile" => tree.HasMobileLayout,
        "desktop" => !tree.HasMobileLayout,
        "chinese" => Language.UseChinese(),
        _ => throw new FlowException($"there is no condition {condition}"),
    };

    private void Do(FlowLine line)
    {
        var verb = line.Word("a word");
        if (verb is "key" or "pad" or "type") WaitForKeys();
        switch (verb)
        {
            case "start": Start(line); break;
            case "click": Click(line); break;
            case "hover": hands.Point(PixelOf(line.Word("a thing"))); break;
            case "drag": Drag(line); break;
            case "tap": hands.Tap(PixelOf(line.Word("a thing"))); break;
            case "swipe": Swipe(line); break;
            case "wheel": Wheel(line); break;
            case "key": hands.Press([.. line.Word("a key").Split('+').Select(FlowLine.Choice<Key>)], Held(line)); break;
            case "pad": hands.Press(FlowLine.Choice<PadButton>(line.Word("a button")), Held(line)); break;
            case "type": hands.Type(line.Word("a text")); break;
            case "copy": desktop.Clipboard.Text = line.Word("a text"); break;
            case "choose": desktop.Choices.Enqueue(line.Word("a file")); break;
            case "put": Put(line.Word("a file"), line.Takes("like") ? line.Word("a file") : null); break;
            case "wait" when line.Takes("pictures"): WaitForPictures(); break;
            case "wait": Wait(line); break;
            case "play": PlayDuel((int)line.Amount("a seed"), line.Takes("gold"), line.Takes("shots")); break;
            case "monkey": new Monkey(tree, hands, errors, camera, (int)line.Amount("a seed")).Play((int)line.Amount("a number of steps")); break;
            case "prompts": PromptScene.AskEveryPopup(); break;
            case "record": Record(line.Word("a name")); break;
            case "track" when line.Takes("views"): coverage = new ViewCoverage(); break;
            case "track" when line.Takes("edges"): edges = new ScreenEdges(tree); break;
            case "see" when line.Takes("edges"): edges?.Check(); break;
            case "skip" when line.Takes("views"): Coverage.Skip(line.Rest()); break;
            case "see" when line.Takes("views"): Coverage.Check(); break;
            case "folder": Enter(line.Word("a name")); break;
            case "see": See(line); break;
            case "expect" when line.Takes("error"): errors.Expect(line.Word("a text")); break;
            case "shot": Shoot(line.Word("a file"), line.Takes("quality") ? (int)line.Amount("a level") : null); break;
            default: throw new FlowException($"nobody knows how to {verb}");
        }
    }

    /// <summary>Behind a curtain, keys and pad press nothing.</summary>
    private void WaitForKeys()
    {
        for (var isLate = Limit(Timeout); input.IgnoresKeys(); Step())
            if (isLate()) throw new FlowException("the curtain did not open");
    }

    /// <summary>Tells when so much time has passed for what moves on this clock, which a busy machine turns slowly, and for other threads too.</summary>
    private Func<bool> Limit(double seconds, double busyFactor = 1)
    {
        var (watch, end) = (Stopwatch.StartNew(), loop.Clock.RealTime + seconds);
        return () => loop.Clock.RealTime > end && watch.Elapsed.TotalSeconds > busyFactor * seconds;
    }

    private void Step()
    {
        loop.Step();
        errors.Check();
        Thread.Sleep(1); // the workers of a busy machine must keep up with this clock
    }

    private static void Put(string file, string? original)
    {
        var path = DataFolder.Current.PathOf(file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (original is null) File.WriteAllText(path, "");
        else File.Copy(DataFolder.Current.PathOf(original), path);
    }

    private void Start(FlowLine line)
    {
        var name = line.Word("a scene");
        var scene = LabScenes.Find(name) ?? throw new FlowException($"there is no scene {name}; there are {LabScenes.Names}");
        var isMobile = line.Takes("mobile");
        tree.SetLayout(isMobile, isMobile);
        tree.ScreenSize = LabSizes.Read(line.IsDone || line.Peek.Contains('=') ? null : line.Word("a size"));
        var options = new List<string>();
        while (line.Peek.Contains('=')) options.Add(line.Word("an option"));
        var stage = new LabStage(tree, input, desktop) { Options = options, Recorder = recorder };
        coverage?.Track(stage.Views);
        scene.Start(stage);
        loop.Step();
        loop.Step();
    }

    /// <summary>Waits for a thing that is still being loaded or on its way.</summary>
    private Vector2 PixelOf(string name)
    {
        for (var isLate = Limit(Timeout); ; Step())
        {
            if (eyes.PixelOf(name, out var problem) is { } pixel) return pixel;
            if (isLate()) throw new FlowException(problem);
        }
    }

    private void Click(FlowLine line)
    {
        var button = Button(line);
        hands.Click(PixelOf(line.Word("a thing")), button);
    }

    /// <summary>Drags the pointer: "drag A to B", or "drag A by 100 0" in pixels.</summary>
    private void Drag(FlowLine line)
    {
        var button = Button(line);
        var from = PixelOf(line.Word("a thing"));
        if (line.Takes("by")) hands.Drag(from, from + new Vector2(line.Amount("x"), line.Amount("y")), button);
        else if (line.Takes("to")) hands.Drag(from, PixelOf(line.Word("a thing")), button);
        else throw new FlowException("a drag leads \"to\" a thing or \"by\" a way");
    }

    /// <summary>Swipes with a finger: "swipe A by 100 0", or "swipe A to B"; with "after 0.5" the finger rests there first, with "for 2" at the end.</summary>
    private void Swipe(FlowLine line)
    {
        var from = PixelOf(line.Word("a thing"));
        if (!line.Takes("by") && !line.Takes("to")) throw new FlowException("a swipe leads \"to\" a thing or \"by\" a way");
        var to = line.TakesAmount(out var x) ? from + new Vector2(x, line.Amount("y")) : PixelOf(line.Word("a thing"));
        hands.Swipe(from, to, rest: line.Takes("after") ? line.Amount("a time") : 0, stay: line.Takes("for") ? line.Amount("a time") : 0);
    }

    private void Wheel(FlowLine line)
    {
        var steps = line.Amount("a number of steps");
        if (line.Takes("over")) hands.Point(PixelOf(line.Word("a thing")));
        hands.Turn(steps);
    }

    /// <summary>Waits: "wait 0.5" lets time pass, "wait "text"" goes on as soon as the text is there, or gone. Other threads may cause that.</summary>
    private void Wait(FlowLine line)
    {
        var isWanted = !line.Takes("no");
        if (line.TakesAmount(out var seconds))
        {
            loop.Advance(seconds);
            return;
        }
        var word = line.Word("a time or a text");
        var timeout = line.Takes("for") ? line.Amount("a time") : Timeout;
        var obstacle = line.Takes("clicking") ? line.Word("a text") : null;
        const double busyFactor = 4; // other threads may have to share their processor with as many others
        for (var isLate = Limit(timeout, busyFactor); eyes.Sees(word) != isWanted; Step())
        {
            if (obstacle is not null && eyes.Sees(obstacle)) ClickOnceSettled(obstacle);
            if (isLate()) throw new FlowException($"\"{word}\" did not {(isWanted ? "come" : "go")}");
        }
    }

    private void ClickOnceSettled(string text)
    {
        const double slideSeconds = 0.5;
        loop.Advance(slideSeconds);
        if (eyes.PixelOf(text, out _) is { } pixel) hands.Click(pixel, MouseButton.Left);
    }

    /// <summary>Pages get their pictures from other threads, which a flow's own clock does not wait for.</summary>
    private void WaitForPictures()
    {
        const double fadeSeconds = 0.5, timeoutSeconds = 120;
        loop.Advance(fadeSeconds);
        for (var watch = Stopwatch.StartNew(); ArePicturesLoading(); Thread.Sleep(1))
        {
            if (watch.Elapsed.TotalSeconds > timeoutSeconds) throw new FlowException("the pictures did not come");
            loop.Step();
        }
        loop.Advance(fadeSeconds);
    }

    private static bool ArePicturesLoading() => Program.Current is { } game
        && (game.ScriptPictures.IsLoading || game.FrontServant?.servantUI is { IsLoadingPictures: true }
            || game.ui_.Node.GetInChildren<UI.ReactServantUI>().Any(page => page.IsLoadingPictures)
            || game.ui_.Node.GetInChildren<UI.CardRawImageHandler>().Any(face => face is { card: not null, Refreshed: false })
            || game.ui_.Node.GetInChildren<UI.DeckCasePicture>().Any(deckCase => deckCase.IsLoading));

    private void PlayDuel(int seed, bool followsGold, bool takesShots) =>
        new ClickPlayer(tree, hands, errors, seed, followsGold, takesShots ? situation => Shoot($"{seed}-{situation}.png", null) : null).Play();

    private void See(FlowLine line)
    {
        var isWanted = !line.Takes("no");
        var (what, found) = line switch
        {
            _ when line.Takes("focus") =>
                ($"focus on {line.Peek}, but on {tree.Events.Focus.Selected?.Path ?? "nothing"}", eyes.IsSelected(line.Word("a thing"))),
            _ when line.Takes("clipboard") => ("such clipboard, but " + desktop.Clipboard.Text, desktop.Clipboard.Text == line.Word("a text")),
            _ when line.Takes("page") => ("such page opened", desktop.Opened.Contains(line.Word("an address"))),
            _ => ($"\"{line.Peek}\"", eyes.Sees(line.Word("a text"))),
        };
        if (found != isWanted) throw new FlowException(isWanted ? $"there is no {what}" : $"there is a {what}");
    }

    private void Shoot(string name, int? quality)
    {
        edges?.Look(name);
        if (pictures is null)
        {
            camera.Try();
            return;
        }
        Directory.CreateDirectory(pictures);
        camera.Take(quality).SavePng(Path.Combine(pictures, name));
    }

    private void Record(string name)
    {
        if (pictures is not null) recorder = new SoundRecorder(loop, Path.Combine(pictures, name));
    }

    private void Enter(string subfolder) => pictures = pictures is null ? null : Path.Combine(pictures, subfolder);

    private static MouseButton Button(FlowLine line) =>
        line.Takes("right") ? MouseButton.Right : line.Takes("middle") ? MouseButton.Middle : MouseButton.Left;

    /// <summary>"for 0.5" behind a key or button holds it.</summary>
    private static float Held(FlowLine line) => line.Takes("for") ? line.Amount("a time") : 0;
}
