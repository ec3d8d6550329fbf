using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Decides which viewers receive a message of the engine.</summary>
public static class MessageVisibility
{
    /// <summary>Prompts are for the asked player, and so is what prepares them; a choice is announced to everybody else.</summary>
    public static bool IsVisibleTo(int viewer, ReadOnlySpan<byte> message)
    {
        if (viewer == Viewer.Everything) return true;
        var id = (GameMessage)message[0];
        if (id.IsPrompt()) return viewer == GameMessages.AskedPlayer(message);
        var from = new MessageReader(message[1..]);
        return id switch
        {
            GameMessage.Hint => HintReaches(viewer, Hint.Read(ref from)),
            GameMessage.ConfirmCards => ConfirmReaches(viewer, ConfirmCards.Read(ref from)),
            _ => true,
        };
    }

    /// <summary>True if a message concerns only its player, and not even a partner who sees the same cards.</summary>
    public static bool IsPersonal(ReadOnlySpan<byte> message) => (GameMessage)message[0] switch
    {
        GameMessage.Retry => true,
        GameMessage.Hint => (HintKind)message[1] == HintKind.Select,
        var id => id.IsPrompt(),
    };

    private static bool HintReaches(int viewer, Hint hint) => hint.Type switch
    {
        HintKind.Moment or HintKind.Card or HintKind.Zone => true,
        HintKind.Log or HintKind.Select or HintKind.Effect => viewer == hint.Player,
        _ => viewer != hint.Player,
    };

    /// <summary>True if a viewer sees the cards. Those of a deck are shown only to the player who looks into it.</summary>
    private static bool ConfirmReaches(int viewer, ConfirmCards shown)
    {
        foreach (var card in shown.Cards)
            if (card.Place.Location == CardLocation.Deck) return viewer == shown.Player;
        return true;
    }
}
