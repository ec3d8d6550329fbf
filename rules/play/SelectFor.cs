namespace Corvane3.Rules;

/// <summary>What cards are chosen for. The numbers are those of the system texts, and players without eyes choose by them.</summary>
internal enum SelectFor
{
    Release = 500,
    Discard = 501,
    Destroy = 502,
    Banish = 503,
    ToGrave = 504,
    ReturnToHand = 505,
    AddToHand = 506,
    ToDeck = 507,
    Summon = 508,
    SpecialSummon = 509,
    Set = 510,
    FusionMaterial = 511,
    SynchroMaterial = 512,
    XyzMaterial = 513,
    Equip = 518,
    DetachMaterial = 519,
    Control = 520,
    Position = 528,
    Tribute = 531,
    LinkMaterial = 533,
    AttackTarget = 549,
    Effect = 550,
    Target = 551,
    Any = 560,
    DisableZone = 570,
    Counter = 572,
}
