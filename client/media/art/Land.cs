namespace Corvane3.Media.Art;

/// <summary>The places where cards happen.</summary>
internal enum Land
{
    Moor,
    Stones,
    Tors,
    Peaks,
    Wood,
    Village,
    Ruin,
    Sea,
    Deep,
    Hall,
}
