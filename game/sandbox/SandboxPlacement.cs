using Corvane3;
using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Sandbox;

/// <summary>Decides where a card may be put on a board that is being edited.</summary>
public static class SandboxPlacement
{
    public const int MonsterSlots = 7, SpellTrapSlots = 5;

    /// <summary>The two players' numbers of one extra monster zone add up to this.</summary>
    internal const int SharedSlotSum = 11;

    internal const int FirstSharedSlot = 5;
    internal const string NoSuchPlayer = "Player must be 0 (you) or 1 (opponent).";

    private const int RightScaleSlot = 4;

    public static bool CanPlace(SandboxScenario? board, int player, Card? card, SandboxZone zone, int slot, out string refusal)
    {
        var english = board is null || card is null ? "No board or no card."
            : player is not (0 or 1) ? NoSuchPlayer
            : board.For(player).cards.Count >= SandboxPlayerSpec.MaxCards ? "This side cannot hold any more cards."
            : Refusal(board, player, card, Resolve(card, zone, slot, out var resolved), resolved);
        refusal = english is null ? "" : Loc.Text(english, card?.Name ?? "");
        return english is null;
    }

    /// <summary>A Pendulum monster on an end slot of the spell row is a scale.</summary>
    public static SandboxZone Resolve(Card card, SandboxZone zone, int slot, out int resolvedSlot)
    {
        var isScale = zone == SandboxZone.SpellTrapZone && card.HasType(CardType.Pendulum) && slot is 0 or RightScaleSlot;
        resolvedSlot = isScale ? Math.Sign(slot) : slot;
        return isScale ? SandboxZone.PendulumZone : zone;
    }

    public static int SpellTrapForPendulum(int slot) => slot == 0 ? 0 : RightScaleSlot;

    public static SandboxCardSpec? Occupant(SandboxScenario board, int player, SandboxZone zone, int slot) =>
        board.For(player).cards.Find(card => card.Zone() == zone && (zone == SandboxZone.FieldZone || card.sequence == slot));

    /// <summary>The card in a slot of the spell row, be it a scale.</summary>
    public static SandboxCardSpec? SlotOccupant(SandboxScenario board, int player, int slot) =>
        Occupant(board, player, SandboxZone.SpellTrapZone, slot)
        ?? (slot is 0 or RightScaleSlot ? Occupant(board, player, SandboxZone.PendulumZone, Math.Sign(slot)) : null);

    /// <summary>Every place that a card may go to, for the editor's page.</summary>
    public static string LegalityJson(SandboxScenario board, int code)
    {
        if (CardsManager.Find(code) is not { } card) return Json.Compact(new { code, known = false });
        var isPendulum = card.HasType(CardType.Pendulum);
        var players = Enumerable.Range(0, 2).Select(player =>
        {
            return new
            {
                monster = Row(SandboxZone.MonsterZone, MonsterSlots),
                spellTrap = Row(SandboxZone.SpellTrapZone, SpellTrapSlots),
                xyz = Row(SandboxZone.XyzMaterial, MonsterSlots),
                scale = isPendulum,
                field = Fits(SandboxZone.FieldZone),
                hand = Fits(SandboxZone.Hand),
                deck = Fits(SandboxZone.Deck),
                extra = Fits(SandboxZone.Extra),
                grave = Fits(SandboxZone.Grave),
                banish = Fits(SandboxZone.Banish),
            };

            bool Fits(SandboxZone zone, int slot = 0) => CanPlace(board, player, card, zone, slot, out _);
            IEnumerable<bool> Row(SandboxZone zone, int slots) => Enumerable.Range(0, slots).Select(slot => Fits(zone, slot));
        });
        return Json.Compact(new
        {
            code, known = true, isMonster = card.HasType(CardType.Monster), isExtra = card.IsExtraCard(), isPendulum, isSet = IsSet(card), players,
        });
    }

    /// <summary>True for a card that is of use only after it was set. An Equip Spell has to be activated to equip a monster.</summary>
    private static bool IsSet(Card card) => card.HasType(CardType.Trap) || card.HasType(CardType.QuickPlay) || card.HasType(CardType.Equip);

