using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Media.Looks;

namespace Corvane3.Duel;

/// <summary>Lays the ribbon beside it along the brass rim of the near mat. Turn its node by 180 degrees for the far one.</summary>
public sealed class RimLight : Component
{
    protected override void OnCreated()
    {
        var ribbon = Node.Get<Ribbon>()!;
        ribbon.Face = Vector3.UnitY;
        ribbon.Points = [.. MatShape.Inset(MatPainter.RimInset).Select(point => new Vector3(point.X, 0, point.Y))];
    }
}
