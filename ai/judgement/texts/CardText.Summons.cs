using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Kestrel.Bot;

namespace Auton.Game.AI;

/// <content>How monsters come, what they do then, and what other cards do for a summon.</content>
internal sealed partial class CardText
{
    private readonly Match call = text.Find(
        @"(?:this card is Normal (?:or \w+ )?Summoned|\bOnce per turn): you can Special Summon 1 (?:Level (?<level>\d) (?<lower>or lower )?)?"
        + @"(?<normal>Normal )?(?:""(?<set>[^""]+)"" )?[Mm]onster\b[^.]* from your hand");

    private readonly Match revival = text.Find(
        """Summoned: you can target 1 (?:Level (?<level>\d) (?<lower>or lower )?)?(?<nonTuner>[^."]*non-Tuner\b)?[^."]*?"""
        + """(?:"(?<set>[^"]+)"[^."]*?)?(?<tuner>\bTuner)? in your Graveyard""");

    private readonly Match ban = text.Find(
        @"ou cannot (?:(?<all>Normal or )?Special Summon(?: monsters)?|(?<all>Summon other monsters)) for the rest of this turn");

    /// <summary>True if all its effects are used from elsewhere, or only when it comes or goes.</summary>
    private readonly bool waits = text.FindAll(Clause) is { Count: > 0 } clauses && clauses.All(clause => clause.Value.Fits(
        "discard this card|this card is in your Graveyard|(?:banish|send) this card from your (?:hand|Graveyard)"
        + "|this card is (?:banished|destroyed|used as|Normal|Special|Pendulum)|this card inflicts battle damage|During your End Phase|" + SentToGraveyard));

    /// <summary>True if all that the monster does is to come from the hand.</summary>
    private readonly bool onlyComes = text.Fits(@"^[^.]*\bSpecial Summon this card from your hand\.(?: You can only use this effect [^.]*\.)?$");

    /// <summary>When its player can use, up to his own battle, what may remove or weaken a monster, or strengthen this one.</summary>
    private readonly string[] clearings = [.. text.FindAll(
        @"(?<=^|\.\s+)(?![^.:;]*(?:opponent a|battle damage|by battle|this card is (?:sent|destroyed|banished|used|in your)|discard this card))"
        + @"(?<when>[^.:;]+)(?::|; )(?![^.]*\b(?:Spell|Token)\b)[^.]*?\b(?:destroy|return|banish it|control of|ATK|attack directly)\b")
        .Select(effect => effect.Groups["when"].Value)];

    public enum Arrival { DoesNothing, Fetches, FillsGraveyard, BringsToken, Revives, HitsMonster, HitsSpell }

    /// <summary>What the monster does when it is normal summoned.</summary>
    public Arrival WhenSummoned { get; } = text.WordsAt(@"this card is Normal (?:or \w+ )?Summoned: ([^.]*)") switch
    {
        var effect when effect.Says("from your Deck", "from your hand or Deck") => Arrival.Fetches,
        var effect when effect.Says("of your Deck to the Graveyard") => Arrival.FillsGraveyard,
        var effect when effect.Says(" Token") => Arrival.BringsToken,
        var effect when effect.Says("in your Graveyard") => Arrival.Revives,
        var effect when !effect.Says("your opponent controls") => Arrival.DoesNothing,
        var effect => effect.Says("Spell or Trap") ? Arrival.HitsSpell : Arrival.HitsMonster,
    };

    /// <summary>True if the monster returns spells and traps of either side when it is summoned.</summary>
    public bool ReturnsSpellsOnArrival { get; } = text.Says("Summoned: you can return up to 2 Spells and Traps on the field to the hand");

    /// <summary>True if the monster brings another from the hand, when it is normal summoned or once in each turn.</summary>
    public bool CallsFromHand => call.Success;

    /// <summary>True if the card does something when it is turned up, and not also when it is summoned.</summary>
    public bool IsFlipTrigger { get; } = text.StartsWith("FLIP:", StringComparison.Ordinal)
        || (text.Says("flipped face-up") && !text.Says("Normal Summoned or flipped face-up"));

    /// <summary>What it does then, or null if the text does not tell.</summary>
    public EffectModel? WhenFlipped { get; } = FlipText.Read(text);

    /// <summary>The set of the fallen monster that it brings back, or "".</summary>
    public string SetRevivedByFlip { get; } = FlipText.RevivedSet(text);

    /// <summary>True if the monster brings its player something at the end of the turn in which he summons it.</summary>
    public bool RewardsSummon { get; } = text.Says("End Phase, if this card was Normal Summoned this turn");

    /// <summary>True if the card, while it lies open, brings its player something for a normal summon.</summary>
    public bool PaysForSummon { get; } =
        text.Fits(@"(?i)if you Normal Summon an? |(?:if|each time) an? [^.:]*monster is (?:Normal (?:or Special )?)?Summoned");

    /// <summary>The damage that the card does to the opponent for each summon.</summary>
    public int DamageForSummon { get; } = text.NumberAt(@"If your opponent Summons a monster: inflict (\d+) damage to them");

    /// <summary>True if the player who has used the card can special summon nobody any more this turn.</summary>
    public bool EndsSummons => ban.Success;

    /// <summary>True if he can't normal summon either.</summary>
    public bool EndsAllSummons => ban.Groups["all"].Success;

