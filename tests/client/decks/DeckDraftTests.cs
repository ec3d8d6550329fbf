using Corvane3.Duel.ArcanSharp;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Services;
using static Corvane3.UI.DeckView;

namespace Corvane3.Tests.Client;

/// <summary>The rules of editing and saving a deck, without a window.</summary>
[TestClass(DisableParallelization = true)] // the tests share one data folder and its notices
public sealed class DeckDraftTests : IClassFixture<ShippedData>, IDisposable
{
    private readonly IDisposable visit;
    private readonly string group = Guid.NewGuid().ToString("N");
    private readonly List<string> notices = [];
    private readonly Banlist noList;
    private readonly Card monster, spell, link;

    public DeckDraftTests(ShippedData data)
    {
        visit = data.Enter();
        DataFolder.Current.Notices.Shown += OnNotice;
        noList = BanlistManager.currentBanList;
        (monster, spell, link) = (First(CardType.Normal), First(CardType.Spell), First(CardType.Link));
    }

    [Theory]
    [InlineData(CardType.Link, DeckLocation.MainDeck, "This card doesn't belong in the Main Deck")]
    [InlineData(CardType.Spell, DeckLocation.ExtraDeck, "This card doesn't belong in the Extra Deck")]
    [InlineData(CardType.Link, DeckLocation.SideDeck, null)]
    [InlineData(CardType.Spell, DeckLocation.SideDeck, null)]
    public void A_section_takes_only_its_kind_of_card(CardType type, DeckLocation location, string? refusal)
    {
        var draft = Open();
        Assert.Equal(refusal is null, draft.AddCard(First(type), location) is not null);
        Assert.Equal(refusal is null, draft.GetDirty());
        Assert.Equal(refusal, notices.SingleOrDefault());
    }

    [Fact]
    public void A_full_section_overflows_into_the_side_deck()
    {
        Config.Set(GameOptions.ExtraDeckMax, "2");
        var draft = Open([.. Enumerable.Repeat(monster.Id, 59)], [link.Id]);
        Assert.Equal(
            [DeckLocation.MainDeck, DeckLocation.SideDeck, DeckLocation.ExtraDeck, DeckLocation.SideDeck],
            new[] { spell, spell, link, link }.Select(card => draft.AddCard(card)!.Location));
        Assert.Equal(["The Main Deck is full. The card is in the Side Deck.", "The Extra Deck is full. The card is in the Side Deck."], notices);
    }

    [Fact]
    public void The_ban_list_counts_all_prints_of_a_card_in_all_sections()
    {
        var print = CardsManager.GetAllCards().First(card => card.Alias != 0 && CardsManager.Find(card.Alias) is not null);
        BanlistManager.currentBanList = new Banlist { Name = "Strict" };
        BanlistManager.currentBanList.Add(print.Alias, 1);
        var draft = Open(side: [print.Id]);

        Assert.Null(draft.AddCard(CardsManager.Get(print.Alias)));
        Assert.Null(draft.AddCard(print));
        Assert.Equal(print.Id, draft.GetCardByData(CardsManager.Get(print.Alias))!.Code);
        Assert.Contains("copies", notices[0]);
    }

    [Fact]
    public void Without_a_ban_list_the_deck_takes_what_rooms_refuse_and_the_player_is_told()
    {
        var (limited, forbidden) = (AllowedOnly(1), AllowedOnly(0));
        var draft = Open([monster.Id, monster.Id]);
        Assert.NotNull(draft.AddCard(monster));
        Assert.False(draft.HasTooManyOf(monster.Id));
        Assert.Empty(notices);

        Assert.NotNull(draft.AddCard(monster));
        for (var copy = 0; copy < 2; copy++) Assert.NotNull(draft.AddCard(limited));
        Assert.NotNull(draft.AddCard(forbidden));
        Assert.True(draft.HasTooManyOf(monster.Id) && draft.HasTooManyOf(limited.Id) && draft.HasTooManyOf(forbidden.Id));
        Assert.Equal(["The rules allow no more than 3 copies of a card.", "“2026.1 Moor Council” allows no more than 1 of this card.",
            "“2026.1 Moor Council” forbids this card."], notices);

        static Card AllowedOnly(int copies) => CardsManager.GetAllCards().First(card => BanlistManager.MarkingBanlist.GetQuantity(card.Id) == copies);
    }

