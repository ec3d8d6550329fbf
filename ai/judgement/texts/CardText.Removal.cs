using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <content>What is destroyed, returned, banished, taken over or negated, and who is safe from that.</content>
internal sealed partial class CardText
{
    private readonly bool removes = text.Says("destroy", "return", "banish"), hitsAll = text.Says("all ", "destroy as many");
    private readonly bool namesEnemy = text.Says("your opponent controls", "opponent's", "they control"), namesField = text.Says("on the field");
    private readonly bool namesMonsters = text.Says("monster"), namesBackrow = text.Fits(@"(?i)\b(?:Spell|Trap)s?\b");
    private readonly bool hitsWhereItPoints = text.Says("destroy 1 monster this card points to");
    private readonly bool takesSetCard = text.Says("return 1 Set card");
    private readonly bool sparesItself = text.Says("all other"), sparesNormalSummons = text.Says("other Special Summoned");
    private readonly bool keepsTrapsOff = text.Says("unaffected by Trap effects"), favoursNormal = text.Says("If it is a Normal Monster");

    private readonly Match taken = text.Find(
        @"(?:^T|Once per turn: you can (?:pay \d+ LP, then )?t)arget 1 (?<open>face-up )?monster (?:on the field|your opponent controls); "
        + @"(?:return|(?<destroys>destroy)|banish) it(?: to the hand)?\.");

    private readonly Match shield = text.Find(@"(?<=^|\.\s+)" + MonsterGroup + @"cannot be destroyed by (?:card )?effects\.");

    /// <summary>True if the card removes cards without naming the opponent or the field, so it is assumed to remove the bot's own.</summary>
    public bool IsSelfScopedRemoval => removes && !namesEnemy && !namesField;

    /// <summary>True if the card removes cards from the opponent's side, or from both.</summary>
    public bool RemovesFromField => removes && !IsSelfScopedRemoval;

    /// <summary>True if the card removes as much as it can on both sides.</summary>
    public bool HitsBothSides => RemovesFromField && !namesEnemy && hitsAll;

    public bool HitsWhereItPoints => IsSelfScopedRemoval && hitsWhereItPoints;

    /// <summary>True if the Link Monster begins its effect with a monster that it points to.</summary>
    public bool NeedsPointedMonster { get; } = text.Says("1 monster this card points to", "1 monster you control that this card points to");

    public bool HitsMonsters => namesMonsters || !namesBackrow;

    public bool HitsBackrow => namesBackrow || !namesMonsters;

    /// <summary>True if the card destroys face-up monsters only.</summary>
    public bool HitsOnlyOpen { get; } =
        text.Says("destroy all face-up monsters", "destroy the face-up monster", "face-up monster your opponent controls; destroy it");

    /// <summary>True if the card, at no more than a price in life points, takes a monster from the field.</summary>
    public bool TakesMonster => taken.Success;

    public bool TakesSetMonster => taken.Success && !taken.Groups["open"].Success;

    /// <summary>True if the monster removes a card of the opponent's field each turn, at no more than materials of its own or life points.</summary>
    public bool RemovesEachTurn { get; } = text.Fits(
        @"nce per turn: you can (?:(?:detach \d materials? from this card|pay \d+ LP), then )?target 1 (?:face-up )?(?:card|monster) your opponent controls; "
        + "(?:return|destroy|banish|shuffle) it");

    /// <summary>True if the card, once it lies there, removes others only when it attacks or after it has left the field.</summary>
    public bool RemovesLater { get; } =
        text.Without(@"If this card (?:leaves the field|is destroyed|declares an attack)[^.]*(?:destroy|return|banish) [^.]*\.") is var rest
        && rest.Length < text.Length && !rest.Says("destroy", "return", "banish");

    public bool Bounces { get; } = text.Says("to the hand");

    /// <summary>The highest attack that a target of the card may have.</summary>
    public int TargetLimit { get; } = text.Find(@"with (\d+) or less ATK").Groups[1].Number ?? int.MaxValue;

