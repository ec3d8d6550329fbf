using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// The row of buttons over the card or pile that was clicked last. It follows its owner, and a choice or the next click closes it. A click that came a
/// moment before there was anything to choose still opens it.
/// </summary>
public sealed class ActionButtons(Node layer)
{
    /// <summary>Distances in canvas units: between two buttons, and from the middle of the owner to the row.</summary>
    private const float Spacing = 184, Lift = 150, HandLift = 250, ListShift = 120;

    /// <summary>How long a click waits for something to choose.</summary>
    private const double ClickPatience = 1;

    private const int FieldZone = 5, MiddleZone = 2, ExtraZones = 5;

    /// <summary>How many buttons fit side by side between the hint bar and the phase plate. Each zone further out leaves room for one less.</summary>
    private const int RoomInTheMiddle = 2;

    private readonly List<DuelButton> row = [];
    private Func<Vector2?> anchor = () => null;
    private Vector2 shift;
    private bool isNew;
    private (Action Open, double Time)? early;

    public IReadOnlyList<DuelButton> Row => row;

    public void Show(CardView card, IReadOnlyCollection<DuelAction> actions) => Show(card.Card.p, () => card.Position, actions);

    /// <param name="owner">Decides whether the row stands above or below.</param>
    /// <param name="position">Where the owner is in world space.</param>
    public void Show(GPS owner, Func<Vector3> position, IReadOnlyCollection<DuelAction> actions)
    {
        var isBelow = owner.InMyControl() == StandsOutwards(owner, actions.Count);
        var lift = (owner.InLocation(CardLocation.Hand) ? HandLift : Lift) * (isBelow ? -1 : 1);
        Show(() => layer.Rect!.FromScreen(Program.instance.camera_?.cameraMain.ToScreen(position())), new Vector2(0, lift), actions);
    }

    /// <summary>Shows the buttons left of a card in a list, as long as it is there.</summary>
    public void ShowBeside(RectTransform item, IReadOnlyCollection<DuelAction> actions)
    {
        var left = new Vector2(-ListShift - (actions.Count - 1) * Spacing / 2, 0);
        Show(EdgeOfItem, left, actions);

        Vector2? EdgeOfItem() =>
            item.Alive() && item.ToScreen(new Vector2(item.Area.Min.X, item.Area.Center.Y)) is { } pixel ? layer.Rect!.FromScreen(pixel) : null;
    }

    /// <summary>Notes a click that has come before there was anything to choose. A key is not noted: pressed again, it would choose the first button.</summary>
    public void NoteEarly(Action open)
    {
        if (UserInput.WasSubmitPressed) return;
        Hide();
        (early, isNew) = ((open, Frame.Clock.RealTime), true);
    }

    /// <summary>Opens what was clicked just before, unless something else was pressed since.</summary>
    public void OpenEarly()
    {
        if (early is var (open, time) && Frame.Clock.RealTime - time < ClickPatience) open();
        early = null;
    }

    public void Hide()
    {
        foreach (var button in row)
        {
            button.Hide();
            button.Node.Destroy(DuelButton.transitionTime);
        }
        row.Clear();
    }

    /// <summary>Runs after the clicks of a frame.</summary>
    public void Step()
    {
        if (UserInput.MouseLeftUp && !isNew) Hide();
        if ((UserInput.MouseLeftUp || UserInput.WasSubmitPressed) && !isNew) early = null;
        if (UserInput.MouseRightDown || UserInput.WasCancelPressed) early = null;
        isNew = false;
        RefreshPosition();
    }

    /// <summary>True where a row towards the middle of the table would lie on the hint bar or the phase plate.</summary>
    private static bool StandsOutwards(GPS owner, int count) => owner.location switch
    {
        CardLocation.SpellZone => owner.sequence == FieldZone,
        CardLocation.MonsterZone => !owner.InMyControl() || (owner.sequence < ExtraZones && Math.Abs(owner.sequence - MiddleZone) + count > RoomInTheMiddle),
        _ => owner.InLocation(CardLocation.Grave | CardLocation.Removed),
    };

    private void Show(Func<Vector2?> point, Vector2 away, IEnumerable<DuelAction> actions)
    {
        Hide();
        (anchor, shift, isNew) = (point, away, true);
        row.AddRange(actions.Select(action => DuelButton.Create(layer, action with { Run = () => Choose(action) })));
        RefreshPosition();
        foreach (var button in row) button.Show();
    }

    private void Choose(DuelAction action)
    {
        Hide();
        action.Run();
    }

    private void RefreshPosition()
    {
        if (row.Count == 0 || anchor() is not { } point) return;
        var limit = Vector2.Max(layer.Rect!.Size / 2 - new Vector2(Spacing * row.Count, Spacing) / 2, Vector2.Zero);
        var center = Vector2.Clamp(point - layer.Rect.Area.Center + shift, -limit, limit);
        foreach (var (index, button) in row.Index()) button.Rect!.AnchoredPosition = center + new Vector2((index - (row.Count - 1) / 2f) * Spacing, 0);
    }
}