    [Theory]
    [InlineData("Strict", 60, 15, true)]
    [InlineData("Strict", 61, 0, false)]
    [InlineData("Strict", 40, 16, false)]
    [InlineData("N/A", 61, 16, true)]
    public void Sizes_are_limited_only_under_a_ban_list(string list, int main, int side, bool fits)
    {
        BanlistManager.currentBanList = new Banlist { Name = list };
        Assert.Equal(fits, Open([.. Enumerable.Repeat(monster.Id, main)], side: [.. Enumerable.Repeat(spell.Id, side)]).IsWithinSizeLimits);
    }

    [Theory]
    [InlineData(Condition.Editable, true, true, false)]
    [InlineData(Condition.ChangeSide, false, true, false)]
    [InlineData(Condition.Pickup, false, false, false)]
    [InlineData(Condition.NonEditable, false, false, true)]
    public void The_condition_decides_what_may_change(Condition condition, bool edits, bool arranges, bool warns)
    {
        var draft = new DeckDraft(new Deck([spell.Id, monster.Id], [], [link.Id]), "Deck", condition);
        var changes = 0;
        draft.Changed += () => changes++;
        CardsManager.Search(spell.Name!, []); // comes first only in a list of hits
        draft.Sort();
        draft.Sort(); // which changes nothing any more
        Assert.Equal((arranges ? 1 : 0, arranges ? monster.Id : spell.Id), (changes, draft.GetAllCardCodes()[0]));
        Assert.Equal(arranges, draft.ChangeSide(draft[DeckLocation.SideDeck][0]));
        Assert.Equal(arranges ? 1 : 0, draft[DeckLocation.ExtraDeck].Count);
        Assert.Equal([edits, edits, edits], [draft.AddCard(spell) is not null, draft.RemoveCard(draft.Entries.First()), draft.ClearDeck()]);
        Assert.Equal(warns, notices.Contains("Save the deck first."));
    }

    [Fact]
    public void A_card_moved_onto_another_takes_its_place()
    {
        var draft = Open([1001, 2001, 3001]);
        draft.MoveCard(draft.Entries.First(), DeckLocation.MainDeck, 2);
        Assert.Equal([2001, 3001, 1001], draft.GetAllCardCodes());
        draft.MoveCard(draft.Entries.Last(), DeckLocation.MainDeck, 0);
        Assert.Equal([1001, 2001, 3001], draft.GetAllCardCodes());
    }

    [Fact]
    public void Codes_that_no_database_knows_are_saved_unchanged()
    {
        var draft = Open([987654321, monster.Id + 1]);
        draft.ReloadCards();
        Assert.True(draft.Save());
        Assert.Equal([987654321, monster.Id + 1], OnDisk("Old").Main);
    }

    [Theory]
    [InlineData("New")]
    [InlineData(" New.ZDK ")]
    [InlineData("New.zdk.zdk")]
    [InlineData("old")]
    public void A_rename_leaves_one_file_in_the_same_group(string typed)
    {
        var (draft, name) = (Open([monster.Id]), Deck.NormalizeDeckFileName(typed));
        Config.SetConfigDeck($"{group}/Old", needCheck: false);
        DeckPlayCounts.NoteDuelStarted();
        draft.Name = typed;

        Assert.True(draft.GetDirty());
        Assert.False(draft.WouldReplaceAnotherDeck);
        Assert.True(draft.Save());
        Assert.Equal([name], DeckStore.GetDeckNames(group));
        Assert.Equal(($"{group}/{name}", 1, false), (Config.Get(GameOptions.DeckInUse), DeckPlayCounts.Get(group, name), draft.GetDirty()));
    }

