namespace Corvane3.Engine.Elements;

/// <summary>What happens at the ends of a scroll area: nothing goes further, or it gives way and springs back.</summary>
public enum ScrollLimit { Clamped, Elastic }
