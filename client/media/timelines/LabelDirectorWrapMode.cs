namespace LumoSystem.Timeline;

/// <summary>What a timeline does at the end of a labeled section. Only <see cref="Loop"/> has an effect.</summary>
public enum LabelDirectorWrapMode { Hold, Loop, None, Through }