    [Fact]
    public void A_copy_leaves_the_original_and_its_cloud_id_alone()
    {
        var draft = Open([monster.Id]);
        draft.Deck.deckId = "cloud";
        draft.Copy();
        draft.AddCard(spell);
        Assert.True(draft.Save());
        Assert.Equal([monster.Id], OnDisk("Old").Main);
        Assert.Equal((2, ""), (OnDisk("Old - Copy").Main.Count, OnDisk("Old - Copy").deckId));

        draft = Open([monster.Id]);
        draft.Copy();
        Assert.Equal(("Old - Copy 2", false), (draft.Name, draft.WouldReplaceAnotherDeck));
        draft.Name = "Old - Copy";
        Assert.True(draft.WouldReplaceAnotherDeck);
    }

    [Fact]
    public void A_save_keeps_what_has_changed_in_the_file_since_it_was_opened()
    {
        var draft = Open([monster.Id]);
        new Deck([monster.Id, spell.Id], [], []) { type = group, deckId = "cloud", Case = 1080002 }
            .Save("Old", DateTime.UtcNow, upload: false, showHint: false);
        draft.AddCard(monster);
        Assert.True(draft.Save());
        draft.AddCard(monster);
        Assert.True(draft.Save());
        Assert.Equal(["Old", "Old - Copy"], DeckStore.GetDeckNames(group));
        Assert.Equal((3, "cloud", 1080002), (OnDisk("Old").Main.Count, OnDisk("Old").deckId, OnDisk("Old").Case));
        Assert.Equal([monster.Id, spell.Id], OnDisk("Old - Copy").Main);
        Assert.Equal("", OnDisk("Old - Copy").deckId);
        Assert.Equal("“Old” has changed since you opened it. That version is now “Old - Copy”.", Assert.Single(notices));
    }

    [Fact]
    public void Codes_that_a_file_gives_back_otherwise_are_no_change_in_it()
    {
        var changes = DataFolder.Current.PathOf("Data/idChangelog.jsonp");
        File.WriteAllText(changes, $$"""{"{{monster.Id}}": {{spell.Id}} }""");
        Data.ZdkIdHelper.SetDirty();
        var draft = Open([spell.Id]);
        draft.AddCard(monster);
        Assert.True(draft.Save() && draft.Save());
        File.Delete(changes);
        Data.ZdkIdHelper.SetDirty();
        Assert.Equal(["Old"], DeckStore.GetDeckNames(group));
    }

    [Theory]
    [InlineData("  ")]
    [InlineData("a/b")]
    [InlineData("..\\up")]
    [InlineData(".hidden")]
    [InlineData("Blocked")]
    public void A_failed_save_says_why_and_changes_nothing(string name)
    {
        var draft = Open([monster.Id]);
        Directory.CreateDirectory(DataFolder.Current.PathOf(DeckStore.DeckPath(group, "Blocked")));
        LoggedErrors.Allow("cannot be written");
        draft.AddCard(spell);
        draft.Name = name;

        Assert.False(draft.Save());
        Assert.StartsWith("The deck couldn't be saved. ", Assert.Single(notices));
        Assert.Equal([monster.Id], OnDisk("Old").Main);
        Assert.True(draft.GetDirty());
        draft.ResetDeck();
        Assert.Equal(("Old", 1, false), (draft.Name, draft.Entries.Count(), draft.GetDirty()));
    }

    [Fact]
    public void The_name_of_a_deck_from_elsewhere_is_never_a_path()
    {
        var draft = new DeckDraft(new Deck([monster.Id], [], []), $"../{group}/x", Condition.NonEditable);
        Assert.True(draft.Save());
        Assert.Equal((new DeckKey("", $"{group}x"), Condition.Editable), (draft.Key, draft.Condition));
        Assert.True(draft.Key.Exists);
    }

    [Fact]
    public void Decks_of_one_name_from_elsewhere_can_all_be_kept()
    {
        var saved = new List<string>();
        for (var friend = 0; friend < 3; friend++)
        {
            var draft = new DeckDraft(new Deck([monster.Id], [], []), group, Condition.NonEditable);
            if (draft.WouldReplaceAnotherDeck) draft.TakeFreeName();
            Assert.True(draft.Save());
            saved.Add(draft.Key.Name);
        }
        Assert.Equal([group, $"{group} - Copy", $"{group} - Copy 2"], saved);
    }

