using System.Globalization;
using Kestrel.Characters;
using static Kestrel.Characters.VoiceController;

namespace Corvane3.Tools.Content;

/// <summary>One file of content/voices: a timbre and lines, each under the word for its event.</summary>
internal sealed class VoiceScript
{
    /// <summary>Expressions, as the portraits number them.</summary>
    private const int Usual = 1, Smile = 2, Stern = 3, Worried = 4, Laughing = 5, Sly = 6, Grin = 7;

    /// <summary>What fits a bubble of four lines.</summary>
    private const int MaxLength = 70;

    private static readonly Dictionary<string, Event> Events = new()
    {
        ["greet"] = new(Category.BeforeDuel, Smile),
        ["begin"] = new(Category.DuelStart, Grin),
        ["turn"] = new(Category.TurnStart, Usual),
        ["draw"] = new(Category.Draw, Usual),
        ["end"] = new(Category.TurnEnd, Usual),
        ["play"] = new(Category.CardEffect, Sly, (int)CardEffectSub.General),
        ["hand"] = new(Category.CardEffect, Usual, (int)CardEffectSub.FromHand),
        ["flip"] = new(Category.CardEffect, Sly, (int)CardEffectSub.Reverse),
        ["spell"] = new(Category.CardEffect, Smile, (int)CardEffectSub.Magic),
        ["trap"] = new(Category.CardEffect, Sly, (int)CardEffectSub.Trap),
        ["lasting-trap"] = new(Category.CardEffect, Sly, (int)CardEffectSub.PermanentTrap),
        ["counter-trap"] = new(Category.CardEffect, Stern, (int)CardEffectSub.CounterTrap),
        ["effect"] = new(Category.CardEffect, Smile, (int)CardEffectSub.MonsterEffect),
        ["scale"] = new(Category.CardEffect, Usual, (int)CardEffectSub.PendulumScale),
        ["answer"] = new(Category.Surprise, Sly),
        ["interrupt"] = new(Category.BeforeCardEffect, Stern, IsShout: true),
        ["call"] = new(Category.BeforeSummon, Usual),
        ["summon"] = new(Category.Summon, Smile, (int)SummonSub.Normal),
        ["special"] = new(Category.Summon, Grin, (int)SummonSub.Special),
        ["tribute"] = new(Category.Summon, Stern, (int)SummonSub.Release),
        ["fusion"] = new(Category.Summon, Grin, (int)SummonSub.Fusion, IsShout: true),
        ["ritual"] = new(Category.Summon, Grin, (int)SummonSub.Ritual, IsShout: true),
        ["synchro"] = new(Category.Summon, Grin, (int)SummonSub.Sync, IsShout: true),
        ["xyz"] = new(Category.Summon, Grin, (int)SummonSub.Xyz, IsShout: true),
        ["pendulum"] = new(Category.Summon, Grin, (int)SummonSub.Pendulum, IsShout: true),
        ["link"] = new(Category.Summon, Grin, (int)SummonSub.Link, IsShout: true),
        ["set"] = new(Category.CardSet, Sly, (int)CardSetSub.MagicTrap),
        ["set-monster"] = new(Category.CardSet, Sly, (int)CardSetSub.Monster),
        ["battle"] = new(Category.BattleStart, Stern),
        ["aim"] = new(Category.BeforeAttackNormal, Stern),
        ["finish"] = new(Category.BeforeAttackFinish, Grin, IsShout: true),
        ["attack"] = new(Category.Attack, Stern, IsShout: true),
        ["direct"] = new(Category.DirectAttack, Grin, IsShout: true),
        ["hurt"] = new(Category.Damage, Worried),
        ["reel"] = new(Category.BigDamage, Worried, IsShout: true),
        ["pay"] = new(Category.CostDamage, Stern),
        ["fall"] = new(Category.FinishDamage, Worried, IsShout: true),
        ["taunt"] = new(Category.Taunt, Sly),
        ["win"] = new(Category.Win, Laughing),
        ["lose"] = new(Category.Lose, Worried),
    };

    /// <summary>The events whose bubbles are about a card. Nothing else fills in a name, so a line elsewhere would never be said.</summary>
    private static readonly string[] EventsOfACard =
        ["play", "spell", "trap", "lasting-trap", "counter-trap", "effect", "answer", "attack", "direct"];