    /// <summary>True for an Equip Spell that has not been activated, but lies there as if it had.</summary>
    internal static bool EquipsNothing(SandboxCardSpec card) =>
        card is { faceDown: false } && card.Zone() == SandboxZone.SpellTrapZone && CardsManager.Find(card.code)?.HasType(CardType.Equip) == true;

    /// <summary>True for a Pendulum Monster that comes there only from the field, and for others of them as the player wishes.</summary>
    internal static bool IsFaceUpInExtra(SandboxCardSpec card) =>
        CardsManager.Find(card.code) is { } known && (card.faceUp && known.HasType(CardType.Pendulum) || BelongsFaceUpInExtra(known));

    internal static bool BelongsFaceUpInExtra(Card card) => card.HasType(CardType.Pendulum) && !card.IsExtraCard();

    /// <summary>Whether the card may lie either way in the Extra Deck.</summary>
    internal static bool CanTurnInExtra(SandboxCardSpec card) =>
        card.Zone() == SandboxZone.Extra && CardsManager.Find(card.code) is { } known && known.HasType(CardType.Pendulum) && known.IsExtraCard();

    internal static bool IsXyz(int code) => CardsManager.Find(code)?.HasType(CardType.Xyz) == true;

    /// <summary>The first row that applies refuses; "{0}" is the card's name.</summary>
    private static string? Refusal(SandboxScenario board, int player, Card card, SandboxZone zone, int slot) => zone switch
    {
        SandboxZone.Deck or SandboxZone.Hand when card.IsExtraCard() =>
            "'{0}' is an extra-deck monster; the core would move it to the extra deck. Place it in EXTRA instead.",
        SandboxZone.MonsterZone when !card.HasType(CardType.Monster) => "'{0}' is not a monster — a monster zone only holds monsters.",
        SandboxZone.MonsterZone when (uint)slot >= MonsterSlots => "Monster zone slot must be 0-4, or 5/6 for the extra monster zones.",
        SandboxZone.MonsterZone when Occupant(board, player, zone, slot) is not null => "That monster zone already holds a card.",
        SandboxZone.MonsterZone when slot >= FirstSharedSlot && Occupant(board, 1 - player, zone, SharedSlotSum - slot) is not null =>
            "That extra monster zone is taken by the other player — the two seats share it.",
        SandboxZone.SpellTrapZone when card.HasType(CardType.Pendulum) => "A Pendulum monster is a scale, so it only fits the two end slots (0 and 4).",
        SandboxZone.SpellTrapZone when card.HasType(CardType.Monster) =>
            "'{0}' is a monster — only a Pendulum monster may sit in a spell/trap slot, and only as a scale.",
        SandboxZone.SpellTrapZone when (uint)slot >= SpellTrapSlots => "Spell/trap slot must be 0-4 (the field zone is its own zone).",
        SandboxZone.SpellTrapZone when SlotOccupant(board, player, slot) is not null => "That spell/trap slot already holds a card.",
        SandboxZone.FieldZone when !card.HasAllTypes(CardType.Spell, CardType.Field) => "'{0}' is not a Field Spell — the field zone only holds one.",
        SandboxZone.FieldZone when Occupant(board, player, zone, slot) is not null => "The field zone already holds a card.",
        SandboxZone.Extra when !card.IsExtraCard() && !card.HasType(CardType.Pendulum) => "'{0}' does not belong in the extra deck.",
        SandboxZone.PendulumZone when !card.HasType(CardType.Pendulum) => "'{0}' is not a Pendulum monster, so it cannot be a scale.",
        SandboxZone.PendulumZone when slot is not (0 or 1) => "Pendulum slot must be 0 (left) or 1 (right).",
        SandboxZone.PendulumZone when SlotOccupant(board, player, SpellTrapForPendulum(slot)) is not null => "That slot already holds a card.",
        SandboxZone.XyzMaterial => Occupant(board, player, SandboxZone.MonsterZone, slot) switch
        {
            null => "XYZ material attaches to a monster — that monster zone is empty.",
            var holder => IsXyz(holder.code) ? null : "Only an XYZ monster can carry material.",
        },
        _ => null,
    };
}
