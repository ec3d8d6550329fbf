using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>
/// Guesses from a card's English text, for cards without an effect model. The text is read once: the answers are asked for all the time.
/// Each fact stands beside the words that tell it, and each file has those about one subject.
/// </summary>
internal sealed partial class CardText(string text)
{
    /// <summary>Where an effect says when it can be used, or what it costs.</summary>
    private const string Clause = @"(?<=^|\.\s+)[^.:;]+(?::|; )";

    /// <summary>A group of monsters, the player's own or those of both sides.</summary>
    private const string MonsterGroup = @"(?<own>Your )?(?:Level (?<level>\d) (?<lower>or lower) )?(?:""(?<set>[^""]+)"" )?"
        + @"(?:(?<race>[A-Z][a-z]+(?:-[A-Z][a-z]+)?) )?monsters (?<own>you control )?";

    private const string SentToGraveyard = "this card is sent (?:from your (?:hand or )?Deck )?to the Graveyard";

    private static readonly string[] EffectVerbs = ["destroy", "return", "banish", "negate", "discard", "tribute", "shuffle"];

    private readonly Lazy<CardText[]> effects = new(() => Split(text));

    public string[] Verbs { get; } = Array.FindAll(EffectVerbs, verb => text.Says(verb));

    public bool HasSeveralEffects { get; } = text.FindAll(Clause).Count > 1 || text.Says("only use each effect of", "only use 1 effect of");

    /// <summary>What the text says of one of several effects; all of it if there is none of that number.</summary>
    /// <param name="number">Counted from 0. A card names its effects in the same order.</param>
    public CardText Effect(int number) => effects.Value.ElementAtOrDefault(number) ?? this;

    public override string ToString() => text;

    private static CardText[] Split(string text)
    {
        List<int> starts = [.. text.FindAll(Clause).Select(clause => clause.Index)];
        return starts.Count < 2 ? [] : [.. starts.Zip(starts.Skip(1).Append(text.Length), (start, end) => new CardText(text[start..end]))];
    }

    /// <summary>True if the monster has the level, or a lower one if that will do, the set and the race that the text asks of a group.</summary>
    private static bool IsInGroup(Match named, NamedCard monster) =>
        (named.Groups["level"].Number is not { } level || (!monster.HasType(CardType.Xyz | CardType.Link)
            && (monster.Level == level || (monster.Level < level && named.Groups["lower"].Success))))
        && CardTexts.Current.IsOf(monster, named.Groups["set"].Value) && named.Groups["race"].Value.Replace("-", "") is var race
        && (race.Length == 0 || (Enum.TryParse<CardRace>(race, ignoreCase: true, out var known) && (monster.Race & known) != 0));
}
