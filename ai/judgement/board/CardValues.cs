using System.Globalization;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>A card's values as the scoring bot reads them: the current ones in a monster zone, the printed ones elsewhere.</summary>
internal static class CardValues
{
    public static string Label(this ClientCard? card) =>
        card == null ? "null" : !string.IsNullOrEmpty(card.Name) ? card.Name : card.Id == 0 ? "?" : card.Id.ToString(CultureInfo.InvariantCulture);

    public static bool IsOurs(this ClientCard card) => card.Controller == 0;

    /// <summary>True if the card is known and face-up.</summary>
    public static bool IsSeen(this ClientCard card) => card.IsKnown() && card.IsFaceup();

    /// <summary>True if the player has seen what the card is, even if it has been turned face-down since.</summary>
    public static bool IsKnown(this ClientCard card) => card.Id != 0;

    /// <summary>The card lies open, and nothing negates it.</summary>
    public static bool IsAtWork(this ClientCard card) => card.IsFaceup() && !card.IsDisabled();

    public static bool InMonsterZone(this ClientCard card) => card.Location == CardLocation.MonsterZone;

    public static bool InSpellZone(this ClientCard card) => card.Location == CardLocation.SpellZone;

    public static bool CanAttack(this ClientCard card) => card.InMonsterZone() && card.IsFaceup() && card.IsAttack() && !card.CannotAttack;

    /// <summary>True if the card has this type in the duel or in its database record.</summary>
    public static bool Is(this ClientCard card, CardType type) => card.HasType(type) || card.Data?.HasType(type) == true;

    public static bool IsOfRace(this ClientCard card, CardRace race) => card.HasRace(race) || (card.Data is { } data && (data.Race & race) != 0);

    public static int Atk(this ClientCard card) => card.InMonsterZone() || card.Data == null ? card.Attack : card.Data.Attack;

    public static int Def(this ClientCard card) => card.InMonsterZone() || card.Data == null ? card.Defense : card.Data.Defense;

    /// <summary>The card could be laid as a scale.</summary>
    public static bool IsScaleInHand(this ClientCard card) => card.Location == CardLocation.Hand && card.Is(CardType.Pendulum);

    public static int KnownLevel(this ClientCard card) => card.Level >= 1 || card.Data == null ? card.Level : card.Data.Level;

    /// <summary>True if the printed attack says nothing, because it is variable or a placeholder of a monster from the extra deck.</summary>
    public static bool HasVariableAtk(this NamedCard? card) =>
        card != null && (card.Attack < 0 || (card is { Attack: 0, Defense: 0 } && card.HasType(CardType.Monster) && card.IsExtraCard()));

    /// <summary>A face-up copy of the card whose current attack is known, or null.</summary>
    public static ClientCard? LiveCopyOf(this ClientField field, int cardId) =>
        field.GetMonsters().Find(card => card.Id == cardId && card.IsSeen() && card.Attack >= 1);
}