    [Fact]
    public void An_import_keeps_the_cosmetics_and_a_reset_takes_back_both()
    {
        var draft = Open([monster.Id], [link.Id]);
        draft.Deck.Case = 1080002;
        Assert.True(draft.GetDirty());
        draft.ImportCardLists(new Deck([spell.Id], [], []));
        Assert.Equal((spell.Id, 1080002), (Assert.Single(draft.GetAllCardCodes()), draft.FromObjectDeckToCodedDeck().Case));
        draft.ResetDeck();
        Assert.Equal([monster.Id, link.Id], draft.GetAllCardCodes());
        Assert.Equal((1080001, false), (draft.Deck.Case, draft.GetDirty()));
    }

    [Theory]
    [InlineData(" New ", "", true)]
    [InlineData(" ", "", false)]
    [InlineData("a:b", "", false)]
    [InlineData("a\nb", "", false)]
    [InlineData("TAKEN", "", false)]
    [InlineData("TAKEN", "Taken", true)]
    public void A_bad_name_for_a_bookmark_list_says_why(string typed, string renamed, bool isAccepted)
    {
        Data.CardRarity.AddBookmarkList("Taken");
        Assert.Equal(isAccepted, BookmarkMenus.TryNormalizeBookmarkListName(typed, out var name, renamed));
        Assert.Equal((typed.Trim(), isAccepted ? 0 : 1), (name, notices.Count));
    }

    [Fact]
    public void Every_choice_of_the_filter_has_a_name_and_a_bit_of_its_own() => Assert.All(FilterTable.Groups(), choices =>
    {
        Assert.All(choices.Choices, choice => Assert.True(choice.Label is not ("" or "???") && long.IsPow2(choice.Code), $"{choice}"));
        Assert.Distinct(choices.Choices.Select(choice => choice.Label));
        Assert.Distinct(choices.Choices.Select(choice => choice.Code));
    });

    [Theory]
    [InlineData("0", "-100", 1, 1)]
    [InlineData("75", "many", 60, 8000)]
    [InlineData("5", "4000", 5, 4000)]
    public void Hand_test_settings_are_clamped(string hand, string life, int expectedHand, int expectedLife)
    {
        Config.Set("HandTestStartingHand", hand);
        Config.Set("HandTestLifePoints", life);
        Config.Set("HandTestMasterRule", "3");
        Assert.Equal(RoomOptions.Parse($"7911 -1 5 0 5 T F {expectedLife} {expectedHand} 1 0 0").Options, HandTestSettings.Load().Room);
    }

    [Theory]
    [InlineData(3, "")]
    [InlineData(9, "Kel Hanq")]
    [InlineData(15, "DIY")]
    public void A_card_says_where_it_is_released_unless_that_is_everywhere_and_whether_a_player_made_it(int pools, string expected) =>
        Assert.Equal(expected, string.Join(' ', CardInfoManager.PoolsOf(new Card { Ot = pools })));

    public void Dispose()
    {
        BanlistManager.currentBanList = noList;
        Config.Set(GameOptions.ExtraDeckMax, "");
        DataFolder.Current.Notices.Shown -= OnNotice;
        visit.Dispose();
    }

    private static Card First(CardType type) => CardsManager.GetAllCards().First(card => card.HasType(type) && !card.HasType(CardType.Token));

    private void OnNotice(string text, int level) => notices.Add(text);

    private Deck OnDisk(string name) => DeckStore.TryRead(new DeckKey(group, name))!;

    private DeckDraft Open(List<int>? main = null, List<int>? extra = null, List<int>? side = null)
    {
        new Deck(main ?? [], extra ?? [], side ?? []) { type = group }.Save("Old", DateTime.UtcNow, upload: false, showHint: false);
        return new DeckDraft(OnDisk("Old"), $"{group}/Old", Condition.Editable);
    }
}
