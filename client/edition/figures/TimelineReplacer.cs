using Corvane3.Engine.Views;

namespace Birchen;

/// <summary>Says which tracks of a timeline are about the figure itself, and so are bound when there is one.</summary>
public sealed class TimelineReplacer : IRecord
{
    public List<BindTrackInfo> m_bindTrackInfo { get; set; } = [];

    public sealed class BindTrackInfo : IRecord
    {
        public int m_index { get; set; }

        public string m_type { get; set; } = "";

        /// <summary>The name of the track.</summary>
        public string m_name { get; set; } = "";
    }
}
