using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Shows each message on the table, the stage and the HUD. The state holds it already; nothing here changes the duel.</summary>
public sealed partial class DuelMessage(DuelSession session, KelCoreUI view) : MessageProcessor(session)
{
    /// <summary>The change that the message has made. Valid until a handler's first await.</summary>
    private StateChange Change => Session.Dispatcher.Change;

    private DuelBGManager Stage => Session.Stage;

    private CardTable Table => Session.Table;

    private static Program Game => Program.instance;

    private CardView ViewOf(GameCard card) => Table.ViewOf(card);

    /// <summary>Opens the card's description if the player wants that.</summary>
    private void ShowAutoInfo(GameCard card)
    {
        if (Setup.IsOn(ModeOptions.AutoInfo)) view.CardDescription.Show(card);
    }

    private void PrintDuelLog(string text, string value) => Session.PrintDuelLog(Loc.Text(text, value));
}
