using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>The button that switches the badges on cards. Its caption says which are shown.</summary>
public sealed class SelectionButton_CardInfoType : SelectionButton
{
    /// <param name="credits">The deck's total, shown only with the credit badges.</param>
    public void Show(DeckEditor.CardInfoType type, int credits)
    {
        var color = CardTile.ToColor(BanlistManager.currentVexillumBanList.GetCreditLimitColor(credits));
        SetButtonText(type switch
        {
            DeckEditor.CardInfoType.Detail => Loc.Text("Badges: Details"),
            DeckEditor.CardInfoType.Pool => Loc.Text("Badges: Pool"),
            DeckEditor.CardInfoType.Vexillum => $"Vexillum <color={color}>{credits}</color>",
            _ => Loc.Text("Badges: None"),
        });
    }
}
