using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine;
using Corvane3.Media.Looks;
using Corvane3.Media.Synth;
using Kestrel.Characters;
using Kestrel.Sandbox;
using Kestrel.Services;

namespace Corvane3.Tests.Tools;

/// <summary>What players find in the game's own cards, decks and lists.</summary>
public sealed partial class ShippedContentTests : IClassFixture<ShippedContent>, IDisposable
{
    private const int AllMarkers = 0x1EF;
    private const int LastRace = 31;
    private const CardType NotOnCards = CardType.ContinuousSpell | CardType.ContinuousTrap | CardType.NonEffect;

    private readonly DataFolder data;
    private readonly IDisposable visit;
    private readonly List<Card> cards;

    public ShippedContentTests(ShippedContent content)
    {
        Assert.Empty(content.Problems);
        data = content.Data;
        visit = data.Enter();
        cards = CardsManager.GetAllCards();
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void Decks_and_groups_have_Chinese_names_and_players_decks_keep_theirs()
    {
        Config.Set(Language.ConfigName, Language.SimplifiedChinese);
        var groups = DeckStore.GetGroupNames().Where(group => group != "Ai Decks").ToList();
        var names = groups.Concat(groups.Prepend("").SelectMany(DeckStore.GetDeckNames)).ToList();
        Assert.Contains("Large and Cheerful", names);
        Assert.Equal([], names.Where(name => Loc.DeckTitle(name) == name));
        Assert.Equal(("Back", "对手/Back"), (Loc.DeckTitle("Back"), Loc.DeckTitle("Opponents/Back")));
        Assert.Equal("好靴子 - 复制", new DeckKey("", "Good Boots").FreeCopy().Name);
        var packs = PacksManager.packs.Select(pack => pack.fullName.Split(' ', 2)[1]).ToList();
        Assert.NotEmpty(packs);
        var lists = BanlistManager.Banlists.Select(list => list.Name).Where(name => name != "N/A");
        Assert.Equal([], packs.Concat(lists).Where(name => Loc.NameTitle(name) == name));
        Assert.Equal([], SandboxScenario.List().Where(name => Loc.NameTitle(name) == name));
        Config.Set(Language.ConfigName, Language.English);
        Assert.Equal("Good Boots", Loc.DeckTitle("Good Boots"));
    }

    /// <summary>The deck cloud writes every deck anew, and tells those of the game by their text.</summary>
    [Fact]
    public void A_deck_that_is_saved_unchanged_keeps_its_text()
    {
        var decks = Directory.GetFiles(data.PathOf("Deck"), "*" + DeckFiles.Extension, SearchOption.AllDirectories);
        Assert.NotEmpty(decks);
        Assert.Equal([], decks.Where(file => !File.ReadAllBytes(file).SequenceEqual(Encoding.UTF8.GetBytes('\uFEFF' + new Deck(file).GetZDK()))));
    }

    [Fact]
    public void Only_cards_that_exist_are_painted_by_name()
    {
        Assert.Empty(Figures().Select(card => card.Code).Except(cards.Select(card => card.Id)));
    }

    [Fact]
    public void No_two_cards_of_a_deck_are_painted_as_the_same_thing()
    {
        var figures = Figures().ToLookup(card => card.Code, card => card.Figure);
        var alike = from file in Directory.GetFiles(data.Root, "*" + DeckFiles.Extension, SearchOption.AllDirectories)
                    let deck = new Deck(file)
                    from same in deck.Main.Concat(deck.Extra).Concat(deck.Side).Distinct().Where(figures.Contains).GroupBy(code => figures[code].Last())
                    where same.Count() > 1
                    select $"{Path.GetFileName(file)}, {same.Key}: {string.Join("; ", same.Select(code => CardsManager.Get(code).Name))}";
        Assert.Empty(alike);
    }

    /// <summary>Scenes and sounds of cards that the game does not have are there for expansions; all other codes are cards or their prints.</summary>
    [Fact]
    public void Scenes_and_weather_are_those_of_cards_that_exist()
    {
        int[] ofExpansions = [23002292, 35269905, 24299458, 2263869, 63391643, 48130397];
        string[] scenes = ["cardEffects", "summons"];
        var codes = from file in scenes
                    from code in CardCode().Matches(File.ReadAllText(Content.PathOf($"views/scenes/{file}.xml")))
                    select int.Parse(code.Value, CultureInfo.InvariantCulture);
        Assert.Equal(ofExpansions.Order(), codes.Distinct().Where(code => !IsCardOrPrint(code)).Order());

        var weather = JsonNode.Parse(File.ReadAllText(Path.Combine(Repository.Root, "content/CardVfx/table.json")))!["entries"]!.AsArray();
        Assert.All(weather, entry =>
        {
            var name = CardsManager.Find((int)entry!["code"]!)?.Name;
            Assert.NotNull(name);
            Assert.Equal(name, (string?)entry["name"] ?? name);
        });

        // Up to nine codes behind a card are its other prints.
        static bool IsCardOrPrint(int code) => Enumerable.Range(code - 9, 10).Any(near => CardsManager.Find(near) is not null);
    }

    [Fact]
    public void Every_sound_that_is_asked_for_exists()
    {
        string[] folders = ["content/views", "content/pages"];
        var files = folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*.*", SearchOption.AllDirectories))
            .Where(file => !file.EndsWith(".md", StringComparison.Ordinal));
        var texts = files.Select(file => (Path: file, Text: File.ReadAllText(file))).Concat(Repository.Sources());
        Assert.Empty(
            from source in texts
            from label in SoundLabel().Matches(source.Text).Select(match => match.Groups[1].Value)
            where !SoundLibrary.Shared.Has(label)
            select $"{source.Path}: {label}");
    }

    [Fact]
    public void Every_deck_is_legal_under_every_list_that_fits_all_cards()
    {
        var lists = BanlistManager.Banlists.Where(list => !list.WhitelistOnly).ToList();
        var decks = Directory.GetFiles(data.Root, "*" + DeckFiles.Extension, SearchOption.AllDirectories);
        Assert.Contains(decks, file => file.EndsWith("AI_Burn.zdk", StringComparison.Ordinal));
        var faults = from file in decks
                     let deck = new Deck(file)
                     from list in lists
                     let fault = deck.Check(list, kelAllowed: true, vesAllowed: true)
                     where fault != Deck.Legal
                     select $"{Path.GetFileName(file)} under \"{list.Name}\": {CardsManager.Get(fault).Name}";
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_character_has_a_look_of_its_own_and_a_brain_that_exists()
    {
        CharacterRegistry.LoadFromDisk(null);
        var characters = CharacterRegistry.All();
        Assert.True(characters.Count > 17); // a tournament of 16, the player and the default bot
        Assert.Empty(
            characters.Where(character => !PortraitPainter.Has(character.portrait![Character.AddressPrefix.Length..])).Select(character => character.portrait));
        Assert.Empty(characters.Select(character => character.brain.executor).Except(Auton.Game.AI.DecksManager.Names));
        Assert.Distinct(characters.Select(character => character.portrait!.Split('/')[^1]));
        Assert.Distinct(characters.Select(character => character.name));
    }

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.SimplifiedChinese)]
    public void Every_deck_AI_is_the_brain_of_a_character_and_so_in_the_bot_list(string language)
    {
        CharacterRegistry.LoadFromDisk(null);
        var commands = Auton.BotWrapper.ReadBots($"Data/locales/{language}/bot.conf").Select(bot => AiCommand.Parse(bot.command))
            .Where(command => command["Random"] is null).ToList();
        Assert.Equal(Auton.Game.AI.DecksManager.Names.Order(), commands.Select(command => command["Deck"]).Order());
        Assert.Equal([], commands.Where(command => CharacterRegistry.All().First(character => character.Names.Contains(command["Name"])) is var character
            && (character.brain.executor != command["Deck"] || (command["Deck"] == "Smart") != (command["DeckFile"] == character.decks[0].path)))
            .Select(command => command["Name"]));
    }

