using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// Plays the table with keys or pad. A frame goes from stop to stop; a button gets the focus, and a thing on the table is hovered and
/// pressed as by the pointer. It is there while keys or pad lead, and goes when the pointer moves.
/// </summary>
public sealed class TableCursor(DuelSession session, KelCoreUI hud, ActionButtons buttons, Node layer)
{
    private const float ScrollStep = 200;

    private readonly CursorStops stops = new(session, hud, layer);
    private readonly Node frame = Program.instance.Library.Make("duel/prompts/Cursor", layer);
    private RunningMessage? prompt;
    private Node? actionOwner;
    private bool hadInput;

    public bool IsShown { get; private set; }

    public Node? Stop { get; private set; }

    private static Program Game => Program.instance;

    private static Picker Picker => Game.camera_!.cameraMain.Node.Get<Picker>()!;

    private static MoveDirection? Direction => Enum.GetValues<MoveDirection>().Cast<MoveDirection?>().FirstOrDefault(way => Game.Input.WentTo(way!.Value));

    /// <summary>True if the player wants the phase button: space and the pad's upper button lead there from everywhere.</summary>
    private static bool IsPhaseWanted =>
        !UserInput.InputFieldActivating && (Game.Input.Now.Keys.WasPressed(Key.Space) || UserInput.WasGamepadButtonNorthPressed);

    private bool HasInput => Game.kelcore.NeedResponseInput() && Game.currentSubServant is null && !session.State.duelEnded;

    /// <summary>The nodes that the cursor can reach: while a card shows its actions, only these.</summary>
    private List<Node> Reachable => buttons.Row.Count > 0 ? [.. buttons.Row.Select(button => button.Node)] : [.. stops.All()];

    public void Step()
    {
        // The press that has closed a popup or the menu is not meant for the table.
        var (listens, wasShown) = (hadInput, IsShown);
        hadInput = HasInput;
        if (UserInput.IsPointerMoving || UserInput.MouseLeftDown) Dismiss();
        else if (hadInput && (Direction is not null || IsPhaseWanted || UserInput.NeedDefaultSelect())) IsShown = true;
        frame.Active = IsShown && hadInput;
        if (!frame.Active) return;
        if (listens && wasShown) ReadInput();
        if (!HasInput) return; // the press has opened a popup, which needs the focus
        FindStop();
        if (IsPhaseWanted && buttons.Row.Count == 0 && session.Stage.PhaseButton?.Choices.FirstOrDefault() is { } phase) GoTo(phase.Node);
        Present();
    }

    private void Dismiss()
    {
        if (IsShown && hadInput) Game.Tree.Events.Focus.Select(null);
        (IsShown, Stop) = (false, null);
    }

    private void ReadInput()
    {
        if (Game.kelcore.returnAction is null && UserInput.WasCancelPressed) GoBack();
        else if (!Stop.Alive()) return;
        else if (Direction is { } direction) Move(Stop, direction);
        else if (UserInput.WasSubmitPressed && Picker.Hovered == Stop)
        {
            actionOwner = Stop;
            var list = hud.CardList.FirstItem;
            Picker.Press();
            Picker.Release();
            if (hud.CardList.FirstItem is { } opened && opened != list) GoTo(opened);
        }
    }

    private void Move(Node from, MoveDirection direction)
    {
        // A list of cards is left only where it ends, and scrolls until then.
        var isInList = from.Get<CardListItem>() is not null;
        var next = isInList ? Next(from, direction, Reachable.Where(stop => stop.Parent == from.Parent)) : null;
        next ??= Next(from, direction, Reachable.Where(CursorStops.IsInSight));
        if (ScrollsOn(from, next, direction) || next is null) return;
        Sounds.PlaySE("SE_MENU_SELECT_01");
        if (buttons.Row.Count == 0) session.Table.Selected?.NotClickThis();
        GoTo(next);
    }

    /// <summary>Scrolls the list instead of leaving it, and returns true if it did. The duel log makes its rows only as they come into sight.</summary>
    private static bool ScrollsOn(Node from, Node? next, MoveDirection direction)
    {
        if (direction is not (MoveDirection.Up or MoveDirection.Down)) return false;
        if (from.GetInParents<ScrollArea>() is not { } list || next?.IsInside(list.Node) == true) return false;
        var before = list.VerticalPosition;
        list.ScrollBy(new Vector2(0, direction == MoveDirection.Up ? -ScrollStep : ScrollStep));
        return list.VerticalPosition != before;
    }

    private static Node? Next(Node from, MoveDirection direction, IEnumerable<Node> stops)
    {
        var start = CursorStops.AreaOf(from).Center;
        return stops.Select(stop => (Stop: stop, Effort: Picker.Effort(CursorStops.AreaOf(stop).Center - start, direction)))
            .Where(way => way.Effort is not null).OrderBy(way => way.Effort).FirstOrDefault().Stop;
    }

    /// <summary>Closes what the cursor has opened. Escape then opens the menu, as it does without a cursor.</summary>
    private void GoBack()
    {
        if (buttons.Row.Count == 0 && !hud.CardList.showing && session.Table.Selected is null && UserInput.SchemeName != UserInput.GamepadSchemeName)
        {
            if (UserInput.TakeBack()) hud.OnSetting();
            return;
        }
        if (buttons.Row.Count == 0) hud.CardList.Hide();
        buttons.Hide();
        session.Table.Selected?.NotClickThis();
    }

    /// <summary>Moves the cursor to what a new prompt offers, or to another stop if its own has gone.</summary>
    private void FindStop()
    {
        var reachable = Reachable;
        var isNewPrompt = session.IsPromptOpen && prompt != session.Current;
        if (isNewPrompt) prompt = session.Current;
        if (!isNewPrompt && reachable.Contains(Stop!)) return;
        var choices = isNewPrompt ? stops.Offered() : stops.Offered().Prepend(actionOwner).Prepend(hud.CardList.FirstItem);
        GoTo(choices.FirstOrDefault(stop => reachable.Contains(stop!)) ?? reachable.FirstOrDefault());
    }

    private void GoTo(Node? stop)
    {
        Stop = stop;
        if (buttons.Row.Count > 0) return;
        session.Stage.HideEquipLine();
        session.Stage.HideTargetLines();
        if (session.Controls.CardAt(stop) is { data.Id: > 0 } card) hud.CardDescription.Show(card);
    }

    private void Present()
    {
        var isOnTable = Stop?.Get<HitBox>() is not null;
        Picker.Hover(isOnTable ? Stop : null);
        Game.Tree.Events.Focus.Select(isOnTable ? null : Stop, SelectionCause.Move);
        var area = Stop is null ? default : CursorStops.AreaOf(Stop);
        if (layer.Rect!.FromScreen(area.Min) is not { } min || layer.Rect.FromScreen(area.Max) is not { } max) return;
        (frame.Rect!.AnchoredPosition, frame.Rect.SizeDelta) = (Vector2.Lerp(min, max, 0.5f) - layer.Rect.Area.Center, max - min);
    }
}
