using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>Sits on the hit box of a card model, and leads from the object under the pointer to its card.</summary>
public sealed class GameCardMono : Component, IPointerClick
{
    [NotCopied]
    public CardView? View { get; set; }

    public GameCard? cookieCard => View?.Card;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) View?.OnPointerClick();
    }
}
