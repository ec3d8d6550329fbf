namespace Corvane3.Engine.Text;

/// <summary>A letter as the font draws it. Cluster is the character it belongs to; lengths are fractions of the size.</summary>
internal readonly record struct TextGlyph(ushort Id, int Cluster, float Advance, float X, float Y);
