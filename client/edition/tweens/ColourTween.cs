/*
 * Each step mixes `from` and `to` by the value, held to 0 to 1, and gives every target that same
 * colour. With isRecusive set, CaptureFrom has to run first, because it lists the things that
 * OnSetValue then colours.
 */
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Colours things from one colour to another. The labels are carried along with the asset.</summary>
public abstract class ColourTween<T> : Tween where T : Component
{
    private readonly SeenColours<T> childGraps;

    private protected ColourTween(SeenColours<T> things) => childGraps = things;

    public string fromLabel { get; set; } = "";
    public Rgba from { get; set; } = Rgba.White;
    public string toLabel { get; set; } = "";
    public Rgba to { get; set; } = Rgba.White;
    public bool isOverride { get; set; }
    public bool isRecusive { get; set; }

    public override void CaptureFrom() => childGraps.Take(Node, isRecusive);

    public override void OnSetValue(float value)
    {
        var colour = Rgba.Lerp(from, to, Math.Clamp(value, 0, 1));
        childGraps.Set(Node, _ => colour);
    }
}
