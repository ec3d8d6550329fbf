namespace Corvane3.Rules;

/// <summary>What an effect says that it would do, for cards that answer such effects. Of the rules, only chain prompts look at it.</summary>
[Flags]
internal enum EffectCategory
{
    None = 0,
    Destroy = 0x1,
    Draw = 0x2,
    Search = 0x4,
    SpecialSummon = 0x8,
    ToGrave = 0x10,
    Banish = 0x20,
    ToHand = 0x40,
    ToDeck = 0x80,
    Damage = 0x100,
    Negate = 0x200,
    FromDeck = 0x400,
    FromGrave = 0x800,

    /// <summary>It moves its own card, and so takes it from where that lies.</summary>
    Itself = 0x1000,
}
