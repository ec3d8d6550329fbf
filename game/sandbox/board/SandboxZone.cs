namespace Kestrel.Sandbox;

/// <summary>Where a card of a board lies. Files store the names.</summary>
public enum SandboxZone { Deck, Hand, MonsterZone, SpellTrapZone, FieldZone, Grave, Banish, Extra, PendulumZone, XyzMaterial }
