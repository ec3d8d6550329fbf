using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3;

namespace Birchen;

/// <summary>Names the director that plays what a figure does.</summary>
public class TimelineController : Component, IStub
{
    [Contract] public const string kAutoCinemachineTrackName = "Cinemachine Track";

    public Director? m_currentDirector { get; set; }

    [NotCopied]
    public Director? currentDirector
    {
        get => m_currentDirector;
        set => m_currentDirector = value;
    }
}
