/*
 * Holds the content of a page as plain data: an icon, a title and a list of sections with their
 * own texts, with no logic that reads or checks them.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Views;

namespace Corvane3.Tools.Editor;

/// <summary>Stored data: a welcome page of the editor.</summary>
public sealed class Readme : IRecord
{
    public Texture? icon { get; set; }
    public string title { get; set; } = "";
    public List<Section> sections { get; set; } = [];
    public bool loadedLayout { get; set; }

    public sealed class Section : IRecord
    {
        public string heading { get; set; } = "";
        public string text { get; set; } = "";
        public string linkText { get; set; } = "";
        public string url { get; set; } = "";
    }
}
