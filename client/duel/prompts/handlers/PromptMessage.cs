using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Turns each prompt into controls, or answers it at once where there is nothing to choose.</summary>
public sealed partial class PromptMessage(DuelSession session, KelCoreUI hud, PromptControls controls) : MessageProcessor(session)
{
    /// <summary>After a refused answer only the player answers, or the same refusal would come for ever.</summary>
    private bool MayAnswerItself => !Session.IsRetry;

    public override void Dispose() => hud.DestroyPopups();

    private GameCard CardAt(CardPlace place, int code) => Session.Cards.GetOrStandIn(Setup.ToGps(place), code);

    private Task Send(int answer)
    {
        Session.SendReturn(answer);
        return Done;
    }

    private Task Send(byte[] answer)
    {
        Session.SendReturn(answer);
        return Done;
    }

    /// <summary>For a question without a choice. If the rules engine refuses the answer, it would do so for ever.</summary>
    private Task SendOnly(byte[] answer)
    {
        if (MayAnswerItself) return Send(answer);
        Notify.Warn(Loc.Text("The duel cannot go on: its rules refuse the only possible answer. The menu leads out."));
        return Done;
    }

    private Task ShowOptions(string title, IEnumerable<PromptOption> options, int count = 1)
    {
        hud.ShowPopupSelection(title, [.. options], count);
        return Done;
    }

    private Task ShowCards(CardPrompt prompt)
    {
        hud.ShowPopupSelectCard(prompt);
        return Done;
    }
}
