using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Who hears a message of the engine at all.</summary>
public static class Hearing
{
    private const int MomentHint = 1;
    private const int LogHint = 2;
    private const int SelectionHint = 3;
    private const int OtherLogHint = 5;
    private const int AppliedEffectHint = 10;

    /// <summary>Prompts are for the asked player, and so is what prepares them; a choice is announced to everybody else.</summary>
    public static bool Reaches(int viewer, ReadOnlySpan<byte> message)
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

    /// <summary>Even a partner who looks at the same cards has no use for it.</summary>
    public static bool IsPersonal(ReadOnlySpan<byte> message) => (GameMessage)message[0] switch
    {
        GameMessage.Retry => true,
        GameMessage.Hint => message[1] == SelectionHint,
        var id => id.IsPrompt(),
    };

    private static bool HintReaches(int viewer, Hint hint) => hint.Type switch
    {
        MomentHint or AppliedEffectHint => true,
        LogHint or SelectionHint or OtherLogHint => viewer == hint.Player,
        _ => viewer != hint.Player,
    };

    /// <summary>Whoever looks into a deck does so alone.</summary>
    private static bool ConfirmReaches(int viewer, ConfirmCards shown) =>
        viewer == shown.Player || shown.Cards.IsEmpty || shown.Cards[0].Place.Location != CardLocation.Deck;
}
