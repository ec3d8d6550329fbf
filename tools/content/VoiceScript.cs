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

    private static readonly Dictionary<string, int[]> Situations = new()
    {
        [""] = [VoiceInfo.Even, VoiceInfo.Leading, VoiceInfo.Trailing],
        ["ahead"] = [VoiceInfo.Leading],
        ["behind"] = [VoiceInfo.Trailing],
    };

    public VoiceTimbre? Timbre { get; private set; }

    public List<Line> Lines { get; } = [];

    public static VoiceScript Read(string file, string text, List<ContentException> problems)
    {
        var script = new VoiceScript();
        foreach (var (at, line) in ContentText.Blocks(file, text).SelectMany(block => block))
        {
            var problem = line.Split(':', 2, StringSplitOptions.TrimEntries) switch
            {
                ["timbre", var numbers] => script.ReadTimbre(numbers),
                [var key, var words] => script.ReadLine(key.Split(' ', 2), BilingualText.Parse(words)),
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

    private string? ReadLine(string[] key, BilingualText text)
    {
        if (!Events.TryGetValue(key[0], out var what)) return $"the events are {string.Join(", ", Events.Keys)}";
        if (!Situations.TryGetValue(key.ElementAtOrDefault(1) ?? "", out var situations)) return "a mood is ahead or behind";
        if (text.English == text.Chinese) return "the line is missing in one language";
        if (text.English.Length > MaxLength) return $"a line has at most {MaxLength} letters";
        var line = new Line(what, situations, text);
        if (line.NamesACard && !EventsOfACard.Contains(key[0])) return $"only these events can name a card: {string.Join(", ", EventsOfACard)}";
        Lines.Add(line);
        return null;
    }

    public sealed record Event(Category Category, int Face, int Sub = 0, bool IsShout = false);

    public sealed record Line(Event Event, int[] Situations, BilingualText Text)
    {
        /// <summary>True if the line has a place for a card's name. Only chat bubbles fill that in.</summary>
        public bool NamesACard => Text.English.Contains('{') || Text.Chinese.Contains('{');
    }
}
