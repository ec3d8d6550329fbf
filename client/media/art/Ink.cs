namespace Corvane3.Media.Art;

/// <summary>The colors that a figure is painted in; its <see cref="Coat"/> says which they are.</summary>
internal enum Ink
{
    Body,
    Deep,
    Pale,
    Trim,
    Metal,
    Bone,
    Water,
    Skin,
    SkinShade,
    Blush,
    Lip,
    Pupil,
    Hair,
    Brow,
    Leather,
    Russet,
    Coal,

    /// <summary>Shines by itself.</summary>
    Glow,
}
