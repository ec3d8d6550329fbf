using System.Text.RegularExpressions;

namespace Auton.Game.AI;

/// <content>Attacks and battles, the positions of monsters, and who may fight at all.</content>
internal sealed partial class CardText
{
    private readonly Match directAttack =
        text.Find("""(?i)(?:While you control "(?<beside>[^"]+)", this card )?can attack directly(?<material> while it has material)?""");

    private readonly Match guard =
        text.Find("""While you control "(?<beside>[^"]+)", each time a Level (?<level>\d+) or higher monster you control battles a monster: destroy""");

    private readonly bool pierces = text.Says("piercing battle damage"), forbidsBattle = text.Says("opponent cannot enter the Battle Phase");

    public bool AttacksDirectly => directAttack.Success;

    /// <summary>True if the monster attacks a second time in each battle phase.</summary>
    public bool AttacksTwice { get; } = text.Fits("(?im)can attack twice|^This card can make a second attack during each");

    /// <summary>True if the monster's attacks hurt the opponent through a defender.</summary>
    public bool Pierces => pierces && !LetsWearerPierce && SetMadeToPierce.Length == 0;

    /// <summary>True if those of the monster that wears the card do.</summary>
    public bool LetsWearerPierce { get; } = text.Says("piercing battle damage") && text.Says("equipped monster", "is equipped to a monster");

    /// <summary>The set of the player's monsters whose attacks do so for a turn, once the card's effect is used; else "".</summary>
    public string SetMadeToPierce { get; } = text.WordsAt(@"""([^""]+)"" monsters you control now inflict piercing battle damage this turn");

    /// <summary>True if no battle of the monster destroys anybody.</summary>
    public bool FightsInVain { get; } = text.Says("Neither this card nor the monster it battles is destroyed");

    /// <summary>True if the monster does something once it has battled, whatever came of that.</summary>
    public bool ActsAfterBattle { get; } = text.Says("if this card battled:");

    /// <summary>Beside the card of this name, it destroys whoever battles its player's monsters; else "".</summary>
    public string GuardsBeside => guard.Groups["beside"].Value;

    /// <summary>The lowest level of the monsters that it guards so, or 0.</summary>
    public int GuardedLevel => guard.Groups["level"].Number ?? 0;

    /// <summary>True if no battle destroys the monster that wears the equip spell.</summary>
    public bool SavesWearer { get; } = text.Says("equipped monster cannot be destroyed by battle");

    public bool AnswersAttack { get; } = text.Says("declares an attack", "declares a direct attack");

    /// <summary>True if the card answers an attack, and does nothing unless it can reach the attacker.</summary>
    public bool StopsAttacker { get; } = text.Says("declares an attack") && text.Says("negate the attack", "the attacking monster");

    /// <summary>True if the card keeps the opponent's monsters from attacking, for this turn or longer.</summary>
    public bool ForbidsAttacks => ForbidsAttacksNow || forbidsBattle;

    /// <summary>True if it does so for this turn only.</summary>
    public bool ForbidsAttacksNow { get; } = text.Says("your opponent controls cannot attack this turn", "Attribute cannot attack this turn");

    /// <summary>True if the opponent's monsters cannot attack for as long as the card lies there.</summary>
    public bool KeepsPeace { get; } = text.Says("your opponent controls cannot attack.");

    /// <summary>True if the card costs its own player the battle phase of this turn.</summary>
    public bool CostsBattle { get; } = text.Says("You cannot enter the Battle Phase");

    /// <summary>True if the effect keeps its own monster from attacking in the same turn.</summary>
    public bool CostsOwnAttack { get; } = text.Says("and this card cannot attack this turn");

    /// <summary>True if the card turns any one monster between attack and defense position.</summary>
    public bool TurnsMonster { get; } = text.Says("monster on the field; change its battle position");

    /// <summary>True if the card turns all of the opponent's monsters to defense position.</summary>
    public bool TurnsRivalsDown { get; } = text.Says("Attack Position monsters your opponent controls to Defense Position");

    /// <summary>True if the card turns all of the opponent's monsters face-down.</summary>
    public bool TurnsFaceDown { get; } = text.Says("change all face-up monsters your opponent controls to face-down");

    /// <summary>True if this monster, which has the text, could attack past others.</summary>
    /// <param name="beside">The English names of the open spells and traps on its side.</param>
    public bool PassesMonsters(ClientCard monster, IEnumerable<string> beside) => AttacksDirectly
        && (!directAttack.Groups["beside"].Success || beside.Contains(directAttack.Groups["beside"].Value))
        && (!directAttack.Groups["material"].Success || monster.HasXyzMaterial());
}
