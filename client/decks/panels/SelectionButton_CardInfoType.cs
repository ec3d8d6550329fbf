using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>The button that switches the badges on cards. Its caption says which are shown.</summary>
public sealed class SelectionButton_CardInfoType : SelectionButton
{
    /// <param name="credits">The deck's total, shown only with the credit badges.</param>
    public void Show(DeckEditor.CardInfoType type, int credits)
    {
        var banlist = BanlistManager.currentVexillumBanList;
        var (color, limit) = (CardTile.ToColor(banlist.GetCreditLimitColor(credits)), banlist.MainLimit is { } most ? $" / {most}" : "");
        SetButtonText(type switch
        {
            DeckEditor.CardInfoType.Detail => Loc.Text("Badges: Details"),
            DeckEditor.CardInfoType.Pool => Loc.Text("Badges: Pool"),
            DeckEditor.CardInfoType.Vexillum => $"Vexillum <color={color}>{credits}</color>{limit}",
            _ => Loc.Text("Badges: None"),
        });
    }
}
