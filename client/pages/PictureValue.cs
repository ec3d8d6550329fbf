using Corvane3.Engine.Drawing;
using Jint.Native.Object;

namespace Corvane3.Pages;

/// <summary>A picture in the hands of a page, which can only pass it on to an element.</summary>
internal sealed class PictureValue(Jint.Engine engine, Texture texture) : ObjectInstance(engine)
{
    public Texture Texture { get; } = texture;
}
