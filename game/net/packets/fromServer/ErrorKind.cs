namespace Corvane3.Net.FromServer;

public enum ErrorKind : byte
{
    Join = 1,
    Deck = 2,
    SideDeck = 3,
    Version = 4,
}
