using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>Works out who is expected to act, and what to tell a player who wonders how to go on.</summary>
public sealed class DuelGuide(DuelSession session)
{
    public enum Side { None, Me, Opponent }

    /// <summary>Real seconds for which a side must be wanted, so that prompts that are answered at once cause no flicker.</summary>
    public const double SettleSeconds = 0.2;

    private Side wanted;
    private double wantedSince;

    /// <summary>Another side has been expected to act for long enough.</summary>
    public event Action<Side>? Changed;

    public Side Committed { get; private set; }

    /// <summary>The player who is asked; else the opponent while a chain holds a link of theirs; else the turn player.</summary>
    public Side WantedSide =>
        session.IsPromptOpen ? (session.Dispatcher.PromptController == 1 ? Side.Opponent : Side.Me)
        : session.State.myTurn && !session.State.Chain.Exists(link => link.Controller != 0) ? Side.Me
        : Side.Opponent;

    /// <summary>How to go on or what the opponent activates, for the hint bar; empty where a prompt speaks for itself.</summary>
    public string Advice
    {
        get
        {
            if (session.State.duelEnded) return "";
            if (session.pause) return Loc.Text("Paused. Press “Resume” to go on.");
            if (session.State.Chain is [.., { Controller: not 0 } link] && !session.Setup.InIgnoranceReplay)
                return Loc.Text("Your opponent activates “[?]”.", CardsManager.Get(link.Code).Name ?? "");
            if (!session.IsPromptOpen || session.currentMessage is not (GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd)) return "";
            if (!session.Cards.Any(card => card.buttons.Count > 0)) return Loc.Text("Nothing left to play. Click the phase button to go on.");
            return session.Cards.Any(card => card.buttons.Any(button => button.type == ButtonType.Battle))
                ? Loc.Text("Click a glowing monster to attack, or the phase button.")
                : Loc.Text("Click a glowing card, or the phase button to go on.");
        }
    }

    public void PerFrame(double realTime)
    {
        if (session.State.turns == 0 || session.State.duelEnded) return;
        if (WantedSide != wanted) (wanted, wantedSince) = (WantedSide, realTime);
        if (wanted == Committed || realTime - wantedSince < SettleSeconds) return;
        Committed = wanted;
        Changed?.Invoke(Committed);
    }
}
