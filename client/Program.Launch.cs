using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    /// <summary>The words behind the program's name.</summary>
    public IReadOnlyList<string> Arguments { get; init; } = [];

    public bool WarmsPages { get; init; } = true;

    private bool HasDeepLinkArgs => LaunchArguments.HaveTask(Arguments);

    /// <summary>Goes straight to what the program was started for. Leaving it ends the program, unless it could not even begin.</summary>
    public void ReadParams()
    {
        var given = LaunchArguments.Read(Arguments);
        if (given.Name is { } name) Config.Set("DuelPlayerName0", name);
        if (given.Joins) Config.SetConfigDeck(given.JoinDeck ?? "", needCheck: false);
        else if (given.Task == LaunchTask.EditDeck) Config.SetConfigDeck(given.Deck!, needCheck: false);
        if (given.Name is not null || given.Joins) Config.Save();
        if (ScreenFor(given.Task) is not { } screen) return;
        leavesOnReturn = true; // screens ask for it while they open
        leavesOnReturn = screen.Launch(given);
    }

    private Servant? ScreenFor(LaunchTask task) => task switch
    {
        LaunchTask.Join => online,
        LaunchTask.EditDeck => deckEditor,
        LaunchTask.PlayReplay => replay,
        LaunchTask.StartPuzzle => puzzle,
        _ => null,
    };
}
