using System.Globalization;
using System.Text.RegularExpressions;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>Guesses from a card's English text, for cards without an effect model.</summary>
internal readonly partial struct CardText(string text)
{
    private static readonly string[] EffectVerbs = ["destroy", "return", "banish", "negate", "discard", "tribute", "shuffle"];

    public string[] Verbs => Array.FindAll(EffectVerbs, Has);

    public bool IsFlipTrigger => text.StartsWith("FLIP:", StringComparison.Ordinal) || Has("flipped face-up");

    public bool AttacksDirectly => Has("this card can attack directly");

    public bool AnswersAttack => Has("declares an attack") || Has("declares a direct attack");

    /// <summary>True if the monster can go back to the hand by its own effect.</summary>
    public bool TakesItselfBack => Has("return this face-up card from the field to the hand");

    /// <summary>True if the card allows a second normal summon.</summary>
    public bool GrantsSummon => Has("in addition to your Normal Summon");

    /// <summary>True if the card brings one of the bot's monsters for this turn only.</summary>
    public bool LendsOwn => Has("Special Summon") && Has("During the End Phase: return it to the hand");

    /// <summary>True if the card takes a monster from the opponent for this turn only.</summary>
    public bool BorrowsEnemy => Has("take control of it until the End Phase");

    /// <summary>True if the card does something when it is played, and not only while it lies there.</summary>
    public bool ActsWhenPlayed => Has("When this card is activated");

    /// <summary>The life points that its effect costs, or 0.</summary>
    public int LifeCost => PaidLife().Match(text) is { Success: true } match ? int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : 0;

    public bool ArrivesByTribute => Has("(from your hand) by tributing");

    /// <summary>True if the monster can't attack in the turn of its special summon.</summary>
    public bool ArrivesTired => Has("cannot attack the turn it is");

    /// <summary>True if the card removes cards without naming the opponent or the field, so it is assumed to remove the bot's own.</summary>
    public bool IsSelfScopedRemoval => Removes && !NamesEnemy && !Has("on the field");

    private bool Removes => Has("destroy") || Has("return") || Has("banish");

    private bool NamesEnemy => Has("your opponent controls") || Has("opponent's") || Has("they control");

    /// <summary>The reason why the removal effect should not be used now, or null.</summary>
    public string? RemovalObjection(ClientCard card, ClientField bot, ClientField enemy)
    {
        if (!Removes || IsSelfScopedRemoval) return null;
        bool monsters = Has("monster"), backrow = Has("spell") || Has("trap");
        if (monsters == backrow) monsters = backrow = true;

        var theirs = Count(enemy);
        var ours = Count(bot) - (backrow && card.InSpellZone() ? 1 : 0);
        if (theirs == 0) return "removal: no enemy target";
        return NamesEnemy || !Has("all ") || ours < theirs ? null : $"removal: hits us {ours} vs {theirs}";

        int Count(ClientField field) => (monsters ? field.GetMonsterCount() : 0) + (backrow ? field.GetSpellCount() : 0);
    }

    private bool Has(string words) => text.Contains(words, StringComparison.OrdinalIgnoreCase);

    [GeneratedRegex(@"\bpay (\d+) LP")]
    private static partial Regex PaidLife();
}
