using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Pages;
using Corvane3.Puzzles;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Sandbox;

namespace Corvane3.Tests.Client;

public sealed class PuzzleScreenTests
{
    private const string First = "Puzzle/01 The First Blow";

    private static IEnumerable<Puzzle> Shipped => PuzzleCatalog.GetGroups().SelectMany(PuzzleCatalog.GetPuzzles);

    /// <summary>The table answers some prompts by itself; with the default settings it must leave the player every step of a solution.</summary>
    [Fact]
    public void Every_puzzle_is_solved_on_the_table_and_gets_its_mark()
    {
        using var game = new LinkedGame();
        foreach (var puzzle in Shipped)
        {
            Play(game, puzzle.Path, File.ReadLines(game.Folder.PathOf(puzzle.Path + ".lua")).Where(line => line.StartsWith("-- >")).Select(line => line[4..]));
            Assert.True(puzzle.IsCleared, puzzle.name);
        }
        Assert.Null(game.Program.kelcore.Puzzles.Next);
        var row = game.Program.puzzle.GetUI<PuzzleSelectorUI>()!.superScrollView;
        Assert.True(row.GetItemByIndex(row.selected)!.GetElement("TextClear")!.Active);
    }

    /// <summary>The engine's own messages are what these words are made from.</summary>
    [Fact]
    public void A_player_is_told_of_a_lost_target_and_of_a_fallen_monster()
    {
        using var game = new LinkedGame();
        game.Folder.Write("Puzzle/Told.lua", """
            Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
            Debug.SetPlayerInfo(0, 8000, 0, 0)
            Debug.SetPlayerInfo(1, 8000, 0, 0)
            for _, code in ipairs({26412047, 14087893, 215020}) do Debug.AddCard(code, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) end
            Debug.AddCard(43096270, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK)
            Debug.AddCard(201240, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK)
            Debug.AddCard(201340, 1, 1, LOCATION_MZONE, 1, POS_FACEUP_ATTACK)
            Debug.ReloadFieldEnd()
            aux.BeginPuzzle()
            """);
        var told = new List<string>();
        DataFolder.Current.Notices.Shown += (text, _) => told.Add(text);
        game.Program.kelcore.SessionStarted += session => session.Dispatcher.MessageApplied += (message, _) =>
        {
            if (message.Id is GameMessage.SelectChain or GameMessage.SelectEffectYn) told.Add(session.State.ES_hint);
        };
        Play(game, "Puzzle/Told",
        [
            "activate Trouble at the Ford", "choose Ditch Leviathan", "chain Sent Home by Lantern", "choose Ditch Leviathan",
            "attack with Moorwatch Ditcher at The King", "no", "end turn",
        ]);
        Assert.Contains("“Trouble at the Ford” does nothing: its target is gone.", told);
        Assert.Contains("Your “Moorwatch Ditcher” was destroyed", told);
    }

    [Fact]
    public void A_lost_puzzle_is_entered_but_not_cleared_and_its_list_returns_to_the_portal()
    {
        using var game = new LinkedGame();
        Nav.ToPuzzles();
        game.UntilOutside();
        Play(game, First, ["end turn"]);
        Assert.Equal((true, false, First), (Config.Get(Puzzle.Entered(First)), Config.Get(Puzzle.Cleared(First)), Config.Get(GameOptions.LastPlayPuzzle)));
        game.Program.puzzle.OnReturn();
        Assert.Same(game.Program.puzzlePortal, game.Program.currentServant);
    }