    /// <summary>True if the card allows a second normal summon.</summary>
    public bool GrantsSummon { get; } = text.Says("in addition to your Normal Summon");

    /// <summary>The level of the monsters that need no tributes while the card lies open, or 0.</summary>
    public int FreeLevel { get; } = text.NumberAt(@"You can Normal Summon Level (\d+) monsters without Tributing");

    /// <summary>The attack that the monster is left with when it is normal summoned, which then takes no tributes; or 0.</summary>
    public int AttackWhenSummoned { get; } =
        text.NumberAt(@"^You can Normal Summon this card without Tributing\. If it is Normal Summoned, its original ATK becomes (\d+)");

    /// <summary>True if the monster can't attack in the turn of its summon.</summary>
    public bool ArrivesTired { get; } = text.Says("cannot attack the turn it is");

    /// <summary>True if the monster can summon itself at no cost.</summary>
    public bool ComesFreely { get; } = text.Says(": you can Special Summon this card");

    public bool ArrivesByTribute { get; } = text.Says("(from your hand) by tributing");

    /// <summary>How many cards of the hand, field or extra deck the monster costs when it summons itself, or 0.</summary>
    public int CardsToCome { get; } = text.NumberAt(@"\(from your hand\)[^.]* by banishing (\d+) other cards [^.]*Extra Deck");

    /// <summary>True if the monster comes from the hand when another one goes back there.</summary>
    public bool TakesPlaceOfOwn { get; } = text.Says("monster you control to the hand; Special Summon this card from your hand");

    /// <summary>True if the monster comes from the hand for another card of its player, which it destroys.</summary>
    public bool DestroysOwnToCome { get; } = text.Says("you control; destroy it, and Special Summon this card from your hand");

    /// <summary>True if the monster can summon itself to the opponent's field.</summary>
    public bool ComesToOpponent { get; } = text.Says("(from your hand) to their field", "(from your hand) to your opponent's field");

    /// <summary>The set of the monster that comes to the opponent's field while he has none of that set; else "".</summary>
    public string SetSentOver { get; } =
        text.WordsAt("""If your opponent controls no "([^"]+)" monster, you can Special Summon this card \(from your hand\) to their field""");

    /// <summary>The set of the monster that the card either strengthens or, from the graveyard, revives; else empty.</summary>
    public string RevivedSet { get; } = text.WordsAt(@"""([^""]+)"" monster you control or in your Graveyard");

    /// <summary>The set of the monster that the card revives, or "" if it may be any; null if the card does not begin with that.</summary>
    public string? SetBroughtBack { get; } =
        text.Find("""^Target 1 (?:"([^"]+)" )?[^."]*in your Graveyard; Special Summon it""") is { Success: true } found ? found.Groups[1].Value : null;

    /// <summary>True if the monsters that the card brings leave when this turn ends.</summary>
    public bool BringsGuests { get; } = text.Says("Special Summon") && text.Says("Banish them during the End Phase");

    /// <summary>The set that they have to belong to, or "".</summary>
    public string GuestSet { get; } = text.WordsAt("""Special Summon [^."]*"([^"]+)" monsters [^.]*from your Graveyard[^.]*\. Banish them""");

    /// <summary>True if the card brings one of the bot's monsters for this turn only.</summary>
    public bool LendsOwn { get; } = text.Says("Special Summon") && text.Says("During the End Phase: return it to the hand");

    public bool IsFusionSpell { get; } = text.Says("Fusion Summon 1");

    public bool FusesHand { get; } = text.Says("from your hand or field");

    public bool FusesGraveyard { get; } = text.Says("field or Graveyard", "or either Graveyard", "from your Graveyard as material");

    public bool FusesDeck { get; } = text.Says("hand, Deck or field", "hand or Deck as material");

    public bool IsRitualSpell { get; } = text.Says("This card is used to Ritual Summon");

    /// <summary>
    /// True if the card has effects, and a monster that stays on the field has no use for them, apart from <see cref="WhenSummoned"/> and those whom it calls
    /// from the hand.
    /// </summary>
    public bool IsIdleOnField => onlyComes || (waits && !AttacksDirectly && (WhenSummoned != Arrival.DoesNothing || !text.Says("this card is Normal ")
        || (CallsFromHand && !text.Says("from your hand or Graveyard"))));

    /// <summary>True if the monster, in the turn in which it is special summoned, could clear the way for its attack, or become strong enough.</summary>
    /// <param name="isCalled">An effect brings it, so what it does after another kind of summon does not count.</param>
    public bool ClearsWay(bool isCalled) => clearings.Any(when => !isCalled || !when.Says("Summoned") || when.Says("Special Summoned"));

    /// <summary>True if this is a monster that the card could bring from the hand.</summary>
    public bool Calls(NamedCard other) => CallsFromHand && other.HasType(CardType.Monster) && IsInGroup(call, other)
        && (!call.Groups["normal"].Success || other.HasType(CardType.Normal));

    /// <summary>True if the card, when it is normal summoned, could take this monster from the graveyard.</summary>
    public bool Finds(NamedCard fallen) => IsInGroup(revival, fallen) && !revival.Groups[fallen.HasType(CardType.Tuner) ? "nonTuner" : "tuner"].Success;
}
