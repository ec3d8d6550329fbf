using Corvane3.UI;
using Kestrel.Services;
using CommandLine = Corvane3.Client.CommandLine;

namespace Corvane3.Tests.Client;

/// <summary>What the words behind the program's name mean.</summary>
public sealed class LaunchTests
{
    [Theory]
    [InlineData("-n Dorrel -h moor.example -p 7911 -w heather -d Bells -j", "Join Dorrel moor.example 7911 heather Bells")]
    [InlineData("-j -d Bells", "Join - - - - -")] // the deck was named too late
    [InlineData("-d Bells -r Monday", "EditDeck - - - - Bells")]
    [InlineData("-r Monday -s Ford/First", "PlayReplay - - - - Monday")]
    [InlineData("-S Ford/First", "StartPuzzle - - - - Ford/First")]
    [InlineData("-H -p 7911", "None - -p 7911 - -")]
    [InlineData("-n Dorrel -r", "None Dorrel - - - -")]
    [InlineData("", "None - - - - -")]
    public void Words_lead_to_a_task(string words, string expected)
    {
        var read = LaunchArguments.Read(words.Split(' '));
        var what = read.Task switch { LaunchTask.Join => read.JoinDeck, LaunchTask.EditDeck => read.Deck, LaunchTask.PlayReplay =>
            read.Replay, _ => read.Puzzle };
        Assert.Equal(expected, string.Join(' ', read.Task, read.Name ?? "-", read.Host ?? "-", read.Port ?? "-", read.Password ?? "-", what ?? "-"));
    }

    [Theory]
    [InlineData("-N Ann -s First.lua --frames 3 --data -odd", null, "")]
    [InlineData("-d -j", null, "")] // a deck of this name
    [InlineData("--data=/tmp/a=b --picture p.png", null, "")]
    [InlineData("--dekc Boots", 2, "no option --dekc")]
    [InlineData("-x", 2, "no option -x")]
    [InlineData("--data", 2, "--data needs a FOLDER")]
    [InlineData("--data=", 2, "--data needs a FOLDER")] // an unset variable of a script
    [InlineData("--frames ten", 2, "--frames needs a NUMBER")]
    [InlineData("--data x --help", 0, "-p PORT")]
    [InlineData("--version", 0, "Glyphmoor 1")]
    public void Words_that_mean_nothing_are_refused(string words, int? exitCode, string said)
    {
        var text = new StringWriter();
        Assert.Equal(exitCode, CommandLine.Answer(CommandLine.Split(words.Split(' ')), text, text));
        Assert.Contains(said, text.ToString());
    }

    [Theory]
    [InlineData("-J", typeof(OnlineServant))]
    [InlineData("-d Bells", typeof(DeckEditor))]
    [InlineData("-r Monday", typeof(ReplaySelector))]
    [InlineData("-s Ford", typeof(PuzzleSelector))]
    public void Each_task_reaches_its_screen_or_says_why_not(string words, Type screen)
    {
        using var game = new StartedGame { Arguments = words.Split(' ') };
        game.Start();
        if (game.Program.currentServant!.GetType() == screen)
        {
            Assert.True(Program.exitOnReturn);
            return;
        }
        Assert.True(game.Notices.Count == 1 || game.Program.ui_.currentPopupB is not null);
        Assert.Same(game.Program.menu, game.Program.currentServant);
        Assert.False(Program.exitOnReturn); // else nobody could leave the menu any more
    }

    [Theory]
    [InlineData("-j", "Mine", 0)]
    [InlineData("-d Bells.zdk -j", "Bells", 0)]
    [InlineData("-d Belsl -j", "Mine", 1)]
    [InlineData("-j -d Bells", "", 0)]
    [InlineData("-d Bells.zdk", "Bells", 0)]
    [InlineData("-d Belsl", "Mine", 1)]
    public void Only_a_deck_that_exists_takes_the_place_of_the_one_in_use(string words, string inUse, int problems)
    {
        using var game = new StartedGame { Arguments = ["-n", "Dorrel", "-h", "127.0.0.1", "-p", "1", .. words.Split(' ')] };
        foreach (var deck in new[] { "Mine", "Bells" }) game.Folder.Write($"Deck/{deck}.zdk", "#main\n200120");
        Config.SetConfigDeck("Mine", needCheck: false);
        game.Start();
        Assert.Equal((inUse, problems), (Config.GetConfigDeckName(true), game.Notices.Count(notice => notice.Contains("deck"))));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_join_leads_into_the_room_or_to_a_working_menu(bool isHostThere)
    {
        using var host = new LinkedGame(); // its data folder has the cards that the server needs
        var port = FreePort.Find();
        if (isHostThere) host.Link.Server.Start(port, new Server.RoomOptions(), new Server.ServerOptions());
        using var game = new StartedGame { Arguments = ["-n", "Dorrel", "-h", "127.0.0.1", "-p", $"{port}", "-j"] };
        game.Start();
        WaitUntil(() => RoomServant.players[0] is { name: "Dorrel" } || game.Notices.Count > 0, game.Step);
        Assert.Equal((isHostThere, isHostThere), (game.Program.room.showing, Program.exitOnReturn));
        if (!isHostThere) return;
        game.Wait(1);
        Assert.True(DeckInspector.Inspect(game.Program.room, "", "Good Boots"));
        game.Wait(1);
        game.Program.deckEditor.OnReturn();
        Assert.Same(game.Program.room, game.Program.currentServant);
    }
}
