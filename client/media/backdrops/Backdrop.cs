using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>A view over the moor: its hour, its weather and what stands there. Numbered like the folders of the backgrounds.</summary>
internal sealed record Backdrop(int Number, Palette Light, SKColor Warm, Heaven Heaven, Scenery Scenery)
{
    private static readonly Dictionary<int, Backdrop> All = new Backdrop[]
    {
        new(1, Hour(0x0A1230, 0x2C4A86, 0xF0A468, 0xFFE2B0, 0x060A18, 0x9CF4E8), C(0xB4586A), Heaven.Afterglow, Scenery.Stones),
        new(2, Hour(0x050A1E, 0x163264, 0x6FA0C8, 0xF2F6FF, 0x040814, 0xA8D8FF), C(0x2C5488), Heaven.Moon, Scenery.Stones),
        new(3, Hour(0x0E0826, 0x3A2470, 0xB878C0, 0xF4DCFF, 0x0A0618, 0xE2A8FF), C(0x70408E), Heaven.Veils, Scenery.Arches),
        new(4, Hour(0x2E2A5E, 0x8A6AA8, 0xFFC2B4, 0xFFF2E0, 0x1C1430, 0xFFE6A8), C(0xE08AA0), Heaven.Sun, Scenery.Stones),
        new(5, Hour(0x1E1A44, 0x6A4688, 0xF29AA0, 0xFFE0D0, 0x140E26, 0xFFD0E4), C(0xB4608C), Heaven.Afterglow, Scenery.Wood),
        new(6, Hour(0x1A2C44, 0x5A86A4, 0xDCEBEE, 0xFFFFFF, 0x16222E, 0xBFEFFF), C(0x9CC0CE), Heaven.Sun, Scenery.Wood),
        new(7, Hour(0x1C1A2C, 0x6E5468, 0xFFC070, 0xFFF0C8, 0x120C12, 0xFFE08A), C(0xD08450), Heaven.Sun, Scenery.Arches),
        new(8, Hour(0x0C1028, 0x2E3C70, 0xE09A6A, 0xFFE8B8, 0x080A16, 0xFFC86A), C(0x9A5A64), Heaven.Afterglow, Scenery.Village),
        new(9, Hour(0x061A26, 0x14505E, 0x8ED2BC, 0xECFFF0, 0x04101A, 0xB0FFD8), C(0x3E8C8A), Heaven.Constellations, Scenery.Arches),
        new(10, Hour(0x030508, 0x0E1C22, 0x3E665C, 0xD8FFE8, 0x020406, 0x86F0B4), C(0x1E3C3A), Heaven.Veils, Scenery.Stones),
        new(11, Hour(0x16060E, 0x5A1420, 0xFF7A4A, 0xFFDCA8, 0x0E0408, 0xFFC27A), C(0xB02E2E), Heaven.Sun, Scenery.Stones),
        new(12, Hour(0x06201C, 0x1E5C46, 0xCDE69A, 0xFBFFE0, 0x04140E, 0xD4FF9A), C(0x5C9C62), Heaven.Afterglow, Scenery.Wood),
        new(14, Hour(0x141230, 0x4A4478, 0xF4B47A, 0xFFEAC4, 0x0C0A18, 0xFFDC8A), C(0xB06E70), Heaven.Afterglow, Scenery.Giant),
        new(16, Hour(0x060C26, 0x1A2E6A, 0x7A8CD0, 0xEAF0FF, 0x050918, 0xB8C8FF), C(0x3C509A), Heaven.Constellations, Scenery.Stones),
        new(17, Hour(0x0C0E2C, 0x343C7C, 0xD896A8, 0xFFE8CC, 0x080A1A, 0xFFD88A), C(0x8E5C92), Heaven.Lanterns, Scenery.Village),
    }.ToDictionary(backdrop => backdrop.Number);

    /// <summary>Folders without a backdrop of their own use the first one.</summary>
    public static Backdrop Of(int number) => All.GetValueOrDefault(number) ?? All[1];

    /// <summary>What lies so far away looks like this: the air takes its color.</summary>
    public SKColor Land(float near) => Light.Horizon.Mix(Warm, 0.5f).Mix(Light.Sky, 0.45f).Mix(Light.Ground, MathF.Pow(near, 0.62f));

    private static Palette Hour(uint zenith, uint sky, uint horizon, uint sun, uint ground, uint glow) =>
        new(C(zenith), C(sky), C(horizon), C(sun), C(ground), C(glow));

    private static SKColor C(uint color) => new(0xFF000000 | color);
}
