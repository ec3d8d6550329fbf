namespace Corvane3.Engine.Motion;

/// <summary>What a director does at the end: it stops, holds the last moment, or begins again.</summary>
public enum DirectorEnd { Stop, Hold, Loop }
