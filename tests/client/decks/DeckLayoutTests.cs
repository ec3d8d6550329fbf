using System.Numerics;
using Corvane3.UI;
using static Corvane3.UI.DeckView;

namespace Corvane3.Tests.Client;

/// <summary>Where the cards of a deck lie, when a section collapses, and when a finger carries a card.</summary>
public sealed class DeckLayoutTests
{
    [Theory]
    [InlineData(DeckLocation.MainDeck, 40, false, 836, 10, 4, 12.99)]
    [InlineData(DeckLocation.MainDeck, 41, false, 836, 11, 4, 4.5)]
    [InlineData(DeckLocation.MainDeck, 60, false, 836, 12, 5, 9.21)] // all cards become smaller
    [InlineData(DeckLocation.ExtraDeck, 0, false, 836, 10, 1, 12.99)]
    [InlineData(DeckLocation.ExtraDeck, 16, false, 836, 10, 2, 12.99)]
    [InlineData(DeckLocation.SideDeck, 15, false, 836, 15, 1, -17.33)]
    [InlineData(DeckLocation.MainDeck, 40, false, 1500, 14, 3, 21.85)] // a wide screen has fewer rows of larger cards
    [InlineData(DeckLocation.MainDeck, 41, true, 800, 6, 7, 4)]
    [InlineData(DeckLocation.MainDeck, 41, true, 1340, 10, 5, 4.44)]
    public void A_full_section_is_squeezed_or_grows(DeckLocation location, int count, bool isMobile, float width, int columns, int rows, double spacing)
    {
        var grid = DeckGrid.For(location, count, mainCount: location == DeckLocation.MainDeck ? count : 40, isMobile, width);
        Assert.Equal((columns, rows), (grid.Columns, grid.Rows));
        Assert.Equal(spacing, grid.Spacing, 0.01);
        Assert.Equal(grid.Width / 2, grid.SlotOf(columns - 1).X + grid.Cell.X / 2, 0.01);
    }

    [Theory]
    [InlineData(DeckLocation.SideDeck, "0", true)]
    [InlineData(DeckLocation.MainDeck, "1 0", false)]
    [InlineData(DeckLocation.ExtraDeck, "0 1", false)]
    [InlineData(DeckLocation.ExtraDeck, "1 0", true)]
    [InlineData(DeckLocation.SideDeck, "2 click 3", true)]
    [InlineData(DeckLocation.SideDeck, "2 click reset 2", false)]
    public void A_section_collapses_when_empty_or_by_hand(DeckLocation location, string steps, bool isCollapsed)
    {
        var section = new DeckSectionCollapse(location);
        foreach (var step in steps.Split(' '))
        {
            if (step == "click") section.Toggle();
            else if (step == "reset") section.Reset();
            else section.OnCount(int.Parse(step));
        }
        Assert.Equal(isCollapsed, section.IsCollapsed);
    }

    [Theory]
    [InlineData(0, 12, 5, true)]
    [InlineData(0, 10, 0, false)]
    [InlineData(0, 20, 30, false)]
    [InlineData(0, 40, 30, false)] // who scrolls with the thumb goes at a slant
    [InlineData(120, 300, 0, false)]
    public void Only_a_sideways_finger_carries_the_card(float firstY, float x, float y, bool carries)
    {
        var gesture = new DragGesture(Vector2.Zero);
        gesture.NeedStartDrag(new Vector2(0, firstY));
        Assert.Equal(carries, gesture.NeedStartDrag(new Vector2(x, y)));
    }
}
