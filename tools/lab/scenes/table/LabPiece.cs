using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>A card on the lab's table: it lifts under the pointer and leans towards the viewer.</summary>
public sealed class LabPiece : Component, IPointerEnter, IPointerExit, IPointerClick
{
    private const double Up = 0.16, Down = 0.28;

    public string Title { get; set; } = "";

    /// <summary>Where it lies, and how it is turned.</summary>
    public Vector3 Rest { get; set; }

    public Vector3 Turned { get; set; }

    /// <summary>How high it rises.</summary>
    public float Rise { get; set; } = 5;

    public Signal<LabPiece> Clicked { get; } = new();

    public void Lay(Vector3 place, Vector3 angles)
    {
        (Rest, Turned) = (place, angles);
        Transform.Position = place;
        Transform.Angles = angles;
    }

    public Node Halo => Node.Find("Halo")!;

    public void OnPointerEnter(PointerEvent e)
    {
        Halo.Active = true;
        Go(Rest + new Vector3(0, Rise, 0.6f), 1.07f, Up);
    }

    public void OnPointerExit(PointerEvent e)
    {
        Halo.Active = false;
        Go(Rest, 1, Down);
    }

    public void OnPointerClick(PointerEvent e) => Clicked.Raise(this);

    private void Go(Vector3 place, float scale, double seconds)
    {
        Tween.KillTarget(Transform);
        Transform.MoveTo(place, seconds).Eased(Ease.OutCubic);
        Transform.ScaleTo(scale, seconds).Eased(Ease.OutCubic);
    }
}
