using Corvane3.UI;
using Kestrel.Services;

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
        if (given.Name is { } name) Config.Set(SeatOptions.OwnName, name);
        if (given is { Joins: true, Deck: not null }) ChooseDeck(given.JoinDeck ?? "");
        if (given.Name is not null || given.Joins) Config.Save();
        if (ScreenFor(given.Task) is not { } screen) return;
        leavesOnReturn = true; // screens ask for it while they open
        leavesOnReturn = screen.Launch(given);
    }

    /// <summary>Makes this the deck in use. No name means no deck; one that does not exist changes nothing.</summary>
    private static void ChooseDeck(string name)
    {
        if (name == "" || DeckKey.Parse(name).Exists) Config.SetConfigDeck(name, needCheck: false);
        else Notify.Warn(Loc.Text("There is no deck “[?]”.", name));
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
