using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Kestrel.Sandbox;

namespace Corvane3.Duel;

/// <content>Turns, phases and hints.</content>
public sealed partial class DuelMessage
{
    /// <summary>Descriptions from here on belong to cards; those below are system texts.</summary>
    private const int FirstCardDescription = 10000;

    /// <summary>A phase in which nothing may happen. It is announced only when something does.</summary>
    private DuelPhase? quietPhase;

    /// <inheritdoc/>
    public override async Task Process(Package package)
    {
        if (quietPhase is { } phase && package.Id is GameMessage.Chaining or GameMessage.Move or GameMessage.Damage or GameMessage.Recover)
        {
            quietPhase = null;
            var running = Session.Current;
            await Stage.ShowPhaseBanner(State.TurnSide, phase);
            if (running.noMoreWait) return; // the replay has gone to another turn
        }
        await base.Process(package);
    }

    protected override Task GameMessage_Waiting()
    {
        if (!Setup.InIgnoranceReplay) Stage.TimeContinue();
        return Done;
    }

    protected override Task GameMessage_NewTurn(NewTurn message)
    {
        Stage.ReleaseTurnObjects();
        return SandboxState.Active ? Done : Stage.ShowTurnChangeBanner(State.TurnSide);
    }

    protected override Task GameMessage_NewPhase(NewPhase message)
    {
        HideAttack();
        var defender = State.Sides[1 - State.TurnSide];
        if (message.Phase == DuelPhase.BattleStart && State.GetAllAtk(State.myTurn) >= defender.Life) AudioManager.PlayBgmClimax();
        quietPhase = message.Phase is DuelPhase.Draw or DuelPhase.Standby or DuelPhase.End && !SandboxState.Active ? message.Phase : null;
        if (SandboxState.Active || quietPhase is not null) return Done;
        Session.Current.noMoreWait = State.myTurn; // the player may act while the banner plays out
        return Stage.ShowPhaseBanner(State.TurnSide, message.Phase);
    }

    protected override Task GameMessage_Hint(Hint message)
    {
        var data = message.Data;
        switch (message.Type)
        {
            case var _ when HintTexts.Describe(message, Session) is { } text: Session.PrintDuelLog(text); break;
            case HintKind.Code: NameCard("Card declared: [?]", data); break;
            case HintKind.Card: NameCard("Effect applied: [?]", data); break;
        }
        return Done;
    }

    protected override Task GameMessage_ShowHint(ShowHint message)
    {
        if (Setup.inPuzzle) ShowAtNextPrompt(Loc.Text(message.ToString())).Forget();
        else MessageManager.Cast(message.ToString());
        return Done;
    }

    /// <summary>Shows a puzzle's hint at the next prompt: it comes before the opening banners, and would be gone when they end. The log keeps it.</summary>
    private async Task ShowAtNextPrompt(string hint)
    {
        if (!await Session.WaitForPrompt() || Session.IsOver) return;
        view.DuelLog.AddLog(new LogEntry.Note(hint));
        Notify.Done(hint);
    }

    protected override Task GameMessage_PlayerHint(PlayerHint message)
    {
        var (side, description) = (Change.Side, message.Description);
        var text = description == DuelState.CannotCheckGrave ? Loc.Text("You can't look at the Graveyard now") : StringHelper.Get(description);
        var code = description >= FirstCardDescription ? description / Card.EffectTexts : 0;
        if (description == DuelState.CannotCheckGrave && State.cantCheckGrave) view.CardList.Hide();
        if (message.Kind == PlayerHintType.DescAdd && !(code > 0 && view.CardList.AddAttachedEffect(code, side)))
            PrintDuelLog(side == 0 ? "You are affected: [?]" : "Your opponent is affected: [?]", text);
        if (message.Kind == PlayerHintType.DescRemove && !(code > 0 && view.CardList.RemoveAttachedEffect(code, side)))
            PrintDuelLog(side == 0 ? "You are no longer affected: [?]" : "Your opponent is no longer affected: [?]", text);
        return Done;
    }

    private void NameCard(string text, int code)
    {
        MessageManager.CastCard(code);
        Session.lastDuelLog = Loc.Text(text, CardsManager.Get(code).Name ?? "");
    }
}
