using System.Diagnostics;
using System.Net;
using System.Text.Json.Nodes;
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.Net.FromClient;
using Corvane3.Net;
using Corvane3.Pages;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Duel;
using Kestrel.Replays;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

/// <summary>Rooms with other people in them.</summary>
public sealed class HostedRoomTests : IRoomHandler, IDisposable
{
    private readonly LinkedGame game = new();
    private readonly RoomServer remote = ArcanServer.CreateServer();
    private readonly List<RoomLink> guests = [];

    /// <summary>What the guests were told in the chat, with what is hidden there.</summary>
    private readonly List<string> heard = [];

    private JsonNode Lobby => JsonNode.Parse(LobbyJson.Build(game.Program.room.State))!;

    private string?[] GuestFaces => [game.Program.kelcore.Session.Cast.Active(0).GuestFace, game.Program.kelcore.Session.Cast.Active(1).GuestFace];

    private bool ResultShows => game.Program.kelcore is { showing: true } table && table.GetUI<KelCoreUI>() is { Result.Node.ActiveInTree: true };

    [Fact]
    public void The_host_sees_a_guest_come_get_ready_and_go_first()
    {
        Assert.True(MultiplayerService.HostLocal(""));
        Until(() => RoomServant.players[0] is not null);
        Assert.Equal("""{"index":1,"occupied":false}""", Lobby["seats"]![1]!.ToJsonString());
        Assert.Equal(game.Link.Server.Port, (int)Lobby["hostPort"]!);

        var ben = Enter("Ben", MultiplayerService.HostedPort);
        ben.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData { Case = 1080002, DeckName = "Frogs" })));
        ben.Client.SendPacket(new UpdateDeck([.. Kestrel.Services.DeckStore.TryRead(new("", "Mine"))!.Main], []));
        ben.Client.Send(CtosMessage.HsReady);
        Until(() => RoomServant.players[1] is { ready: true });
        var seat = Lobby["seats"]![1]!;
        Assert.Equal("Ben Frogs 1080002 false false", $"{seat["name"]} {seat["deckName"]} {seat["deckCase"]} {seat["isHost"]} {Lobby["canStart"]}");

        Assert.True(MultiplayerService.SetReady(true));
        Until(() => (bool)Lobby["canStart"]!);
        Assert.False(MultiplayerService.SubmitDeck("", "Empty"));
        Assert.Equal("Mine", DeckKey.InUse.Name);

        MultiplayerService.StartDuel();
        Until(() =>
        {
            ben.Client.SendPacket(new HandResult(1));
            ben.Client.SendPacket(new TpResult(GoFirst: true));
            (game.Popup as UI.Popup.PopupYesOrNo)?.OnCancel();
            return game.Program.kelcore.showing && KelCore.turns > 0;
        });
        Assert.Equal(["Ben", "Duelist", "Spectator"], ((int[])[0, 1, 7]).Select(ChatPanel.GetPlayerName)); // chat counts from who went first
    }

    [Fact]
    public void An_observer_sees_no_seat_as_host_or_own()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        Enter("Ann", remote.Port);
        Enter(" ", remote.Port);
        Assert.True(MultiplayerService.Join(" 127.0.0.1 ", $" {remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);

        Assert.Equal("-1 0 []", $"{Lobby["selfSeat"]} {Lobby["hostPort"]} {Lobby["hostAddresses"]!.ToJsonString()}");
        Assert.Equal(
            ["Ann false false", "Duelist false false"],
            Lobby["seats"]!.AsArray().Select(seat => $"{seat!["name"]} {seat["isHost"]} {seat["isSelf"]}"));
        Assert.False(MultiplayerService.SetReady(true));
    }

    [Fact]
    public void A_player_who_found_their_old_self_on_the_seat_gets_it_and_can_play()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        Config.Set(SeatOptions.OwnName, "Ben");
        Enter("Ann", remote.Port);
        var old = Enter("Ben", remote.Port);
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);
        old.Close();
        Until(() => MultiplayerService.SelfSeat() == 1);
        Assert.Equal("Ben True", $"{Lobby["seats"]![1]!["name"]} {(bool)Lobby["seats"]![1]!["isSelf"]!}");
        Assert.True(MultiplayerService.SetReady(true));
        Until(() => MultiplayerService.SelfReady);
    }

    [Fact]
    public void One_who_watches_may_be_the_host()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        var ann = Enter("Ann", remote.Port);
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => (bool?)Lobby["seats"]![0]!["isHost"] == true);
        ann.Client.Send(CtosMessage.HsToObserver);
        Until(() => RoomServant.players[0] is null); // or Ben might be quicker, and watch too
        Enter("Ben", remote.Port);
        Until(() => RoomServant.players[0]?.name == "Ben");
        Assert.False((bool)Lobby["seats"]![0]!["isHost"]!);
    }

    [Fact]
    public void A_join_that_fails_says_why_and_the_next_one_may_try()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        var port = $"{remote.Port}";
        Enter("Ann", remote.Port, "secret");
        Assert.False(MultiplayerService.Join("127.0.0.1", "65536"));
        Assert.False(MultiplayerService.Join(" ", port));
        Assert.True(MultiplayerService.Join("127.0.0.1", port));
        Until(() => game.Popup is UI.Popup.PopupInput);
        var question = (UI.Popup.PopupInput)game.Popup!; // the page has no field for a password
        question.input!.Text = "guess";
        question.OnDecide();
        Until(() => game.Popup is UI.Popup.PopupInput again && again != question);
        ((UI.Popup.PopupInput)game.Popup!).OnCancel();
        remote.Stop();
        Assert.True(MultiplayerService.Join("127.0.0.1", port));
        Until(() => game.Notices.Count == 4);

        Assert.Equal(["Enter a port between 1 and 65535.", "Enter the host's address and port.", "Wrong password.", "Could not reach that host."],
            game.Notices);
        game.UntilOutside();
    }

    [Fact]
    public void The_password_of_a_room_is_not_asked_for_in_the_name_of_the_one_before()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        var port = $"{remote.Port}";
        Assert.True(MultiplayerService.Join("127.0.0.1", port));
        game.Program.room.StocMessage_ErrorMsg(new Net.FromServer.ErrorMsg(Net.FromServer.ErrorKind.Join, 1)); // and yet it opens
        Until(() => RoomServant.players[0] is not null);
        game.Program.room.OnExit();
        game.UntilOutside();
        remote.Stop();
        Assert.True(MultiplayerService.Join("127.0.0.1", port));
        Until(() => game.Popup is not null || game.Notices.Count > 0);
        Assert.Equal(["Could not reach that host."], game.Notices);
    }

    [Theory]
    [InlineData("127.0.0.1", "127.0.0.1 7911")]
    [InlineData(" localhost:7000 ", "localhost 7000")]
    [InlineData("::1", "::1 7911")]
    [InlineData("[::1]:7000", "::1 7000")]
    public void An_address_may_bring_its_port(string typed, string joined)
    {
        Assert.True(MultiplayerService.Join(typed, "7911"));
        Assert.Equal(joined, $"{MultiplayerService.LastJoinAddress} {MultiplayerService.LastJoinPort}");
    }

    [Fact]
    public void A_password_opens_the_room_and_a_full_one_is_watched()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        Enter("Ann", remote.Port, "secret");
        Enter("Ben", remote.Port, "secret");
        Assert.False(game.Program.online.KF_OnlineGame("", "", "", ""));
        Assert.True(game.Program.online.KF_OnlineGame("Cid", "127.0.0.1", $"{remote.Port}", "secret"));
        Until(() => RoomServant.ObserverCount == 1);
        Assert.Equal(["Enter a name.", "The room has no free seat, so you are watching."], game.Notices);
    }

    [Fact]
    public void Who_comes_back_after_the_duel_is_told_that_it_is_over()
    {
        var (ann, isOver) = (JoinRoomOf("Ann"), false);
        ann.Client.PacketReceived += packet => isOver |= packet[0] == (byte)StocMessage.DuelEnd;
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        game.Program.kelcore.OnExit();
        game.UntilOutside();
        Until(() => isOver); // the server may hear of a new connection before it hears of the end of the last
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => game.Notices.Count > 0 && Texts().Contains("The duel is over"));
        Assert.Equal(["The duel in this room is over. Join again when the host has opened a new one."], game.Notices);
        Assert.DoesNotContain("Free seat", Texts());

        IEnumerable<string> Texts() => game.Program.Tree.Root.Subtree().Where(node => node.ActiveInTree).Select(node => node.Get<Label>()?.Text ?? "");
    }

    [Fact]
    public void A_server_that_refuses_a_deck_again_and_again_leaves_one_message_to_close()
    {
        JoinRoomOf("Ann");
        foreach (var fault in (DeckFaultKind[])[DeckFaultKind.MainCount, DeckFaultKind.ExtraCount, DeckFaultKind.SideCount])
            game.Program.room.StocMessage_ErrorMsg(new Net.FromServer.ErrorMsg(Net.FromServer.ErrorKind.Deck, new DeckFault(fault).Code));
        game.ReadAlert();
        Until(() => game.Program.ui_.Holders.Top is null);
    }

    [Fact]
    public void Who_brings_cards_from_outside_the_pool_is_told_which_pool_it_is()
    {
        Assert.True(MultiplayerService.HostLocal("", new RoomOptions { CardPool = 3, NoCheckDeck = false }));
        Until(() => RoomServant.players[0] is not null);
        Assert.True(MultiplayerService.SetReady(true));
        Assert.EndsWith("is not in the card pool of this room: Custom cards.", game.ReadAlert());
    }

    [Fact]
    public void A_server_that_asks_thousands_of_times_opens_few_questions()
    {
        JoinRoomOf("Ann");
        var most = 0;
        for (var i = 0; i < 1000; i++) game.Program.room.StocMessage_SelectTp();
        Until(() =>
        {
            var open = game.Program.ui_.Node.GetInChildren<UI.Popup.PopupYesOrNo>().Count();
            most = Math.Max(most, open);
            return most > 0 && open == 0;
        });
        Assert.InRange(most, 1, 10);
    }

    [Fact]
    public void A_server_that_asks_again_after_each_answer_keeps_nobody_in_the_room()
    {
        Config.Set(ClientOptions.AutoRPS, false);
        JoinRoomOf("Ann");
        game.Program.room.StocMessage_DuelStart();
        var answers = 0;
        for (; answers < 50 && IsAsked(); answers++)
        {
            game.Popup!.OnDecide();
            Until(() => game.Popup is null);
        }
        Assert.InRange(answers, 5, 49);
        game.Press(Engine.Input.Key.Escape);
        Until(() => game.Popup is not null);
        Assert.StartsWith("The duel is about to begin.", game.Popup!.args[1]);

        bool IsAsked()
        {
            if (answers % 2 == 0) game.Program.room.StocMessage_SelectHand();
            else game.Program.room.StocMessage_SelectTp();
            var frames = 0;
            Until(() => game.Popup is { inTransition: false } || ++frames > 100);
            return game.Popup is not null;
        }
    }

    [Fact]
    public void A_player_who_is_kicked_is_told_so()
    {
        var ann = JoinRoomOf("Ann");
        ann.Client.Send(CtosMessage.HsKick, 1);
        Assert.Equal("The host removed you from the room.", game.ReadAlert());
        game.UntilOutside();
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => game.Notices.Count > 0);
        Assert.Equal(["The host does not let you in."], game.Notices);
    }

    [Fact]
    public void Two_people_with_one_deck_are_two_people_and_an_AI_is_who_it_is()
    {
        var character = Kestrel.Characters.CharacterRegistry.All().First();
        var ben = HostBen();
        Say(new OnlineAppearanceData { DeckName = "Frogs", CharacterId = character.id });
        var (own, plain) = (PersonOn(0), PersonOn(1));
        Assert.NotEqual(own, plain);
        Assert.NotEqual(PersonPicture.GuestFaceOf(0), PersonPicture.GuestFaceOf(1));
        Assert.Distinct(Enumerable.Range(0, 4).Select(PersonPicture.GuestFace)); // in a team duel
        Say(new OnlineAppearanceData { DeckName = "Frogs", Face = game.Program.items.faces[3].id });
        Assert.NotEqual(plain, PersonOn(1));

        ben.Close();
        Until(() => RoomServant.players[1] is null);
        Enter(character.DisplayName, MultiplayerService.HostedPort);
        Until(() => RoomServant.players[1] is not null);
        Assert.Equal((null, character.id), (PersonOn(1), (string?)Lobby["seats"]![1]!["characterId"]));
        Assert.Null(PersonPicture.GuestFaceOf(1));

        string? PersonOn(int seat) => (string?)Lobby["seats"]![seat]!["person"];

        void Say(OnlineAppearanceData look)
        {
            ben.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(look)));
            Until(() => RoomServant.players[1]!.Appearance?.Face == look.Face);
        }
    }

    [Fact]
    public void The_other_player_hears_what_the_own_character_says()
    {
        Config.SetConfigDeck(Kestrel.Characters.CharacterRegistry.ById("tamsin")!.decks[0].path!, needCheck: false);
        PlayAgainst(HostBen(), start: () => MultiplayerService.StartDuel());
        Until(() => heard.Exists(text => DuelLineSync.TryDecode(text, out var line) && !line.IsHello));
    }

    [Fact]
    public void A_guest_who_changes_seats_without_end_silences_nobody()
    {
        ServeByHandClock();
        Host(new RoomOptions { Mode = RoomMode.Tag });
        var mallory = Enter("Mallory", MultiplayerService.HostedPort);
        for (var i = 0; i < 30; i++) // as many lines as a room takes at once
        {
            mallory.Client.Send(CtosMessage.HsToObserver);
            Until(() => RoomServant.ObserverCount == 1);
            mallory.Client.Send(CtosMessage.HsToDuelist);
            Until(() => RoomServant.ObserverCount == 0);
        }
        TcpHelper.CtosMessage_Chat("Who is this?");
        Until(() => heard.Contains("Who is this?"));
    }

    [Fact]
    public void The_first_letter_leads_into_the_chat_of_the_room()
    {
        MultiplayerService.HostLocal("");
        Until(() => game.Program.currentServant == game.Program.room && game.Program.room.NeedResponseInput());
        var chat = game.Program.ui_.chatPanel;
        game.Program.room.SwitchChat();
        Until(() => chat is { showing: true, shifting: false });
        Assert.False(chat.input.IsEditing);
        game.Program.Tree.Events.Step(new Engine.Input.InputSnapshot { Typing = [new(default, default, "H"), new(default, default, "i")] });
        Assert.Equal(("Hi", true), (chat.input.Text, chat.input.IsEditing));
    }

    /// <summary>The editing ends with a click elsewhere.</summary>
    [Fact]
    public void Enter_sends_the_line_that_was_begun_and_does_not_start_the_duel()
    {
        var ben = HostBen();
        SendDeck(ben);
        ben.Client.Send(CtosMessage.HsReady);
        MultiplayerService.SetReady(true);
        var (room, chat) = (game.Program.room, game.Program.ui_.chatPanel);
        room.SwitchChat();
        Until(() => room.State.AllReady && chat is { showing: true, shifting: false });
        chat.input.Text = "Wait";
        game.Press(Engine.Input.Key.Enter);
        Assert.Equal(("", false), (chat.input.Text, room.IsDuelWaiting));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Enter_writes_in_the_room_after_a_click_and_presses_what_the_keys_have_framed(bool isChatOpen)
    {
        var (ben, room) = (HostBen(), game.Program.room);
        SendDeck(ben);
        ben.Client.Send(CtosMessage.HsReady);
        MultiplayerService.SetReady(true);
        if (isChatOpen) room.SwitchChat();
        Until(() => room.State.AllReady && room.servantUI!.MainControl is not null && !game.Program.ui_.chatPanel.shifting);
        room.servantUI!.MainControl!.Select(Engine.Events.SelectionCause.Pointer);
        Say("Wait");
        Assert.False(room.HasBegun);
        game.Press(Engine.Input.Key.Escape);
        Until(room.NeedResponseInput);
        game.Press(Engine.Input.Key.Down);
        game.Press(Engine.Input.Key.Enter);
        Until(() => room.HasBegun);
    }

    [Fact]
    public void Enter_starts_the_duel_of_a_host_who_is_alone_with_an_AI_and_does_not_write_on_its_result()
    {
        Host();
        var room = game.Program.room;
        game.Program.solo.StartAIForRoom(0, diyDeck: null, lockHand: false);
        Until(() => RoomServant.players[1] is { ready: true });
        MultiplayerService.SetReady(true);
        Until(() => room.State.AllReady && room.NeedResponseInput() && room.servantUI!.MainControl is not null);
        game.Press(Engine.Input.Key.Enter);
        Until(() => room.HasBegun);
        var table = game.Program.kelcore;
        Until(() =>
        {
            (game.Popup as UI.Popup.PopupYesOrNo)?.OnCancel(); // who begins?
            return table.showing && KelCore.turns > 0;
        });
        TcpHelper.CtosMessage_Surrender();
        Until(() => ResultShows && table.NeedResponseInput() && game.Link.Ai.Running == 0);
        game.User.MovePointer(new System.Numerics.Vector2(9)); // the keys lead no more
        game.Step();
        game.Press(Engine.Input.Key.Enter);
        Assert.False(game.Program.ui_.chatPanel.showing);
    }

    [Fact]
    public void Enter_writes_on_the_result_and_presses_what_the_keys_have_framed()
    {
        var (ann, table) = (JoinRoomOf("Ann"), game.Program.kelcore);
        game.Program.room.SwitchChat();
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        ann.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows && table.NeedResponseInput());
        game.Press(Engine.Input.Key.G);
        Assert.False(table.greenOn);
        Say("Good game");
        Assert.True(ResultShows);
        game.Program.Tree.Events.Focus.Select(null); // a click beside the field
        game.Press(Engine.Input.Key.Escape);
        Until(() => !game.Program.ui_.chatPanel.shifting && table.NeedResponseInput());
        game.Press(Engine.Input.Key.Right);
        Assert.Same(table.GetUI<KelCoreUI>()!.Result.First.Node, game.Program.Tree.Events.Focus.Selected);
        game.Press(Engine.Input.Key.Enter);
        Until(() => !table.showing);
    }

    [Fact]
    public void A_line_that_is_being_written_goes_on_while_the_duel_begins()
    {
        var (ann, chat, frames, written) = (JoinRoomOf("Ann"), game.Program.ui_.chatPanel, 0, "");
        game.Program.room.SwitchChat();
        Until(() => chat is { showing: true, shifting: false });
        using var hands = game.Program.Tree.Loop.On(FramePhase.Tweens, () =>
        {
            if (++frames % 45 != 0 || written.Length == 14 || game.Program.ui_.Holders.Top is not (null or ChatPanel)) return; // who begins?
            var letter = $"{(char)('a' + written.Length % 26)}";
            written += letter;
            game.User.Type(letter);
        });
        Until(() => chat.input.IsEditing);
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        Until(() => written.Length == 14 && !game.User.IgnoresKeys());
        game.Step();
        Assert.Equal(written, chat.input.Text);
    }

    [Fact]
    public void A_line_that_is_being_written_goes_on_when_the_result_comes()
    {
        var (ann, table) = (JoinRoomOf("Ann"), game.Program.kelcore);
        game.Program.room.SwitchChat();
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        Until(table.NeedResponseInput);
        game.Press(Engine.Input.Key.Right); // the keys lead
        game.User.Type("Good game");
        ann.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows && table.GetUI<KelCoreUI>()!.Result.IsSeen);
        game.Press(Engine.Input.Key.Enter);
        Until(() => heard.Contains("Good game"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_is_written_by_keys_while_the_duel_asks_nothing_is_sent_and_turns_off_no_traps(bool isOver)
    {
        var (ann, table) = (JoinRoomOf("Ann"), game.Program.kelcore);
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        Until(table.NeedResponseInput);
        game.Press(Engine.Input.Key.Right); // the keys lead
        if (isOver) ann.Client.Send(CtosMessage.Surrender);
        Until(() => table.Session.State.duelEnded == isOver);
        game.Press(Engine.Input.Key.Enter);
        Assert.False(game.Program.ui_.chatPanel.showing);
        Assert.True(game.Program.Tree.Events.ExpectsText()); // or the window would tell of no letter
        game.User.SetKey(Engine.Input.Key.S, true);
        game.User.Type("s");
        game.Step();
        game.User.SetKey(Engine.Input.Key.S, false);
        game.User.Type("ure");
        game.Step();
        game.Press(Engine.Input.Key.Enter);
        Until(() => heard.Contains("sure"));
        Assert.Equal(KelCore.ChainCondition.Smart, table.Session.chainCondition);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_led_before_the_chat_leads_after_it(bool movesMouse)
    {
        JoinRoomOf("Ann");
        var (room, chat) = (game.Program.room, game.Program.ui_.chatPanel);
        Until(room.NeedResponseInput);
        game.Press(Engine.Input.Key.Right); // the keys lead
        chat.OnEnter();
        Until(() => chat is { showing: true, shifting: false });
        if (movesMouse) game.User.MovePointer(game.User.Current.Pointer + new System.Numerics.Vector2(9));
        game.Press(Engine.Input.Key.Escape);
        Until(() => chat is { showing: false, shifting: false });
        game.Press(Engine.Input.Key.Enter);
        Assert.Equal(movesMouse, chat.showing);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Back_closes_the_chat_beside_the_table_before_it_opens_the_menu(bool usesKeys)
    {
        var (ann, table) = (JoinRoomOf("Ann"), game.Program.kelcore);
        game.Program.room.SwitchChat();
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        Until(table.NeedResponseInput);
        if (usesKeys) game.Press(Engine.Input.Key.Right);
        game.Press(Engine.Input.Key.Escape);
        Assert.Equal((false, null), (game.Program.ui_.chatPanel.showing, game.Program.currentSubServant));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_greets_the_opponent_behind_the_curtain_is_heard(bool usesKeys)
    {
        var (ann, frames) = (JoinRoomOf("Ann"), 0);
        Until(game.Program.room.NeedResponseInput);
        if (usesKeys) game.Press(Engine.Input.Key.Right);
        using var hands = game.Program.Tree.Loop.On(FramePhase.Tweens, () =>
        {
            if (!game.User.IgnoresKeys() || game.Program.ui_.Holders.Top is UI.Popup.Popup) return;
            if (++frames == 20) game.User.Type("Good luck");
            if (frames is 10 or 30) game.User.SetKey(Engine.Input.Key.Enter, true);
            if (frames is 11 or 31) game.User.SetKey(Engine.Input.Key.Enter, false);
        });
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        Until(() => heard.Contains("Good luck"));
    }

    [Fact]
    public void A_line_that_nobody_gets_any_more_is_kept_and_the_player_told_so()
    {
        var ann = JoinRoomOf("Ann");
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        ann.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows);
        remote.Stop(); // the host goes on first
        Until(() => !TcpHelper.Connected);
        var chat = game.Program.ui_.chatPanel;
        chat.input.Text = "Good game";
        chat.OnSend();
        Assert.Equal(("Good game", "The connection to the room was lost."), (chat.input.Text, game.Notices[^1]));
    }

    [Fact]
    public void A_question_before_the_duel_leaves_the_keys_to_the_chat()
    {
        JoinRoomOf("Ann");
        var (room, chat) = (game.Program.room, game.Program.ui_.chatPanel);
        room.SwitchChat();
        Until(() => chat is { showing: true, shifting: false });
        chat.input.Edit();
        Write("Good ");
        room.StocMessage_SelectTp();
        Write("luck");
        Assert.Equal("Good luck", chat.input.Text);
        game.Press(Engine.Input.Key.Enter);
        Write(""); // a while later
        Write("Have fun");
        Assert.Equal("Have fun", chat.input.Text);
        game.Press(Engine.Input.Key.Enter);
        Assert.Equal("", chat.input.Text);
        Assert.IsType<UI.Popup.PopupYesOrNo>(game.Popup);

        void Write(string text)
        {
            game.User.Type(text);
            for (var frame = 0; frame < 180; frame++) game.Step();
        }
    }

    [Fact]
    public void A_line_that_was_begun_in_the_room_can_be_sent_in_the_duel()
    {
        var (ann, chat) = (JoinRoomOf("Ann"), game.Program.ui_.chatPanel);
        game.Program.room.SwitchChat();
        Until(() => chat is { showing: true, shifting: false });
        chat.input.Text = "Good luck";
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        game.Program.Tree.Events.Focus.Select(null); // as after the question who begins
        Until(() => game.Program.kelcore.Session.Stage.loaded);
        game.Press(Engine.Input.Key.Enter);
        Assert.Equal(("", true), (chat.input.Text, chat.showing));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Back_closes_the_chat_of_the_room_before_it_leaves(bool isTyping)
    {
        HostBen();
        var chat = game.Program.ui_.chatPanel;
        game.Program.room.SwitchChat();
        Until(() => chat is { showing: true, shifting: false });
        if (isTyping) chat.input.Edit();
        game.Press(Engine.Input.Key.Escape);
        Assert.Equal((false, null), (chat.showing, game.Popup));
        game.Press(Engine.Input.Key.Escape);
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_host_is_asked_before_guests_lose_the_room(bool isLookingAtDeck)
    {
        HostBen();
        if (isLookingAtDeck)
        {
            DeckInspector.Inspect(game.Program.room, "", "Mine");
            HomeButton.GoHome();
        }
        else game.Program.room.OnReturn();
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        Assert.True(TcpHelper.Connected);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnDecide();
        game.UntilOutside();
    }

    [Fact]
    public void A_server_that_asks_for_side_decks_at_any_time_costs_no_changes_in_the_editor()
    {
        HostBen();
        game.Program.kelcore.Setup.condition = KelCore.Condition.Replay; // the last thing on the table
        var editor = game.Program.deckEditor;
        Assert.True(editor.Edit(new("", "Mine")));
        Until(() => editor.NeedResponseInput() && editor.View!.DeckView.deckLoaded);
        editor.View!.OnClearDeck();
        game.Program.room.StocMessage_ChangeSide();
        Assert.Empty(DeckStore.TryRead(new("", "Mine - Copy"))!.Main);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_host_who_stays_after_all_goes_on_with_the_deck_as_it_is_saved(bool saves)
    {
        HostBen();
        var editor = game.Program.deckEditor;
        Assert.True(editor.Edit(new("", "Mine")));
        Until(() => editor.NeedResponseInput() && editor.View!.DeckView.deckLoaded);
        editor.View!.OnClearDeck();
        HomeButton.GoHome();
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        if (saves) game.Popup!.OnDecide();
        else game.Popup!.OnCancel();
        Until(() => !editor.HasUnsavedChanges && game.Popup is UI.Popup.PopupYesOrNo);
        game.Popup!.OnCancel();
        Until(() => game.Popup is null && editor.NeedResponseInput());
        Assert.True(editor.View.CG!.Interactable);
        Assert.Equal(DeckStore.TryRead(new("", "Mine"))!.Main.Count, editor.View.DeckView.Draft![DeckView.DeckLocation.MainDeck].Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_host_who_watches_is_asked_before_the_players_lose_the_room_and_neither_wins(bool isAgainstAI)
    {
        Host();
        TcpHelper.CtosMessage_HsToObserver();
        Until(() => RoomServant.ObserverCount == 1);
        var (hasWinner, isClosed) = (false, false);
        if (isAgainstAI) game.Program.solo.StartAIForRoom(0, diyDeck: null, lockHand: true);
        else Play("Ann", hand: 1);
        Play("Ben", hand: 2);
        Until(() => game.Program.room.State.AllReady);
        MultiplayerService.StartDuel();
        Until(() => game.Program.kelcore.showing && KelCore.turns > 0);
        game.Program.kelcore.OnDuelResultConfirmed(manual: true);
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        Assert.True(TcpHelper.Connected);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnDecide();
        game.UntilOutside();
        Until(() => isClosed);
        Assert.False(hasWinner);

        void Play(string name, int hand)
        {
            var player = Enter(name, MultiplayerService.HostedPort);
            player.Client.PacketReceived += packet =>
            {
                if (packet[0] == (byte)StocMessage.SelectHand) player.Client.SendPacket(new HandResult(hand));
                if (packet[0] == (byte)StocMessage.SelectTp) player.Client.SendPacket(new TpResult(GoFirst: true));
                hasWinner |= packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.Win, ..];
                isClosed |= packet[0] == (byte)StocMessage.LeaveGame;
            };
            SendDeck(player);
            player.Client.Send(CtosMessage.HsReady);
        }
    }

    [Fact]
    public void The_second_click_of_a_double_click_on_ready_does_not_take_it_back()
    {
        var ben = HostBen();
        var changes = new List<byte>();
        ben.Client.PacketReceived += packet =>
        {
            if (packet[0] == (byte)StocMessage.HsPlayerChange) changes.Add(packet[1]);
        };
        var room = game.Program.room;
        room.ToggleReady();
        room.State.Apply(new Net.FromServer.HsPlayerChange(0, PlayerChange.Ready)); // as the server will answer, often before the second click
        room.ToggleReady();
        TcpHelper.CtosMessage_Chat("Ready");
        Until(() => heard.Contains("Ready"));
        Assert.Single(changes);
    }

    [Fact]
    public void Newcomers_are_shown_the_deck_that_was_chosen_last()
    {
        game.Folder.Write("Deck/Other.zdk", game.Folder.Read("Deck/Mine.zdk"));
        HostBen();
        MultiplayerService.SetReady(true);
        Until(() => MultiplayerService.SelfReady);
        MultiplayerService.SetReady(false);
        game.Program.deckSelector.SwitchCondition(DeckSelector.Condition.ForDuel);
        Nav.To(game.Program.deckSelector);
        Until(game.Program.deckSelector.NeedResponseInput);
        game.Program.deckSelector.Pick(new DeckKey("", "Other"));
        Until(() => LooksOf("Other") == 1);
        heard.Clear();
        Enter("Cid", MultiplayerService.HostedPort);
        Until(() => LooksOf("Other") == 3 || LooksOf("Mine") > 0); // what the room remembers, and what the game shows then
        Assert.Equal(0, LooksOf("Mine"));

        int LooksOf(string deck) => heard.Count(text => OnlineAppearanceSync.TryParse(text, out var look) && look.DeckName == deck);
    }

    [Fact]
    public void A_host_is_asked_before_a_person_is_removed_for_good()
    {
        game.Program.room.ShowFace(ScreenFace.Classic);
        HostBen();
        Until(() => game.Program.room.GetUI<RoomServantUI>() is not null);
        game.Program.room.GetUI<RoomServantUI>()!.OnKick(1);
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        Assert.NotNull(RoomServant.players[1]);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnDecide();
        Until(() => RoomServant.players[1] is null);
    }

    [Fact]
    public void Guests_are_told_that_the_host_closed_the_room()
    {
        var program = game.Program;
        remote.Start(0, new RoomOptions(), new ServerOptions());
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.players[0] is not null);
        DeckInspector.Inspect(program.room, "", "Mine");
        Until(() => program.deckEditor.NeedResponseInput() && program.deckEditor.View!.DeckView.deckLoaded);
        program.deckEditor.View!.OnSubMenu(); // goes with the room
        Until(() => program.ui_.Holders.Top is SubMenu { shifting: false });
        remote.Stop();
        Assert.Equal("The host has closed the room.", game.ReadAlert());
        game.UntilOutside();
    }

    [Fact]
    public void A_deck_under_edit_outlives_the_room()
    {
        JoinRoomOf("Ann");
        var editor = game.Program.deckEditor;
        Assert.True(editor.Edit(new("", "Mine")));
        Until(() => editor.NeedResponseInput() && editor.View!.DeckView.deckLoaded);
        editor.View!.OnClearDeck();
        remote.Stop();
        game.ReadAlert();
        Until(() => editor.View is null);
        Assert.Equal(["Your unsaved changes to “Mine” are now the deck “Mine - Copy”."], game.Notices);
        Assert.Equal((true, 0), (DeckStore.TryRead(new("", "Mine"))!.Main.Count > 0, DeckStore.TryRead(new("", "Mine - Copy"))!.Main.Count));
    }

    [Fact]
    public void Players_are_told_that_the_host_who_watched_them_closed_the_room()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        var host = Enter("Eve", remote.Port);
        host.Client.Send(CtosMessage.HsToObserver);
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);
        PlayAgainst(Enter("Ben", remote.Port), start: () => host.Client.Send(CtosMessage.HsStart));
        host.Client.Send(CtosMessage.LeaveGame);
        Until(() => RoomServant.ObserverCount == 0);
        remote.Stop();
        Until(() => ResultShows);
        Assert.Equal("The host has closed the room.", game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);
    }

    [Theory]
    [InlineData(false)] // still looks at the result
    [InlineData(true)]
    public void A_guest_whose_connection_breaks_between_the_duels_of_a_match_is_told_so(bool isSiding)
    {
        var program = game.Program;
        WinFirstDuelOfMatch();
        if (isSiding)
        {
            program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
            Until(() => program.deckEditor.NeedResponseInput() && program.deckEditor.View!.DeckView.deckLoaded);
        }
        game.Link.Connection.Client!.Close(new TimeoutException());
        Assert.Equal("The connection to the room was lost.", game.ReadAlert());
        if (!isSiding) program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
        game.UntilOutside();
        Assert.Same(program.online, program.currentServant);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(Net.FromServer.TypeChange.Observer, true)]
    public void Only_observers_come_late_to_a_duel(int seat, bool comesLate)
    {
        HostBen();
        var room = game.Program.room;
        room.StocMessage_TypeChange(new(seat, IsHost: true));
        room.StocMessage_DuelStart();
        room.StocMessage_RunningTurn(new(5));
        room.StocMessage_GameMsg([(byte)GameMessage.Waiting]);
        Assert.Equal(comesLate, game.Program.kelcore.Session.JoinsLate);
    }

    [Fact]
    public void A_match_can_be_left_also_without_a_deck_to_change()
    {
        WinFirstDuelOfMatch();
        game.Link.Submitted = null;
        game.Program.kelcore.OnDuelResultConfirmed(manual: true);
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        game.Popup!.OnDecide();
        game.UntilOutside();
    }

    [Fact]
    public void People_keep_their_faces_when_the_host_has_hung_up()
    {
        JoinRoomOf("Ann");
        remote.Stop();
        WaitUntil(() => !TcpHelper.Connected); // its last words are not read yet
        Assert.NotNull(PersonPicture.GuestFaceOf(0));
    }

    [Fact]
    public void An_opponent_is_chosen_for_a_room_only_while_there_is_one()
    {
        var program = game.Program;
        Host();
        program.room.AddBot();
        Until(program.solo.NeedResponseInput);
        TcpHelper.CloseConnection();
        Nav.ToPuzzles();
        Until(program.puzzlePortal.NeedResponseInput);
        program.puzzlePortal.OnReturn();
        Assert.Equal(SoloSelector.Condition.ForSolo, program.solo.condition);
        Assert.Same(program.menu, program.solo.returnServant);
    }

    [Fact]
    public void A_bot_that_is_added_twice_gets_a_number()
    {
        Host(new RoomOptions { Mode = RoomMode.Tag });
        for (var bot = 0; bot < 2; bot++) game.Program.solo.StartAIForRoom(0, diyDeck: null, lockHand: false);
        Until(() => RoomServant.players[2] is not null);
        string[] names = [RoomServant.players[1]!.name, RoomServant.players[2]!.name]; // either may come first
        var first = names.Min()!;
        Assert.Equal(first + " 2", names.Max());

        var seat = Array.IndexOf(names, first) + 1;
        TcpHelper.CtosMessage_HsKick(seat);
        Until(() => RoomServant.players[seat] is null && game.Program.Link.Ai.Running == 1);
        game.Program.solo.StartAIForRoom(0, diyDeck: null, lockHand: false);
        Until(() => RoomServant.players[seat]?.name == first);
    }

    [Fact]
    public void Whoever_leaves_while_a_host_is_slow_is_not_fetched_back()
    {
        using var listener = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Nav.ToOnline();
        game.UntilOutside();
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{((IPEndPoint)listener.LocalEndpoint).Port}"));
        Until(() => TcpHelper.Connected);
        game.Program.online.OnReturn();
        game.UntilOutside();
        Assert.Empty(game.Notices);
    }

    [Fact]
    public void A_refused_address_does_not_sound_like_success()
    {
        Config.Set(ClientOptions.KSTRJoinPort, "0");
        Nav.ToOnline();
        game.UntilOutside();
        var sounds = new RecordedSounds();
        game.Program.Sounds = sounds;
        var join = game.Program.online.servantUI!.Node.GetInChildren<PageControl>()
            .First(part => part.Node.Name == "box button" && part.Node.GetInChildren<Label>().First().Text == "Join");
        join.OnSubmit(default!);
        Assert.Equal("SE_MENU_CANCEL", sounds.Take());
    }

    [Fact]
    public void A_host_of_another_version_is_named_as_such()
    {
        using var listener = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{((IPEndPoint)listener.LocalEndpoint).Port}"));
        Until(() => listener.Pending() && TcpHelper.Connected);
        using var host = listener.AcceptSocket();
        host.Send([9, 0, (byte)StocMessage.ErrorMsg, (byte)Net.FromServer.ErrorKind.Version, 0, 0, 0, 1, 0, 0, 0]);
        host.Shutdown(System.Net.Sockets.SocketShutdown.Send);
        Until(() => game.Notices.Count > 0);
        Assert.Equal(["That host runs another version of the game."], game.Notices);
    }

    [Fact]
    public void The_host_form_mends_bad_numbers_and_its_options_reach_the_room()
    {
        var online = game.Program.online;
        online.ShowFace(ScreenFace.Classic);
        Nav.ToOnline();
        Until(online.NeedResponseInput);
        var lobby = online.GetUI<OnlineServantUI>()!;
        lobby.PageRight();
        var form = lobby.PageHost;
        (form.InputTime.Text, form.InputLP.Text, form.InputHand.Text, form.InputDraw.Text) = ("0", "0", "7", "-1");
        form.ButtonMode.SetButtonText(RoomTexts.Modes[1]);
        form.ToggleShuffle.SetToggleOn();
        form.InputPassword.Text = "frogs";
        form.ButtonRegulation.SetButtonText("List of a deleted pack");
        lobby.ShowEvent();
        Assert.Equal("2026.1 Moor Council", form.ButtonRegulation.GetButtonText());
        form.ButtonRegulation.SetButtonText("No Banlist");
        Assert.Equal("N/A", form.GerHostArgs()[1]);
        form.OnHostCreate();
        online.ShowFace(ScreenFace.Page); // the page must not stop a server that is not its own
        Until(() => RoomServant.players[0] is not null);

        Assert.Equal("8000", form.InputLP.Text);
        Assert.Equal(
            (1, 0, 8000, 7, 1, false, true),
            (RoomServant.Mode, RoomServant.TimeLimit, RoomServant.StartLp, RoomServant.StartHand, RoomServant.DrawCount, RoomServant.NoCheckDeck,
                RoomServant.NoShuffleDeck));
        Assert.Contains($"Port: {MultiplayerService.HostedPort}\r\n", RoomTexts.Describe(game.Program.room.State));
    }

    [Fact]
    public void A_player_who_lets_the_time_run_out_loses()
    {
        var clock = ServeByHandClock();
        StartAgainstGuest(new RoomOptions { TimeLimit = 10 });
        Until(() =>
        {
            clock.Advance(TimeSpan.FromSeconds(1));
            return game.Program.kelcore.showing && KelCore.duelResult == KelCore.DuelResult.Win;
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void When_the_opponent_vanishes_between_the_duels_of_a_match_the_player_is_told_and_gets_out(bool hasSided)
    {
        var (program, ben) = (game.Program, StartAgainstGuest(new RoomOptions { Mode = RoomMode.Match }));
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => RoomServant.NeedSide && ResultShows);
        program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
        Until(() => program.deckEditor.NeedResponseInput() && program.deckEditor.View!.DeckView.deckLoaded);
        if (hasSided)
        {
            program.deckEditor.View!.OnChangeSideComplete();
            Until(program.room.NeedResponseInput);
            game.Press(Engine.Input.Key.Escape);
            Until(() => game.Popup is UI.Popup.PopupYesOrNo);
            Assert.Contains("The match is not over", game.Popup!.args[1]);
            ((UI.Popup.PopupYesOrNo)game.Popup).OnCancel();
            Until(program.room.NeedResponseInput);
        }

        var stored = Assert.Single(Directory.GetFiles(game.Folder.PathOf("Replay")));
        Assert.False(ShowsDecks());
        ben.Close();
        Until(() => program.room.duelEnded && ResultShows);
        Assert.True(ShowsDecks());
        Assert.StartsWith("You won: The connection to Ben was lost\n", program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);
        Assert.False(program.kelcore.GetUI<KelCoreUI>()!.Result.Scores.Active); // of a duel that never began
        program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
        game.UntilOutside();
        Assert.Same(program.online, program.currentServant);

        bool ShowsDecks() => ReplayReader.ReadPackets(File.ReadAllBytes(stored)).Any(packet => packet.function == DuelRecordFile.Replay);
    }

    [Fact]
    public void A_host_who_leaves_between_the_duels_of_a_match_is_named()
    {
        WinFirstDuelOfMatch();
        game.Program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
        Until(() => game.Program.deckEditor.NeedResponseInput());
        remote.Stop();
        WaitUntil(() => !TcpHelper.Connected); // its last words are not read yet
        Until(() => game.Program.room.duelEnded && ResultShows);
        Assert.StartsWith("You won: The connection to Ann was lost\n", game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);
    }

    [Theory]
    [InlineData(false, "Others are in your room")]
    [InlineData(true, "The match is not over")]
    public void Closing_the_window_asks_whoever_would_close_the_room_or_lose_the_match(bool isMatch, string question)
    {
        var (program, hasQuit) = (game.Program, false);
        program.QuitHandler = () => hasQuit = true;
        if (!isMatch) HostBen();
        else
        {
            StartAgainstGuest(new RoomOptions { Mode = RoomMode.Match }).Client.Send(CtosMessage.Surrender);
            Until(() => RoomServant.NeedSide && ResultShows);
            program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
            Until(() => program.deckEditor.NeedResponseInput() && program.deckEditor.View!.DeckView.deckLoaded);
        }
        Assert.False(program.Closing.MayClose());
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        Assert.Contains(question, game.Popup!.args[1]);
        ((UI.Popup.PopupYesOrNo)game.Popup).OnDecide();
        Assert.True(hasQuit);
    }

    /// <summary>It puts others over the question, or takes it away as often as it announces a duel.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_server_keeps_nobody_in_who_closes_the_window_again_and_again(bool announces)
    {
        HostBen();
        var clicks = 1;
        for (; clicks < 10 && !game.Program.Closing.MayClose(); clicks++)
        {
            for (var i = 0; i < 10; i++)
            {
                if (announces) Announce();
                else game.Program.room.StocMessage_SelectTp();
                game.Program.Tree.Loop.Step(1 / 5.0);
            }
        }
        Assert.InRange(clicks, 2, 3);
    }

    [Fact]
    public void Who_plays_on_after_something_else_has_closed_the_question_is_asked_anew()
    {
        StartAgainstGuest(new RoomOptions());
        Assert.False(game.Program.Closing.MayClose());
        Until(() => game.Popup is not null);
        game.Program.ui_.Holders.Interrupt();
        Until(() => game.Program.ui_.Holders.Top is null);
        game.User.SetMouse(Engine.Input.MouseButton.Left, true);
        game.Step();
        Assert.False(game.Program.Closing.MayClose());
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
    }

    [Fact]
    public void Neither_a_double_click_nor_another_window_ends_the_game_without_a_question()
    {
        StartAgainstGuest(new RoomOptions());
        Until(() => game.Program.ui_.Holders.Top is null);
        game.Program.ui_.Alert("Another", "");
        for (var click = 0; click < 4; click++)
        {
            Assert.False(game.Program.Closing.MayClose());
            game.Program.Tree.Loop.Step(0.1);
        }
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        game.Popup!.GoBack();
        Until(() => game.Popup?.args[0] == "Another");
        Assert.False(game.Program.Closing.MayClose());
    }

    private void Announce()
    {
        game.Program.room.StocMessage_DuelStart();
        game.Program.room.StocMessage_GameMsg([(byte)GameMessage.Waiting]);
    }

    [Theory]
    [InlineData(false, false)] // still looks at the result
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Whoever_takes_too_long_over_the_side_deck_is_taken_into_the_next_duel(bool isSiding, bool wasRefused)
    {
        var (program, clock) = (game.Program, ServeByHandClock());
        var ben = StartAgainstGuest(new RoomOptions { Mode = RoomMode.Match, TimeLimit = 10 });
        var past = Stopwatch.StartNew();
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => RoomServant.NeedSide && ResultShows);
        if (isSiding)
        {
            program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
            Until(() => program.deckEditor.NeedResponseInput() && program.deckEditor.View!.DeckView.deckLoaded);
        }
        var deck = TcpHelper.deck;
        if (isSiding)
        {
            var (all, left) = (TimeSpan.FromMinutes(3), TimeSpan.ParseExact(program.deckEditor.View!.SideTime.Text, @"m\:ss", null));
            Assert.InRange(left, all - past.Elapsed, all);
            program.room.StocMessage_SideTime(new Net.FromServer.SideTime(30));
            Until(() => game.Notices.Contains("30 seconds left to change your Side Deck."));
            ben.Client.SendPacket(new Chat("Again?"));
            Until(() => game.Notices.Contains("Ben: Again?"));
        }
        if (wasRefused)
        {
            var draft = program.deckEditor.View!.DeckView.Draft!;
            draft.ChangeSide(draft.Entries.First());
            Assert.Equal("1 / 0", program.deckEditor.View.DeckView.Sections[2].Count.Text);
            program.deckEditor.View.OnChangeSideComplete();
            game.ReadAlert();
        }

        clock.Advance(TimeSpan.FromMinutes(3.1));
        Until(() => program.kelcore.showing && !ResultShows && !program.kelcore.Session.State.duelEnded && KelCore.turns == 1);
        Assert.Equal(isSiding, game.Notices.Contains("Time is up. You play on with the deck as it was."));
        Assert.Same(deck, TcpHelper.deck);
        program.ShowSubServant(program.setting);
        Until(program.setting.NeedResponseInput);
        program.setting.GetUI<SettingServantUI>()!.OnCheckDecks();
        var shown = Assert.IsType<DeckBrowserUIForDuel>(program.ui_.Holders.Top);
        Until(() => shown.DeckViewForDuel.DeckNumCounter.MainDeckNumText.Text == $"{deck!.Main.Count}");
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows);
        Assert.True(program.kelcore.GetUI<KelCoreUI>()!.Result.Scores.Active);
    }

    [Fact]
    public void The_result_of_each_duel_tells_how_the_match_stands()
    {
        var (program, ben) = (game.Program, StartAgainstGuest(new RoomOptions { Mode = RoomMode.Match }));
        program.room.StocMessage_HandResult(new Net.FromServer.HandResult(Own: 1, Other: 2)); // Ben has to say who goes first
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => RoomServant.NeedSide && ResultShows);
        Assert.Equal("Changing Side Decks", program.room.Status);
        Assert.EndsWith("\nThe match stands at 1 to 0.", program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);

        program.kelcore.GetUI<KelCoreUI>()!.OnResultConfirmed();
        Until(() => program.deckEditor.NeedResponseInput() && program.deckEditor.View!.DeckView.deckLoaded);
        program.deckEditor.View!.OnChangeSideComplete();
        Until(() => program.room.Status == "Waiting for your opponent");
        program.room.StocMessage_SelectTp();
        Assert.Equal("The duel is about to begin", program.room.Status);
        ben.Client.SendPacket(new UpdateDeck([.. DeckStore.TryRead(new("", "Mine"))!.Main], []));
        Until(() => program.kelcore.showing && !ResultShows && !program.kelcore.Session.State.duelEnded && KelCore.turns == 1);
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows);
        Assert.EndsWith("\nYou won the match 2 to 0.", program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)] // the result is still to come
    [InlineData(true, true)]
    public void A_duel_counts_for_its_match_also_when_the_line_of_the_other_player_breaks(bool isOver, bool isSeen)
    {
        var ben = StartAgainstGuest(new RoomOptions { Mode = RoomMode.Match });
        if (isOver)
        {
            ben.Client.Send(CtosMessage.Surrender);
            Until(() => RoomServant.NeedSide && ResultShows == isSeen);
        }
        ben.Client.Close();
        Until(() => ResultShows && game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text.EndsWith("\nYou won the match.", StringComparison.Ordinal));
        Assert.Equal(1, game.Program.room.WinsOf(0));
    }

    [Fact]
    public void A_partner_who_leaves_with_the_program_asks_for_nothing_and_has_the_replay()
    {
        var (hasQuit, asked) = (false, false);
        game.Program.QuitHandler = () => hasQuit = true;
        Host(new RoomOptions { Mode = RoomMode.Tag });
        RoomLink[] others = [.. ((string[])["Ben", "Cid", "Dee"]).Select(name => Enter(name, MultiplayerService.HostedPort))];
        PlayWith(others, start: () => MultiplayerService.StartDuel());
        others[0].Client.PacketReceived += packet => asked |= packet[0] == (byte)StocMessage.TeammateSurrender;
        Assert.False(game.Program.Closing.MayClose());
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        game.Popup!.OnDecide();
        WaitUntil(() => hasQuit, () => game.Program.Tree.Loop.Step(1 / 10_000.0)); // the server's time does not run faster
        Assert.False(asked);
        game.Program.Quit();
        var replay = Assert.Single(game.Program.replay.Library.List());
        ReplayReader.Scan(replay);
        Assert.Equal((true, true, 1 - replay.nearSeat), (replay.HasDeck(0), replay.HasDeck(1), replay.winner));
    }

    [Fact]
    public void A_duel_that_ends_with_the_program_keeps_its_replay()
    {
        StartAgainstGuest(new RoomOptions());
        Until(() => TcpHelper.HasRecord);
        game.Program.Quit();
        var replay = Assert.Single(game.Program.replay.Library.List());
        Assert.Contains(TcpHelper.ReadPackagesInRecord(replay.filePath), package => package.Id == GameMessage.Start);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_replay_of_a_duel_that_was_left_with_the_program_says_who_has_won_with_what(bool closesAgain)
    {
        var hasQuit = false;
        game.Program.QuitHandler = () => hasQuit = true;
        StartAgainstGuest(new RoomOptions());
        Until(() => TcpHelper.HasRecord);
        Assert.False(game.Program.Closing.MayClose());
        var asked = Frame.Clock.RealTime;
        Until(() => game.Popup is UI.Popup.PopupYesOrNo { inTransition: false } && Frame.Clock.RealTime > asked + 1);
        if (closesAgain) Assert.False(game.Program.Closing.MayClose());
        else game.Popup!.OnDecide();
        WaitUntil(() => hasQuit, () => game.Program.Tree.Loop.Step(1 / 10_000.0)); // the server's time does not run faster
        game.Program.Quit();
        var replay = Assert.Single(game.Program.replay.Library.List());
        ReplayReader.Scan(replay);
        Assert.Equal((true, true, 1 - replay.nearSeat), (replay.HasDeck(0), replay.HasDeck(1), replay.winner));
    }

    [Fact]
    public void The_replay_of_a_duel_that_was_left_after_the_connection_was_lost_is_kept()
    {
        var hasQuit = false;
        game.Program.QuitHandler = () => hasQuit = true;
        var ann = JoinRoomOf("Ann");
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        Until(() => TcpHelper.HasRecord);
        game.Program.kelcore.Session.pause = true; // the end is not shown yet
        remote.Stop();
        Until(() => !TcpHelper.Connected);
        Assert.False(game.Program.Closing.MayClose());
        Until(() => game.Popup is not null);
        game.Popup!.OnDecide();
        Until(() => hasQuit);
        game.Program.Quit();
        Assert.Single(game.Program.replay.Library.List());
    }

    [Fact]
    public void A_host_whose_room_has_lost_its_guests_reads_what_they_read()
    {
        StartAgainstGuest(new RoomOptions());
        game.Link.Connection.Client!.Close(); // as the room does after the computer has slept
        Until(() => ResultShows);
        Assert.Equal(
            (KelCore.DuelResult.DisLink, "The connection to the room was lost."),
            (KelCore.duelResult, game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text));
    }

    [Theory]
    [InlineData(1, "Your opponent has left. You can leave now.")]
    [InlineData(Net.FromServer.TypeChange.Observer, "The connection to the room was lost.")]
    public void Only_players_whose_host_is_gone_without_a_word_read_of_an_opponent(int seat, string notice)
    {
        JoinRoomOf("Ann");
        var room = game.Program.room;
        room.StocMessage_TypeChange(new(seat, IsHost: false));
        room.StocMessage_DuelStart();
        room.StocMessage_GameMsg([(byte)GameMessage.Waiting]);
        game.Link.Connection.Client!.Close();
        Until(() => ResultShows);
        Assert.Equal(notice, game.Notices[^1]);
    }

    [Fact]
    public void A_duel_that_is_given_up_while_it_opens_counts()
    {
        Host(new RoomOptions { Mode = RoomMode.Match });
        var ben = Enter("Ben", MultiplayerService.HostedPort);
        ben.Client.PacketReceived += packet =>
        {
            if (packet[0] == (byte)StocMessage.GameMsg) ben.Client.Send(CtosMessage.Surrender);
        };
        PlayAgainst(ben, start: () => MultiplayerService.StartDuel());
        Until(() => RoomServant.NeedSide && ResultShows);
        Assert.EndsWith("\nThe match stands at 1 to 0.", game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);
    }

    [Fact]
    public void An_observer_who_comes_during_a_match_reads_who_has_won_it()
    {
        remote.Start(0, new RoomOptions { Mode = RoomMode.Match }, new ServerOptions { FirstSeat = 0 });
        RoomLink[] players = [Enter("Ann", remote.Port), Enter("Ben", remote.Port)];
        var starts = 0;
        foreach (var player in players)
        {
            player.Client.PacketReceived += packet =>
            {
                if (packet[0] == (byte)StocMessage.ChangeSide) SendDeck(player);
                if (packet[0] == (byte)StocMessage.SelectTp) player.Client.SendPacket(new TpResult(GoFirst: true));
                if (packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.Start, ..]) starts++;
            };
            SendDeck(player);
            player.Client.Send(CtosMessage.HsReady);
        }
        Until(() =>
        {
            players[0].Client.Send(CtosMessage.HsStart); // has no effect before the other one is ready
            return starts == 2;
        });
        players[1].Client.Send(CtosMessage.Surrender);
        Until(() => starts == 4); // the second duel: both have been told

        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => game.Program.kelcore.showing && KelCore.turns > 0);
        var hud = game.Program.kelcore.GetUI<KelCoreUI>()!;
        Assert.Equal(("★1", ""), (hud.NearPlate.WinsText.Text, hud.FarPlate.WinsText.Text));
        players[1].Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows);
        Assert.EndsWith("\nAnn won the match 2 to 0.", hud.Result.Reason.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the next duel comes by itself
    public void An_observer_who_is_behind_sees_and_keeps_every_duel_of_a_match(bool chats)
    {
        remote.Start(0, new RoomOptions { Mode = RoomMode.Match }, new ServerOptions());
        RoomLink[] players = [Enter("Ann", remote.Port), Enter("Ben", remote.Port)];
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);
        foreach (var (seat, player) in players.Index())
        {
            player.Client.PacketReceived += packet =>
            {
                if (packet[0] == (byte)StocMessage.SelectHand) player.Client.SendPacket(new HandResult(seat + 1));
                if (packet[0] == (byte)StocMessage.SelectTp) player.Client.SendPacket(new TpResult(GoFirst: true));
                if (packet[0] == (byte)StocMessage.ChangeSide) SendDeck(player);
            };
            player.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData { DeckName = $"Deck {seat}" })));
            SendDeck(player);
            player.Client.Send(CtosMessage.HsReady);
        }
        Until(() => game.Program.room.State.AllReady);
        players[0].Client.Send(CtosMessage.HsStart);
        Until(() => game.Program.kelcore.showing && KelCore.turns > 0);
        var session = game.Program.kelcore.Session;
        session.pause = true;
        var faces = GuestFaces;
        var loser = players[session.Setup.isFirst ? 1 : 0]; // goes first in the next duel
        loser.Client.Send(CtosMessage.Surrender);
        Until(() => session.Queue.packages.SkipWhile(package => package.Id != GameMessage.Start).Any(IsMainPhase));
        Assert.Equal(loser == players[0] ? "Ann" : "Ben", ChatPanel.GetPlayerName(0)); // chat counts from who goes first
        loser.Client.Send(CtosMessage.Surrender);
        Until(() => game.Program.room.duelEnded);
        remote.Stop();
        Until(() => !TcpHelper.Connected);
        session.pause = false;
        Until(() => ResultShows);
        var hud = game.Program.kelcore.GetUI<KelCoreUI>()!;
        Assert.EndsWith(" leads the match 1 to 0.", hud.Result.Reason.Text);
        if (chats) game.Program.kelcore.ToChat();
        else hud.OnResultConfirmed();
        Until(() => ResultShows && Directory.GetFiles(game.Folder.PathOf("Replay")).Length == 2);
        Assert.Equal(faces, GuestFaces);

        var firstSeats = new HashSet<int>();
        foreach (var info in game.Program.replay.Library.List())
        {
            var record = TcpHelper.ReadPackagesInRecord(info.filePath);
            Assert.All(
                (GameMessage[])[GameMessage.Start, GameMessage.Win, GameMessage.augur_replay], id => Assert.Single(record, package => package.Id == id));
            var opener = record.Single(package => package.Id == GameMessage.Start).Read<Start>().Viewer;
            var look = record.First(package => package.TryRead(out RecordedChat line) && line.Speaker == 0).Read<RecordedChat>();
            Assert.True(OnlineAppearanceSync.TryParse(look.Text, out var worn));
            Assert.Equal($"Deck {opener}", worn.DeckName);
            firstSeats.Add(opener);
        }
        Assert.Equal(2, firstSeats.Count);

        static bool IsMainPhase(Package package) => package.TryRead(out NewPhase next) && next.Phase == DuelPhase.Main1;
    }

    [Fact]
    public void An_observer_who_is_behind_reads_who_has_left_the_match()
    {
        remote.Start(0, new RoomOptions { Mode = RoomMode.Match }, new ServerOptions { FirstSeat = 0 });
        RoomLink[] players = [Enter("Ann", remote.Port), Enter("Ben", remote.Port)];
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);
        foreach (var player in players)
        {
            SendDeck(player);
            player.Client.Send(CtosMessage.HsReady);
        }
        Until(() => game.Program.room.State.AllReady);
        players[0].Client.Send(CtosMessage.HsStart);
        Until(() => game.Program.kelcore.showing && KelCore.turns > 0);
        var session = game.Program.kelcore.Session;
        session.pause = true;
        players[1].Client.Send(CtosMessage.Surrender);
        Until(() => RoomServant.SideWaitingObserver);
        foreach (var player in players) SendDeck(player);
        Until(() =>
        {
            players[1].Client.SendPacket(new TpResult(GoFirst: true)); // the other one's deck may arrive later
            return session.Queue.DuelsAhead == 1;
        });
        players[0].Client.Send(CtosMessage.Surrender);
        Until(() => RoomServant.SideWaitingObserver);
        players[0].Close();
        Until(() => game.Program.room.duelEnded);
        session.pause = false;
        var reason = game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason;
        Until(() => ResultShows && reason.Text.EndsWith(" won the match.", StringComparison.Ordinal));
        Assert.Equal("Ben won: The connection to Ann was lost\nBen won the match.", reason.Text);
    }

    [Fact]
    public void People_without_a_face_have_the_same_one_in_the_duel_and_its_replay()
    {
        var (ann, table, replays) = (JoinRoomOf("Ann"), game.Program.kelcore, game.Program.replay);
        ann.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData { DeckName = "Frogs" })));
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        var faces = GuestFaces;
        Assert.Equal(2, faces.Distinct().Count());
        ann.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows);
        table.OnExit();
        game.UntilOutside();
        Assert.True(replays.Playback.Play(Assert.Single(replays.Library.List()), godView: false));
        Until(() => KelCore.turns > 0);
        Assert.Equal(faces, GuestFaces);
    }

    [Fact]
    public void An_observer_sees_the_faces_and_names_of_two_whose_duel_never_began()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        RoomLink[] players = [Enter("Ann", remote.Port), Enter("Ben", remote.Port)];
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);
        foreach (var player in players)
        {
            SendDeck(player);
            player.Client.Send(CtosMessage.HsReady);
        }
        Until(() =>
        {
            players[0].Client.Send(CtosMessage.HsStart);
            return game.Program.room.HasBegun;
        });
        players[1].Close();
        Until(() => ResultShows);
        var hud = game.Program.kelcore.GetUI<KelCoreUI>()!;
        Assert.NotNull(hud.NearPlate.Avatar.Sprite);
        Assert.NotNull(hud.FarPlate.Avatar.Sprite);
        Assert.Equal(["Ann", "Ben"], hud.Result.Names.Select(name => name.Text));
        Assert.Equal(["8000", "8000"], ((PlayerPlate[])[hud.NearPlate, hud.FarPlate]).Select(plate => plate.LifeText.Text));
    }

    [Fact]
    public void Back_asks_while_the_other_one_has_not_answered_before_the_first_duel()
    {
        var ben = HostBen();
        ben.Client.SendPacket(new UpdateDeck([.. DeckStore.TryRead(new("", "Mine"))!.Main], []));
        ben.Client.Send(CtosMessage.HsReady);
        MultiplayerService.SetReady(true);
        Until(() => game.Program.room.State.AllReady);
        MultiplayerService.StartDuel();
        Until(() => game.Program.room.Status == "Waiting for Ben");
        game.Press(Engine.Input.Key.Escape);
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        Assert.Contains("The duel is about to begin.", game.Popup!.args[1]);

        Until(() =>
        {
            ben.Client.SendPacket(new HandResult(1));
            ben.Client.SendPacket(new TpResult(GoFirst: true));
            game.Program.room.GoFirst(false);
            return game.Program.kelcore.showing && game.Program.ui_.Holders.Top is null;
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_stays_when_a_duel_is_called_off_can_talk_under_their_own_name(bool wentFirst)
    {
        Config.Set(ClientOptions.AutoRPS, false);
        game.Program.kelcore.Setup.isFirst = wentFirst; // in the last duel, somewhere else
        var ben = HostBen();
        SendDeck(ben);
        ben.Client.Send(CtosMessage.HsReady);
        MultiplayerService.SetReady(true);
        Until(() => game.Program.room.State.AllReady);
        MultiplayerService.StartDuel();
        Until(() => game.Popup is UI.Popup.PopupRockPaperScissors);
        ben.Close();
        Until(() => ResultShows);
        var chat = game.Program.ui_.chatPanel;
        chat.OnChat("Where have you gone?");
        Until(() => chat.Lines.Count == 1);
        Assert.Equal(ChatPanel.PlayerPosition.Me, ChatPanel.GetPlayerPosition(0));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_team_surrenders_when_both_have_asked_for_it(bool isPartnerFirst)
    {
        Host(new RoomOptions { Mode = RoomMode.Tag });
        RoomLink[] others = [.. ((string[])["Ben", "Cid", "Dee"]).Select(name => Enter(name, MultiplayerService.HostedPort))];
        PlayWith(others, start: () => MultiplayerService.StartDuel());
        if (isPartnerFirst)
        {
            others[0].Client.Send(CtosMessage.Surrender);
            Until(() => game.Notices.Contains("Your partner asks to surrender. If you agree, surrender in the menu."));
            game.Program.kelcore.ActionSurrender();
        }
        else
        {
            game.Program.kelcore.ActionSurrender();
            Assert.Contains("You asked to surrender. Your partner has to agree.", game.Notices);
            game.Program.kelcore.OnDuelResultConfirmed(manual: true);
            Until(() => game.Popup is UI.Popup.PopupYesOrNo);
            Assert.StartsWith("Your partner hasn't agreed yet.", game.Popup!.args[1]);
            others[0].Client.Send(CtosMessage.Surrender);
        }
        Until(() => ResultShows);
        Assert.Equal("You lost: You and your partner surrendered", game.Program.kelcore.GetUI<KelCoreUI>()!.Result.Reason.Text);
    }

    [Fact]
    public void The_opponent_of_a_puzzle_does_not_play_on_the_last_guests_table()
    {
        Host();
        var ben = Enter("Ben", MultiplayerService.HostedPort);
        ben.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData { Field = 1090004 })));
        PlayAgainst(ben, start: () => MultiplayerService.StartDuel());
        Assert.Equal("Mat_004_far", FarMat());
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows);
        game.Program.kelcore.OnDuelResultConfirmed(manual: true);
        game.UntilOutside();

        game.Folder.Write("Puzzle/Nobody.lua", "Debug.ReloadFieldBegin(0, 5)\nDebug.ReloadFieldEnd()"); // its opponent has no name
        using var puzzles = new ThimbleKel();
        Assert.True(puzzles.StartPuzzle("Puzzle/Nobody.lua"));
        Until(() => game.Program.kelcore is { showing: true, Session.Stage.loaded: true });
        Assert.Equal("Mat_001_far", FarMat());

        string FarMat() => game.Program.kelcore.Session.Stage.Sides[1].Mat.Node.Name;
    }

    [Fact]
    public void A_question_about_the_duel_goes_when_that_has_ended()
    {
        var (ben, duel) = (StartAgainstGuest(new RoomOptions()), game.Program.kelcore);
        duel.onSurrenderConfirmed = () => { };
        duel.OnDuelResultConfirmed(manual: true);
        Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        ben.Client.Send(CtosMessage.Surrender);
        Until(() => ResultShows && game.Program.ui_.Holders.Top is null);
        Assert.Null(duel.onSurrenderConfirmed); // or the next surrender would start the duel again
    }

    [Theory]
    [InlineData("Ann", "Ann", "Ann", "Ann 2")]
    [InlineData("Ann", "A\u200Cnn", "Ann", "A\u200Cnn 2")] // a joiner is not seen
    [InlineData("Zoé", "Zoe\u0301", "Zoé", "Zoe\u0301 2")] // one letter, or two that look like it
    [InlineData("Duelist", "", "决斗者", "决斗者 2")] // neither has a name, and only one plays in Chinese
    public void Two_players_of_one_name_are_told_apart(string other, string own, string first, string second)
    {
        Language.SetConfig(Language.SimplifiedChinese);
        InterString.Initialize();
        Config.Set(SeatOptions.OwnName, own);
        JoinRoomOf(other);
        Assert.Equal([first, second], ((int[])[0, 1]).Select(ChatPanel.GetPlayerName));
    }

    [Fact]
    public void The_chat_parts_what_was_said_in_earlier_rooms()
    {
        var lines = game.Program.ui_.chatPanel.Lines;
        Host();
        Assert.Equal(0, lines.Count);
        game.Program.ui_.chatPanel.OnChat("Hello");
        Until(() => lines.Count == 1);
        Assert.Equal(0, game.Program.ui_.chatPanel.Unread); // the player's own, back from the server when the panel has closed
        for (var visit = 0; visit < 2; visit++)
        {
            game.Program.room.OnExit();
            game.UntilOutside();
            MultiplayerService.HostLocal("");
            Until(() => game.Program.room.showing);
            Assert.Equal(2, lines.Count);
        }
    }

    [Fact]
    public void A_bot_that_cannot_play_ends_the_bot_duel_and_the_next_one_starts()
    {
        LoggedErrors.Allow("deck");
        BotDuelService.SetSeatDeckPath(0, "Mine");
        BotDuelService.SetSeatDeckPath(1, "Empty");
        Assert.True(BotDuelService.Start());
        Assert.False(BotDuelService.Start());
        Until(() => !game.Link.Bots.IsSeating);
        game.UntilOutside();
        Assert.Contains("its deck is missing", Assert.Single(game.Notices));

        // A room of the player's own stays open.
        Host();
        game.Program.solo.StartAIForRoom(0, diyDeck: "Empty", lockHand: false);
        Until(() => game.Notices.Count == 2);
        Assert.True(game.Program.room.showing);
        game.Program.room.OnExit();
        game.UntilOutside();

        BotDuelService.SetSeatDeckPath(1, "Mine");
        Assert.True(BotDuelService.Start());
        Until(() => game.Program.kelcore.showing);
        Assert.Equal((KelCore.Condition.Watch, "Quill 2"), (KelCore.condition, RoomServant.players[1]!.name));
    }

    [Fact]
    public void The_host_is_told_why_an_AI_leaves_whose_deck_the_room_does_not_allow()
    {
        Host(new RoomOptions { NoCheckDeck = false, Banlist = BanlistManager.GetIndexByName("Village Green") });
        var anna = game.Program.solo.bots.Index().First(bot => bot.Item.name == "Anna Silvering").Index;
        game.Program.solo.StartAIForRoom(anna, diyDeck: null, lockHand: false);
        Until(() => game.Notices.Count > 0);
        Assert.Equal(["The opponent can't play: this room doesn't allow its deck."], game.Notices);
    }

    [Fact]
    public void The_host_is_told_that_a_guest_was_faster_than_an_AI()
    {
        HostBen();
        game.Program.solo.StartAIForRoom(0, diyDeck: null, lockHand: false);
        Until(() => game.Notices.Count > 0);
        Assert.Equal(["The room is full. There is no seat for another AI."], game.Notices);
    }

    void IRoomHandler.StocMessage_Chat(Net.FromServer.Chat line) => heard.Add(line.Text);

    public void Dispose()
    {
        foreach (var guest in guests) guest.Close();
        remote.Dispose();
        game.Dispose();
    }

    /// <summary>Gives the rooms of this game a clock that stands still until it is advanced.</summary>
    private ManualClock ServeByHandClock()
    {
        var clock = new ManualClock();
        game.Link.Server = new RoomServer(CardRules.Current(), options => new DeckValidator(DataFolder.Current.GameData, options), clock);
        return clock;
    }

    private void Host(RoomOptions? options = null)
    {
        MultiplayerService.HostLocal("", options);
        Until(() => RoomServant.players[0] is not null);
    }

    private RoomLink HostBen()
    {
        Host();
        var ben = Enter("Ben", MultiplayerService.HostedPort);
        Until(() => RoomServant.players[1] is not null && game.Program.room.NeedResponseInput());
        return ben;
    }

    /// <summary>Hosts a room and plays up to the duel screen. The guest goes first, and answers no prompt.</summary>
    private RoomLink StartAgainstGuest(RoomOptions options)
    {
        Host(options);
        var guest = Enter("Ben", MultiplayerService.HostedPort);
        PlayAgainst(guest, start: () => MultiplayerService.StartDuel());
        return guest;
    }

    /// <summary>A guest of Ann's room sees the result of the first duel, which she has given up.</summary>
    private void WinFirstDuelOfMatch()
    {
        var ann = JoinRoomOf("Ann", new RoomOptions { Mode = RoomMode.Match });
        PlayAgainst(ann, start: () => ann.Client.Send(CtosMessage.HsStart));
        ann.Client.Send(CtosMessage.Surrender);
        Until(() => RoomServant.NeedSide && ResultShows);
    }

    private void PlayAgainst(RoomLink other, Action start) => PlayWith([other], start);

    private void PlayWith(RoomLink[] others, Action start)
    {
        foreach (var other in others)
        {
            SendDeck(other);
            other.Client.Send(CtosMessage.HsReady);
            other.Client.PacketReceived += packet =>
            {
                if (packet[0] == (byte)StocMessage.SelectHand) other.Client.SendPacket(new HandResult(1));
                if (packet[0] == (byte)StocMessage.SelectTp) other.Client.SendPacket(new TpResult(GoFirst: true));
                if (packet[0] == (byte)StocMessage.TimeLimit) other.Client.Send(CtosMessage.TimeConfirm);
            };
        }
        MultiplayerService.SetReady(true);
        Until(() => game.Program.room.State.AllReady);
        start();
        Until(() =>
        {
            (game.Popup as UI.Popup.PopupYesOrNo)?.OnCancel();
            return game.Program.kelcore.showing && KelCore.turns > 0;
        });
    }

    private static void SendDeck(RoomLink player) => player.Client.SendPacket(new UpdateDeck([.. DeckStore.TryRead(new("", "Mine"))!.Main], []));

    /// <summary>Takes the second seat in a room on the other server, where somebody waits already.</summary>
    private RoomLink JoinRoomOf(string name, RoomOptions? options = null)
    {
        remote.Start(0, options ?? new RoomOptions(), new ServerOptions());
        var other = Enter(name, remote.Port);
        Assert.True(MultiplayerService.Join("127.0.0.1", $"{remote.Port}"));
        Until(() => RoomServant.players[1] is not null);
        return other;
    }

    private RoomLink Enter(string name, int port, string password = "")
    {
        var guest = new RoomLink(this, name, password, "");
        var isSeated = false;
        guest.Client.PacketReceived += _ => isSeated = true;
        guests.Add(guest);
        guest.Connect(IPAddress.Loopback, port);
        Until(() => isSeated);
        return guest;
    }

    /// <summary>Writes a line as most people do: between two presses of Enter.</summary>
    private void Say(string line)
    {
        game.Press(Engine.Input.Key.Enter);
        game.User.Type(line);
        game.Press(Engine.Input.Key.Enter);
        Until(() => heard.Contains(line));
    }

    private void Until(Func<bool> condition) => game.Until(() =>
    {
        foreach (var guest in guests) guest.Update();
        return condition();
    });
}
