namespace Corvane3.Engine.Layout;

/// <summary>Where a child stands across its line. Auto, for a single child: as the box says for all.</summary>
public enum FlexAlign { Auto, Stretch, Start, Center, End }
