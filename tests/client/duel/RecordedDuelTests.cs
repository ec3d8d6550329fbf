using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class RecordedDuelTests
{
    /// <summary>Long frames keep the tests short.</summary>
    private const double FrameTime = 0.1;

    private static readonly string[] EveryKindOfScene =
    [
        "fusion:3", "synchro:2:far", "xyz:2", "link:2", "ritual:2", "chain:4", "effect:12580477", "effect:63166096", "effect:59438930",
        "field:216100", "attack:89631139", "attack:10000000:far", "win:16",
    ];

    private TestDuel duel = null!;

    [Fact]
    public void Record_runs_to_its_result_at_both_speeds_and_again_after_leaving()
    {
        using var game = duel = new TestDuel(KelCore.Condition.Replay);
        var record = SeededDuel.Record(seed: 3, life: 3000);
        var normal = Play(record);
        AssertResult(record);

        Begin(record);
        duel.RunUntil(() => duel.State.turns == 3, FrameTime);
        duel.Core.OnExit();
        var fast = Play(record, isFast: true);
        AssertResult(record);
        Assert.InRange(fast / normal, 0.4, 0.8);
    }

    [Fact]
    public void Replay_jumps_to_other_turns_also_while_paused()
    {
        using var game = duel = new TestDuel(KelCore.Condition.Replay);
        var record = SeededDuel.Record(seed: 3, life: 3000);
        Begin(record);
        duel.RunUntil(() => duel.State.turns == 2, FrameTime);
        duel.Hud.OnLog(silent: false);
        foreach (var turn in (int[])[5, 4, 1])
        {
            duel.Hud.OnStop();
            WaitUntil(() => duel.Session.Cast.Portrait(0, 0) is not null, duel.Step);
            duel.Session.GoToTurn(turn);
            duel.Game.Wait(3);
            var expected = new DuelState(new DuelSetup());
            foreach (var package in record.TakeWhile(_ => expected.turns < turn)) expected.Apply(package);
            Assert.Equal(Board(expected), Board(duel.State));
            Assert.Equal($"{expected.life0}", duel.Hud.TextPlayer0LP.Text);
            Assert.Equal(turn, duel.Hud.DuelLog.Entries.OfType<LogEntry.Turn>().Count());
            Assert.True(duel.Hud.DuelLog.showing);
        }
        var (told, player) = (duel.Hud.DuelLog.Entries.OfType<LogEntry.Turn>().Single(), duel.Session.Cast.Active(0));
        Assert.NotEqual(player.Plain.Icon, told.Near.Face); // the portrait is there at once when the record starts anew
        duel.Hud.OnPlay();
        foreach (var turn in (int[])[1, 2]) // the second time back from the result
        {
            duel.Session.GoToTurn(turn);
            duel.RunUntil(() => duel.Session.IsIdle, FrameTime);
            AssertResult(record);
        }
    }

    /// <summary>What happens in a quiet phase waits until that is announced.</summary>
    [Fact]
    public void Replay_jumps_away_while_a_phase_is_announced()
    {
        using var game = duel = new TestDuel(KelCore.Condition.Replay);
        var milled = new Move(0, new CardPlace(0, CardLocation.Deck, 0), new CardPlace(0, CardLocation.Grave, 0), 0);
        Package[] turn = [Package.Of(new NewTurn(0)), Package.Of(new NewPhase(DuelPhase.Draw)), Package.Of(milled)];
        Begin([Package.Of(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0)), .. turn, .. turn]);
        duel.RunUntil(() => duel.Session.currentMessage == GameMessage.Move, FrameTime);
        duel.Session.GoToTurn(2);
        duel.RunUntil(() => duel.Session.IsIdle, FrameTime);
        Assert.Equal(2, duel.State.Cards.GCS_GetLocationCards(0, CardLocation.Grave).Count);
    }

    [Fact]
    public void Replay_jumps_away_while_the_result_is_announced()
    {
        using var game = duel = new TestDuel(KelCore.Condition.Replay);
        Begin([Package.Of(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0)), Package.Of(new NewTurn(0)), Package.Of(new Win(0, 1))]);
        duel.RunUntil(() => duel.Session.currentMessage == GameMessage.Win, FrameTime);
        duel.Hud.OnStop();
        duel.Session.GoToTurn(1);
        duel.Game.Wait(10);
        Assert.Equal((false, true), (duel.Hud.Result.Node.Active, duel.Session.Stage.HasMusic));
    }

    [Fact]
    public void Replay_jumps_away_while_a_chain_resolves()
    {
        using var game = duel = new TestDuel(KelCore.Condition.Replay);
        var script = new ShowScript("chain:2");
        Begin([.. script.Setup, .. script.Scene, Package.Of(new NewTurn(1))]);
        duel.RunUntil(() => duel.Session.currentMessage == GameMessage.ChainSolving, FrameTime);
        duel.Session.GoToTurn(duel.State.turns + 1);
        duel.RunUntil(() => duel.Session.IsIdle, FrameTime);
        Assert.Empty(duel.State.Chain);
    }

    /// <param name="broken">Beginnings of view paths. Without its maker a scene gets a stand-in; without its table it throws.</param>
    [Theory]
    [InlineData("makers/ weather/ mates/ pieces/cutin")]
    [InlineData("scenes/")]
    public void Failing_scenes_leave_the_same_board(string broken)
    {
        LoggedErrors.Expect("NoSuchComponent");
        using var views = new TestFolder();
        CopyViewsAndBreak(views, broken.Split(' '));
        using var game = duel = new TestDuel(KelCore.Condition.Replay, views.Data.Root);
        Config.Set(ClientOptions.FieldVfx, true);
        var record = SeededDuel.Record(seed: 5, life: 3000);
        Play(record);
        AssertResult(record);
        foreach (var act in EveryKindOfScene)
        {
            var script = new ShowScript(act);
            record = [.. script.Setup, .. script.Scene, .. act.StartsWith("win", StringComparison.Ordinal) ? [] : new[] { Package.Of(new Win(0, 1)) }];
            Assert.InRange(Play(record), 0, 20);
            AssertResult(record);
            Assert.Equal((act, 0, 0), (act, CameraManager.DuelOverlay2DCount, CameraManager.DuelOverlay3DCount));
        }
        Assert.DoesNotContain(duel.Game.Lines, line => line.Contains("timed out", StringComparison.Ordinal));
    }

    [Fact]
    public void Damaged_records_never_hang()
    {
        LoggedErrors.Allow("");
        using var game = duel = new TestDuel(KelCore.Condition.Replay);
        var record = SeededDuel.Record(seed: 7, life: 2000);
        for (var seed = 0; seed < 6; seed++)
        {
            var random = new Random(seed);
            Play(record.ConvertAll(package => random.Next(8) == 0 ? Damage(package, random) : package), frame: 0.25);
        }
        Assert.DoesNotContain(duel.Game.Lines, line => line.Contains("timed out", StringComparison.Ordinal));
    }

    private static void CopyViewsAndBreak(TestFolder copy, string[] prefixes)
    {
        var root = Content.PathOf("views");
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
        {
            var (path, text) = (Path.GetRelativePath(root, file), File.ReadAllText(file));
            var isView = path.EndsWith(".xml", StringComparison.Ordinal) && !path.EndsWith(".table.xml", StringComparison.Ordinal);
            var isBroken = isView && prefixes.Any(prefix => path.Replace('\\', '/').StartsWith(prefix, StringComparison.Ordinal));
            copy.Write(path, isBroken ? text.Insert(text.LastIndexOf("</", StringComparison.Ordinal), "<NoSuchComponent/>") : text);
        }
    }

    private static Package Damage(Package package, Random random)
    {
        var body = package.Body.ToArray();
        if (body.Length == 0 || random.Next(4) == 0) return new Package((GameMessage)random.Next(256), body);
        if (random.Next(4) == 0) return new Package(package.Id, body.AsSpan(0, random.Next(body.Length)));
        body[random.Next(body.Length)] = (byte)random.Next(256);
        return new Package(package.Id, body);
    }

    private static string Board(DuelState state) =>
        $"{state.duelResult} {state.life0} {state.life1}\n{string.Join('\n', state.Cards.Select(card => $"{card} {card.data.Attack}"))}";

    private void Begin(List<Package> record)
    {
        if (duel.Core.showing) duel.Core.OnExit();
        duel.Open();
        duel.Core.FlushPackages(record);
    }

    /// <summary>Returns the real seconds that it took.</summary>
    private double Play(List<Package> record, bool isFast = false, double frame = FrameTime)
    {
        Begin(record);
        if (isFast) duel.Hud.OnAcc();
        var start = Frame.Clock.RealTime;
        duel.RunUntil(() => duel.Session.IsIdle, frame);
        return Frame.Clock.RealTime - start;
    }

    /// <summary>The board is that of the record applied without a window, and every card on the table lies where it says.</summary>
    private void AssertResult(List<Package> record)
    {
        var expected = new DuelState(new DuelSetup());
        foreach (var package in record) expected.Apply(package);
        Assert.Equal(Board(expected), Board(duel.State));
        Assert.True(duel.Hud.Result.Node.Active);
        duel.Game.Wait(3);
        foreach (var card in duel.State.Cards)
        {
            var view = duel.Session.Table.ViewOf(card);
            Assert.Equal(CardGeometry.ThisLocationShouldHaveModel(card.p), view.model is not null);
            if (card.p.IsOnField) Assert.InRange((view.Position - duel.Session.Table.PositionOf(card.p)).Length(), 0, 0.1);
        }
    }
}
