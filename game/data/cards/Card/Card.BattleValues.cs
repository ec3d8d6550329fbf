using System.Globalization;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Card
{
    public const int MAX_BATTLE_POWER_DISPLAY = 99999999;

    /// <summary>Printed as "?".</summary>
    public const int UNKNOWN_BATTLE_VALUE = -2;

    public string GetAttackString() => FormatBattleValue(Attack);

    public string GetDefenseString() => FormatBattleValue(Defense);

    public static string FormatBattleValue(int value) =>
        value == UNKNOWN_BATTLE_VALUE ? "?" : Clamp(value).ToString(CultureInfo.InvariantCulture);

    public static int NormalizeBattleValue(int value, bool keepUnknown) =>
        value != UNKNOWN_BATTLE_VALUE ? Clamp(value) : keepUnknown ? value : 0;

    // Values that a duel drove below zero are an overflow, not a loss.
    private static int Clamp(int value) => value is >= 0 and < MAX_BATTLE_POWER_DISPLAY ? value : MAX_BATTLE_POWER_DISPLAY;
}
