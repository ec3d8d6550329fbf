using System.Text;
using Corvane3.Media;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;

namespace Corvane3.Tests.Client;

public sealed class SpeechTests
{
    [Theory]
    [InlineData("1|V_1|win|-1|5|6|1", true, "V_1")]
    [InlineData("1|../x|win|-1|5|6|1|more", true, null)]
    [InlineData("2|V_1|win|-1|5|6|1", false, null)]
    [InlineData("1|V_1|win|-1|5|6", false, null)]
    public void A_peers_line_is_checked(string record, bool isValid, string? key)
    {
        Assert.Equal(isValid, DuelLineSync.TryDecode(DuelLineSync.Marker + HiddenText.Hide(Encoding.UTF8.GetBytes(record)), out var line));
        Assert.Equal(isValid ? new RemoteLine(key, "win", -1, 5, 6, true) : default, line);
    }

    [Fact]
    public void A_side_keeps_gaps_and_three_lines_a_turn()
    {
        var pacing = new ChatPacing();
        for (var line = 0; line < 3; line++) pacing.Record(ChatEvent.Activate, 100 + line, now: 10 * line);
        Assert.Equal((false, true), (pacing.Allows(ChatEvent.Answer, 0, 21), pacing.Allows(ChatEvent.Victory, 0, 21)));
        Assert.Equal((false, true), (pacing.Allows(ChatEvent.Activate, 7, 30), pacing.Allows(ChatEvent.Answer, 7, 30)));
        pacing.BeginTurn();
        Assert.Equal((true, false), (pacing.Allows(ChatEvent.Activate, 7, 30), pacing.Allows(ChatEvent.Activate, 100, 30)));
    }

    [Fact]
    public void A_line_that_comes_before_the_start_is_shown_for_its_side_and_not_in_the_chat()
    {
        using var duel = new TestDuel();
        DuelSeats.DeclareSeatDeck(1, CharacterRegistry.ById("tamsin")!.decks[0].path);
        duel.Open();
        duel.Game.Program.room.StocMessage_Chat(new(1, DuelLineSync.Encode(new RemoteLine("V0402_28_00_00", "win", -1))));
        duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        var bubble = duel.Hud.FarSpeech.Bubble;
        WaitUntil(() => bubble.Node.Active, duel.Step);
        duel.Game.Wait(2);
        Assert.Equal(("Clean sweep.", 0), (bubble.Line.Text, duel.Game.Program.ui_.chatPanel.Lines.Count));
    }

    [Fact]
    public void Voices_switched_on_in_mid_duel_know_the_life_points()
    {
        using var duel = new TestDuel();
        duel.Start(player: 1);
        duel.Send(new Damage(0, 7000));
        duel.CatchUp();
        Config.SetBool("DuelVoice", true);
        duel.Send(new Damage(0, 1000));
        WaitUntil(() => duel.Hud.FarSpeech.Node.GetInChildren<ChatItemHandler>().Any(), duel.Step);
        Assert.Equal("Oh, no!", duel.Hud.FarSpeech.Node.GetInChildren<ChatItemHandler>().First().Line.Text);
    }

    [Theory]
    [InlineData("V0901_01_00_00", true)]
    [InlineData("V0901_01_00_77", false)]
    [InlineData("V9999_01_00_00", false)]
    [InlineData("../../secret", false)]
    public async Task A_shipped_line_sounds_for_about_a_second_and_others_have_no_clip(string label, bool exists)
    {
        using var duel = new TestDuel();
        var loading = VoiceClips.LoadAsync(label, 0);
        WaitUntil(() => loading.IsCompleted, duel.Step);
        Assert.Equal(exists, await loading is { IsSilent: false, Seconds: > 0.3 and < 1.3 });
    }
}
