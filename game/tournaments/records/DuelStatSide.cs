using System.Text.Json.Serialization;
using Corvane3;

namespace Kestrel.Tournament;

/// <summary>What one duelist did in a duel.</summary>
public sealed class DuelStatSide
{
    public string? name;
    public string? characterId;
    [Contract] public int lifeStart, lifeEnd;
    public int damageDealt, damageTaken, healed;

    /// <summary>The largest single damage dealt.</summary>
    public int biggestHit;

    /// <summary>Includes flip summons.</summary>
    public int normalSummons;

    public int specialSummons;
    public int spellsActivated, trapsActivated, monsterEffects;
    public int attacks, turns;

    [JsonIgnore]
    [Contract] public int MonstersPlayed => normalSummons + specialSummons;
}
