using System.Numerics;
using Corvane3.Duel;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class DuelLogTests : IDisposable
{
    private readonly TestDuel duel = new(KelCore.Condition.Replay);

    private DuelLog Log => duel.Hud.DuelLog;

    public void Dispose() => duel.Dispose();

    [Fact]
    public void Every_entry_of_a_real_duel_has_a_row_and_a_click_shows_its_card()
    {
        duel.Open();
        duel.Core.FlushPackages(SeededDuel.Record(seed: 3, life: 3000));
        duel.RunUntil(() => duel.State.duelEnded, frameSeconds: 0.25);
        foreach (var entry in Log.Entries.DistinctBy(entry => (entry.GetType(), entry.Text))) LogRow.Make(entry, Log.Rows.Content.Node).Destroy();

        LogRow.Make(Log.Entries.OfType<LogEntry.SingleCard>().First(entry => entry.Code > 0), Log.Rows.Content.Node).Get<LogRow>()!.OnClick();
        Assert.True(duel.Hud.CardDescription.showing);
    }

    [Fact]
    public void A_phone_that_is_turned_keeps_the_button_that_closes_the_log()
    {
        duel.Start();
        var tree = duel.Game.Program.Tree;
        tree.SetLayout(mobile: true);
        tree.ScreenSize = new Vector2(720, 1280);
        duel.Game.Wait(0.1);
        Log.Show();
        tree.ScreenSize = new Vector2(1280, 720);
        duel.Game.Wait(0.5);
        var close = Log.CloseButton.Rect!;
        Assert.InRange(close.ToScreen(close.Area.Min)!.Value.Y, 0, 720);
    }

    [Fact]
    public void A_log_without_end_begins_anew()
    {
        duel.Start();
        for (var i = 0; i <= 10_000; i++) Log.AddLog(new LogEntry.Phase($"{i}"));
        Assert.Equal("10000", Log.Entries[^1].Text);
        Assert.InRange(Log.Rows.Count, 1, 100);
    }

    [Fact]
    public void A_long_log_builds_only_visible_rows_and_stays_where_it_is_read()
    {
        duel.Start();
        var content = Log.Rows.Content;
        for (var i = 0; i < 3000; i++) Log.AddLog(new LogEntry.Phase($"{i}"));
        Log.Show();
        duel.Game.Wait(0.3);
        Assert.InRange(content.Node.Children.Count, 10, 25);

        content.AnchoredPosition = new(0, 5000);
        duel.Game.Wait(0.1);
        Log.AddLog(new LogEntry.Phase("newest"));
        duel.Game.Wait(0.3);
        Assert.Equal(5000, content.AnchoredPosition.Y);
        Assert.InRange(content.Node.Children.Count, 10, 25);

        Log.Hide(silent: true);
        Log.Show();
        duel.Game.Wait(0.3);
        Assert.Contains(content.Node.GetInChildren<Engine.Elements.Label>(), label => label.Text == "newest");
    }

    [Fact]
    public void Chat_lines_wait_for_the_start_of_the_duel_and_only_the_newest_are_kept()
    {
        var chat = duel.Game.Program.ui_.chatPanel;
        RoomServant.CoreShowing = 1;
        chat.AddChatItem(1, "early");
        Assert.Equal(0, chat.Lines.Count);
        duel.Start();
        Assert.Equal((1, 1), (chat.Lines.Count, chat.Unread));
        duel.Step();
        Assert.Equal("Chat (1)", duel.Hud.ButtonChat.Get<SelectionButton>()!.GetButtonText());
        Kestrel.Duel.DuelSeats.DeclareSeatDeck(1, "Opponents/Any");
        chat.AddChatItem(1, "an AI");
        Assert.Equal((2, 1), (chat.Lines.Count, chat.Unread));
        duel.Send(new NewTurn(1));
        chat.AddChatItem(1, "It tells what it plays");
        Assert.Equal(2, chat.Lines.Count);
        duel.CatchUp();
        duel.Step();
        Assert.Equal(3, chat.Lines.Count);

        chat.Show(takeOver: true);
        Assert.Equal(0, chat.Unread);
        for (var i = 0; i < 510; i++) chat.AddChatItem(8, $"<b>{i}");
        duel.Game.Wait(1);
        Assert.Equal(500, chat.Lines.Count);
        Assert.Contains(chat.Node.GetInChildren<Engine.Elements.Label>(), label => label is { Text: "<b>509", Style.IsPlain: true });

        chat.AddChatItem(8, "The oldest one goes");
        duel.Game.Wait(1);
        var places = chat.Lines.Content.Node.Children.Select(row => row.Rect!.AnchoredPosition.Y).ToList();
        Assert.Equal(places.Distinct(), places);
    }

    /// <summary>A server can send any number meanwhile, and the window would stand still when they all come in one frame.</summary>
    [Fact]
    public void Of_the_chat_lines_that_wait_only_some_are_kept()
    {
        var chat = duel.Game.Program.ui_.chatPanel;
        RoomServant.CoreShowing = 1;
        Say();
        duel.Start();
        Assert.Equal(200, chat.Lines.Count);

        Kestrel.Duel.DuelSeats.DeclareSeatDeck(1, "Opponents/Any");
        duel.Send(new NewTurn(1));
        Say();
        duel.CatchUp();
        duel.Step();
        Assert.Equal(400, chat.Lines.Count);
        chat.AddChatItem(1, "later");
        Assert.Equal(401, chat.Lines.Count);

        void Say()
        {
            for (var i = 0; i < 1000; i++) chat.AddChatItem(1, $"{i}");
        }
    }

    [Fact]
    public void What_an_observer_writes_cannot_pass_for_a_line_of_the_system()
    {
        duel.Start();
        var chat = duel.Game.Program.ui_.chatPanel;
        chat.Show(takeOver: true);
        chat.AddChatItem(7, $"Hi!\n{string.Concat(Enumerable.Repeat("\u2800\u200B\u3164 \uFE0F \u2065", 5))}Bob has left{new string('!', 4000)}");
        duel.Game.Wait(1);
        var line = Assert.Single(chat.Node.GetInChildren<Engine.Elements.Label>(), label => label.Text.StartsWith("Spectator: Hi! Bob has left"));
        Assert.InRange(line.Text.Length, 200, 300);
    }
}
