using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Turns a drag from an own monster to its target into the attack command, and then into the answer to the target prompt.</summary>
public sealed class DragToAttack(DuelSession session, KelCoreUI hud, AttackTargetFeedback feedback)
{
    private const float DragThresholdPixels = 15, BoardPlaneY = 5;

    /// <summary>The question whether a monster that may attack either attacks the player.</summary>
    private const int AttackDirectly = 31;

    private GameCard? attacker, pendingAttacker, pendingTarget;
    private Vector2 pressScreenPos;
    private int battleResponse;

    public enum State { Idle, Armed, Dragging }

    public enum TargetResolution { None, Matched, Missing }

    public State state { get; private set; }

    /// <summary>The player has dropped an attack on a monster, and the duel is yet to ask for the target.</summary>
    public bool HasTarget => pendingTarget is not null;

    private bool CanAttack => session.IsPromptOpen && session.currentMessage == GameMessage.SelectBattleCmd && hud.currentPopup is null;

    private GameCard? HoveredCard => session.Controls.CardAt(UserInput.HoverObject);

    private GameCard? HoveredOpponentMonster =>
        (HoveredCard?.overlayParent ?? HoveredCard) is { p.location: CardLocation.MonsterZone } card && card.p.controller == TargetSeat ? card : null;

    private bool HasSetOff => Vector2.Distance(UserInput.MousePos, pressScreenPos) > UserInput.DragThreshold(DragThresholdPixels);

    private int TargetSeat => 1 - attacker!.p.controller;

    public void PerFrame()
    {
        var isCutShort = Program.instance.Input.Now.IsCutShort || UserInput.MouseLeftDown; // another finger calls it off
        if (state != State.Idle && (!CanAttack || isCutShort)) CancelDrag();
        if (state == State.Idle && UserInput.MouseLeftDown) TryArm();
        if (state == State.Armed && UserInput.MouseLeftPressing && HasSetOff) BeginDrag();
        if (UserInput.MouseLeftPressing)
        {
            if (state == State.Dragging) ShowAim();
            return;
        }
        if (state == State.Dragging) Release();
        CancelDrag();
        if (!UserInput.MouseLeftUp) session.Table.SuppressCardClicks = false; // the release would click later in its frame
    }

    public void CancelDrag()
    {
        if (state == State.Dragging)
        {
            session.Stage.HideAttackLine();
            feedback.HideHover();
            hud.parentServant!.returnAction = null;
        }
        (state, attacker) = (State.Idle, null);
    }

    /// <summary>Forgets a dropped target at any message other than those between the attack command and its target prompt.</summary>
    public void OnMessageArrived(Package message)
    {
        if (message.Id is GameMessage.Hint or GameMessage.Waiting or GameMessage.SelectCard) return;
        if (message.TryRead(out SelectYesNo question) && question.Description == AttackDirectly) return;
        pendingTarget = pendingAttacker = null;
        if (message.Id != GameMessage.SelectBattleCmd) feedback.Forget();
    }

    /// <summary>Looks for the dropped target among the offered cards, and forgets it. A target that is missing is shown as refused.</summary>
    public TargetResolution TakeTarget(IReadOnlyList<GameCard> selection, int min, bool canReturnToBattleCommand, out GameCard? match)
    {
        var (source, target) = (pendingAttacker, pendingTarget);
        match = pendingTarget = pendingAttacker = null;
        if (source is null || target is null || min != 1) return TargetResolution.None;
        if (selection.Contains(target))
        {
            match = target;
            feedback.Forget();
            return TargetResolution.Matched;
        }
        feedback.Remember(source, selection);
        feedback.FlashRejected(target, canReturnToBattleCommand);
        return TargetResolution.Missing;
    }

    private Vector3? PointerOnBoard() =>
        session.Table.Cameras.cameraMain.RayAt(UserInput.MousePos).Meet(Vector3.UnitY * BoardPlaneY, Vector3.UnitY);

    private void TryArm()
    {
        if (!CanAttack || HoveredCard is not { } card || card.buttons.FirstOrDefault(button => button.type == ButtonType.Battle) is not { } attack) return;
        state = State.Armed;
        attacker = card;
        battleResponse = attack.response[0];
        pressScreenPos = UserInput.MousePos;
    }

    private void BeginDrag()
    {
        state = State.Dragging;
        session.Table.SuppressCardClicks = true;
        hud.parentServant!.returnAction = CancelDrag;
    }

    private void ShowAim()
    {
        if (PointerOnBoard() is { } point) session.Stage.ShowAttackLine(session.Table.ViewOf(attacker!).Position, point);
        feedback.ShowHover(attacker!, HoveredOpponentMonster);
    }

    private void Release()
    {
        var target = HoveredOpponentMonster;
        var isDirect = session.Cards.GetLocationCardCount(CardLocation.MonsterZone, TargetSeat) == 0 && PointerOnBoard()?.Z * (TargetSeat == 1 ? 1 : -1) > 0;
        if (target is null && !isDirect) return;
        (pendingAttacker, pendingTarget, session.Controls.Commanded) = (attacker, target, attacker);
        session.SendReturn(battleResponse);
    }
}
