using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Duel;

namespace Corvane3.Tests.Client;

/// <summary>The doors from the pages to the classic views, in a freshly installed game.</summary>
public sealed class ClassicViewTests : IDisposable
{
    private readonly LinkedGame game = new();

    private Program Program => game.Program;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_view_is_called_what_its_door_says_and_back_leads_to_the_page()
    {
        (Servant Screen, Action Open)[] screens =
        [
            (Program.menu, Nav.ToMainMenu), (Program.solo, Nav.ToSolo), (Program.online, Nav.ToOnline), (Program.replay, Nav.ToReplays),
            (Program.deckSelector, Nav.ToDecks), (Program.room, () => MultiplayerService.HostLocal("", new RoomOptions())),
        ];
        foreach (var (screen, open) in screens)
        {
            open();
            game.Until(screen.NeedResponseInput, screen.GetType().Name);
            var page = screen.servantUI;
            var name = PressMore(screen);
            var titles = screen.servantUI!.Node.GetInChildren<Label>().Where(label => label.Node.GetInParents<Button>() is null);
            Assert.Contains(name, titles.Select(label => label.Text));
            screen.OnReturn();
            game.Until(screen.NeedResponseInput);
            Assert.Same(page, screen.servantUI);
        }
    }

    [Theory]
    [InlineData("Opponents/Large and Cheerful", "Dob the Carter")]
    [InlineData("Good Boots", "Hester Ling")] // without an entry in the list of bots
    public void The_opponent_chosen_on_the_solo_page_is_the_one_under_the_house_rules(string deck, string name)
    {
        SoloReactUI.WriteSeatPath(SoloReactUI.SeatAi, deck);
        Nav.ToSolo();
        game.Until(Program.solo.NeedResponseInput);
        PressMore(Program.solo);
        var view = Program.solo.GetUI<SoloSelectorUI>()!;
        Assert.Contains(name, view.Node.GetInChildren<Label>().Select(label => label.Text));
        Config.Set(GameOptions.SoloAIDeck, "Mine"); // as for the opponent who plays any deck
        view.OnPlay();
        Assert.Equal(deck, DuelSeats.OpponentDeck);
        game.UntilDuel();
        Assert.Equal(name, KelCore.name_1);
    }

    [Fact]
    public void An_opponent_keeps_their_face_with_the_deck_of_another()
    {
        Config.Set(GameOptions.SoloAIDeck, "Nine Fathoms");
        Nav.ToSolo();
        game.Until(Program.solo.NeedResponseInput);
        Assert.True(Program.solo.StartAIForSolo(Program.solo.bots.First(bot => bot.name == "Penny Spinner"), "Nine Fathoms", new SoloOptions()));
        DuelSeats.DeclareOpponentDeck("Nine Fathoms");
        game.UntilDuel();
        Assert.Equal("Penny Spinner", DuelCast.CharacterOfSeat(1)?.DisplayName);
    }

    [Fact]
    public void A_door_is_as_wide_as_its_name_in_another_language()
    {
        Nav.ToMainMenu();
        game.Until(Program.menu.NeedResponseInput);
        var door = DoorOf(Program.menu).Rect!;
        var english = door.Width;

        Nav.ToSolo();
        game.Until(Program.solo.NeedResponseInput);
        Config.Set(Language.ConfigName, Language.SimplifiedChinese);
        Program.ui_.ChangeLanguage();
        Nav.ToMainMenu();
        game.Until(Program.menu.NeedResponseInput);
        Assert.InRange(door.Width, 1, english - 20);
    }

    [Fact]
    public void A_saved_server_moves_up_with_every_press_of_its_button()
    {
        game.Folder.Write("Data/hosts2.conf", "one a 1\r\ntwo b 2\r\nthree c 3\r\n");
        Nav.ToOnline();
        game.Until(Program.online.NeedResponseInput);
        PressMore(Program.online);
        var last = Program.online.servantUI!.Node.GetInChildren<SelectionToggle_Address>().Single(row => row.addressName == "three");
        last.btnMoveUp.Get<Control>()!.Select();
        game.Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.StartsWith("three ", game.Folder.Read("Data/hosts2.conf"));
    }

    [Fact]
    public void Left_leads_from_the_form_to_the_saved_servers_though_their_list_was_left_scrolled()
    {
        game.Folder.Write("Data/hosts2.conf", string.Concat(Enumerable.Range(0, 20).Select(n => $"inn{n} host 1\r\n")));
        Nav.ToOnline();
        game.Until(Program.online.NeedResponseInput);
        PressMore(Program.online);
        var page = Program.online.servantUI!.Node.GetInChildren<PageLegacy>().Single();
        page.Node.GetInChildren<SelectionToggle_Address>().First().list!.EnsureIndexVisible(19);
        Program.online.OnReturn();
        game.Until(Program.online.NeedResponseInput);
        PressMore(Program.online);
        page.InputPort.Select(SelectionCause.Move);
        game.Press(Key.Left);
        var row = Program.Tree.Events.Focus.Selected!.Get<SelectionToggle_Address>()!;
        var scroll = row.Node.GetInParents<ScrollArea>()!;
        var place = scroll.VerticalPosition;
        row.list!.EnsureIndexVisible(row.index);
        Assert.Equal(place, scroll.VerticalPosition); // it was in sight
    }

    private static SelectionButton DoorOf(Servant screen) =>
        screen.servantUI!.Node.GetInChildren<SelectionButton>().Single(button => button.Node.Name == "ButtonMore");

    /// <summary>Opens the classic view, and returns what its door says.</summary>
    private string PressMore(Servant screen)
    {
        var more = DoorOf(screen);
        more.Node.Get<Button>()!.Press();
        game.Until(() => screen.Face == ScreenFace.Classic && screen.NeedResponseInput());
        return more.GetButtonText();
    }
}