    /// <summary>
    /// Where lines about one card are looked up, by the event they are written under: first the recorded voices' place, then others for chat bubbles. There
    /// is no bubble for a summon, so one at the monster's next effect or attack has to say it.
    /// </summary>
    private static readonly Dictionary<string, Category[]> CategoriesAboutACard = new()
    {
        ["summon"] = [Category.MainMonsterSummon, Category.MainMonsterEffect, Category.MainMonsterAttack, Category.DirectAttack],
        ["effect"] = [Category.MainMonsterEffect],
        ["play"] = [Category.MainMagicTrap],
        ["attack"] = [Category.MainMonsterAttack, Category.DirectAttack],
    };

    private static readonly string[] EventsToACharacter = ["greet", "win", "lose"];

    private static readonly Dictionary<string, int[]> Situations = new()
    {
        [""] = [VoiceInfo.Even, VoiceInfo.Leading, VoiceInfo.Trailing],
        ["ahead"] = [VoiceInfo.Leading],
        ["behind"] = [VoiceInfo.Trailing],
    };

    public VoiceTimbre? Timbre { get; private set; }

    public List<Line> Lines { get; } = [];

    public static VoiceScript Read(
        string file, string text, CardIndex cards, IReadOnlyList<CharacterEntry> characters, List<ContentException> problems)
    {
        var script = new VoiceScript();
        foreach (var (at, line) in ContentText.Blocks(file, text).SelectMany(block => block))
        {
            var problem = line.Split(':', 2, StringSplitOptions.TrimEntries) switch
            {
                ["timbre", var numbers] => script.ReadTimbre(numbers),
                [var key, var words] => script.ReadLine(key.Split(' ', 2), BilingualText.Parse(words), cards, characters),
                _ => "expected an event, a colon and a line",
            };
            if (problem is not null) problems.Add(at.Problem(problem));
        }
        return script;
    }

    private string? ReadTimbre(string text)
    {
        var numbers = text.Split(' ').Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : -1).ToList();
        if (numbers is not [> 0, > 0, > 0, >= 0, >= 0]) return "a timbre is five numbers: pitch, size, pace, lilt and breath";
        Timbre = new VoiceTimbre(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4]);
        return null;
    }

    private string? ReadLine(string[] key, BilingualText text, CardIndex cards, IReadOnlyList<CharacterEntry> characters)
    {
        var (word, subject) = (key[0], key.ElementAtOrDefault(1) ?? "");
        if (!Events.TryGetValue(word, out var what)) return $"the events are {string.Join(", ", Events.Keys)}";
        if (text.English == text.Chinese) return "the line is missing in one language";
        if (text.English.Length > MaxLength) return $"a line has at most {MaxLength} letters";
        var namesACard = text.English.Contains('{') || text.Chinese.Contains('{');
        var line = new Line(what, Situations.GetValueOrDefault(subject, Situations[""]), text, IsForBubbles: namesACard);
        if (namesACard && !EventsOfACard.Contains(word)) return $"only these events can name a card: {string.Join(", ", EventsOfACard)}";
        if (Situations.ContainsKey(subject)) Lines.Add(line);
        else if (CategoriesAboutACard.TryGetValue(word, out var categories))
        {
            if (cards.Find(subject) is not { } card) return $"there is no card \"{subject}\"";
            Lines.AddRange(categories.Select((category, place) =>
                line with { Event = what with { Category = category, Sub = 0 }, Card = card, IsForBubbles = namesACard || place > 0 }));
        }
        else if (EventsToACharacter.Contains(word))
        {
            if (characters.FirstOrDefault(character => character.Id == subject)?.Number is not { } number)
                return $"there is no character \"{subject}\" with a number";
            Lines.Add(line with { Opponent = int.Parse(number, CultureInfo.InvariantCulture) });
        }
        else return "a mood is ahead or behind";
        return null;
    }

    public sealed record Event(Category Category, int Face, int Sub = 0, bool IsShout = false);

    /// <param name="IsForBubbles">True if recorded voices don't know the line, because it has a place for a name or is there in another category.</param>
    public sealed record Line(Event Event, int[] Situations, BilingualText Text, bool IsForBubbles)
    {
        /// <summary>The card that the line is about, or null.</summary>
        public CardEntry? Card { get; init; }

        /// <summary>The number of the character whom it is said to; null if that is anybody.</summary>
        public int? Opponent { get; init; }
    }
}
