using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// Plays the table with keys or pad. A frame goes from stop to stop; a button gets the focus, and a thing on the table is hovered and
/// pressed as by the pointer. It is there while keys or pad lead, and goes when the pointer moves. Between two prompts the frame waits for a direction.
/// </summary>
public sealed class TableCursor(DuelSession session, KelCoreUI hud, ActionButtons buttons, Node layer)
{
    /// <summary>As long as a popup rises: a press that comes sooner was meant for what was there before the question.</summary>
    private const double UnreadSeconds = 0.3;

    private readonly CursorStops stops = new(session, hud, layer);
    private readonly CursorSteps steps = new(session);
    private readonly Node frame = layer.AddView("duel/prompts/Cursor");

    /// <summary>The prompt in which the frame has found a place. For each other one it begins anew.</summary>
    private RunningMessage? prompt;

    /// <summary>Where the frame returns once buttons or a list are closed: what they belong to.</summary>
    private Node? actionOwner;

    /// <summary>What a click or a press was on last: it has the buttons that are open.</summary>
    private Node? pressed;

    /// <summary>What the keys have framed last, unless a click came after.</summary>
    private Node? place;

    private bool hadInput, looksAround;
    private double unaskedAt;

    /// <summary>Keys or pad lead, even while there is nothing to frame.</summary>
    public bool IsShown { get; private set; }

    public Node? Stop { get; private set; }

    private static Program Game => Program.instance;

    private static Picker Picker => Game.camera_!.cameraMain.Node.Get<Picker>()!;

    private static MoveDirection? Direction => Game.Input.Steps.Cast<MoveDirection?>().FirstOrDefault();

    /// <summary>The player wants to go on: space and the pad's upper button lead from everywhere to the button for that.</summary>
    private static bool IsPhaseWanted =>
        !UserInput.InputFieldActivating && (Game.Input.Now.Keys.WasPressed(Key.Space) || UserInput.WasGamepadButtonNorthPressed);

    private bool HasInput => Game.kelcore.NeedResponseInput() && Game.currentSubServant is null && !session.State.duelEnded;

    private bool IsUnread => session.IsPromptOpen && Frame.Clock.RealTime - unaskedAt < UnreadSeconds;

    /// <summary>The button that goes on: the gold one of the phases if there is one, and in a replay that of the next turn.</summary>
    private Node? WayOn => session.Stage.PhaseButton?.WayOn?.Node
        ?? (hud.TurnButtons.ActiveInTree ? hud.TurnButtons.GetInChildren<Button>().Last().Node : null);

    /// <summary>Where an open list is entered: at the card in it that was framed, clicked or pressed last, or else at the first one.</summary>
    private Node? ListEntrance =>
        IsListed(place) ? place : IsListed(actionOwner) ? actionOwner : hud.CardList.tools.Locked ? null : hud.CardList.FirstItem;

    /// <summary>The nodes that the cursor can reach: while a card shows its actions, only these.</summary>
    private List<Node> Reachable => buttons.Row.Count > 0 ? CalledUp : [.. stops.All()];

    /// <summary>The buttons of the card that was clicked, or else the one that confirms what is chosen.</summary>
    private List<Node> CalledUp => buttons.Row.Count > 0 ? [.. buttons.Row.Select(button => button.Node)] : [.. stops.Confirm];

    public void Step()
    {
        // The press that has closed a popup or the menu is not meant for the table.
        var (listens, wasFramed) = (hadInput, frame.Active);
        hadInput = HasInput;
        if (!session.IsPromptOpen) unaskedAt = Frame.Clock.RealTime;
        if (UserInput.MouseLeftDown) NoteClick();
        // While a pad leads, the mouse's first movement is only a push against the table.
        if ((UserInput.IsPointerMoving && !UserInput.IsCursorLocked) || UserInput.MouseLeftDown) Dismiss();
        else if (hadInput && (Direction is not null || IsPhaseWanted || UserInput.NeedDefaultSelect()))
        {
            if (listens && !IsShown && UserInput.WasSubmitPressed && CalledUp is [var only]) only.Get<Button>()!.Press();
            IsShown = true;
        }
        looksAround = !session.IsPromptOpen && (looksAround || Direction is not null || IsPhaseWanted);
        frame.Active = IsShown && hadInput && (session.IsPromptOpen || looksAround) && !CameraManager.IsScenePlaying;
        if (listens && hadInput && IsShown) ReadInput(wasFramed);
        if (wasFramed && hadInput && !frame.Active) LeaveStop();
        if (!frame.Active) return;
        if (!HasInput) return; // the press has opened a popup, which needs the focus
        FindStop();
        if (IsPhaseWanted && WayOn is { } way)
        {
            if (buttons.Row.Count > 0) session.Controls.GoBack();
            GoTo(way);
        }
        Present();
    }

    /// <summary>From a card that is clicked in an open list the keys go on, also where they have not led since the question came.</summary>
    private void NoteClick()
    {
        place = null;
        if (UserInput.HoverObject is { } thing) pressed = stops.StopOf(session.Controls.CardAt(thing)) ?? thing;
        else if (Game.Tree.Events.NodesAt(UserInput.MousePos).FirstOrDefault()?.GetInParents<CardListItem>()?.Node is { } item && IsListed(item))
            (pressed, actionOwner, prompt) = (item, item, session.Current);
    }

