using Corvane3.Data;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.Pages;
using Kestrel.Services;
using Microsoft.Data.Sqlite;

namespace Corvane3.Client;

/// <summary>What takes long at the start and needs no window runs on other threads from the first line on.</summary>
internal sealed class StartupPreloader
{
    private static readonly string[] FirstViews = ["Boot", "UIRoot", "BootCover", "ServantUI/MainMenuReactUI"];

    private StartupPreloader()
    {
    }

    public ViewLibrary Views { get; } = new(new ClassRegistry(typeof(Program).Assembly));

    /// <summary>None as long as data have to be installed first.</summary>
    public Task<bool>? Data { get; private init; }

    public static StartupPreloader Begin()
    {
        PageWarmUp.Begin("main-menu").Forget();
        var isComplete = new PackagedArchives(DataFolder.Current).Missing.Count == 0 && !AndroidDataSync.IsDue(Program.Version);
        var start = new StartupPreloader { Data = isComplete ? Task.Run(DataFolder.Current.GameData.LoadAsync) : null };
        Task.Run(OpenAnyDatabase).Forget();
        Task.Run(BackgroundManager.Prepare).Forget();
        Task.Run(() => Array.ForEach(FirstViews, address => start.Views.Template(address))).Forget();
        return start;
    }

    /// <summary>The first one takes long, whichever it is.</summary>
    private static void OpenAnyDatabase()
    {
        using var database = new SqliteConnection("Data Source=:memory:");
        database.Open();
    }
}
