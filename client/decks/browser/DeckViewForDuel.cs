using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A deck in rows of cards, with a header for each section. One row is made each frame, so that the duel does not stall.</summary>
public sealed class DeckViewForDuel : UIWidget
{
    private CardDetailView? cardDetailView;
    private int prints;

    public int Columns { get; set; } = 8;

    public Node ScrollContent { get; set; } = null!;

    public Node TemplateHeader { get; set; } = null!;

    public Node TemplateCardGroup { get; set; } = null!;

    public Node CardTemplate { get; set; } = null!;

    public DeckNumCounter DeckNumCounter { get; set; } = null!;

    public void SetCardDetailView(CardDetailView? view) => cardDetailView = view;

    public void PrintDeck(Deck deck) => PrintDeckAsync(deck).Forget();

    /// <summary>Replaces what was shown. A newer print ends this one.</summary>
    public async Task PrintDeckAsync(Deck deck)
    {
        var print = ++prints;
        foreach (var old in ScrollContent.Children.ToList()) old.Destroy();
        DeckNumCounter.SetNum(deck.Main.Count, deck.Extra.Count, deck.Side.Count);
        int[] codes = [.. deck.Main, .. deck.Extra, .. deck.Side];
        (string Title, int Count)[] sections =
            [(Loc.Text("Main Deck"), deck.Main.Count), (Loc.Text("Extra Deck"), deck.Extra.Count), (Loc.Text("Side Deck"), deck.Side.Count)];
        var start = 0;
        foreach (var (title, count) in sections.Where(section => section.Count > 0))
        {
            Add(TemplateHeader, ScrollContent).Get<Label>()!.Text = title;
            foreach (var row in Enumerable.Range(start, count).Chunk(Columns))
            {
                PrintCards(codes, row);
                await Frame.Next(default, this);
                if (print != prints) return;
            }
            start += count;
        }
    }

    private static Node Add(Node template, Node parent)
    {
        var node = template.Clone();
        node.SetParent(parent);
        node.Active = true;
        return node;
    }

    private void PrintCards(int[] codes, int[] indices)
    {
        var row = Add(TemplateCardGroup, ScrollContent);
        foreach (var index in indices)
        {
            var card = Add(CardTemplate, row);
            card.Get<CardRawImageHandler>()!.SetCard(codes[index]);
            card.Get<SelectionButton>()!.SetClickEvent(() => cardDetailView?.ShowCard(codes, index));
        }
    }
}
