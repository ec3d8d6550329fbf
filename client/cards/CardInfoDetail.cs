using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The full-screen detail of one card, or of one card after another of a list.</summary>
public sealed class CardInfoDetail : UIWidgetFullScreen
{
    private IReadOnlyList<Card> cards = [];
    private int index;

    public CardSheet Sheet { get; set; } = null!;

    public Label Code { get; set; } = null!;

    public Node Paging { get; set; } = null!;

    public Label Page { get; set; } = null!;

    public void Show(IReadOnlyList<Card> list, int start)
    {
        (cards, index) = (list, Math.Clamp(start, 0, list.Count - 1));
        Paging.Active = list.Count > 1;
        Step(0);
        Show();
    }

    /// <summary>Pages through the list, round and round.</summary>
    public void Step(int steps)
    {
        index = (index + steps + cards.Count) % cards.Count;
        var card = cards[index];
        Sheet.Show(card, card.GetDescription(withSetName: true));
        Code.Text = CardDescription.GetDisplayedCardIdWithBracket(card).Trim();
        Page.Text = $"{index + 1} / {cards.Count}";
    }

    public void Enlarge() => Ui.ShowCardEnlargement(cards[index].Id);

    public void SavePicture() => SaveAndTell(cards[index].Id).Forget();

    protected override void OnFrame()
    {
        if (!NeedResponse()) return;
        if (UserInput.WasLeftShoulderPressed) Step(-1);
        if (UserInput.WasRightShoulderPressed) Step(1);
    }

    private static async Task SaveAndTell(int code)
    {
        if (await CardPictureExport.SaveAsync(code) is { } path) MessageManager.ShowSlideIn(Loc.Text("Picture saved: [?]", path), ToastLevel.Info);
        else Notify.Warn(Loc.Text("The picture could not be saved."));
    }
}