    [Fact]
    public void A_new_player_meets_an_easy_opponent()
    {
        CharacterRegistry.LoadFromDisk(null);
        Assert.True(DeckKey.Parse(StarterDecks.Player).Exists);
        Assert.Equal("easy", CharacterRegistry.ForDeck(StarterDecks.Opponent)?.StrengthWith(StarterDecks.Opponent));
    }

    [Fact]
    public void Every_kind_of_card_exists()
    {
        var monsters = cards.Where(card => card.HasType(CardType.Monster)).ToList();
        Assert.DoesNotContain(Enum.GetValues<CardType>(), kind => !NotOnCards.HasFlag(kind) && !cards.Exists(card => card.HasType(kind)));
        Assert.Equal((int)CardAttribute.All, monsters.Aggregate(0, (all, card) => all | card.Attribute));
        Assert.DoesNotContain(Enumerable.Range(0, LastRace + 1), bit => !monsters.Exists(card => (card.Race >> bit & 1) == 1));
        Assert.DoesNotContain(Enumerable.Range(1, 12), level => !monsters.Exists(card => card.Level == level && card.GetLevelType() == Card.LevelType.Level));

        var links = monsters.FindAll(card => card.HasType(CardType.Link));
        Assert.Equal(AllMarkers, links.Aggregate(0, (all, card) => all | card.LinkMarker));
        Assert.Empty(Enumerable.Range(1, 5).Except(links.Select(card => card.Level)));

        Assert.Contains(monsters, card => card.Attack == Card.UNKNOWN_BATTLE_VALUE);
        Assert.Contains(monsters, card => card.HasAllTypes(CardType.Pendulum, CardType.Normal));
        Assert.Contains(monsters, card => card.HasAllTypes(CardType.Pendulum, CardType.Effect));
    }

