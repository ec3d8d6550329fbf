using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>Gives the shown card a display rarity. Turning it off makes the card normal again.</summary>
public sealed class SelectionToggle_Rarity : SelectionToggle
{
    public CardRarity.Rarity rarity { get; set; }

    public override void CallToggleOnEvent() => Change(rarity);

    public override void CallToggleOffEvent() => Change(CardRarity.Rarity.Normal);

    private void Change(CardRarity.Rarity wanted) => Node.GetInParents<DeckEditorUI>()!.ChangeRarity(Node.GetInParents<CardInfoManager>()!.Card!.Id, wanted);
}
