/*
 * Turns the name of a board's lock into a continuous effect that bars players from something or
 * changes cards. Board and BoardTrial compare some of these names as text, so a name must be
 * changed there as well.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>Rules that hold on some boards, as if a card that nobody can touch said so.</summary>
internal static class Locks
{
    private const int Both = 3;

    public static Effect Named(string name) => name switch
    {
        "no search" => OnPlayers(Change.CannotSearch),
        "no banishing" => OnPlayers(Change.CannotBanish),
        "banished instead" => OnCards(Change.GoesElsewhere, _ => true, (int)CardLocation.Removed),
        "no targets" => OnCards(Change.CannotBeTarget, IsTheirs),
        "unaffected" => OnCards(Change.Unaffected, IsTheirs),
        _ => OnPlayers(Change.CannotSpecialSummon, Enum.Parse<CardLocation>(name["no summons from ".Length..])),
    };

    public static bool IsTheirs(Card card) => card.Controller == 1 && card.IsIn(CardLocation.MonsterZone);

    /// <summary>
    /// Without a location nothing narrows the ban, and Bars stays null.
    /// </summary>
    private static Effect OnPlayers(Change what, CardLocation from = 0) => new()
    {
        Kind = EffectKind.Continuous, Changes = what, Players = Both, Bars = from == 0 ? null : (card, _) => card.IsIn(from),
    };

    /// <summary>
    /// The value is the same for whatever it is asked about; "banished instead" gives the number of
    /// Removed.
    /// </summary>
    private static Effect OnCards(Change what, Func<Card, bool> which, int value = 0) => new()
    {
        Kind = EffectKind.Continuous, Changes = what, Player = 1, AppliesTo = which, Value = _ => value,
    };
}
