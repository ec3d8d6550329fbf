using Corvane3.Engine.Motion;
using Corvane3.Engine.Views;

namespace Birchen;

/// <summary>Says which tracks of a timeline are about the figure itself, and so are bound when there is one.</summary>
public sealed class TimelineReplacer : IRecord
{
    public Director? m_currentDirector { get; set; }

    public List<BindTrackInfo> m_bindTrackInfo { get; set; } = [];

    public List<string> m_bindTransformTweenTrackName { get; set; } = [];

    public List<CustomTimelineController.DataReferenceTarget> m_listReferenceTarget { get; set; } = [];

    public List<CustomTimelineController.DataReferenceTarget> m_listReferenceTransformTweenClipStart { get; set; } = [];

    public List<CustomTimelineController.DataReferenceTarget> m_listReferenceTransformTweenClipEnd { get; set; } = [];

    public sealed class BindTrackInfo : IRecord
    {
        public int m_index { get; set; }

        public string m_type { get; set; } = "";

        /// <summary>The name of the track.</summary>
        public string m_name { get; set; } = "";
    }
}
