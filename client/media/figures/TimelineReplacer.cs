using Corvane3.Engine.Motion;
using Corvane3.Engine.Views;
using Corvane3;

namespace Birchen;

/// <summary>Says which tracks of a timeline are about the figure itself, and so are bound when there is one.</summary>
public sealed class TimelineReplacer : IRecord
{
    [Contract] public Director? m_currentDirector { get; set; }

    public List<BindTrackInfo> m_bindTrackInfo { get; set; } = [];

    [Contract] public List<string> m_bindTransformTweenTrackName { get; set; } = [];

    [Contract] public List<CustomTimelineController.DataReferenceTarget> m_listReferenceTarget { get; set; } = [];

    [Contract] public List<CustomTimelineController.DataReferenceTarget> m_listReferenceTransformTweenClipStart { get; set; } = [];

    [Contract] public List<CustomTimelineController.DataReferenceTarget> m_listReferenceTransformTweenClipEnd { get; set; } = [];

    public sealed class BindTrackInfo : IRecord
    {
        [Contract] public int m_index { get; set; }

        [Contract] public string m_type { get; set; } = "";

        /// <summary>The name of the track.</summary>
        public string m_name { get; set; } = "";
    }
}
