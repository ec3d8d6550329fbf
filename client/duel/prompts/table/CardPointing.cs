using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// Shows the text of a card that the pointer rests on, on the table, in lists and in prompts. A card that comes to lie under a resting
/// pointer does not count: the text of the card that asks would be gone before it is read.
/// </summary>
public sealed class CardPointing(PromptControls controls, KelCoreUI hud)
{
    private const double RestSeconds = 0.3, ArrivalSeconds = 0.1;

    private GameCard? rested;
    private double since, moved;

    public void Step()
    {
        var card = UserInput.MouseLeftPressing ? null : Pointed();
        var now = Frame.Clock.RealTime;
        if (UserInput.IsPointerMoving) moved = now;
        if (card != rested && now - moved < ArrivalSeconds) (rested, since) = (card, now);
        if (card is null || card != rested || now - since < RestSeconds) return;
        since = double.MaxValue; // once for each rest
        hud.CardDescription.Show(card);
    }

    /// <summary>The known card under the pointer. A question over a command takes the clicks on all below it, but cards can still be read there.</summary>
    public GameCard? Pointed()
    {
        var events = hud.Node.Tree!.Events;
        var shadow = hud.currentPopup?.shadow?.Node;
        var above = events.IsPointerOver ? events.NodesAt(UserInput.MousePos).FirstOrDefault(node => node != shadow) : null;
        var card = above is not null ? above.GetInParents<CardListItem>()?.card
            : controls.CardAt(events.IsPointerOver ? UserInput.CameraMain?.Node.Get<Picker>()?.NodeAt(UserInput.MousePos) : UserInput.HoverObject);
        return card is { data.Id: > 0 } ? card : null;
    }
}
