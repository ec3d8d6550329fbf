using System.Runtime.InteropServices;
using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.Server;
using Corvane3.UI;
using Corvane3.Utility;

namespace Corvane3.Client;

/// <summary>Where the process begins.</summary>
internal static partial class Start
{
    private static int Main(string[] args)
    {
        if (OperatingSystem.IsLinux()) CultureData.DoWithoutIfMissing();
        Language.UseOneNumberFormat();
        args = CommandLine.Split(args);
        using StringWriter output = new(), errors = new();
        if (CommandLine.Answer(args, output, errors) is { } exitCode)
        {
            ParentConsole.Print(output, errors);
            return exitCode;
        }
        var result = Play(args);
        if (OperatingSystem.IsLinux()) EndAtOnce(result);
        return result;
    }

    /// <summary>
    /// Ends the process once everything is stored. The usual end takes native libraries down while other threads still use them,
    /// which can crash or never come to an end.
    /// </summary>
    [LibraryImport("libc", EntryPoint = "_exit")] private static partial void EndAtOnce(int exitCode);

    private static int Play(string[] args)
    {
        try
        {
            var options = StartOptions.Read(args);
            KeepLog(options.DataFolder);
            Run(args, options);
            return 0;
        }
        catch (Exception failure)
        {
            Tell(failure, args);
            return 1;
        }
    }

    private static void Tell(Exception failure, string[] args)
    {
        // A missing file or library of the game itself says nothing about the player's folder.
        var hasNoPlace = failure is UnauthorizedAccessException or (IOException and not (FileNotFoundException or FileLoadException));
        var text = hasNoPlace
            ? $"The game cannot run, since its data have no place: {failure.Message}"
            : $"The game cannot run: {failure.GetBaseException().Message}";
        if (hasNoPlace || failure is WindowException) Log.Error(text); // no display, say
        else Log.Error("The game cannot run", failure);
        Show(text, args);
    }

    /// <summary>What fails is kept in the player's folder, to be sent to whoever can mend it. The file ends with the process.</summary>
    private static void KeepLog(string dataFolder)
    {
        _ = LogFile.Open(Path.Combine(dataFolder, "Logs", "game.log"), $"Glyphmoor {Program.Version} on {RuntimeInformation.OSDescription}");
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Log.Error($"The game has crashed: {crash.ExceptionObject}");
    }

    /// <summary>Shows an error in a box, for players who never see the log. Not on a virtual display, where nobody could close it.</summary>
    private static void Show(string text, string[] args)
    {
        if (!args.Contains("--picture")) SystemMessage.Show("Glyphmoor", text);
    }

    private static void Run(string[] args, StartOptions options)
    {
        ProcessMemory.KeepSmall();
        WorkerPriority.Lower();
        Directory.CreateDirectory(options.DataFolder);
        Environment.CurrentDirectory = options.DataFolder;
        var early = new StartupPreloader();
        using var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop);
        var input = new InputCollector();
        using var host = OpenWindow(tree, input, early.Options, Task.Run(() => BuildAsync(tree, input, early, args)));
        Task.Run(BackgroundManager.Prepare).Forget(); // earlier it would hold up the window
        using var sound = new SoundOutput(loop, new SdlSoundDevice());
        host.Window.KeepAwake(true);
        DisplaySettings.ChooseFirstValues(host.DrawsInSoftware, DisplayRate.Max(host.Window));
        using (loop.Enter()) Equip(Program.Main!, host, sound.Mixer);
        if (options.Picture is { } file) _ = new ScreenshotWriter(host, file);
        if (options.Frames is { } frames) loop.On(FramePhase.Destruction, () => { if (--frames <= 0) loop.Stop(); });
        using var terminated = EndOn(PosixSignal.SIGTERM, loop);
        using var interrupted = EndOn(PosixSignal.SIGINT, loop);
        using var hungUp = EndOn(PosixSignal.SIGHUP, loop); // the end of some desktop sessions
        host.DisplayLost = () =>
        {
            StoreAll(tree);
            EndAtOnce(1);
        };
        loop.Run();
        StoreAll(tree);
    }

    private static void StoreAll(SceneTree tree)
    {
        tree.Quit();
        Program.Main!.Quit();
    }

    private static async Task<Program> BuildAsync(SceneTree tree, InputCollector input, StartupPreloader early, string[] args)
    {
        var views = await early.Views;
        await early.Options;
        using var here = tree.Loop.Enter();
        tree.SetLayout(PropertyOverrider.NeedMobileLayout(), DeviceInfo.OnMobile);
        return new GameStart(tree, input, views) { Arguments = args, IsInstalled = early.IsInstalled, Data = early.Data }.Begin();
    }

    /// <summary>Opens the window, which only the main thread can do, while another one builds the game.</summary>
    private static GameHost OpenWindow(SceneTree tree, InputCollector input, Task options, Task<Program> game)
    {
        try
        {
            using var system = GameWindow.Load();
            options.GetAwaiter().GetResult();
            var host = new GameHost(tree, "Glyphmoor", StoredWindow.Read(), input);
            if (OperatingSystem.IsLinux()) SetIcon(host.Window); // elsewhere it comes with the program's file
            return host;
        }
        finally
        {
            Program.Main = game.GetAwaiter().GetResult();
        }
    }

    private static void SetIcon(GameWindow window)
    {
        using var file = new MemoryStream();
        typeof(Start).Assembly.GetManifestResourceStream("Glyphmoor.png")!.CopyTo(file);
        window.SetIcon(Texture.Decode("icon", file.ToArray())!);
    }

    /// <summary>The first signal lets the program end in good order. A second one ends it even if no frame comes to an end any more.</summary>
    private static PosixSignalRegistration EndOn(PosixSignal signal, FrameLoop loop)
    {
        var isFirst = true;
        return PosixSignalRegistration.Create(signal, context =>
        {
            (context.Cancel, isFirst) = (isFirst, false);
            loop.Post(Program.GameQuit);
        });
    }

    private static void Equip(Program program, GameHost host, Mixer mixer)
    {
        host.Connect();
        program.Desktop = host.Desktop;
        program.Input.Cursor = new WindowCursor(host.Window);
        program.Input.Motors = host.Window.Rumble;
        program.Screen.SafeAreaSource = () => host.Window.SafeArea;
        program.Display = new WindowDisplay(host);
        program.AddSound(mixer);
        host.MayClose = program.Closing.MayClose;
        (program.Link.Server, program.Link.LocalPort) = (ArcanServer.Server, DuelLink.StandardPort);
    }
}
