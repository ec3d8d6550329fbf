using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Takes several properties from one record to another, and switches a node at the end.</summary>
public sealed partial class TweenSet : Tween
{
    private readonly TweenColorTargets<Graphic> childGraps = GraphicColors.New();
    private int crntParam = -1;

    [Flags]
    public enum Target { position = 1, scale = 2, rotation = 4, color = 8, gameObject = 16 }

    public Param? from { get; set; }
    public Param? to { get; set; }
    public Target target { get; set; }

    public override void CaptureFrom()
    {
        if (to?.gameObject is { } node && node.Alive()) childGraps.Take(node, target.HasFlag(Target.gameObject));
    }

    public override void OnSetValue(float value)
    {
        if (from is null || to is null) return;
        var share = Math.Clamp(value, 0, 1);
        if (target.HasFlag(Target.position) && Rect is { } rect) rect.AnchoredPosition3D = Vector3.Lerp(from.position, to.position, share);
        if (target.HasFlag(Target.scale)) Transform.Scale = Vector3.Lerp(from.scale, to.scale, share);
        if (target.HasFlag(Target.rotation)) Transform.Rotation = Quaternion.Slerp(from.rotation, to.rotation, share);
        if (target.HasFlag(Target.color)) childGraps.Set(Node, _ => Rgba.Lerp(from.color, to.color, share));
        if (target.HasFlag(Target.gameObject)) Switch(value >= 1 ? 1 : 0);
    }

    private void Switch(int state)
    {
        if (state == crntParam || !to!.gameObject.Alive()) return;
        crntParam = state;
        to.gameObject.Active = state == 1;
    }
}
