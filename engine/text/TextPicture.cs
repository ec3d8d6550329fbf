using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>A painted text, where it stands in its box, and the tint that gives it its colour.</summary>
public sealed record TextPicture(Texture Texture, Rect Area, Rgba Tint);