    /// <summary>True if the card takes a monster from the opponent for this turn only.</summary>
    public bool BorrowsEnemy { get; } = text.Says("take control of it until the End Phase");

    /// <summary>True if what it takes cannot attack meanwhile.</summary>
    public bool BorrowsTired { get; } = text.Says("take control of it until the End Phase. It cannot attack this turn");

    /// <summary>True if each player gives the other one a monster of his choice.</summary>
    public bool SwitchesControl { get; } = text.Says("switch control of both", "give control of it to your opponent");

    /// <summary>True if the card negates the effect that it answers, or destroys the card that has it, whoever has used that.</summary>
    public bool NegatesAnybody { get; } =
        (text.Says("is activated") && text.Says("negate that effect", "negate the activation", "negate the Summon or activation"))
        || (text.Says("on the field activates its effect") && text.Says("destroy that card"));

    /// <summary>True if the card also negates what its target has activated: then it can come in time for a spell that leaves anyway.</summary>
    public bool NegatesTarget { get; } = text.Says("negate what it has activated");

    /// <summary>True if the card negates the effects of any one other monster.</summary>
    public bool NegatesMonster { get; } = text.Says("target 1 other face-up Effect Monster; negate its effects");

    /// <summary>True if the card negates the effects of any one monster of the opponent, and does no more to it.</summary>
    public bool NegatesRival { get; } = text.Says("monster your opponent controls; negate its effects until the end of this turn.");

    /// <summary>True if the card, when it was set, also negates the spells and traps in its column.</summary>
    public bool NegatesColumn { get; } = text.Says("Spells and Traps in its column");

    /// <summary>True if no monster's effects work for as long as the card lies open.</summary>
    public bool NegatesAllMonsters { get; } = text.Says("Negate the effects of all face-up monsters on the field.");

    /// <summary>True if the card negates the effects of those monsters of the opponent that have a counter.</summary>
    public bool NegatesMarked { get; } = text.Says("Negate the effects of face-up monsters your opponent controls that have a");

    /// <summary>True if the card places a counter on any one monster.</summary>
    public bool MarksMonster { get; } = text.Says("Counter on 1 face-up monster on the field");

    /// <summary>True if the card, while it lies open, keeps effects from destroying a group of its player's monsters.</summary>
    public bool ShieldsOthers => shield.Success;

    /// <summary>True if no effect destroys the monster that wears the card, or that it holds.</summary>
    public bool ShieldsWearer { get; } = text.Says("equipped monster", "When that monster leaves the field")
        && text.Says("It cannot be destroyed by card effects", "and cannot be destroyed by card effects");

    /// <summary>True if no effect destroys this monster while the card lies open on its side.</summary>
    public bool Shields(NamedCard monster) => ShieldsOthers && IsInGroup(shield, monster);

    /// <summary>True if the equip spell keeps traps from this monster, which wears it.</summary>
    public bool KeepsTrapsFrom(ClientCard wearer) => keepsTrapsOff && (wearer.HasType(CardType.Normal) || !favoursNormal);

    /// <param name="isProof">Whether nothing destroys the monster.</param>
    public bool TakesAway(ClientCard target, bool isProof) =>
        (target.IsFaceup() ? TakesMonster : TakesSetMonster) && !(isProof && taken.Groups["destroys"].Success);

    /// <summary>How many of a player's cards the removal effect could hit.</summary>
    public int CountHits(ClientCard card, ClientField field)
    {
        if (takesSetCard) return field.GetMonsters().Concat(field.GetSpells()).Count(other => other.IsFacedown());
        return (HitsMonsters ? field.GetMonsters().Count(IsHit) : 0) + (HitsBackrow ? field.GetSpellCount() : 0);

        bool IsHit(ClientCard other) => !(sparesItself && other == card) && !(HitsOnlyOpen && other.IsFacedown())
            && !(card.IsTrap() && CardTexts.Current.IsTrapProof(other))
            && (!sparesNormalSummons || (other != card && other.IsSpecialSummoned && other.IsFaceup() && other.Attack <= card.Attack));
    }
}
