using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>The row of buttons over the card or pile that was clicked last. It follows its owner, and the next click closes it.</summary>
public sealed class ActionButtons(Node layer)
{
    /// <summary>In canvas units: between two buttons, and from the middle of the owner to the row.</summary>
    private const float Spacing = 184, Lift = 150, HandLift = 250;

    private readonly List<DuelButton> row = [];
    private Func<Vector3> anchor = () => default;
    private float lift;
    private bool isNew;

    public IReadOnlyList<DuelButton> Row => row;

    public void Show(CardView card, IEnumerable<DuelAction> actions) => Show(card.Card.p, () => card.Position, actions);

    /// <param name="owner">Decides whether the row stands above or below.</param>
    /// <param name="position">Where the owner is in world space.</param>
    public void Show(GPS owner, Func<Vector3> position, IEnumerable<DuelAction> actions)
    {
        Hide();
        var isBelow = !owner.InMyControl() && !owner.InLocation(CardLocation.MonsterZone);
        (anchor, isNew) = (position, true);
        lift = (owner.InLocation(CardLocation.Hand) ? HandLift : Lift) * (isBelow ? -1 : 1);
        row.AddRange(actions.Select(action => DuelButton.Create(layer, action)));
        RefreshPosition();
        foreach (var button in row) button.Show();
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

    private void RefreshPosition()
    {
        if (row.Count == 0 || Program.instance.camera_?.cameraMain.ToPlane(anchor(), layer.Rect!) is not { } point) return;
        var limit = Vector2.Max(layer.Rect!.Size / 2 - new Vector2(Spacing * row.Count, Spacing) / 2, Vector2.Zero);
        var center = Vector2.Clamp(point - layer.Rect.Area.Center + new Vector2(0, lift), -limit, limit);
        foreach (var (index, button) in row.Index()) button.Rect!.AnchoredPosition = center + new Vector2((index - (row.Count - 1) / 2f) * Spacing, 0);
    }
}
