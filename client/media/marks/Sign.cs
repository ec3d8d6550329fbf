namespace Corvane3.Media;

/// <summary>What a mark stands for: an attribute, or a kind of spell and trap.</summary>
internal enum Sign
{
    Light,
    Dark,
    Water,
    Fire,
    Earth,
    Wind,
    Divine,
    Spell,
    Trap,
    Equip,
    QuickPlay,
    Field,
    Ritual,
    Continuous,
    Counter,
}
