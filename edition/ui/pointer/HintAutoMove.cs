using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A hint that makes way: it jumps to the other side when the pointer comes.</summary>
public sealed class HintAutoMove : Component, IFlat, IPointerEnter
{
    private const float Way = 280;

    public bool top { get; set; }

    public void OnPointerEnter(PointerEvent e)
    {
        top = !top;
        Rect!.AnchoredPosition = new Vector2(0, top ? Way : -Way);
    }
}
