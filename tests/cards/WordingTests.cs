using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Data;
using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tests.Cards;

/// <summary>Compares each script with the English text of its card: the numbers, the words of wording.txt, and how often an effect may be used.</summary>
public partial class WordingTests
{
    private const int MaxCode = 0x7FFFFFF, LastSystemText = 9999, EffectTexts = 16;

    /// <summary>What effects do, without where they take cards from: the first categories of constant.lua.</summary>
    private const int Deeds = 0x3FF;

    /// <summary>Other cards or shared functions count for these.</summary>
    private static readonly HashSet<string> CountedElsewhere =
    [
        "Cinderkin Inglenook", "Cinderkin Chimney Lion", "Horseshoe over the Door", "Salt along the Sill", "Tinker's Cart", "Hive on the Shoulder",
        "Aerolance Kindling", "Aerolance Crosswind", "Onion That Came Up Again", "Beastclock Stoat",
    ];

    private static readonly List<(string Name, int Code, string Text, string Card)> Scripts =
    [
        .. from code in CardTexts.Scripted
           let text = Encoding.UTF8.GetString(CardTexts.All.Read(string.Create(CultureInfo.InvariantCulture, $"script/c{code}.lua"))!)
           select (CardTexts.All.NameOf(code), code, Comment().Replace(text, ""), CardTexts.All.TextOf(code)),
    ];

