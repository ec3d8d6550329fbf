using Corvane3;

namespace LumoSystem.Timeline;

/// <summary>A jump target whose section can loop.</summary>
public sealed class LabelClipEX : LabelClip
{
    [Contract] public bool overrideWrapMode { get; set; }

    public LabelDirectorWrapMode wrapmode { get; set; }
}
