using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;
using Kestrel.Duel.Recipe;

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

    /// <summary>What lies over the table under the pointer. A question over a command takes the clicks on all below it, but cards can still be read.</summary>
    private Node? TopNode
    {
        get
        {
            var (events, shadow) = (hud.Node.Tree!.Events, hud.currentPopup?.shadow?.Node);
            return events.IsPointerOver ? events.NodesAt(UserInput.MousePos).FirstOrDefault(node => node != shadow) : null;
        }
    }

    public void Step()
    {
        var card = UserInput.MouseLeftPressing ? null : Pointed();
        var now = Frame.Clock.RealTime;
        if (UserInput.IsPointerMoving) moved = now;
        if (card != rested && now - moved < ArrivalSeconds) (rested, since) = (card, now);
        if (card is not null && TopNode?.GetInParents<RecipeTileView>() is { IsRead: true }) since = now; // its text stays until the pointer leaves it
        if (card is null || card != rested || now - since < RestSeconds) return;
        since = double.MaxValue; // once for each rest
        hud.CardDescription.Show(card);
    }

    /// <summary>The known card under the pointer.</summary>
    public GameCard? Pointed()
    {
        var isCovered = hud.Node.Tree!.Events.IsPointerOver;
        var card = TopNode is { } above ? above.GetInParents<CardListItem>()?.card
            : controls.CardAt(isCovered ? UserInput.CameraMain?.Node.Get<Picker>()?.NodeAt(UserInput.MousePos) : UserInput.HoverObject);
        return card is { data.Id: > 0 } ? card : null;
    }
}
