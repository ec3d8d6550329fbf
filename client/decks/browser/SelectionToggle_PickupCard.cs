using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A showcase slot. A press switches it on; a press while it is on empties it.</summary>
public sealed class SelectionToggle_PickupCard : SelectionToggle_Exclusive
{
    public int pickUpIndex { get; set; }

    public bool cardSetted { get; private set; }

    /// <summary>Without a card it shows the protector.</summary>
    public void SetCard(Card? card, int protector)
    {
        cardSetted = card is { Id: not 0 };
        var picture = GetElement<CardRawImageHandler>("ImageCard")!;
        picture.protectorCode = $"{protector}";
        picture.SetCard(card?.Id ?? 0);
    }

    public override void CallSubmitEvent() => Node.GetInParents<PickupCardSelection>()!.ClearPickup(pickUpIndex, toggleOn: true);
}
