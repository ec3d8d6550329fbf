namespace LumoSystem.UI;

/// <summary>Draws the sides of a rectangle from given places.</summary>
public sealed class TweenStretch : TweenStretchTo
{
    public StretchOffset from { get; set; }

    public override void CaptureFrom() => m_From = from;
}