    [Fact]
    public void Every_card_came_in_a_pack_with_a_rarity() =>
        Assert.Empty(cards.Where(card => card.packFullName == "" || card.reality == "").Select(card => card.Name));

    /// <summary>The names behind the numbers are there for people; a wrong number would go unseen.</summary>
    [Theory]
    [InlineData("Data/lflist.conf")]
    [InlineData("Data/lflist_vexillum.conf")]
    public void Ban_lists_mean_the_cards_that_they_name(string file)
    {
        var lines = File.ReadLines(data.PathOf(file)).Where(line => line.Length > 0 && char.IsDigit(line[0])).ToList();
        Assert.NotEmpty(lines);
        Assert.All(lines, line => Assert.EndsWith(' ' + CardsManager.Get(int.Parse(line.Split(' ')[0], CultureInfo.InvariantCulture)).Name, line));
    }

    [Fact]
    public void No_ban_list_allows_more_than_three_copies()
    {
        var faults = from list in BanlistManager.Banlists.Where(list => list.Name != "N/A")
                     from card in cards.Where(card => list.GetQuantity(card.Id) > 3)
                     select $"{card.Name} under \"{list.Name}\"";
        Assert.Empty(faults);
    }

    [Fact]
    public void Both_languages_have_the_same_texts()
    {
        var english = Numbers(Language.English);
        Assert.Equal(english, Numbers(Language.SimplifiedChinese));

        IEnumerable<(string, int)> Numbers(string language) =>
            new StringTable(File.ReadAllText(data.PathOf($"Data/locales/{language}/strings.conf"))).Entries.Select(entry => (entry.region, entry.hashCode));
    }

    /// <summary>What is painted on cards for their names.</summary>
    private static IEnumerable<(int Code, string Figure)> Figures() =>
        from line in File.ReadLines(Content.PathOf("figures.txt"))
        let words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries)
        from code in words.Skip(1)
        select (int.Parse(code, CultureInfo.InvariantCulture), words[0]);

    [GeneratedRegex(@"(?<![\w.#])[0-9]{6,9}(?!\w)")]
    private static partial Regex CardCode();

    [GeneratedRegex(@"[""'](SE_\w+)[""']")]
    private static partial Regex SoundLabel();
}
