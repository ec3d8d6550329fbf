using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>The row of buttons over the card or pile that was clicked last. It follows its owner, and the next click closes it.</summary>
public sealed class ActionButtons(Node layer)
{
    /// <summary>Distances in canvas units: between two buttons, and from the middle of the owner to the row.</summary>
    private const float Spacing = 184, Lift = 150, HandLift = 250, ListShift = 120;

    private const int FieldZone = 5;

    private readonly List<DuelButton> row = [];
    private Func<Vector2?> anchor = () => null;
    private Vector2 shift;
    private bool isNew;

    public IReadOnlyList<DuelButton> Row => row;

    public void Show(CardView card, IEnumerable<DuelAction> actions) => Show(card.Card.p, () => card.Position, actions);

    /// <param name="owner">Decides whether the row stands above or below.</param>
    /// <param name="position">Where the owner is in world space.</param>
    public void Show(GPS owner, Func<Vector3> position, IEnumerable<DuelAction> actions)
    {
        var isBesideMiddle = owner is { location: CardLocation.SpellZone, sequence: FieldZone } or { location: CardLocation.Removed };
        var isBelow = !owner.InLocation(CardLocation.MonsterZone) && owner.InMyControl() == isBesideMiddle; // free of hint bar and phase plate
        var lift = (owner.InLocation(CardLocation.Hand) ? HandLift : Lift) * (isBelow ? -1 : 1);
        Show(() => Program.instance.camera_?.cameraMain.ToPlane(position(), layer.Rect!), new Vector2(0, lift), actions);
    }

    /// <summary>Shows the buttons left of a card in a list, as long as it is there.</summary>
    public void ShowBeside(RectTransform item, IReadOnlyCollection<DuelAction> actions)
    {
        var left = new Vector2(-ListShift - (actions.Count - 1) * Spacing / 2, 0);
        Show(EdgeOfItem, left, actions);

        Vector2? EdgeOfItem() =>
            item.Alive() && item.ToScreen(new Vector2(item.Area.Min.X, item.Area.Center.Y)) is { } pixel ? layer.Rect!.FromScreen(pixel) : null;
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
        if ((UserInput.MouseLeftUp || UserInput.WasSubmitPressed) && !isNew) Hide();
        isNew = false;
        RefreshPosition();
    }

    private void Show(Func<Vector2?> point, Vector2 away, IEnumerable<DuelAction> actions)
    {
        Hide();
        (anchor, shift, isNew) = (point, away, true);
        row.AddRange(actions.Select(action => DuelButton.Create(layer, action)));
        RefreshPosition();
        foreach (var button in row) button.Show();
    }

    private void RefreshPosition()
    {
        if (row.Count == 0 || anchor() is not { } point) return;
        var limit = Vector2.Max(layer.Rect!.Size / 2 - new Vector2(Spacing * row.Count, Spacing) / 2, Vector2.Zero);
        var center = Vector2.Clamp(point - layer.Rect.Area.Center + shift, -limit, limit);
        foreach (var (index, button) in row.Index()) button.Rect!.AnchoredPosition = center + new Vector2((index - (row.Count - 1) / 2f) * Spacing, 0);
    }
}
