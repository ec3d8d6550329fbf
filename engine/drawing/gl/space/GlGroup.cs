namespace Corvane3.Engine.Drawing;

/// <summary>Things of one look, drawn with one call.</summary>
internal sealed class GlGroup
{
    public GlSpaceState Look { get; set; }

    /// <summary>Its place in the order of the list.</summary>
    public int Order { get; set; }

    public List<GlInstance> Things { get; } = [];

    /// <summary>Where its things begin in the buffer of all.</summary>
    public int First { get; set; }
}
