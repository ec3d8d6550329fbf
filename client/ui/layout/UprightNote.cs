using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Asks to turn a phone that is held upright, where the table would be a narrow strip. Who would rather go on like that taps the note away.</summary>
public sealed class UprightNote : Component, IFlat
{
    private const double TurnSeconds = 2.5;

    private bool isRefused;

    public Node Sheet { get; set; } = null!;

    /// <summary>The picture of a phone that turns onto its side.</summary>
    public RectTransform Phone { get; set; } = null!;

    public void Refuse() => isRefused = true;

    protected override void OnFrame()
    {
        var tree = Node.Tree!;
        var isUpright = tree.HasMobileLayout && tree.ScreenSize.Y > tree.ScreenSize.X;
        isRefused &= isUpright;
        Sheet.Active = isUpright && !isRefused;
        if (!Sheet.Active) return;
        var share = Frame.Clock.RealTime % TurnSeconds / TurnSeconds;
        Phone.Angles = new Vector3(0, 0, -90 * (float)Easing.At(Ease.InOutCubic, share));
    }
}
