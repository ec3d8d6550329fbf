using Corvane3.Engine.Motion;

namespace LumoSystem.Timeline;

/// <summary>A jump target of a timeline, found by its display name.</summary>
public class LabelClip : TimelineClip;
