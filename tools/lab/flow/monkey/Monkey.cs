using System.Numerics;
using System.Text.RegularExpressions;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Lab;

/// <summary>
/// Uses the whole game at random: clicks, drags, keys, pad, texts and window sizes. Time and again it has to find back to the main menu.
/// The seed fixes its choices, but not the pace of other threads, so a failure names the steps that led to it.
/// </summary>
internal sealed partial class Monkey(SceneTree tree, FlowInput hands, FlowErrors errors, LabCamera camera, int seed)
{
    private const double FrameSeconds = 0.1;
    private const int ShortestTrip = 100, LongestTrip = 900, HastyStepsHome = 100, MaxStepsHome = 1500, MaxTransitionFrames = 100;

    private static readonly Key[] Keys =
    [
        Key.Enter, Key.Space, Key.Tab, Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Up, Key.Down, Key.Home, Key.End, Key.PageUp, Key.PageDown,
    ];

    private static readonly string[] Texts =
    [
        "a", "Lantern", " ", "0", "1", "-1", "99999999999", "127.0.0.1", "elsewhere.test", "http://elsewhere.test/a.zpk", "..", "../x", "a/b", "*all*", "con",
        "<b>x", "[?]{0}", "\"'\\", "沼地", "😀", "a->b", "zdke://%%", new('W', 300),
    ];

    private static readonly Vector2[] Sizes = [new(1280, 720), new(1920, 1080), new(1024, 768), new(2560, 1080), new(720, 1280), new(320, 200)];

    /// <summary>The menu shows five cards itself, and hidden screens keep theirs. What is never given back soon comes to more.</summary>
    private const int MaxHeldPictures = 80;

    private const int StepsPerFrame = 25;
    private const float MaxDifference = 1;

    private readonly Random random = new(seed);
    private readonly List<string> trip = [];

    public int Steps { get; private set; }

    /// <summary>How many steps were taken on each view.</summary>
    public SortedDictionary<string, int> Visits { get; } = new(StringComparer.Ordinal);

    /// <summary>Called whenever the main menu has been reached again.</summary>
    public Action<Monkey>? AtHome { get; init; }

    /// <summary>How many pictures of cards are shown somewhere, or were never given back.</summary>
    public static int HeldPictures => CardsManager.GetAllCards().Sum(card => CardImageLoader.GetCardReferenceCount(card.Id));

    private static Program Game => Program.instance;

    private static bool IsHome => Game.FrontServant == Game.menu && Game.menu.NeedResponseInput();

    public void Play(int count)
    {
        Game.QuitHandler = () => Note("quit");
        while (Game.BootScreen is not null) Pass();
        try
        {
            while (Steps < count) MakeTrip(Math.Min(count, Steps + random.Next(ShortestTrip, LongestTrip)));
        }
        catch (FlowException problem)
        {
            throw new FlowException($"step {Steps}: {problem.Message}\nSince the main menu:\n  {string.Join("\n  ", trip)}");
        }
    }

    private void MakeTrip(int end)
    {
        trip.Clear();
        while (Steps < end) Step(Wander);
        GoHome();
        for (var frame = 0; frame < MaxTransitionFrames && FindLeftover() is not null; frame++) Pass();
        if ((PlayerFiles.FindDamage() ?? FindLeftover()) is { } fault) throw new FlowException(fault);
        if (camera.CompareWithFresh() is > MaxDifference and var difference)
            throw new FlowException($"{difference:F1} of a thousand color values are not as in a picture that is drawn afresh");
        AtHome?.Invoke(this);
    }

    private string? FindLeftover()
    {
        if (tree.Events.Controls.FirstOrDefault(control => control.State == ControlState.Pressed) is { } pressed) return $"{pressed.Node.Path} stays pressed";
        return HeldPictures > MaxHeldPictures ? $"{HeldPictures} pictures of cards are still held" : null;
    }

