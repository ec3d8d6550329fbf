using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Finds the control that somebody would expect on one side of another: near, and rather straight ahead.</summary>
internal static class NeighbourSearch
{
    public static Control? Find(Control from, MoveDirection direction, IReadOnlyList<Control> controls)
    {
        var ahead = direction switch
        {
            MoveDirection.Left => -Vector2.UnitX,
            MoveDirection.Right => Vector2.UnitX,
            MoveDirection.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var start = EdgeOf(from, ahead);
        var scope = (from.Node.GetInParents<IFocusScope>() as Component)?.Node;
        Control? nearest = null, farthestBehind = null;
        float best = 0, bestBehind = 0;
        foreach (var control in controls)
        {
            if (control == from || control.Navigation.Mode == NavigationMode.None || !control.CanBeUsed) continue;
            if (scope is not null && !control.Node.IsInside(scope)) continue;
            var way = CenterOf(control) - start;
            var forward = Vector2.Dot(way, ahead);
            var score = forward / way.LengthSquared();
            if (forward > 0 && score > best) (nearest, best) = (control, score);
            var behind = -forward * way.LengthSquared();
            if (behind > bestBehind) (farthestBehind, bestBehind) = (control, behind);
        }
        return nearest ?? (from.Navigation.Wraps ? farthestBehind : null);
    }

    private static Vector2 CenterOf(Control control) => InWorld(control, control.Rect!.Area.Center);

    private static Vector2 EdgeOf(Control control, Vector2 ahead) =>
        InWorld(control, control.Rect!.Area.Center + ahead * control.Rect.Size / 2);

    private static Vector2 InWorld(Control control, Vector2 point)
    {
        var place = control.Place.ToWorld(new Vector3(point, 0));
        return new Vector2(place.X, place.Y);
    }
}
