using System.Text.Json.Nodes;
using Corvane3.Engine.Elements;
using Corvane3.Pages;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

/// <summary>The solo page's bridge in a freshly installed game.</summary>
public sealed class SoloPageTests : IDisposable
{
    private const int Player = SoloReactUI.SeatPlayer, Ai = SoloReactUI.SeatAi;
    private readonly LinkedGame game = new();
    private readonly SoloReactUI view;
    private readonly SoloReactUI.Bridge bridge;

    public SoloPageTests()
    {
        Enter();
        view = game.Program.solo.GetUI<SoloReactUI>()!;
        bridge = new SoloReactUI.Bridge(view);
    }

    private int ResetVersion => (int)view.Node.GetInChildren<PageRenderer>().First().Globals["resetVersion"]!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Seats_swap_also_when_one_is_empty_and_then_nothing_starts()
    {
        SoloReactUI.WriteSeatPath(Ai, "");
        bridge.SwapSeats();
        StarterDecks.Seat();

        Assert.Equal(
            """{"path":"","group":"","name":"","deckCase":0,"valid":false,"characterId":null,"characterName":null,"pickup":[]}""", bridge.GetSeatJson(Player));
        Assert.StartsWith("""{"path":"Mine","group":"","name":"Mine","deckCase":1080001,"valid":true,"characterId":null""", bridge.GetSeatJson(Ai));
        Assert.Equal(BotRoster.Default.displayName, bridge.GetOpponentName());
        Assert.False(bridge.StartDuel());
        Assert.False(bridge.RandomizeSeat(Player, "No such group"));
        Assert.Equal(["Pick a valid deck first.", "No decks in that scope."], game.Notices);
        Assert.False(game.Link.Server.IsRunning);
    }

    [Fact]
    public void Chance_gives_a_seat_the_other_deck_of_its_group()
    {
        foreach (var deck in new[] { "Near/North", "Near/South", "Far/East", "Far/West" }) game.Folder.Write($"Deck/{deck}.zdk", "#main\n200120");
        bridge.SetSeatDeck(Player, "Near", "North");
        bridge.SetSeatDeck(Ai, "Far", "East");
        game.Until(() => Shows("North") && Shows("East"));
        Assert.Equal(("Near/South", "Far/East"), Press("random-player"));
        Assert.Equal(("Near/South", "Far/West"), Press("random-ai"));

        (string Player, string Ai) Press(string name)
        {
            Part(name)!.OnSubmit(default!);
            return (SoloReactUI.SeatPath(Player), SoloReactUI.SeatPath(Ai));
        }
    }

    [Fact]
    public void Start_pressed_twice_begins_one_duel_against_the_owner_of_the_deck()
    {
        var resets = ResetVersion;
        Config.Set(ClientOptions.LessonsOffered, true); // or the first press offers them
        Assert.True(bridge.StartDuel());
        Assert.False(bridge.StartDuel());
        game.UntilDuel();
        Assert.Equal(("Dob the Carter", StarterDecks.Opponent), (KelCore.name_1, DuelSeats.OpponentDeck));

        game.Program.kelcore.OnExit();
        game.UntilOutside();
        Assert.Same(game.Program.solo, game.Program.currentServant);
        Assert.Equal(resets, ResetVersion);
        Assert.Contains("\"playCount\":1", bridge.ListDecksJson(null));
    }

    [Fact]
    public void An_opponent_without_a_picture_is_not_an_empty_seat()
    {
        game.Folder.Write("Data/Characters/chalk/character.json", """{ "decks": ["Mine"] }""");
        CharacterRegistry.LoadFromDisk(null);
        game.Until(() => view.GetTexture("portrait:chalk") is not null && view.GetTexture("avatar:chalk") is not null);
    }

    [Fact]
    public void Nobody_who_has_played_in_a_cup_or_a_room_is_asked_whether_the_game_is_new()
    {
        DeckPlayCounts.NoteDuelStarted();
        Assert.True(bridge.StartDuel());
    }

