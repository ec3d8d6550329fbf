namespace Kestrel.Duel.Recipe;

/// <summary>The English names of attribute and race bits.</summary>
public static class ArcanNames
{
    private static readonly string[] AttributeNames = ["EARTH", "WATER", "FIRE", "WIND", "LIGHT", "DARK", "DIVINE"];

    private static readonly string[] RaceNames =
    [
        "Warrior", "Spellcaster", "Fairy", "Fiend", "Zombie", "Machine", "Aqua", "Pyro", "Rock", "Winged Beast", "Plant", "Insect", "Thunder",
        "Dragon", "Beast", "Beast-Warrior", "Dinosaur", "Fish", "Sea Serpent", "Reptile", "Psychic", "Divine-Beast", "Creator God", "Wyrm", "Cyberse",
    ];

    public static IReadOnlyList<int> AttributeBits { get; } = [.. AttributeNames.Select((_, i) => 1 << i)];

    public static IReadOnlyList<int> RaceBits { get; } = [.. RaceNames.Select((_, i) => 1 << i)];

    public static string Attribute(int bits) => Names(AttributeNames, bits);

    public static string Race(int bits) => Names(RaceNames, bits);

    private static string Names(string[] names, int bits) => string.Join('/', names.Where((_, i) => (bits & (1 << i)) != 0));
}
