using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    /// <summary>Takes the place of quitting, for tools that press every button.</summary>
    public Action? QuitHandler { get; set; }

    public ClosingQuestion Closing => field ??= new ClosingQuestion(this);

    public UnsavedWork Unsaved => field ??= new UnsavedWork(this);

    /// <summary>Asks the program to end; the frame that runs is the last one.</summary>
    public static void GameQuit()
    {
        Do("Unsaved work cannot be kept", instance.Unsaved.Keep);
        (instance.QuitHandler ?? instance.Tree.Loop.Stop)();
    }

    /// <summary>Stores and closes all that outlives a frame. Whatever fails here keeps nothing else from being done.</summary>
    public void Quit()
    {
        isRunning = false;
        Do("The replay of the duel cannot be saved", KeepReplay);
        Do("The duel connection cannot be closed", () => link?.Dispose());
        Do("The platform client cannot be closed", () => quillnet?.Dispose());
        Do("The window's state cannot be kept", () => StoredWindow.Keep(Display));
        Do("The options cannot be saved", () => DataFolder.Current.Config.Save(isLast: true));
        Do("The watch over the expansions cannot be ended", DataFolder.Current.GameData.HotReload.Dispose);
        Do("The data archives cannot be closed", FileManager.Dispose);
    }

    /// <summary>The duel on the table ends with the program, and so has no result that would save its replay. There may be no table yet.</summary>
    private void KeepReplay()
    {
        if (kelcore is { showing: true } && kelcore.GetUI<KelCoreUI>() is { IsRecorded: true } table) table.ShowSaveReplay();
    }

    private static void Do(string failureText, Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Log.Error(failureText, failure);
        }
    }
}
