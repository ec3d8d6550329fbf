using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3;

/// <summary>Brings the whole game up in a scene: first the boot screen and the data, then the central object with managers and screens.</summary>
public sealed class GameStart(SceneTree tree, InputCollector input, ViewLibrary views)
{
    private const int AboveAll = 32760;

    public IReadOnlyList<string> Arguments { get; init; } = [];

    /// <summary>Whether all data are installed, so that <see cref="Data"/> can be used. False until somebody has looked.</summary>
    public Task<bool> IsInstalled { get; init; } = Task.FromResult(false);

    /// <summary>Game data that are being read already.</summary>
    public Task<bool>? Data { get; init; }

    /// <summary>Pages come up while the player looks at the menu. Without it, each does when it is first opened.</summary>
    public bool WarmsPages { get; init; } = true;

    /// <summary>Reads the options, before anything can be seen.</summary>
    public static void ReadOptions()
    {
        Directory.CreateDirectory(DataFolder.Current.PathOf(Program.PATH_DATA));
        Config.Initialize();
        Language.Check();
        if (Directory.Exists(DataFolder.Current.PathOf(Program.PATH_LOCALES))) InterString.Initialize(); // else once they are installed
    }

    /// <summary>Makes the central object, which is there at once; all that takes time goes on from frame to frame.</summary>
    public Program Begin()
    {
        var boot = views.Make("Boot", tree.Root).Get<Boot>()!;
        boot.Node.Get<Canvas>()!.Order = AboveAll;
        var program = new Program(tree, input, views) { Arguments = Arguments, BootScreen = boot, WarmsPages = WarmsPages };
        program.AddCameras();
        program.AddScreens();
        Run(program, boot).Forget();
        return program;
    }

    /// <summary>A start that cannot go on says so on the boot screen, which then stays.</summary>
    private async Task Run(Program program, Boot boot)
    {
        try
        {
            var isInstalled = await IsInstalled;
            if (!isInstalled) await boot.PrepareData();
            Config.Set(ClientOptions.Version, Program.Version);
            StarterDecks.Seat(); // the menu's page shows the deck in use as soon as it is there
            Config.Save();
            await program.Initialize(isInstalled ? Data : null);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error("The game cannot start", failure);
            boot.Show(Loc.Text("The game can't start: [?]", failure.Message), 0);
        }
    }
}
