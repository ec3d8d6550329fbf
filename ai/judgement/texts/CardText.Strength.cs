using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <content>Attack that is gained or lost, for a battle, a turn, or as long as a card lies there.</content>
internal sealed partial class CardText
{
    private readonly Match turnGain =
        text.Find(@"gains? (?:(\d+) (?<varies>x the result )?)?ATK(?<varies> for each [^.]* you control,| equal to [^.]*)? until the end of this turn");

    private readonly Match battleGain = text.Find(@"you can detach (?<cost>\d+) materials? from this card; it gains (?<gain>\d+) ATK for that battle");

    private readonly Match groupGain = text.Find(
        @"(?<=^|\.\s+)(?<fallen>While there is a monster in your Graveyard, )?" + MonsterGroup + @"gain (?<gain>\d+) ATK(?: and (?:\d+ )?DEF)?\.");

    private readonly int kinGain = text.NumberAt(@"^All monsters gain (\d+) ATK for each other monster of the same Type on the field\.");

    private readonly Match equipGain =
        text.Find(@"(?i)equipped monster gains (\d+) ATK(?:\. If it is a Normal Monster, it gains (\d+) ATK instead)?");

    private readonly Match fallenAttack = text.Find("""original ATK of this card is (\d+) for each "([^"]+)" card in your Graveyard""");

    /// <summary>What the monster has in attack for each fallen card of <see cref="SetOfFallen"/>, and for nothing else; or 0.</summary>
    public int AttackForFallen => fallenAttack.Groups[1].Number ?? 0;

    public string SetOfFallen => fallenAttack.Groups[2].Value;

    /// <summary>True if the card makes a monster stronger until the end of the turn.</summary>
    public bool BoostsForTurn => turnGain.Success;

    /// <summary>The attack that it gains then, or 0 if the text names no number.</summary>
    public int GainForTurn => turnGain.Groups[1].Number ?? 0;

    /// <summary>True if that depends on other cards or a die, and so can be more.</summary>
    public bool GainVaries => turnGain.Groups["varies"].Success;

    /// <summary>True if the card pays for attack that lasts for one battle.</summary>
    public bool BoostsForBattle { get; } = text.Fits("you can (?:detach|send|discard|pay)(?>[^.]*?gains )(?>[^.]*?ATK)[^.]* for that battle");

    /// <summary>True if that also helps a monster that defends itself.</summary>
    public bool BoostsDefense { get; } = text.Says("ATK and DEF for that battle");

    /// <summary>True if the card makes a monster of the opponent weaker until the end of the turn.</summary>
    public bool WeakensForTurn { get; } = text.Says("you can target 1 face-up monster your opponent controls; halve its ATK until the end of this turn",
        "you can target 1 face-up monster your opponent controls; its ATK becomes 0 until the end of this turn");

    /// <summary>True if the card takes all attack from a monster of the opponent, for good.</summary>
    public bool DrainsAttack { get; } = text.Says("arget 1 face-up monster your opponent controls; its ATK becomes 0.");

    /// <summary>True if the monster that wears the equip spell is a little stronger than the attack of whoever it battles, and never stronger.</summary>
    public bool MatchesRival { get; } = text.Says("its ATK becomes that monster's ATK + 100");

    /// <summary>True if the monster gains something by each equip spell.</summary>
    public bool CountsEquips { get; } = text.Says("for each Equip Spell");

    /// <summary>The attack that the monster gains for the equip spell that it takes up when it comes.</summary>
    public int GainFromArms { get; } =
        text.NumberAt(@"Summoned: you can equip 1 Equip Spell from your Deck[^.]*\. This card gains (\d+) ATK for each Equip Spell");

    /// <summary>The attack that the card, while it lies open, gives to a group of its player's monsters; 0 if the text names no simple one.</summary>
    public int GroupGain => groupGain.Groups["gain"].Number ?? 0;

    /// <summary>True if the card, while it lies open, strengthens monsters of the opponent as well.</summary>
    public bool BoostsBothSides => kinGain > 0 || (GroupGain > 0 && !groupGain.Groups["own"].Success);

    /// <summary>The attack that the equip spell gives, or 0 if its text names none.</summary>
    public int EquipGain(bool isNormal) => (isNormal ? equipGain.Groups[2].Number : null) ?? equipGain.Groups[1].Number ?? 0;

    /// <summary>The attack that the monster can buy for one battle if it has so many materials.</summary>
    public int GainForBattle(int materials) => materials >= battleGain.Groups["cost"].Number ? battleGain.Groups["gain"].Number ?? 0 : 0;

    /// <summary>The part of <see cref="GroupGain"/> that this monster would have on the same side.</summary>
    public int GainOf(NamedCard monster, ClientField side) =>
        IsInGroup(groupGain, monster) && (!groupGain.Groups["fallen"].Success || side.GetGraveyardMonsters().Count > 0) ? GroupGain : 0;

    /// <summary>What the open monsters of a side would gain from the card, which strengthens those of both sides.</summary>
    public int SharedGain(ClientField side, ClientField other)
    {
        List<ClientCard> own = side.GetMonsters().FindAll(card => card.IsFaceup()), all = [.. own, .. other.GetMonsters().Where(card => card.IsFaceup())];
        return own.Sum(card => kinGain > 0 ? kinGain * all.Count(kin => kin != card && kin.HasRace(card.Race))
            : card.Data is { } data ? GainOf(data, side) : 0);
    }
}
