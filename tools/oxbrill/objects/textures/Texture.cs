/*
 * Moves the reader past the fields shared by textures, keeping none.
 */
namespace Oxbrill;

public abstract class Texture : NamedObject
{
    protected Texture(ObjectReader r) : base(r)
    {
        // Five bytes, or six from 2020.2 on, then padding, so that a derived constructor starts at
        // its own first field.
        if (r.From(2017, 3)) r.Skip(5).SkipIf(r.From(2020, 2), 1).Align();
    }
}
