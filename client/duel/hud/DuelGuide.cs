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
            if (session.pause)
            {
                var hasClock = session.Setup is { condition: KelCore.Condition.Duel, timeLimit: > 0 };
                return Loc.Text(hasClock ? "Paused, but the time runs on." : "Paused. Press “Resume” to go on.");
            }
            if (session.State.ActingLink is { Controller: not 0 } link && !session.Setup.InIgnoranceReplay)
            {
                var (name, solving) = (CardsManager.Get(link.Code).Name ?? "", session.State.chainSolvingIndex);
                return solving == 0 ? Loc.Text("Your opponent activates “[?]”.", name)
                    : session.State.IsNegated(solving) || session.Queue.CurrentChainFails(solving) ? ""
                    : Loc.Text("Your opponent's “[?]” takes effect.", name);
            }
            if (!session.IsPromptOpen || session.currentMessage is not (GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd)) return "";
            var glowing = session.Cards.Where(session.Controls.Advice.Recommends).ToList();
            var (canPlay, isWorthAttacking, canAttack) = (glowing.Count > 0, glowing.Exists(CanAttack), session.Cards.Any(CanAttack));
            return (session.currentMessage, canPlay, session.Stage.PhaseButton?.Suggested) switch
            {
                (_, true, DuelPhase.BattleStart) => Loc.Text("Choose a glowing card to use it, or go on to battle."),
                (_, true, DuelPhase.Main2) => WithWholeName(Loc.Text("Choose a glowing card to use it, or go on to Main Phase 2.")),
                (_, true, DuelPhase.End) => Loc.Text("Choose a glowing card to use it, or end your turn."),
                (_, true, _) => Loc.Text(isWorthAttacking ? "Choose a glowing monster to attack with." : "Choose a glowing card to use it."),
                (_, _, DuelPhase.BattleStart) => Loc.Text("Nothing left worth playing. Go on to battle."),
                (_, _, DuelPhase.Main2) =>
                    WithWholeName(Loc.Text(canAttack ? "No attack pays off. Go on to Main Phase 2." : "No monster can attack. Go on to Main Phase 2.")),
                (GameMessage.SelectIdleCmd, _, DuelPhase.End) => Loc.Text("Nothing left worth playing. End your turn."),
                (_, _, DuelPhase.End) => Loc.Text(canAttack ? "No attack pays off. End your turn." : "No monster can attack. End your turn."),
                (var prompt, _, _) => Loc.Text(prompt == GameMessage.SelectIdleCmd ? "Nothing left worth playing." : "No monster can attack."),
            };

            static bool CanAttack(GameCard card) => card.buttons.Any(button => button.type == ButtonType.Battle);
        }
    }

    public void PerFrame(double realTime)
    {
        if (session.State.turns == 0 || session.State.duelEnded)
        {
            wanted = Committed = Side.None; // the next duel on this table may begin with the side that was last in this one
            return;
        }
        if (WantedSide != wanted) (wanted, wantedSince) = (WantedSide, realTime);
        if (wanted == Committed || realTime - wantedSince < SettleSeconds) return;
        Committed = wanted;
        Changed?.Invoke(Committed);
    }

    /// <summary>Chinese lines can end anywhere, and so within the phase's name.</summary>
    internal static string WithWholeName(string text)
    {
        const char wordJoiner = '\u2060';
        var phase = Loc.Text("Main Phase 2");
        return Language.HasChinese(phase) ? text.Replace(phase, string.Join(wordJoiner, phase.AsEnumerable())) : text;
    }
}
