using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Opens the full-screen views of a card, over any screen.</summary>
public sealed partial class UIManager
{
    /// <summary>Shows the card as it is now; later changes to the record do not reach the panel.</summary>
    public void ShowCardInfoDetail(Card card) => MakePanel<CardInfoDetail>("cards/CardInfoDetail").Show([card.Clone()], 0);

    public void ShowCardInfoDetail(IReadOnlyList<int> codes, int index)
    {
        if (codes.Count > 0) MakePanel<CardInfoDetail>("cards/CardInfoDetail").Show([.. codes.Select(code => CardsManager.Get(code))], index);
    }

    public void ShowCardEnlargement(int code) => MakePanel<CardEnlargement>("cards/CardEnlargement").Show(code);

    private T MakePanel<T>(string address) where T : Component => popup.AddView(address).Get<T>()!;
}
