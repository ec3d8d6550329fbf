namespace Oxbrill;

/// <summary>How a sprite is packed, in the bits of one number.</summary>
public readonly record struct SpriteSettings(uint settingsRaw)
{
    public uint packed => settingsRaw & 1;
    public SpritePackingMode packingMode => (SpritePackingMode)(settingsRaw >> 1 & 1);
    public SpritePackingRotation packingRotation => (SpritePackingRotation)(settingsRaw >> 2 & 0xF);
    public SpriteMeshType meshType => (SpriteMeshType)(settingsRaw >> 6 & 1);
}