    private void GoHome()
    {
        for (var start = Steps; !IsHome; Step(Leave))
        {
            if (Steps - start > MaxStepsHome) throw new FlowException($"no way leads out of {Game.FrontServant?.servantUI?.Node.Name}");
            if (Steps - start > HastyStepsHome) Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds)); // the screen may wait for a worker, or for a timeout
        }
    }

    private void Step(Action act)
    {
        Steps++;
        var view = Game.FrontServant?.servantUI?.Node.Name ?? "none";
        Visits[view] = Visits.GetValueOrDefault(view) + 1;
        act();
        Pass();
        if (Steps % StepsPerFrame == 0) camera.Follow();
        if (random.Next(8) == 0) return; // the next step falls into the transition
        for (var frame = 0; frame < MaxTransitionFrames && Game.FrontServant is { inTransition: true }; frame++) Pass();
    }

    private void Pass()
    {
        tree.Loop.Step(FrameSeconds);
        errors.Check();
        if (Game.ui_.Holders.Top is null && Game.FrontServant?.NeedResponseInput() != true) Thread.Sleep(1); // other threads have to work
    }

    private void Wander()
    {
        if (tree.Events.Editing is not null && random.Next(3) > 0)
        {
            Type();
            return;
        }
        switch (random.Next(100))
        {
            case < 48: Click(ControlPixel(), MouseButton.Left); break;
            case < 62: Click(AnyPixel(), MouseButton.Left); break;
            case < 64: Click(ControlPixel(), Pick(Enum.GetValues<MouseButton>())); break;
            case < 71: Drag(); break;
            case < 75: Turn(); break;
            case < 85: Press(Pick(Keys)); break;
            case < 88: Press(Pick(Enum.GetValues<Key>())); break;
            case < 89: Press(Key.Control, Pick(Enum.GetValues<Key>())); break;
            case < 91: Press(Key.Escape); break;
            case < 99: Press(Pick(Enum.GetValues<PadButton>())); break;
            default: Resize(); break;
        }
    }

    /// <summary>Leaves the current screen. Back alone is not enough: a duel has to be surrendered, and questions have to be answered.</summary>
    private void Leave()
    {
        if (tree.ScreenSize != Sizes[0]) tree.ScreenSize = Sizes[0];
        else if (random.Next(4) == 0) Press(Key.Escape);
        else if (ControlPixel(control => WayOut().IsMatch(control.Node.Name)) is { } exit && random.Next(4) > 0) Click(exit, MouseButton.Left);
        else if (Game.ui_.Holders.Top is not null || Game.kelcore.showing) Click(ControlPixel(), MouseButton.Left);
    }

    private void Click(Vector2? wanted, MouseButton button)
    {
        var pixel = wanted ?? AnyPixel();
        Note($"{button} click at {pixel} on {tree.Events.NodesAt(pixel).FirstOrDefault()?.Path}");
        hands.Click(pixel, button);
    }

    private void Drag()
    {
        var (from, to) = ((random.Next(2) == 0 ? ControlPixel() : null) ?? AnyPixel(), AnyPixel());
        var isInterrupted = random.Next(10) == 0;
        Note($"drag from {from} to {to} of {tree.Events.NodesAt(from).FirstOrDefault()?.Path}");
        hands.Drag(from, to, MouseButton.Left, isInterrupted ? () => Press(Key.Escape) : null);
    }

    private void Turn()
    {
        Note("wheel");
        hands.Point(AnyPixel());
        hands.Turn(random.Next(-20, 11));
    }

    private void Press(params Key[] keys)
    {
        Note($"key {string.Join('+', keys)} on {tree.Events.Focus.Selected?.Path}");
        hands.Press(keys, 0);
    }

    private void Press(PadButton button)
    {
        Note($"pad {button} on {tree.Events.Focus.Selected?.Path}");
        hands.Press(button, 0);
    }

    private void Type()
    {
        if (random.Next(2) == 0) Press(Key.Control, Key.A);
        var text = Pick(Texts);
        Note($"type {text[..Math.Min(text.Length, 30)]}");
        hands.Type(text);
        if (random.Next(2) == 0) Press(Key.Enter);
    }

    private void Resize()
    {
        tree.ScreenSize = Pick(Sizes);
        Note($"resize to {tree.ScreenSize}");
    }

    /// <summary>The middle of a control that the pointer can reach.</summary>
    private Vector2? ControlPixel(Func<Control, bool>? isWanted = null)
    {
        Control[] controls = [.. tree.Events.Controls.Where(control => control.CanBeUsed && isWanted?.Invoke(control) != false)];
        random.Shuffle(controls);
        return controls.Select(ReachablePixel).FirstOrDefault(pixel => pixel is not null);
    }

    private Vector2? ReachablePixel(Control control) =>
        control.Rect?.ToScreen(control.Rect.Area.Center) is { } pixel && pixel == Vector2.Clamp(pixel, default, tree.ScreenSize)
        && tree.Events.NodesAt(pixel) is [var top, ..] && top.IsInside(control.Node) ? pixel : null;

    private Vector2 AnyPixel() => new Vector2(random.NextSingle(), random.NextSingle()) * tree.ScreenSize;

    private T Pick<T>(T[] choices) => choices[random.Next(choices.Length)];

    private void Note(string step)
    {
        var line = $"{Game.FrontServant?.GetType().Name}: {step}";
        if (line != trip.LastOrDefault()) trip.Add(line);
    }

    [GeneratedRegex("Surrender|Exit|Leave")]
    private static partial Regex WayOut();
}