    [Fact]
    public void A_puzzle_that_its_author_has_broken_meanwhile_leaves_the_result_of_the_last_try()
    {
        using var game = new LinkedGame();
        game.Program.kelcore.Puzzles.Start(First);
        var (duel, session) = (game.Program.kelcore, game.Program.kelcore.Session);
        game.Until(() => session.IsPromptOpen);
        session.SendReturn(BitConverter.GetBytes((int)IdleCommand.EndTurn));
        game.Until(() => duel.GetUI<KelCoreUI>()!.Result.Node.ActiveInTree);
        game.Folder.Write(First + ".lua", "Debug.(");
        duel.GetUI<KelCoreUI>()!.OnPlayAgain();
        game.Until(() => game.Popup is not null);
        Assert.True(duel.GetUI<KelCoreUI>()!.Result.Node.Active);
    }

    [Fact]
    public void The_author_of_a_puzzle_is_told_of_a_hidden_ending()
    {
        using var game = new LinkedGame();
        game.Folder.Write("Puzzle/Our Club/Chalk.lua.txt", "");
        Nav.ToPuzzles();
        game.UntilOutside();
        var portal = game.Program.puzzlePortal.GetUI<PuzzlePortalUI>()!;
        portal.Node.GetInChildren<PuzzleButton>().Single(button => button.GetButtonText() == "Our Club").OnPressed();
        game.UntilOutside();
        Assert.Contains("“Chalk.lua”", Assert.Single(game.Notices));
    }

    [Fact]
    public void A_list_is_left_without_a_question_about_the_board_in_the_sandbox()
    {
        using var game = new LinkedGame();
        Nav.ToSandbox();
        game.UntilOutside();
        game.Program.puzzle.Board.Rename("Frogs");
        Assert.NotNull(game.Program.puzzle.returnAction);
        Nav.ToMainMenu(); // as for a match that was found
        game.UntilOutside();
        Nav.ToLessons();
        game.UntilOutside();
        game.Press(Key.Escape);
        game.UntilOutside();
        Assert.Same(game.Program.menu, game.Program.currentServant);
    }

    [Fact]
    public void A_board_that_cannot_be_saved_is_not_lost_on_the_way_out()
    {
        using var game = new LinkedGame();
        Nav.ToSandbox();
        game.UntilOutside();
        var (screen, hasLeft) = (game.Program.puzzle, false);
        screen.Board.Rename("Frogs");
        Directory.CreateDirectory(game.Folder.PathOf(SandboxScenario.PathForFile("frogs")));
        screen.AskToSave(() => hasLeft = true);
        game.Until(() => game.Popup is UI.Popup.PopupSelection);
        ((UI.Popup.PopupSelection)game.Popup!).chosenAction!(0);
        Assert.Contains("Could not save", Assert.Single(game.Notices));
        Assert.Equal((false, "Frogs", true), (hasLeft, screen.Board.scenario.name, screen.Board.IsDirty));
    }

    [Fact]
    public void A_card_that_is_dragged_while_the_sandbox_is_left_does_not_stick_to_the_pointer()
    {
        using var game = new LinkedGame();
        Nav.ToSandbox();
        game.UntilOutside();
        var page = game.Program.puzzle.GetUI<SandboxReactUI>()!.Node;
        page.GetInChildren<TextInput>().First(field => field.Node.Name.Contains("search")).SetText("frog");
        game.Until(() => Hit() is not null);
        for (var frame = 0; frame < 30; frame++) game.Step(); // until it has its place
        game.User.MovePointer(Hit()!.ToScreen(Hit()!.Area.Center)!.Value);
        game.Step();
        var pictures = Pictures();
        game.User.SetMouse(MouseButton.Left, true);
        game.Until(() => Pictures() > pictures);
        game.Press(Key.Escape);
        game.UntilOutside();
        game.User.SetMouse(MouseButton.Left, false);
        game.Step();
        Nav.ToSandbox();
        game.UntilOutside();
        game.Until(() => Pictures() == pictures);

        RectTransform? Hit() => page.GetInChildren<PageControl>().FirstOrDefault(part => part.Node.Name == "box hit")?.Node.Rect;

        int Pictures() => page.GetInChildren<PagePicture>().Count();
    }

