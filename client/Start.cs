using System.Runtime.InteropServices;
using Corvane3.Engine;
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
internal static class Start
{
    private static int Main(string[] args)
    {
        args = CommandLine.Split(args);
        using StringWriter output = new(), errors = new();
        if (CommandLine.Answer(args, output, errors) is { } exitCode)
        {
            ParentConsole.Print(output, errors);
            return exitCode;
        }
        try
        {
            Run(args, StartOptions.Read(args));
            return 0;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            var text = $"The game cannot run, since its data have no place: {failure.Message}";
            Log.Error(text);
            Show(text, args);
            return 1;
        }
        catch (InvalidOperationException failure)
        {
            Log.Error("The game cannot run", failure); // no display, say
            Show($"The game cannot run: {failure.Message}", args);
            return 1;
        }
    }

    /// <summary>Shows an error in a box, for players who never see the log. Not on a virtual display, where nobody could close it.</summary>
    private static void Show(string text, string[] args)
    {
        if (!args.Contains("--picture")) SystemMessage.Show("Glyphmoor", text);
    }

    private static void Run(string[] args, StartOptions options)
    {
        ProcessMemory.KeepSmall();
        Directory.CreateDirectory(options.DataFolder);
        Environment.CurrentDirectory = options.DataFolder;
        GameStart.ReadOptions();
        var preloading = Task.Run(StartupPreloader.Begin); // while the window opens

        using var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop);
        tree.SetLayout(PropertyOverrider.NeedMobileLayout(), DeviceInfo.OnMobile);
        using var host = new GameHost(tree, "Glyphmoor", StoredWindow.Read());
        using var sound = new SoundOutput(loop, new SdlSoundDevice());
        host.Window.KeepAwake(true);
        DisplayRate.RequestMax(host.Window, loop);
        DisplaySettings.ChooseFirstValues(host.DrawsInSoftware, loop.FrameRate);
        loop.FrameRate = DisplaySettings.FrameRate;
        if (options.Picture is { } file) _ = new ScreenshotWriter(host, file);
        if (options.Frames is { } frames) loop.On(FramePhase.Destruction, () => { if (--frames <= 0) loop.Stop(); });

        var headStart = preloading.GetAwaiter().GetResult();
        using (loop.Enter())
        {
            Program.Main = new GameStart(tree, host.Input, headStart.Views) { Arguments = args, Data = headStart.Data }.Begin();
            Equip(Program.Main, host, sound.Mixer);
        }
        using var terminated = EndOn(PosixSignal.SIGTERM, loop);
        using var interrupted = EndOn(PosixSignal.SIGINT, loop);
        using var hungUp = EndOn(PosixSignal.SIGHUP, loop); // the end of some desktop sessions
        loop.Run();
        tree.Quit();
        Program.Main.Quit();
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
        program.Desktop = host.Desktop;
        program.Input.Cursor = new WindowCursor(host.Window);
        program.Input.Motors = host.Window.Rumble;
        program.Screen.SafeAreaSource = () => host.Window.SafeArea;
        program.Display = new WindowDisplay(host);
        program.AddSound(mixer);
        host.MayClose = program.Unsaved.MayClose;
        (program.Link.Server, program.Link.LocalPort) = (ArcanServer.Server, DuelLink.StandardPort);
    }
}
