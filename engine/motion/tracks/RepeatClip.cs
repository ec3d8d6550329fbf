namespace Corvane3.Engine.Motion;

/// <summary>Plays its stretch of the timeline again and again, until the director releases it.</summary>
public class RepeatClip : TimelineClip;
