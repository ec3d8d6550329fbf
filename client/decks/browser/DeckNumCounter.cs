using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>The sizes of the three sections of a deck.</summary>
public sealed class DeckNumCounter : Component, IFlat
{
    private const int MaxShown = 99;

    public Label MainDeckNumText { get; set; } = null!;

    public Label ExtraDeckNumText { get; set; } = null!;

    public Label SideDeckNumText { get; set; } = null!;

    public void SetNum(int main, int extra, int side)
    {
        MainDeckNumText.Text = Tools.GetNormalizedNumText(main, MaxShown);
        ExtraDeckNumText.Text = Tools.GetNormalizedNumText(extra, MaxShown);
        SideDeckNumText.Text = Tools.GetNormalizedNumText(side, MaxShown);
    }
}
