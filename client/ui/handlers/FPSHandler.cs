using System.Globalization;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Counts the frames and shows their rate twice a second.</summary>
public sealed class FPSHandler : UIHandler
{
    private double m_lastUpdateShowTime;
    private int m_frames;

    public float m_updateTime { get; set; } = 0.5f;

    public Label? text { get; set; }

    public override void Initialize() => m_lastUpdateShowTime = Frame.Clock.RealTime;

    public override void PerframeFunction()
    {
        m_frames++;
        var passed = Frame.Clock.RealTime - m_lastUpdateShowTime;
        if (passed < m_updateTime - 1e-6) return; // what rounding may cost
        var rate = (int)Math.Round(m_frames / passed); // cut off, it would flicker between 59 and 60, and each change redraws a resting screen
        if (text.Alive()) text.Text = rate.ToString(CultureInfo.InvariantCulture);
        m_lastUpdateShowTime = Frame.Clock.RealTime;
        m_frames = 0;
    }
}
