using Corvane3.Engine.Motion;

namespace LumoSystem.Timeline;

/// <summary>A section that repeats until a <see cref="LoopTrackManager"/> lets the timeline go on.</summary>
public sealed class LoopClip : RepeatClip;
