using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;

namespace Birchen;

/// <summary>Stands on the root of each timeline of a companion from the third edition.</summary>
public sealed class CustomTimelineController : TimelineController
{
    public Component? m_vcam { get; set; }

    public TimelineReplacer m_replacer { get; set; } = new();

    public Component? m_camera { get; set; }

    public Node? m_chara { get; set; }

    public Transform? m_moveTarget { get; set; }

    public Transform? m_moveStart { get; set; }

    public Transform? m_moveEnd { get; set; }

    public TimelineReplacer checkReplacer => m_replacer;

    public sealed class DataReferenceTarget : IRecord
    {
        public int m_exposedNameHashCode { get; set; }

        public string m_targetName { get; set; } = "";

        public Node? m_targetObject { get; set; }
    }
}
