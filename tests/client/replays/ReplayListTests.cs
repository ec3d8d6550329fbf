using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.UI;
using Kestrel.Replays;
using Kestrel.UI;

namespace Corvane3.Tests.Client;

/// <summary>Both faces of the list, with files that only have to be there.</summary>
public sealed class ReplayListTests : IDisposable
{
    private static readonly string[] NewestFirst = ["d", "b", "a", "c"];

    private readonly StartedGame game = new();

    public ReplayListTests()
    {
        foreach (var (age, name) in NewestFirst.Index())
        {
            game.Folder.Write($"Replay/{name}.zrp3d", name);
            File.SetLastWriteTimeUtc(game.Folder.PathOf($"Replay/{name}.zrp3d"), DateTime.UtcNow.AddHours(-age));
        }
        game.Start();
        Nav.ToReplays();
        Settle();
    }

    private ReplaySelector Screen => game.Program.replay;

    private ListViewUI View => Screen.GetUI<ListViewUI>()!;

    private string Chosen => Path.GetFileNameWithoutExtension(Screen.Chosen!);

    private string Files => string.Concat(Screen.Library.List().Select(info => info.name));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, "dac", "a")]
    [InlineData(3, "dba", "a")] // there is no next one
    public void The_chosen_replay_is_deleted_after_a_question_and_the_next_one_is_chosen(int index, string left, string next)
    {
        View.Choose(index);
        Screen.ShowFace(ScreenFace.Classic);
        Settle();
        Assert.Equal((index, NewestFirst[index]), (View.selectedIndex, Chosen));

        Ask();
        game.Press(Key.Enter);
        Settle();
        Assert.Equal("dbac", Files);

        var question = Ask();
        ReadAgain(index);
        question.OnDecide();
        Settle();
        Assert.Equal((left, next), (Files, Chosen));
        for (var press = 0; press < 3; press++) game.Press(Key.Enter);
        Assert.Equal(left, Files);
    }

    [Fact]
    public void Each_face_takes_over_what_the_other_has_chosen_and_a_new_visit_begins_with_the_newest()
    {
        Screen.ShowFace(ScreenFace.Classic);
        Settle();
        View.Choose(2);
        ((ReplaySelectorUI)View).OnSort();
        WaitUntil(() => game.Program.ui_.Holders.Top is UI.Popup.PopupSelection { inTransition: false }, game.Step);
        var orders = (UI.Popup.PopupSelection)game.Program.ui_.Holders.Top!;
        orders.OnClick(orders.Node.GetInChildren<UI.Popup.SelectionToggle_PopupSelectionItem>().Single(order => order.selection == "By Name"));
        Settle();
        Assert.Equal((0, "a"), (View.selectedIndex, Chosen));
        Screen.ShowFace(ScreenFace.Page);
        Settle();
        Assert.Equal(2, View.selectedIndex);
        Nav.ToMainMenu();
        WaitUntil(game.Program.menu.NeedResponseInput, game.Step);
        Nav.ToReplays();
        Settle();
        Assert.Equal((0, "d"), (View.selectedIndex, Chosen));
    }

    [Fact]
    public void The_details_stay_those_of_the_chosen_replay_when_another_file_is_read_late()
    {
        Screen.ShowFace(ScreenFace.Classic);
        Settle();
        View.Choose(2);
        ReadAgain(1);
        Assert.Equal("a", View.Manager!.GetElement<Label>("TextName")!.Text);
    }

    [Fact]
    public void A_team_duel_shows_four_decks_before_its_file_has_been_read()
    {
        string[] names = ["Ann", "Ben", "Cid", "Dee"];
        var duel = new ClassicReplay { Players = [.. names.Select((name, seat) => new ReplayPlayer(name, [seat + 1], []))] };
        File.WriteAllBytes(game.Folder.PathOf("Replay/team.zrp3d"), DuelRecordFile.Write([new(DuelRecordFile.Replay, duel.Write())]));
        Screen.ShowFace(ScreenFace.Classic);
        Settle();
        View.Choose(0);
        Assert.Equal(names.Select(name => $"Deck of {name}"), Enumerable.Range(0, 4).Select(player => DeckButton(player).GetButtonText()));
    }

    [Fact]
    public void What_the_hidden_face_had_chosen_stays_unchosen_when_its_file_is_read_late()
    {
        Screen.ShowFace(ScreenFace.Classic);
        Settle();
        View.Choose(2);
        Screen.ShowFace(ScreenFace.Page);
        Settle();
        View.Choose(1);
        ReadAgain(2);
        Assert.Equal("b", Chosen);
    }

    [Fact]
    public void A_replay_shows_its_hands_and_plays_as_soon_as_the_pack_with_its_cards_is_there()
    {
        const int moth = 130000000;
        int[] deck = [.. Enumerable.Repeat(moth, 40)];
        var duel = new ClassicReplay { Players = [new("Ann", deck, []), new("Ben", deck, [])], Options = DuelOptions.WithRule(0, 5) };
        duel.AddAnswer(new byte[4]); // summons the first card
        File.WriteAllBytes(game.Folder.PathOf("Replay/moths.zrp"), duel.Write());
        Assert.Equal(0, CardsInSight());
        Assert.False(Screen.PlayReplay("moths"));
        TestCards.Write(game.Folder, [new Card { Id = moth, Type = (int)(CardType.Monster | CardType.Normal), Level = 4 }], "Expansions/moths.cdb");
        game.Run(() => game.Program.InitializeForDataChangeAsync());
        Assert.Equal(10, CardsInSight());
        Assert.True(Screen.PlayReplay("moths"));

        int CardsInSight()
        {
            Nav.ToMainMenu();
            Nav.ToReplays();
            Settle();
            WaitUntil(() => !View.IsLoadingPictures, game.Step);
            return View.Node.GetInChildren<ReplayHandCard>().Count(card => card.Node.Get<CardRawImageHandler>()!.card is not null);
        }
    }

    [Fact]
    public void A_hand_card_stays_up_while_the_pointer_rests_on_its_lower_edge()
    {
        var duel = new ClassicReplay { Players = [new("Ann", [1], []), new("Ben", [1], [])] };
        File.WriteAllBytes(game.Folder.PathOf("Replay/hands.zrp"), duel.Write());
        Nav.ToMainMenu();
        Nav.ToReplays();
        Settle();
        var card = View.Node.GetInChildren<ReplayHandCard>().ElementAt(2).Rect!;
        var (edge, rest) = (card.ToScreen(new(0, 2))!.Value, card.AnchoredPosition);
        game.User.MovePointer(edge);
        WaitUntil(() => card.AnchoredPosition.Y >= rest.Y + 12, game.Step);
        for (var frame = 0; frame < 60; frame++)
        {
            game.Step();
            Assert.Equal(rest.Y + 12, card.AnchoredPosition.Y, 0.01);
        }
    }

    private SelectionButton DeckButton(int player) => View.Manager!.GetNestedElement($"ButtonPlayer{player}")!.Get<SelectionButton>()!;

    private void Settle() => WaitUntil(Screen.NeedResponseInput, game.Step);

    /// <summary>Like a file that takes long to read.</summary>
    private void ReadAgain(int index)
    {
        var listed = Screen.Library.List()[index];
        var unread = new ReplayInfo { name = listed.name, filePath = listed.filePath, saved = listed.saved, length = listed.length };
        var reading = Screen.Library.ScanAllAsync([unread]);
        WaitUntil(() => reading.IsCompleted, game.Step);
    }

    private UI.Popup.PopupYesOrNo Ask()
    {
        View.Manager!.GetNestedElement("ButtonDelete")!.Get<Button>()!.Press();
        WaitUntil(() => game.Program.ui_.Holders.Top is UI.Popup.PopupYesOrNo { inTransition: false }, game.Step);
        return (UI.Popup.PopupYesOrNo)game.Program.ui_.Holders.Top!;
    }
}
