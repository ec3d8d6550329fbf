using System.Globalization;

namespace Kestrel.Bot;

/// <summary>The predicted result of one attack. The default value is a forbidden attack.</summary>
/// <param name="Uncertain">True if the defender's power is a guess.</param>
public readonly record struct BattleOutcome(
    bool Allowed, bool Direct = false, bool AttackerDies = false, bool DefenderDies = false, int BotLpDelta = 0, int EnemyLpDelta = 0, bool Uncertain = false)
{
    /// <summary>The attack destroys nothing and costs life points, and that is no guess.</summary>
    public bool IsLosingTrade => !DefenderDies && BotLpDelta < 0 && !Uncertain;

    public bool IsEvenTrade => AttackerDies && DefenderDies;

    public override string ToString()
    {
        if (!Allowed) return "forbidden";
        if (Direct) return $"direct {-EnemyLpDelta}";
        var result = IsEvenTrade ? "both die" : AttackerDies ? "attacker dies" : DefenderDies ? "defender dies" : "bounce";
        return result + Change("enemy", EnemyLpDelta) + Change("bot", BotLpDelta) + (Uncertain ? " (guess)" : "");
    }

    private static string Change(string who, int delta) => delta == 0 ? "" : string.Create(CultureInfo.InvariantCulture, $" {who} {delta}");
}
