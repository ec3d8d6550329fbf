using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;

namespace Corvane3.Tests.Client;

public sealed class SpeechTests(ShippedData data) : IClassFixture<ShippedData>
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

    [Theory]
    [InlineData("Not so fast. {0}.", "Who Goes There?", "Not so fast. Who Goes There?")]
    [InlineData("{0}! {0}?", "Clear the Line!", "Clear the Line! Clear the Line!?")]
    [InlineData("原来是{0}。", "梯子是谁搬走的？", "原来是梯子是谁搬走的？")]
    [InlineData("{0}... {0}.", "Good Boots", "Good Boots... Good Boots.")]
    [InlineData("{0} sticks out.", "that face-down monster", "That face-down monster sticks out.")]
    public void A_name_fits_into_its_sentence(string line, string name, string expected) =>
        Assert.Equal(expected, CharacterChat.Fill(line, name, null));

    [Fact]
    public void A_line_that_names_a_card_without_end_is_cut() =>
        Assert.InRange(CharacterChat.Fill(string.Concat(Enumerable.Repeat("{0}", 300_000)), new string('x', 3_000), null).Length, 100, 1_000);

    [Theory]
    [InlineData(VoiceController.CardEffectSub.MonsterEffect, "Well said, {0}.")]
    [InlineData(VoiceController.CardEffectSub.PendulumEffect, "Well said, {0}.")]
    [InlineData(VoiceController.CardEffectSub.QuickPlayMagic, "Left pocket: {0}.")]
    public void What_is_said_of_things_is_not_said_of_monsters(VoiceController.CardEffectSub kind, string expected)
    {
        var lines = new VoiceLines([Line("V_07_12_00", "Left pocket: {0}."), Line("V_07_10_00", "Well said, {0}.")]);
        Assert.Equal(expected, lines.Pick(ChatEvent.Activate.ForCard(kind).Events, 0, 0, null, null, 0, 0, new(1)).text);

        static VoiceLine Line(string key, string text) => new(key, [], [], [], [], text);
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
    public void In_Chinese_a_cards_name_stands_out_from_the_line()
    {
        using var duel = new TestDuel();
        Language.SetConfig(Language.SimplifiedChinese);
        InterString.Initialize();
        StartWithTamsinIn(duel, 1);
        duel.Game.Program.room.StocMessage_Chat(new(1, DuelLineSync.Encode(new RemoteLine("V0402_07_12_00", "win", -1, 201080))));
        var line = duel.Hud.FarSpeech.Bubble.Line;
        WaitUntil(() => line.Text == $"烟道里捡的「{CardsManager.Get(201080).Name}」。", duel.Step);
    }

    [Fact]
    public void A_character_has_words_of_its_own_for_its_great_monster()
    {
        const int cinderlingHerald = 2851070;
        using var duel = new TestDuel();
        StartWithTamsinIn(duel, 1);
        WaitUntil(() => duel.Session.IsIdle && duel.Session.Cast.LinesLoading.IsCompleted, duel.Step);
        duel.Game.Wait(8);
        foreach (var player in (int[])[0, 1]) // an answer is never passed over in silence
            duel.Send(new Chaining(cinderlingHerald, new CardPlace(player, CardLocation.MonsterZone, 0), default, 0, player + 1));
        WaitUntil(() => duel.Hud.FarSpeech.Bubble.Line.Text == "Post's here. It's embers.", duel.Step);
    }

    [Fact]
    public void A_peers_line_waits_for_the_move_that_it_is_about()
    {
        using var duel = new TestDuel();
        StartWithAMoveToShow(duel);
        duel.Game.Program.room.StocMessage_Chat(new(1, DuelLineSync.Encode(new RemoteLine("V0402_28_00_00", "win", -1))));
        duel.Game.Wait(1);
        Assert.False(duel.Hud.FarSpeech.Bubble.Node.Active);
        duel.Session.pause = false;
        WaitUntil(() => duel.Hud.FarSpeech.Bubble.Node.Active, duel.Step);
    }

    [Fact]
    public void Of_a_thousand_lines_that_wait_for_a_move_only_the_first_are_kept()
    {
        using var duel = new TestDuel();
        StartWithAMoveToShow(duel);
        for (var i = 0; i < 1000; i++) Say("V0402_28_00_00");
        Say("V0402_07_12_00");
        duel.Session.pause = false;
        WaitUntil(() => duel.Hud.FarSpeech.Bubble.Node.Active, duel.Step);
        Assert.Equal("Clean sweep.", duel.Hud.FarSpeech.Bubble.Line.Text);

        void Say(string key) => duel.Game.Program.room.StocMessage_Chat(new(1, DuelLineSync.Encode(new RemoteLine(key, "win", -1))));
    }

    /// <summary>Both clients of a team choose a greeting, and neither may take the other's for a sign to be silent.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)] // the partner's turn
    public void Partners_speak_in_their_own_turns(int seat, bool speaks)
    {
        using var duel = new TestDuel();
        var room = duel.Game.Program.room.State;
        room.Apply(new JoinGame { Mode = (int)RoomMode.Tag });
        foreach (var name in (string[])["Ann", "Ben", "Cid", "Dee"]) room.Apply(new HsPlayerEnter(name, name[0] - 'A'));
        room.Apply(new TypeChange(seat, IsHost: false));
        duel.Core.Setup.isTag = true;
        StartWithTamsinIn(duel, 0, 1);
        RoomServant.Origin = RoomOrigin.Remote;
        WaitUntil(() => duel.Session.IsIdle && duel.Session.Cast.LinesLoading.IsCompleted, duel.Step);
        duel.Game.Wait(8);
        duel.Game.Program.room.StocMessage_Chat(new(1 - seat, DuelLineSync.Encode(new RemoteLine("V0402_28_00_00", "win", -1))));
        duel.Game.Wait(8);
        duel.Send(new Win(0, 1));
        duel.Step();
        duel.Step();
        Assert.Equal(speaks, duel.Hud.SpeechOf(0).Bubble.Node.Active);

        Config.Set(SeatOptions.Character(DuelMode.Duel, "0"), "0901");
        Config.Set(SeatOptions.Character(DuelMode.Duel, "0Tag"), "0402");
        Assert.Equal(speaks ? "0901" : "0402", DuelCharacters.VoiceId(0));
    }

    [Fact]
    public void Who_joins_late_hears_no_greeting_and_sees_no_opening()
    {
        using var duel = new TestDuel(KelCore.Condition.Watch);
        foreach (var seat in (int[])[0, 1]) DuelSeats.DeclareSeatDeck(seat, CharacterRegistry.ById("tamsin")!.decks[0].path);
        duel.Open();
        duel.Session.JoinedTurn = 3;
        duel.Send(new Start(0, IsObserver: true, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        duel.Send(new NewTurn(0));
        duel.Step();
        duel.Step();
        Assert.Equal(1, duel.State.turns);
        WaitUntil(() => duel.Session.Cast.LinesLoading.IsCompleted, duel.Step);
        duel.Game.Wait(3);
        Assert.False(duel.Hud.SpeechOf(0).Bubble.Node.Active || duel.Hud.FarSpeech.Bubble.Node.Active);
        Assert.True(duel.Hud.Buttons.Active);
    }

    [Fact]
    public void One_character_in_both_seats_does_not_say_a_line_twice()
    {
        using var duel = new TestDuel();
        StartWithTamsinIn(duel, 0, 1);
        WaitUntil(() => duel.Hud.FarSpeech.Bubble.Node.Active, duel.Step);
        Assert.NotEqual(duel.Hud.SpeechOf(0).Bubble.Line.Text, duel.Hud.FarSpeech.Bubble.Line.Text);
    }

    /// <summary>The recording lasts twelve seconds, and a bubble stays while its line is heard.</summary>
    [Theory]
    [InlineData(true, "V0402", false, true)]
    [InlineData(true, "English/V0402", false, true)]
    [InlineData(true, "Japanese/V0402", false, false)]
    [InlineData(true, "V0402", true, false)]
    [InlineData(false, "V0402", false, false)]
    public async Task A_players_recording_is_played_in_place_of_the_syllables(bool isOn, string folder, bool isDamaged, bool isHeard)
    {
        using var duel = new TestDuel();
        Config.Set(ClientOptions.KestrelCharacterVoice, isOn);
        var file = duel.Game.Folder.PathOf($"{VoiceClips.Root}{folder}/V0402_01_00_00_0.ogg");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (isDamaged) File.WriteAllText(file, "OggS and no more");
        else File.Copy(Path.Combine(AppContext.BaseDirectory, "steps.ogg"), file);

        var loading = VoiceClips.LoadAsync("V0402_01_00_00", 0, "English");
        WaitUntil(() => loading.IsCompleted, duel.Step);
        Assert.Equal(isHeard || !isOn, (await loading)!.Seconds > 11);

        StartWithTamsinIn(duel, 1);
        duel.Game.Program.room.StocMessage_Chat(new(1, DuelLineSync.Encode(new RemoteLine("V0402_01_00_00", ChatEvent.Greeting.Key, -1))));
        var bubble = duel.Hud.FarSpeech.Bubble;
        WaitUntil(() => bubble.Node.Active, duel.Step);
        if (isHeard) WaitUntil(() => bubble.SecondsLeft > 11, () => duel.Game.Program.Tree.Loop.Step(0));
        duel.Game.Wait(8);
        Assert.Equal(isHeard, bubble.Node.Active);
    }

    [Fact]
    public void Of_lines_that_come_at_once_few_load_a_sound()
    {
        var (loads, isHeard) = (0, false);
        using var log = Log.Listen(line => loads += line.Text.Contains("V0402_28_00_00_0.ogg", StringComparison.Ordinal) ? 1 : 0);
        using var duel = new TestDuel();
        Config.Set(ClientOptions.KestrelCharacterVoice, true);
        duel.Game.Folder.Write($"{VoiceClips.Root}V0402/V0402_28_00_00_0.ogg", "OggS and no more"); // every load tells so
        StartWithTamsinIn(duel, 1);
        WaitUntil(() => duel.Session.IsIdle && duel.Session.Cast.LinesLoading.IsCompleted, duel.Step);
        duel.Game.Wait(8);
        var line = DuelLineSync.Encode(new RemoteLine("V0402_28_00_00", ChatEvent.Greeting.Key, -1));
        for (var i = 0; i < 50; i++) duel.Game.Program.room.StocMessage_Chat(new(1, line));
        WaitUntil(() => (isHeard |= duel.Hud.FarSpeech.Bubble.SecondsLeft > 0) && loads >= 1, duel.Step);
        duel.Game.Wait(1);
        Assert.InRange(loads, 1, 10); // the first and the last; only that while the greeting still loads, and more if a load ends while others come
    }

    [Fact]
    public void Voices_switched_on_in_mid_duel_know_the_life_points()
    {
        using var duel = new TestDuel();
        duel.Start(player: 1);
        duel.Send(new Damage(0, 7000));
        duel.CatchUp();
        Config.Set(ModeOptions.Voice.In(DuelMode.Duel), true);
        duel.Send(new Damage(0, 1000));
        WaitUntil(() => duel.Hud.FarSpeech.Node.GetInChildren<ChatItemHandler>().Any(), duel.Step);
        Assert.Equal("Oh, no!", duel.Hud.FarSpeech.Node.GetInChildren<ChatItemHandler>().First().Line.Text);
    }

    [Fact]
    public void A_pad_cuts_voices_short_as_a_click_does()
    {
        using var duel = new TestDuel();
        duel.Start();
        Config.Set(ModeOptions.Voice.In(DuelMode.Duel), true);
        duel.Send(new NewTurn(1));
        WaitUntil(() => duel.Hud.FarSpeech.Node.GetInChildren<ChatItemHandler>().Any(), duel.Step);
        Assert.Equal(1, duel.State.turns);
        duel.Game.User.SetPad(Engine.Input.PadButton.South, true);
        duel.Step();
        Assert.Equal(2, duel.State.turns);
    }

    [Fact]
    public void Voices_that_open_a_replay_are_seen_too()
    {
        using var duel = new TestDuel(KelCore.Condition.Replay);
        Config.Set(ModeOptions.Voice.In(DuelMode.Replay), true);
        duel.Open();
        duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        WaitUntil(() => duel.Hud.FarSpeech.Node.GetInChildren<ChatItemHandler>().Any(), duel.Step);
        Assert.Equal((1, false), (duel.Hud.CG!.Opacity, duel.Hud.Buttons.Active));
    }

    [Theory]
    [InlineData("V0901_01_00_00", true)]
    [InlineData("V0901_01_00_77", false)]
    [InlineData("V9999_01_00_00", false)]
    [InlineData("../../secret", false)]
    public async Task A_shipped_line_sounds_for_about_a_second_and_others_have_no_clip(string label, bool exists)
    {
        using var visit = data.Enter();
        Assert.Equal(exists, await VoiceClips.LoadAsync(label, 0) is { IsSilent: false, Seconds: > 0.3 and < 1.3 });
    }

    /// <summary>Tamsin has greeted, and the table is stopped before a new turn.</summary>
    private static void StartWithAMoveToShow(TestDuel duel)
    {
        StartWithTamsinIn(duel, 1);
        WaitUntil(() => duel.Session.IsIdle && duel.Session.Cast.LinesLoading.IsCompleted, duel.Step);
        duel.Game.Wait(12);
        duel.Session.pause = true;
        duel.Send(new NewTurn(0));
    }

    private static void StartWithTamsinIn(TestDuel duel, params int[] seats)
    {
        foreach (var seat in seats) DuelSeats.DeclareSeatDeck(seat, CharacterRegistry.ById("tamsin")!.decks[0].path);
        duel.Open();
        duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
    }
}
