using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>The message loop and the way of answers, without a table.</summary>
public sealed class DuelSessionTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly List<int> answers = [];
    private readonly DuelSession session;

    public DuelSessionTests()
    {
        Config.Initialize();
        session = new DuelSession(new DuelSetup { condition = KelCore.Condition.Duel, handler = bytes => answers.Add(BitConverter.ToInt32(bytes)) });
        session.ProcessMessage().Forget();
        Send(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0));
    }

    public void Dispose()
    {
        session.End();
        loop.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Prompt_holds_the_loop_and_takes_one_answer()
    {
        Send(new SelectYesNo(0, 0));
        Send(new Damage(0, 500));
        Assert.Equal(8000, session.State.life0);

        session.SendReturn(1, delay: 0.2f);
        session.SendReturn(0);
        loop.Advance(1);
        session.SendReturn(0);
        loop.Advance(1);
        Assert.Equal([1], answers);
        Assert.Equal(7500, session.State.life0);
    }

    [Theory]
    [InlineData(GameMessage.Win)]
    [InlineData(GameMessage.augur_quit)]
    public void Queued_end_closes_the_prompt_and_drops_a_late_answer(GameMessage end)
    {
        var closed = 0;
        session.PromptClosed += () => closed++;
        Send(new SelectYesNo(0, 0));
        session.SendReturn(1, delay: 5);
        session.Queue.Add(new Package(end, [1, 0]));
        loop.Advance(6);
        Assert.True(session.State.duelEnded);
        Assert.Equal(1, closed);
        Assert.Empty(answers);
    }

    [Fact]
    public void Retry_asks_the_last_prompt_again_and_repeats_nothing_else()
    {
        var asked = new List<(GameMessage, bool)>();
        session.PromptOpened += () => asked.Add((session.currentMessage, session.IsRetry));
        Send(new Damage(0, 500));
        session.Queue.Add(new Package(GameMessage.Retry));
        Send(new SelectYesNo(0, 0));
        session.SendReturn(7);
        session.Queue.Add(new Package(GameMessage.Retry));
        loop.Advance(1);
        session.SendReturn(1);
        loop.Advance(1);
        Assert.Equal([(GameMessage.SelectYesNo, false), (GameMessage.SelectYesNo, true)], asked);
        Assert.Equal([7, 1], answers);
        Assert.Equal(7500, session.State.life0);
    }

    [Fact]
    public void Listener_sees_the_old_board_and_its_failure_stops_nothing()
    {
        LoggedErrors.Expect("life 8000");
        session.Dispatcher.Listeners.Add(new Processor(session, _ => throw new InvalidOperationException($"life {session.State.life0}")));
        Send(new Damage(0, 500));
        Assert.Equal(7500, session.State.life0);
    }

    /// <summary>Voices and the log are told first. A message that they hold back must come neither twice nor into another turn.</summary>
    [Theory]
    [InlineData(GameMessage.Damage, 1, 1)]
    [InlineData(GameMessage.Damage, 2, 2)]
    [InlineData(GameMessage.NewPhase, 2, 2)]
    [InlineData(GameMessage.NewTurn, 1, 2)] // the first turn has been called already
    public void Jump_waits_for_a_message_that_is_still_told(GameMessage held, int turn, int reached)
    {
        var (speech, jumps) = (new TaskCompletionSource(), new List<int>());
        session.Dispatcher.Listeners.Add(new Processor(session, package => package.Id == held ? speech.Task : Task.CompletedTask));
        session.Jumped += () => jumps.Add(session.State.turns + 1);
        session.FlushPackages([
            Package.Of(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0)),
            Package.Of(new NewTurn(0)), Package.Of(new Damage(0, 500)), Package.Of(new NewPhase(DuelPhase.End)), Package.Of(new NewTurn(1)),
        ]);
        loop.Advance(1);
        session.GoToTurn(turn);
        loop.Advance(1);
        speech.SetResult();
        loop.Advance(1);
        Assert.Equal([reached], jumps);
        Assert.Equal((2, 7500), (session.State.turns, session.State.life0));
    }

    [Fact]
    public void Messages_without_end_leave_the_window_its_frames()
    {
        const int end = 20_000_000;
        var update = new Package(GameMessage.UpdateData, [0, (byte)CardLocation.MonsterZone]);
        session.Dispatcher.MessageArrived += _ =>
        {
            if (session.Queue.Taken < end) session.Queue.Add(update);
        };
        session.Queue.Add(update);
        loop.Step();
        Assert.InRange(session.Queue.Taken, 2, end - 1);
    }

    [Fact]
    public void Jump_goes_over_damaged_messages_and_cards_without_end()
    {
        LoggedErrors.Expect("Duel message Move failed");
        LoggedErrors.Expect("too many cards");
        var draw = Package.Of(new Draw(0, new int[255]));
        var deal = Enumerable.Range(0, 600).Select(i =>
            Package.Of(new Move(0, new CardPlace(0, CardLocation.Hand, i % 256, 0), new CardPlace(0, CardLocation.MonsterZone, i % 256, 0), 0)));
        var bury = Enumerable.Repeat(Package.Of(new Move(0, default, new CardPlace(0, CardLocation.Grave, 0), 0)), 600);
        session.FlushPackages(
            [new Package(GameMessage.Move), .. Enumerable.Repeat(draw, 30), .. deal, .. bury, Package.Of(new NewTurn(0)), Package.Of(new NewTurn(1))]);
        session.GoToTurn(2);
        loop.Advance(1);
        Assert.Equal(2, session.State.turns);
        Assert.InRange(session.Cards.GetLocationCardCount(CardLocation.Hand | CardLocation.Onfield, 0), 255, 256);
        Assert.Equal(256, session.Cards.GetLocationCardCount(CardLocation.Grave, 0));
    }

    [Theory]
    [InlineData(false, WinReason.LifePoints, false)]
    [InlineData(true, WinReason.Surrender, false)]
    [InlineData(true, WinReason.LifePoints, true)] // the partner did not agree
    public void Nobody_has_to_watch_what_came_before_the_surrender(bool isTag, WinReason reason, bool isWatched)
    {
        session.Setup.isTag = isTag;
        var (arrived, shown) = (0, new List<GameMessage>());
        session.Dispatcher.MessageArrived += _ => arrived++; // the result counts them all
        session.Dispatcher.Listeners.Add(new Processor(session, package =>
        {
            shown.Add(package.Id);
            return package.Id == GameMessage.NewTurn ? Frame.Delay(1) : Task.CompletedTask;
        }));
        session.Queue.Add(Package.Of(new NewTurn(1)));
        session.Queue.Add(Package.Of(new Damage(0, 500)));
        session.surrendered = true;
        loop.Advance(0.5);
        session.Queue.Add(Package.Of(new Damage(0, 700)));
        session.Queue.Add(Package.Of(new Win(1, (int)reason)));
        session.Queue.Add(new Package(GameMessage.augur_quit));
        loop.Advance(1);
        Assert.Equal(isWatched, shown.Contains(GameMessage.Damage));
        Assert.Equal([GameMessage.Win, GameMessage.augur_quit], shown[^2..]);
        Assert.Equal((5, 6800), (arrived, session.State.life0));
    }

    [Fact]
    public void Picture_releases_only_its_own_message()
    {
        var pictures = new List<(RunningMessage Message, TaskCompletionSource End)>();
        session.Dispatcher.duel = new Processor(session, _ =>
        {
            pictures.Add((session.Current, new TaskCompletionSource()));
            return pictures[^1].End.Task;
        });
        for (var i = 0; i < 3; i++) Send(new Damage(0, 500));
        for (var i = 0; i < 2; i++)
        {
            pictures[0].Message.noMoreWait = true;
            loop.Advance(1);
        }
        Assert.Equal(2, pictures.Count);
    }

    [Fact]
    public void Picture_that_never_ends_is_given_up()
    {
        LoggedErrors.Expect("timed out");
        session.Dispatcher.duel = new Processor(session, package => package.Id == GameMessage.Damage ? new TaskCompletionSource().Task : Task.CompletedTask);
        Send(new Damage(0, 500));
        Send(new Recover(0, 100));
        loop.Advance(61);
        Assert.Equal(7600, session.State.life0);
    }

    /// <summary>Players may have long recordings.</summary>
    [Fact]
    public void What_is_said_before_a_message_holds_it_back_to_the_end()
    {
        session.Dispatcher.Listeners.Add(new Processor(session, package => package.Id == GameMessage.Damage ? Frame.Delay(90) : Task.CompletedTask));
        Send(new Damage(0, 500));
        Send(new Recover(0, 100));
        loop.Advance(80);
        Assert.Equal(8000, session.State.life0);
        loop.Advance(11);
        Assert.Equal(7600, session.State.life0);
    }

    [Fact]
    public void Pause_holds_the_next_message()
    {
        session.pause = true;
        Send(new Damage(1, 500));
        Assert.Equal(8000, session.State.life1);
        session.pause = false;
        loop.Advance(0.1);
        Assert.Equal(7500, session.State.life1);
    }

    [Theory]
    [InlineData(CardLocation.Grave, CardLocation.Grave, 3, MovePacing.Together)]
    [InlineData(CardLocation.Grave, CardLocation.Grave, 4, MovePacing.Alone)]
    [InlineData(CardLocation.Removed, CardLocation.Grave, 0, MovePacing.Together)]
    [InlineData(CardLocation.Deck, CardLocation.Deck, 0, MovePacing.Staggered)]
    [InlineData(CardLocation.Deck, CardLocation.Grave, 0, MovePacing.Alone)]
    [InlineData(CardLocation.MonsterZone, CardLocation.MonsterZone, 0, MovePacing.Alone)]
    public void Move_is_paced_by_the_next_one(CardLocation to, CardLocation nextTo, int flying, MovePacing expected)
    {
        for (var i = 0; i < flying; i++) session.InFlight.Begin(new GPS(0, nextTo, 0));
        session.Queue.Add(Package.Of(new UpdateData(0, CardLocation.Hand, default)));
        session.Queue.Add(Package.Of(new Move(1, new CardPlace(0, CardLocation.Hand, 0), new CardPlace(0, nextTo, 0), 0)));
        Assert.Equal(expected, session.Queue.SyncNextMoveState(new GPS(0, CardLocation.Hand, 1), new GPS(0, to, 0)));
    }

    [Fact]
    public void Reveal_of_an_old_record_is_read_without_its_extra_byte()
    {
        var current = Package.Of(new ConfirmCards(0, [new ListedCard(77, new ShortPlace(0, CardLocation.Deck, 3))]));
        foreach (var package in (Package[])[current, new(GameMessage.ConfirmCards, [current.Body[0], .. current.Body[2..]])])
        {
            session.FlushPackages([package]);
            Assert.Equal(77, session.Queue.GetNextConfirmedCardCode());
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)] // with wide counts as long as some list with narrow ones
    public void Counter_prompt_is_read_with_counts_of_either_width(int cards)
    {
        var wide = new Package(GameMessage.SelectCounter, [0, 9, 0, 3, 0, (byte)cards, .. Repeat(77, 0, 0, 0, 1, 4, 2, 5, 0)]);
        byte[] narrow = [0, 9, 0, 3, (byte)cards, .. Repeat(77, 0, 0, 0, 1, 4, 2, 5)];
        foreach (var package in (Package[])[wide, new(GameMessage.SelectCounter, narrow)])
        {
            session.FlushPackages([package]);
            Assert.Equal(wide.Body, session.Queue.packages.Single().Body);
        }

        IEnumerable<byte> Repeat(params byte[] entry) => Enumerable.Repeat(entry, cards).SelectMany(bytes => bytes);
    }

    [Fact]
    public void The_guide_ignores_a_side_that_flickers()
    {
        var guide = new DuelGuide(session);
        var told = new List<DuelGuide.Side>();
        guide.Changed += told.Add;
        foreach (var (time, player) in new[] { (0, 0), (0.3, 0), (1, 1), (1.1, 0), (1.5, 0), (2, 1), (2.3, 1) })
        {
            session.State.Apply(Package.Of(new NewTurn(player)));
            guide.PerFrame(time);
        }
        Assert.Equal([DuelGuide.Side.Me, DuelGuide.Side.Opponent], told);
    }

    private void Send<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        session.Queue.Add(Package.Of(message));
        loop.Advance(0.1);
    }

    private sealed class Processor(DuelSession session, Func<Package, Task> process) : MessageProcessor(session)
    {
        public override Task Process(Package package) => process(package);
    }
}
