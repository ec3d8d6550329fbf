using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    private Task<bool> lastReload = Task.FromResult(true);
    private int openReloads;

    /// <summary>Reads all card data anew behind the loading cover. The callback runs on a worker, when the new data are there.</summary>
    public void InitializeForDataChange(Action? callback = null) => InitializeForDataChangeAsync(callback).Forget();

    /// <summary>False when it failed, which the player has been told; the data from before stay. Reloads run one after another.</summary>
    public Task<bool> InitializeForDataChangeAsync(Action? callback = null)
    {
        openReloads++;
        ui_.ShowLoading();
        return lastReload = ReloadAfter(lastReload, callback);
    }

    /// <summary>Changes files of the data folder on a worker while the archives are closed, then reloads. Waits until a room or duel has been left.</summary>
    public async Task ChangeDataFilesAsync(Action change)
    {
        await Frame.Until(() => !kelcore.showing && !room.showing && openReloads == 0);
        openReloads++; // keeps other changes out
        ui_.ShowLoading();
        FileManager.Dispose();
        try
        {
            await Task.Run(change);
        }
        finally
        {
            openReloads--;
            await InitializeForDataChangeAsync();
        }
    }

    /// <summary>Drops the drawn card faces, on the script pages too.</summary>
    public void RedrawCards()
    {
        CardImageLoader.ClearCache();
        ScriptPictures.ReloadCards();
        SystemEvent.CallVideoCardConfigChangeEvent();
    }

    private async Task<bool> ReloadAfter(Task<bool> earlier, Action? callback)
    {
        try
        {
            await earlier;
            if (!await DataFolder.Current.GameData.LoadAsync()) throw new InvalidDataException("the cards cannot be read");
            RedrawCards();
            setting?.GetUI<SettingServantUI>()?.RefreshExpansions();
            if (callback is not null) await Task.Run(callback);
            return true;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error("Card data could not be loaded anew", failure);
            Notify.Problem(Loc.Text("The card data couldn't be loaded again: [?]", failure.Message));
            return false;
        }
        finally
        {
            if (--openReloads == 0) ui_.HideLoading();
        }
    }

    private void InstallHotReload()
    {
        var watcher = DataFolder.Current.GameData.HotReload;
        watcher.Reload = () => InitializeForDataChangeAsync();
        watcher.IsDuelShowing = () => kelcore.showing;
        watcher.Reloaded += RefreshPages;
        watcher.Reloaded += () => ExpansionMistakes.WarnAsync().Forget();
        watcher.Install();
    }

    /// <summary>Refreshes all pages, hidden ones too. One that fails does not stop the others.</summary>
    private void RefreshPages()
    {
        foreach (var page in ui_.Node.GetInChildren<ReactServantUI>(inactive: true)) Do($"{page.GetType().Name} cannot be refreshed", page.BumpData);
    }
}