    /// <summary>What the files define that scripts share, by name.</summary>
    private static readonly ILookup<string, string> Shared = (
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Root, "content/script"), "*.lua")
        where !CardOrConstants().IsMatch(Path.GetFileName(file))
        from part in Definition().Split(Comment().Replace(File.ReadAllText(file), ""))
        select (Name: Defined().Match(part).Groups[1].Value, part)).ToLookup(part => part.Name, part => part.part);

    /// <summary>The cards' texts, with numbers in place of the names of sets and cards, and the scripts with all that they use of the shared files.</summary>
    private static readonly Lazy<List<(string Name, string Card, string Script)>> WholeScripts = new(() =>
    [
        .. from script in Scripts
           let card = Quoted().Replace(Stats().Replace(script.Card, ""), name => NumberOf(name.Groups[1].Value, script.Code))
           select (script.Name, card, WithShared(script.Text)),
    ]);

    [Fact]
    public void Numbers_sets_and_cards_of_a_script_stand_on_its_card() => Report(
        from script in Scripts
        from number in Number().Matches(script.Text).Select(match => match.Value)
        where !Names(StringTable.StringToInt(number), number).Any(script.Card.Contains)
        select $"{script.Name}: {number}");

    private static IEnumerable<string> Names(int number, string written)
    {
        if (number > MaxCode) return [""];
        var strings = CardTexts.All.Strings;
        string[] names = [written, CardTexts.All.NameOf(number), strings.Get("setname", number), strings.Get("counter", number), strings.Get("system", number)];
        return names.Where(name => name.Length > 0);
    }

    [Fact]
    public void Words_of_a_script_stand_on_its_card()
    {
        var rows = File.ReadLines(Path.Combine(Repository.Root, "tests/cards/wording.txt")).Select(line => Gap().Split(line)).Where(row => row.Length == 2);
        Report(
            from row in rows
            from script in Scripts
            from match in Regex.Matches(script.Text, row[0])
            let wanted = row[1].Replace("$1", match.Groups[1].Value)
            where !Regex.IsMatch(script.Card, wanted, RegexOptions.IgnoreCase)
            select $"{script.Name}: {match.Value}, but the card does not say \"{wanted}\"");
    }

    /// <summary>A script that forgets what its card asks for takes cards that it may not have.</summary>
    [Theory]
    [InlineData(@"(?:\d|control an?|another) (?:other |face-up )?""(\w+)""", "$1")]
    [InlineData(@"Level (\d+) or lower", @"LevelBelow\($1\)")]
    [InlineData(@"Level (\d+) or higher", @"LevelAbove\($1\)|>= $1")]
    [InlineData(@"(Level|Rank) (\d+) (?=[A-Z""m])", @"$1\W+$2\b|XyzProcedure\(.*, $2, ")]
    [InlineData(@"(\d\d+) (?:or (?:less|more)|LP\b)", @"\b$1\b")]
    [InlineData(@"\b(LIGHT|DARK|FIRE|WATER|EARTH|WIND)\b", "ATTRIBUTE_$1")]
    [InlineData(
        @"\b(War|Spell|Fai|Fie|Zom|Mac|Aqu|Pyr|Roc|Win|Pla|Ins|Thu|Dra|Bea|Din|Fis|Sea|Rep|Psy|Wyr|Cyb|Ill)[\w-]*( Beast| Serpent)? (monster|Tuner)",
        "RACE_$1")]
    [InlineData(@"(?:\d|control an?|except an?) (Fusion|Synchro|Link|Ritual|Pendulum|Normal) Monster", "TYPE_$1|TYPES_|REASON_$1")]
    [InlineData("with (?:another|a different) name|except itself", @"IsCode\((id|code|\d+|\w+:GetCode\(\))\)|OriginalCode")]
    [InlineData("except Tokens", "IsToken")]
    [InlineData("opponent cannot target [^.]*effects", "FromOpponent")]
    [InlineData("opponent activates", "AnswersOpponent|GetChainPlayer")]
    [InlineData("is (Fusion|Synchro|Xyz|Link|Ritual|Pendulum) Summoned", @"Summon(edBy|Type)\(REASON_$1")]
    [InlineData("sent from the field to the Graveyard", @"CameFromField|PreviousLocation\(LOCATION_(ONFIELD|MZONE)")]
    [InlineData("banish this card from your Graveyard", "BanishSelf")]
    [InlineData("in Defense Position", "DEFENSE")]
    public void What_a_card_asks_for_stands_in_its_script(string said, string wanted) => Report(
        from script in WholeScripts.Value
        from match in Regex.Matches(script.Card, said)
        where !Regex.IsMatch(script.Script, match.Result(wanted), RegexOptions.IgnoreCase)
        select $"{script.Name}: the card says \"{match.Value}\"");

    private static string NumberOf(string name, int self)
    {
        if (new SetNames(CardTexts.All.Strings).CodeOf(name) is { } set) return $"\"0x{set:X}\"";
        return name == CardTexts.All.NameOf(self) ? "itself" : $"\"{CardTexts.All.CodeOf(name)}\"";
    }

    private static string WithShared(string script)
    {
        var (parts, known) = (new List<string> { script }, new HashSet<string>());
        for (var i = 0; i < parts.Count; i++)
            parts.AddRange(Word().Matches(parts[i]).Where(word => known.Add(word.Value)).SelectMany(word => Shared[word.Value]));
        return string.Join('\n', parts);
    }

    /// <summary>Players find cards by what these do. That stands beside the text, and must say the same.</summary>
    [Theory]
    [InlineData("Draw", @"\bdraws? (?!or|phase)")]
    [InlineData("Gain LP", @"(?<!opponent )\bgains? (\d+ )?LP")]
    [InlineData("Counter", @"(?-i:[A-Z]\w+ Counters?\b)(?! Trap)")]
    [InlineData("Piercing", "piercing")]
    [InlineData("Attack Directly", "(?<!cannot )attacks? directly")]
    [InlineData("Unaffected", "unaffected")]
    [InlineData("Change ATK/DEF", @"\b(gains?|loses?) [^.:;●]*(ATK|DEF)\b|(change|double) the ATK|halve|ATK( and DEF)?( of this card)? ((is|are) \d|becomes)")]
    public void The_filter_knows_what_a_card_says(string deed, string words)
    {
        var sets = new SetNames(CardTexts.All.Strings);
        var bit = 1L << sets.CategoryOf(deed)!.Value;
        Report(
            from file in CardTexts.All.CardFiles
            from entry in new CardFileReader(sets, []).Read(file, File.ReadAllText(file))
            where ((CardType)entry.Card.Type & CardType.Normal) == 0
            let isSaid = Regex.IsMatch(CardTexts.All.TextOf(entry.Card.Id), words, RegexOptions.IgnoreCase)
            where isSaid != ((entry.Card.Category & bit) != 0)
            select $"{entry.Name.English}: {(isSaid ? "lacks" : "has")} \"{deed}\"");
    }

    /// <summary>Opponents know what a card is good for by these words, and would play it badly if its text said the same in others.</summary>
    [Fact]
    public void Words_that_opponents_look_for_stand_on_a_card()
    {
        var texts = CardTexts.All.Codes.Select(CardTexts.All.TextOf).ToList();
        var source = File.ReadAllText(Path.Combine(Repository.Root, "ai/judgement/texts/CardText.cs"));
        var patterns = typeof(CardText).GetMethods(BindingFlags.NonPublic | BindingFlags.Static)
            .Where(method => method.ReturnType == typeof(Regex)).Select(method => (Regex)method.Invoke(null, null)!);
        Report([
            .. from phrase in SoughtPhrase().Matches(source).Select(match => match.Value)
               where !texts.Exists(text => text.Contains(phrase, StringComparison.OrdinalIgnoreCase))
               select $"no card says \"{phrase}\"",
            .. from pattern in patterns where !texts.Exists(pattern.IsMatch) select $"no card says \"{pattern}\"",
        ]);
    }

    /// <summary>"Once per turn", "you can" and "when" are compared with the effects that the script registers.</summary>
    [Fact]
    public void Effects_are_as_free_as_their_card_says()
    {
        using var engine = new ManagedEngine(CardTexts.All, CardTexts.All);
        Report(Scripts.SelectMany(script =>
        {
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            duel.AddCard(script.Code, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
            var effects = duel.AllCards.First().Effects.Where(effect => !IsPendulumSummon(effect)).ToList();
            var isCounted = !OwnCount().IsMatch(script.Text) && !CountedElsewhere.Contains(script.Name);
            return Faults(effects, script.Card, isCounted).Select(fault => $"{script.Name}: {fault}").ToList();
        }));
    }

    /// <summary>
    /// Players who may answer a card's effect are told which one it is, by a name and not by what it asks later. The list of a card's
    /// effects shows no name of fewer than three characters.
    /// </summary>
    [Fact]
    public void Effects_of_one_card_have_names()
    {
        var sets = new SetNames(CardTexts.All.Strings);
        var names = (
            from file in CardTexts.All.CardFiles
            from entry in new CardFileReader(sets, []).Read(file, File.ReadAllText(file))
            from hint in entry.Hints.Index()
            select (Key: entry.Card.Id * EffectTexts + hint.Index, hint.Item)).ToDictionary(hint => hint.Key, hint => hint.Item);
        using var engine = new ManagedEngine(CardTexts.All, CardTexts.All);
        Report(Scripts.SelectMany(script =>
        {
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            duel.AddCard(script.Code, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
            var effects = duel.AllCards.First().Effects.Where(effect => IsChained(effect) && effect.Description > LastSystemText);
            var own = effects.ToLookup(effect => effect.Description);
            return own.Where(text => own.Count > 1 && !(names.TryGetValue(text.Key, out var name) && IsName(name.English) && IsName(name.Chinese)))
                .Select(text => $"{script.Name}: effect {text.Key % EffectTexts} has no name")
                .Concat(own.Where(text => names.ContainsKey(text.Key) && DoesSeveralThings(text))
                    .Select(text => $"{script.Name}: \"{names[text.Key].English}\" is the name of two different effects"))
                .ToList();
        }));

        static bool IsName(string text) => text.Length > 2 && !text.EndsWith('?');
    }

    /// <summary>Opponents look for the price of an effect in the part of the text that has the number of its name.</summary>
    [Fact]
    public void Effects_of_a_card_with_a_price_are_named_in_the_order_of_its_text()
    {
        // Categories of constant.lua.
        (int Category, string Word)[] deeds =
            [(0x1, "destroy"), (0x2, "draw"), (0x4, "Deck"), (0x8, "Special Summon"), (0x20, "banish"), (0x40, "to your hand")];
        using var engine = new ManagedEngine(CardTexts.All, CardTexts.All);
        Report(Scripts.SelectMany(script =>
        {
            var text = Auton.Game.AI.CardTexts.Read(script.Card, isExtraCard: false);
            if (text is { LifeCost: 0, DestroysOwnFirst: false }) return [];
            using var duel = (ManagedDuel)engine.CreateDuel(1);
            duel.AddCard(script.Code, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
            return (
                from effect in duel.AllCards.First().Effects
                where IsChained(effect) && IsOptional(effect) && effect.Description > LastSystemText
                let number = effect.Description % EffectTexts
                from deed in deeds
                where (effect.Category & deed.Category) != 0 && !text.Effect(number).ToString().Contains(deed.Word, StringComparison.OrdinalIgnoreCase)
                select $"{script.Name}: effect {number} does not {deed.Word} by the text").ToList();
        }));
    }

    /// <summary>A card that stays is only played at first, and that has no name.</summary>
    private static bool DoesSeveralThings(IEnumerable<Effect> effects) =>
        effects.Where(effect => !effect.CardStays).Select(effect => effect.Category & Deeds).Distinct().Count() > 1;

    private static bool HaveSeveralNames(IEnumerable<Effect> effects) => effects.Select(effect => effect.Description).Distinct().Count() > 1;

    private static bool IsChained(Effect effect) =>
        effect.Kind is EffectKind.Ignition or EffectKind.Trigger or EffectKind.Quick || effect is { Kind: EffectKind.Activation, Operation: not null };

    private static IEnumerable<string> Faults(List<Effect> effects, string card, bool isCounted)
    {
        var optional = effects.FindAll(IsOptional);
        var limited = effects.FindAll(effect => effect.UsesPerTurn > 0);
        var limits = limited.Select(effect => effect.SharedUseKey == 0 ? (object)effect : effect.SharedUseKey).Distinct().Count();
        var said = Limit().Count(card);
        if (isCounted && (limits < said || (said == 0 && limits > 0))) yield return $"{said} limits on the card, {limits} in the script";
        if (isCounted && card.Contains("each effect of") && optional.Exists(effect => effect.SharedUseKey == 0)) yield return "an effect lacks its limit";
        var sharesLimit = limited.GroupBy(effect => effect.SharedUseKey).Any(HaveSeveralNames);
        if (isCounted && card.Contains("each effect of") && sharesLimit) yield return "two effects share a limit";
        if (limited.Exists(effect => effect.UsesPerTurn > 1) && !card.Contains("twice", StringComparison.OrdinalIgnoreCase)) yield return "several uses a turn";
        if (optional.Count > 0 && !Can().IsMatch(card)) yield return "an effect is optional";

        var canBeMissed = effects.Exists(effect => effect.CanMissItsTiming);
        if (canBeMissed && !When().IsMatch(card)) yield return "an effect can miss its time";
        if (!canBeMissed && WhenSummoned().IsMatch(card)) yield return "an effect cannot miss its time";
    }

    private static void Report(IEnumerable<string> problems)
    {
        var all = string.Join('\n', problems);
        Assert.True(all.Length == 0, all);
    }

    private static bool IsOptional(Effect effect) =>
        effect is { IsMandatory: false, Kind: EffectKind.Ignition or EffectKind.Trigger or EffectKind.Quick };

    private static bool IsPendulumSummon(Effect effect) => effect is { Kind: EffectKind.SummonProcedure, SharedUseKey: -1 };

    [GeneratedRegex(@"--[^\n]*")]
    private static partial Regex Comment();

    [GeneratedRegex(@"(?<![\w.])(0x[0-9A-Fa-f]+|[0-9]{3,})(?!\w)")]
    private static partial Regex Number();

    [GeneratedRegex(@"^(c\d+|constant)\.lua")]
    private static partial Regex CardOrConstants();

    [GeneratedRegex(@"\n(?=local |function |aux\.)")]
    private static partial Regex Definition();

    [GeneratedRegex(@"^(?:local )?(?:function )?(?:aux\.)?(\w+)")]
    private static partial Regex Defined();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex("\"([^\"]+)\"")]
    private static partial Regex Quoted();

    /// <summary>Those of tokens and trap monsters.</summary>
    [GeneratedRegex(@"\([^()]*/[^()]*\)")]
    private static partial Regex Stats();

    [GeneratedRegex(" {3,}")]
    private static partial Regex Gap();

    [GeneratedRegex(@"[Oo]nce per (turn|Duel|Battle)|(activate|use) 1 [^.]* (per (turn|Duel)|\(once)")]
    private static partial Regex Limit();

    /// <summary>The texts between the parentheses of a call.</summary>
    [GeneratedRegex("""(?<=HasAny\(\w+(, "[^"]*")*, ")[^"]+""")]
    private static partial Regex SoughtPhrase();

    [GeneratedRegex("[Yy]ou can")]
    private static partial Regex Can();

    [GeneratedRegex("RegisterFlagEffect|usedInTurn|OncePerTurn")]
    private static partial Regex OwnCount();

    [GeneratedRegex("When [^.]*?: [Yy]ou can")]
    private static partial Regex When();

    [GeneratedRegex("When this card is [A-Z ][^:.]*Summoned: [Yy]ou can")]
    private static partial Regex WhenSummoned();
}
