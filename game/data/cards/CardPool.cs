namespace Corvane3.Duel.ArcanSharp;

/// <summary>Where a card is released. Everything from <see cref="Kel_Only"/> on only selects cards in the search filter.</summary>
[Flags]
public enum CardPool
{
    Kel = 0x1,
    Ves = 0x2,
    DIY = 0x4,
    Hanq = 0x8,
    Kel_Only = 0x10,
    Ves_Only = 0x20,
    Non_Only = 0x40,
    PreRelease = 0x80,
    Blitzform = 0x100,
}
