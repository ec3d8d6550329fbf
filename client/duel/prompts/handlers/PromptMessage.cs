using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Turns each prompt into controls, or answers it at once where there is nothing to choose.</summary>
public sealed partial class PromptMessage(DuelSession session, KelCoreUI hud, PromptControls controls) : MessageProcessor(session)
{
    /// <summary>False after a refused answer: then only the player answers, or the same refusal would repeat forever.</summary>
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

    /// <summary>Answers a question without a choice. If the rules engine refuses that answer, the player is told, since it would do so forever.</summary>
    private Task SendOnly(byte[] answer)
    {
        if (MayAnswerItself) return Send(answer);
        Notify.Warn(Loc.Text("The duel cannot go on: its rules refuse the only possible answer. The menu leads out."));
        return Done;
    }

    private Task ShowOptions(string title, IEnumerable<PromptOption> options, int count = 1)
    {
        List<PromptOption> offered = [.. options];
        if (offered is [{ Response: { } only }] && MayAnswerItself) return Send(only);
        hud.ShowPopupSelection(title, offered, count);
        return Done;
    }

    private Task ShowCards(CardPrompt prompt)
    {
        hud.ShowPopupSelectCard(prompt);
        return Done;
    }
}
