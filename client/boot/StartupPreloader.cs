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

    public StartupPreloader()
    {
        Options = Task.Run(GameStart.ReadOptions);
        Views = Task.Run(() => new ViewLibrary(new ClassRegistry(typeof(Program).Assembly)));
        IsInstalled = Task.Run(HasAllFiles);
        Data = Task.Run(async () => await IsInstalled && await DataFolder.Current.GameData.LoadAsync());
        Task.Run(ReadFirstViews).Forget(nameof(ReadFirstViews));
        Task.Run(WarmPages).Forget(nameof(WarmPages));
        Task.Run(OpenAnyDatabase).Forget(nameof(OpenAnyDatabase));
    }

    /// <summary>The player's options and the texts; all that follows needs them.</summary>
    public Task Options { get; }

    public Task<ViewLibrary> Views { get; }

    /// <inheritdoc cref="GameStart.IsInstalled"/>
    public Task<bool> IsInstalled { get; }

    /// <summary>The game data. False also when some must be installed first.</summary>
    public Task<bool> Data { get; }

    private async Task ReadFirstViews()
    {
        var views = await Views;
        foreach (var address in FirstViews) views.Template(address);
    }

    private async Task<bool> HasAllFiles()
    {
        await Options;
        return new PackagedArchives(DataFolder.Current).Missing.Count == 0 && !AndroidDataSync.IsDue(Program.Version);
    }

    private async Task WarmPages()
    {
        await Options.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing); // whoever needs them tells
        if (Options.IsCompletedSuccessfully) await PageWarmUp.Begin("main-menu");
    }

    /// <summary>The first one takes long, whichever it is.</summary>
    private static void OpenAnyDatabase()
    {
        using var database = new SqliteConnection("Data Source=:memory:");
        database.Open();
    }
}
