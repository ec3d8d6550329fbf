namespace Corvane3.Engine.Space;

/// <summary>Where a sprite is seen: everywhere, only inside masks, or only outside of them.</summary>
public enum MaskUse { None, Inside, Outside }
