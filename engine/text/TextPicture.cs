using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Text;

/// <summary>Some lines of a text as a picture, and where it stands in the text's box.</summary>
public sealed record TextPicture(Texture Texture, Rect Area);
