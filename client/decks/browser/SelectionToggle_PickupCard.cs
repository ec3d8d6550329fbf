using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A showcase slot. A press switches it on; a press while it is on empties it.</summary>
public sealed class SelectionToggle_PickupCard : SelectionToggle_Exclusive
{
    public int pickUpIndex { get; set; }

    public bool cardSetted { get; private set; }

    private PickupCardSelection Selection => Node.GetInParents<PickupCardSelection>()!;

    /// <summary>Shows a card, or without one the protector.</summary>
    public void SetCard(Card? card, int protector)
    {
        cardSetted = card is { Id: not 0 };
        var picture = GetElement<CardRawImageHandler>("ImageCard")!;
        picture.protectorCode = $"{protector}";
        picture.SetCard(card?.Id ?? 0);
    }

    public override void CallSubmitEvent() => Selection.ClearPickup(pickUpIndex, toggleOn: true);

    public override void OnNavigation(MoveDirection direction)
    {
        if (pickUpIndex == 0 && direction == MoveDirection.Left) Selection.OnLeftNavigation();
        else base.OnNavigation(direction);
    }
}