    private bool IsListed(Node? item) => item.Alive() && item.Parent == hud.CardList.FirstItem?.Parent;

    private void Dismiss()
    {
        if (IsShown && hadInput) Game.Tree.Events.Focus.Select(null);
        (IsShown, Stop) = (false, null);
    }

    /// <summary>Ends hover and focus, which would show over a scene as the frame does.</summary>
    private static void LeaveStop()
    {
        Picker.Hover(null);
        Game.Tree.Events.Focus.Select(null);
    }

    private void ReadInput(bool wasFramed)
    {
        if (Game.kelcore.returnAction is null && UserInput.WasCancelPressed) GoBack();
        else if (!wasFramed || !frame.Active || !Stop.Alive()) return;
        else if (Direction is { } direction) Move(Stop, direction);
        else if (IsUnread) return;
        else if (UserInput.WasSubmitPressed && Picker.Hovered == Stop)
        {
            actionOwner = pressed = Stop;
            var (list, question) = (hud.CardList.FirstItem, session.Current);
            Picker.Press();
            Picker.Release();
            if (hud.CardList.FirstItem is { } opened && opened != list) GoTo(opened);
            else if (session.IsPromptOpen && session.Current == question && buttons.Row.Count == 0) PutBack();
            if (stops.IsChosen(Stop)) Stop = null; // the next press would take it back
        }
        else if (UserInput.WasSubmitPressed && Stop.Get<CardListItem>() is not null) actionOwner = pressed = Stop;
    }

    /// <summary>Says that a card has nothing to offer, and leaves it where it was: the next way back is not meant for it.</summary>
    private void PutBack()
    {
        if (session.Table.Selected is not { Card: var card } view || session.Controls.CardAt(Stop) != card || session.Controls.Field.Offers(card)) return;
        view.NotClickThis();
        Notify.Warn(Loc.Text("“[?]” can't be used now.", card.data.Id > 0 ? card.data.Name ?? "" : Loc.Text("Face-Down Card")));
    }

    private void Move(Node from, MoveDirection direction)
    {
        if (steps.Next(from, direction, Reachable) is not { } next) return;
        Sounds.PlaySE("SE_MENU_SELECT_01");
        if (buttons.Row.Count == 0) session.Table.Selected?.NotClickThis();
        GoTo(next);
    }

    /// <summary>Closes what is open. Where nothing is, Escape opens the menu; the pad has a button of its own for that.</summary>
    private void GoBack()
    {
        if (UserInput.TakeBack() && !session.Controls.GoBack() && UserInput.SchemeName != UserInput.GamepadSchemeName) hud.OnSetting();
    }

    /// <summary>
    /// Moves the cursor to what a new prompt offers, or to another stop if its own has gone. It returns to a card whose command was called off: the gold
    /// phase button would end the battle phase with the next press. A list that is locked open is there beside all that is played. After the mouse, a
    /// direction returns to where the keys were, and Enter goes on with what is offered.
    /// </summary>
    private void FindStop()
    {
        var reachable = Reachable;
        var isNewPrompt = session.IsPromptOpen && prompt != session.Current;
        if (isNewPrompt) (prompt, actionOwner) = (session.Current, null);
        if (!isNewPrompt && reachable.Contains(Stop!)) return;
        if (buttons.Row.Count > 0) actionOwner = pressed;
        Node?[] nearest = isNewPrompt
            ? [stops.StopOf(session.Controls.CalledOff)]
            : [ListEntrance, hud.OtherOf(Stop), .. new[] { Direction is null ? null : place, actionOwner }.Where(stop => !stops.IsChosen(stop))];
        var choices = nearest.Concat(stops.Offered());
        GoTo(choices.FirstOrDefault(stop => reachable.Contains(stop!)) ?? reachable.FirstOrDefault());
    }

    private void GoTo(Node? stop)
    {
        Stop = stop;
        if (buttons.Row.Count > 0) return;
        place = stop;
        session.Stage.HideEquipLine();
        session.Stage.HideTargetLines();
        if (session.Controls.CardAt(stop) is { data.Id: > 0 } card) hud.CardDescription.Show(card);
    }

    private void Present()
    {
        var isOnTable = Stop?.Get<HitBox>() is not null;
        Picker.Hover(isOnTable ? Stop : null);
        Game.Tree.Events.Focus.Select(isOnTable || IsUnread ? null : Stop, SelectionCause.Move);
        var area = Stop is null ? default : CursorStops.AreaOf(Stop);
        var isInList = Stop?.GetInParents<ScrollArea>() is not { } list || CursorStops.AreaOf(list.Node).Contains(area.Center);
        frame.GetOrAdd<CanvasGroup>().Opacity = isInList ? 1 : 0; // the wheel would turn it over other buttons
        if (layer.Rect!.FromScreen(area.Min) is not { } min || layer.Rect.FromScreen(area.Max) is not { } max) return;
        (frame.Rect!.AnchoredPosition, frame.Rect.SizeDelta) = (Vector2.Lerp(min, max, 0.5f) - layer.Rect.Area.Center, max - min);
    }
}