    [Fact]
    public void Keys_go_on_from_the_group_that_was_opened()
    {
        using var game = new LinkedGame();
        game.Press(Key.Down);
        Nav.ToPuzzles();
        game.UntilOutside();
        var last = game.Program.puzzlePortal.servantUI!.Node.GetInChildren<PuzzleButton>().Last();
        last.Selectable!.Select();
        game.Press(Key.Enter);
        game.UntilOutside();
        Assert.Same(game.Program.puzzle, game.Program.currentServant);
        game.Press(Key.Escape);
        game.UntilOutside();
        Assert.Same(last.Node, game.Program.Tree.Events.Focus.Selected);
    }

    [Fact]
    public void A_solution_below_a_long_task_comes_into_sight()
    {
        using var game = new LinkedGame();
        var lines = string.Concat(Enumerable.Repeat("A line\n", 40));
        game.Folder.Write("Puzzle/Long/Long.lua", $"--[[message\n{lines}]]\n--[[\nSolution:\n{lines}]]\n");
        game.Program.puzzle.OpenPuzzle("Puzzle/Long/Long");
        game.UntilOutside();
        var view = game.Program.puzzle.GetUI<PuzzleSelectorUI>()!;
        view.OnShowSolution();
        Assert.InRange(view.Manager!.GetElement<ScrollArea>("Overview")!.VerticalPosition, 0.2f, 0.8f); // neither the beginning of the task nor the end
    }

    [Fact]
    public void The_command_line_starts_a_puzzle_and_leaving_its_list_quits()
    {
        using var game = new StartedGame { Arguments = ["-s", "01 The First Blow"] };
        game.Start();
        Assert.True(game.Program.kelcore.showing && KelCore.inPuzzle && Program.exitOnReturn);
        game.Program.kelcore.OnExit();
        game.LeaveToQuit(game.Program.puzzle);
    }

    [Fact]
    public void Every_line_of_the_shipped_puzzles_has_its_Chinese()
    {
        using var game = new LinkedGame();
        Config.Set(Language.ConfigName, "zh-CN");
        InterString.Initialize();
        var lines = Shipped.SelectMany(puzzle => (string[])[.. puzzle.description, .. puzzle.solution]);
        Assert.Equal([], lines.Where(line => Loc.Text(line) == line));
        Assert.Equal([], Shipped.Where(puzzle => puzzle.Title == puzzle.name).Select(puzzle => puzzle.name));
    }

    /// <summary>The zone that the table would take, where it asks because of a link monster's arrows.</summary>
    private static byte[] Middle(DuelSession session)
    {
        var prompt = session.Current.Package.Read<SelectPlace>();
        return AutoPlace.TryBuildResponse(AutoPlace.LegalZones(session.Setup.LocalZones(prompt.Player, ~prompt.Blocked)), 1, session.State)!;
    }

    private static void Play(LinkedGame game, string puzzle, IEnumerable<string> steps)
    {
        var player = new ScriptedPlayer(code => CardsManager.Get(code).Name ?? "", _ => 0);
        foreach (var step in steps) player.Enqueue(step);
        Assert.True(game.Program.puzzle.StartPuzzle(puzzle));
        var session = game.Program.kelcore.Session;
        var (prompts, answer) = (new Queue<Package>(), Array.Empty<byte>());
        session.Dispatcher.MessageArrived += prompts.Enqueue;
        game.Until(() =>
        {
            while (prompts.TryDequeue(out var message)) // the script also has words for prompts that the table answers by itself
                if (message.Id.IsPrompt()) answer = player.AnswerTo([(byte)message.Id, .. message.Body]).ToArray();
            game.Program.TimeScale = 10;
            if (session.IsPromptOpen) session.SendReturn(session.currentMessage == GameMessage.SelectPlace ? Middle(session) : answer);
            return session.State.duelEnded;
        });
        game.Program.kelcore.OnExit();
        game.UntilOutside();
    }
}