    [Fact]
    public void A_launch_that_never_left_the_screen_does_not_keep_its_place()
    {
        var resets = ResetVersion;
        view.launchedFromHere = true;
        Nav.ToMainMenu();
        Enter();
        Assert.Equal(resets + 1, ResetVersion);
    }

    [Fact]
    public void The_chooser_opens_on_the_current_deck_of_a_long_list_and_back_closes_only_it()
    {
        for (var i = 100; i < 200; i++) game.Folder.Write($"Deck/Many/Deck {i}.zdk", "#main");
        bridge.SetSeatDeck(Player, "Many", "Deck 180");
        Nav.ToMainMenu();
        Enter();
        game.Until(() => Shows("Deck 180"));
        Part("choose-player")!.OnSubmit(default!);

        game.Until(() => Shows("Deck 181"));
        for (var frame = 0; frame < 30; frame++) game.Step();
        Assert.True(Shows("Deck 181") && !Shows("Deck 120"));

        game.Program.ExitCurrentServant();
        game.Until(() => !Shows("Deck 181") && game.Program.solo.returnAction is null);
        Assert.True(game.Program.solo.showing);
    }

    [Fact]
    public void All_decks_and_a_search_show_a_deck_once_though_cups_have_copies_of_it()
    {
        var (group, name) = DeckKey.Parse(StarterDecks.Opponent);
        Assert.True(DeckStore.GetGroupNames(exclude: group).Count(other => DeckStore.DeckExists(other, name)) > 1);
        var together = Together();
        Assert.Single(together, deck => (string?)deck!["name"] == name);
        Assert.Equal(DeckStore.GetGroups().Sum(each => each.deckCount - each.copyCount), together.Count);

        var cup = DeckStore.GetGroupNames(exclude: group).First(other => DeckStore.DeckExists(other, name));
        game.Folder.Write($"Deck/Apart/{name} Again.zdk", "#main");
        bridge.SetSeatDeck(Player, cup, name);
        Nav.ToMainMenu();
        Enter();
        Part("choose-player")!.OnSubmit(default!);
        game.Until(() => view.Node.GetInChildren<TextInput>().Any());
        view.Node.GetInChildren<TextInput>().First().SetText(name);
        game.Until(() => Found() is { Count: > 0 } found && found.TrueForAll(text => text.StartsWith(name, StringComparison.Ordinal)));
        Assert.Equal([name, name + " Again"], Found()); // the open group's first
        var before = Together().Count;
        DeckStore.RenameDeck(group, name, "Renamed");
        Assert.Equal(before, Together().Count);

        static JsonArray Together() => JsonNode.Parse(DeckLibraryJson.BuildDecksJson(DeckStore.AllGroups))!.AsArray();
    }

    [Fact]
    public void Opponents_are_listed_from_the_easiest_to_the_hardest()
    {
        Part("choose-ai")!.OnSubmit(default!);
        game.Until(() => Found().Count > 0);
        var ranks = Found().ConvertAll(Rank);
        Assert.Equal(ranks.Order(), ranks);
        Assert.Equal(DeckStore.GetDeckNames(StarterDecks.OpponentsGroup).Min(Rank), ranks[0]);

        static int Rank(string deck) => CharacterRegistry.ForDeck($"{StarterDecks.OpponentsGroup}/{deck}")!.RankWith(null);
    }

    /// <summary>The decks on the tiles of the chooser.</summary>
    private List<string> Found() =>
        [.. from part in view.Node.GetInChildren<PageControl>() where part.Node.Name == "box deck" select part.Node.GetInChildren<Label>().First().Text];

    private PageControl? Part(string name) =>
        view.Node.GetInChildren<PageControl>().FirstOrDefault(control => control.Node.Name.Contains(name, StringComparison.Ordinal));

    private bool Shows(string text) => view.Node.GetInChildren<Label>().Any(label => label.Text == text);

    private void Enter()
    {
        Nav.ToSolo();
        game.Until(game.Program.solo.NeedResponseInput);
    }
}
