using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.UI;
using Corvane3.UI.Popup;

namespace Corvane3.Tests.Client;

/// <summary>The popups for filter and order over the shipped cards: each choice and each number finds what its label says.</summary>
public sealed class FilterPopupTests : IDisposable
{
    private readonly StartedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_choice_finds_cards_that_bear_its_name()
    {
        game.Start();
        foreach (var group in FilterTable.Groups())
        {
            if (group.Entry is not (CardFilterEntry.Kind or CardFilterEntry.Attribute or CardFilterEntry.Race or CardFilterEntry.SpellTrap)) continue;
            foreach (var (label, code) in group.Choices)
            {
                var filter = CardFilter.NewList();
                filter[(int)group.Entry] = code;
                var found = CardsManager.Search("", filter, null, "");
                var wrong = found.Find(card => !Describe(card).Contains(label));
                Assert.True(wrong is null, $"{group.Title}, {label}: {(wrong is null ? "" : Describe(wrong))}");
            }
        }
    }

    /// <summary>A group without a condition in <see cref="CardFilter"/> would let every card pass.</summary>
    [Fact]
    public void Each_group_can_leave_cards_out()
    {
        game.Start();
        var all = Count(CardFilter.NewList());
        Assert.Equal([], FilterTable.Groups().Where(group => group.Choices.All(choice => Count(Only(group, choice.Code)) == all)).Select(group => group.Title));

        static int Count(List<long> filter) => CardsManager.Search("", filter, BanlistManager.Banlists[0], "").Count;

        static List<long> Only(FilterTable.Group group, long code)
        {
            var filter = CardFilter.NewList();
            filter[(int)group.Entry] = code;
            return filter;
        }
    }

    /// <summary>An order without keys in <see cref="CardSorter"/> would be that by type, and one without a name would have another's.</summary>
    [Fact]
    public void Each_order_is_offered_with_a_name_and_an_order_of_its_own()
    {
        game.Start();
        game.Program.ui_.ShowPopup<PopupSearchOrder>("Popup/PopupSearchOrder.prefab", popup => popup.Prepare(new CollectionQuery(), () => { }));
        WaitUntil(() => game.Program.ui_.Holders.Top is PopupSearchOrder, game.Step);
        var orders = game.Program.ui_.Holders.Top!.Node.GetInChildren<SelectionToggle_SearchOrder>().Select(toggle => toggle.sortOrder).ToList();
        var cards = CardsManager.GetAllCards();
        CardRarity.SetRarity(cards[cards.Count / 2].Id, CardRarity.Rarity.Gold);
        Assert.Equal(Enum.GetValues<SortOrder>(), orders);
        Assert.Distinct(orders.Select(SelectionToggle_SearchOrder.GetSortText));
        Assert.Distinct(orders.Select(order => string.Join(' ', CardsManager.Sorted(cards, order).Select(card => card.Id))));
    }

    private static string Describe(Card card) =>
        $"{card.GetMainTypeString(false)} {card.GetTypeForUI()} {card.GetAttributeString(false)} {card.GetRaceString(false)} {card.GetSpellTrapType(false)}";

    [Fact]
    public void Tab_leads_from_number_to_number_and_Enter_applies_them()
    {
        var query = new CollectionQuery();
        Open(query).Numbers[2].Edit();
        game.User.Type("2000");
        game.Press(Key.Tab);
        game.User.Type("2500");
        game.Press(Key.Enter);
        Assert.Equal([2000, 2500], query.filters.Skip((int)CardFilterEntry.LevelFrom + 2).Take(2));
        Assert.Null(game.Program.ui_.Holders.Top);
    }

    [Fact]
    public void Each_number_goes_where_its_label_says()
    {
        var query = new CollectionQuery();
        var popup = Open(query);
        string[] labels = ["Level", "ATK", "DEF", "Scale", "Vexillum Points", "Year"];
        foreach (var (i, label) in labels.Index())
        {
            var fields = popup.Node.GetInChildren<Label>().First(shown => shown.Text == label).Node.Parent!.GetInChildren<TextInput>().ToList();
            (fields[0].Text, fields[1].Text) = ($"{i}1", $"{i}2");
        }
        popup.OnDecide();
        Assert.Equal([1, 2, 11, 12, 21, 22, 31, 32, 41, 42, 51, 52], query.filters.Skip((int)CardFilterEntry.LevelFrom));
    }

    [Fact]
    public void A_number_alone_stands_at_both_ends_and_zero_is_one()
    {
        var query = new CollectionQuery();
        var popup = Open(query);
        var (from, to) = (popup.Numbers[2], popup.Numbers[3]);
        from.Text = "0";
        Assert.Equal("0", ((Label)to.Placeholder!).Text);
        popup.OnDecide();
        WaitUntil(() => game.Program.ui_.Holders.Top is null, game.Step);
        Assert.Equal(["0", ""], Show(query).Numbers[2..4].Select(field => field.Text));
    }

    [Fact]
    public void A_pack_can_be_given_up_without_the_other_choices()
    {
        game.Start();
        var query = new CollectionQuery { packName = PacksManager.packs[0].fullName };
        var popup = Show(query);
        popup.Numbers[0].Text = "4";
        popup.OnPack();
        WaitUntil(() => game.Program.ui_.Holders.Top is PopupSelection { inTransition: false }, game.Step);
        var packs = (PopupSelection)game.Program.ui_.Holders.Top!;
        packs.OnClick(packs.Node.GetInChildren<SelectionToggle_PopupSelectionItem>().Single(pack => pack.selection == "All Packs"));
        popup.OnDecide();
        Assert.Equal(("", 4), (query.packName, query.filters[(int)CardFilterEntry.LevelFrom]));
    }

    private PopupSearchFilter Open(CollectionQuery query)
    {
        game.Start();
        return Show(query);
    }

    private PopupSearchFilter Show(CollectionQuery query)
    {
        game.Program.ui_.ShowPopup<PopupSearchFilter>("Popup/PopupSearchFilter.prefab", popup => popup.Prepare(query, () => { }));
        WaitUntil(() => game.Program.ui_.Holders.Top is PopupSearchFilter { inTransition: false }, game.Step);
        return (PopupSearchFilter)game.Program.ui_.Holders.Top!;
    }
}
