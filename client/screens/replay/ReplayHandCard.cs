using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Kestrel.UI;

/// <summary>A card of an opening hand's fan. It rises to the front under the pointer, and can be clicked while it shows its face.</summary>
public sealed class ReplayHandCard : Component, IFlat, IPointerEnter, IPointerExit, IPointerClick
{
    private const float HoverLift = 12, HoverScale = 1.08f;

    private Action? onClick;
    private Vector2 restPosition;
    private float restAngle;
    private int restOrder;

    /// <summary>What the card leaves below when it rises. Without it a pointer there would let the card fall and rise without end.</summary>
    public Node Gap { get; set; } = null!;

    private CardRawImageHandler Face => Node.Get<CardRawImageHandler>()!;

    public void SetRest(Vector2 position, float angle, int order)
    {
        (restPosition, restAngle, restOrder) = (position, angle, order);
        Gap.Active = false;
        Tween.KillTarget(Node);
        Rect!.AnchoredPosition = position;
        Rect.Angles = new Vector3(0, 0, angle);
        Rect.Scale = Vector3.One;
        Node.Order = order;
    }

    public void ShowBack() => ShowCard(0, null);

    public void ShowCard(int code, Action? clicked)
    {
        onClick = clicked;
        Face.SetCard(code);
    }

    public void OnPointerEnter(PointerEvent e)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(restAngle));
        Node.Order = Node.Parent!.Children.Count - 1;
        Gap.Active = true;
        Animate(restPosition + new Vector2(-sin, cos) * HoverLift, HoverScale);
    }

    public void OnPointerExit(PointerEvent e)
    {
        Node.Order = restOrder;
        Gap.Active = false;
        Animate(restPosition, 1);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) onClick?.Invoke();
    }

    private void Animate(Vector2 position, float scale)
    {
        var seconds = Node.Theme.Number("quick");
        Tween.KillTarget(Node);
        Rect!.AnchoredTo(position, seconds).Eased(Ease.OutCubic).For(Node).OnRealTime();
        Rect!.ScaleTo(scale, seconds).Eased(Ease.OutCubic).For(Node).OnRealTime();
    }
}
