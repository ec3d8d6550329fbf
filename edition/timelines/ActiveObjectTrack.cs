using Corvane3.Engine.Motion;

namespace Birchen;

/// <summary>Holds the clips that show objects; they do all the work.</summary>
public sealed class ActiveObjectTrack : TimelineTrack;
