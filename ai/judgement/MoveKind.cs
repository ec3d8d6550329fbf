namespace Kestrel.Bot;

/// <summary>What a player does with a card. Objections speak about some kinds.</summary>
[Flags]
internal enum MoveKind
{
    Activate = 1,
    Summon = 2,
    SpecialSummon = 4,
    SetMonster = 8,
    SetSpell = 16,
    Attack = 32,
}
