using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3;

namespace Birchen;

/// <summary>Stands on the root of each timeline of a companion from the third edition.</summary>
public sealed class CustomTimelineController : TimelineController
{
    [Contract] public Component? m_vcam { get; set; }

    public TimelineReplacer m_replacer { get; set; } = new();

    [Contract] public Component? m_camera { get; set; }

    [Contract] public Node? m_chara { get; set; }

    [Contract] public Transform? m_moveTarget { get; set; }

    [Contract] public Transform? m_moveStart { get; set; }

    [Contract] public Transform? m_moveEnd { get; set; }

    public TimelineReplacer checkReplacer => m_replacer;

    public sealed class DataReferenceTarget : IRecord
    {
        [Contract] public int m_exposedNameHashCode { get; set; }

        [Contract] public string m_targetName { get; set; } = "";

        [Contract] public Node? m_targetObject { get; set; }
    }
}
