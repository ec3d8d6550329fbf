using System.Collections.Concurrent;
using Corvane3.Loop;
using Kestrel.Characters;

namespace Corvane3.Tests.Game;

public sealed class CharacterTests : IDisposable
{
    private readonly TestFolder folder = new();

    public CharacterTests() => Config.Initialize();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(" \\Group\\Name.ZDK ", "Group/Name")]
    [InlineData("//a.zdk.zdk", "a.zdk")]
    [InlineData("a\\\\b", "a//b")]
    [InlineData(null, "")]
    public void Deck_paths_have_one_normal_form(string? path, string expected) => Assert.Equal(expected, Character.NormalizeDeckPath(path));

    [Fact]
    public void A_deck_is_played_by_the_brain_of_its_first_entry()
    {
        var ann = Load("""
            { "NAME": 7, "brain": { "executor": "", "knobs": null }, "voiceId": ["sn042", " ", "x"],
              "decks": ["A", null, " ", { "path": "g/B", "brain": { "executor": "Burn" } }, "g/B", { "Path": "C" }] }
            """)!;

        Assert.Equal(("7", 3), (ann.name, ann.decks.Count));
        Assert.Equal(("Lucky", "Burn", null), (ann.BrainFor("a")!.executor, ann.BrainFor("G\\b.zdk")!.executor, ann.BrainFor("C")));
        Assert.Empty(ann.brain.knobs!);
        Assert.Equal([42], ann.VoiceNumbers);
        Assert.Same(ann, CharacterRegistry.ForDeck("/G/b.ZDK"));
    }

    [Theory]
    [InlineData("Anna Silvering of the Inn", true)]
    [InlineData("Anna Silvering of t", true)]       // as rooms cut it off
    [InlineData("Anna Silvering of the Inn 2", true)]
    [InlineData("Anna Silvering", false)]
    [InlineData("Anna 2", false)]
    [InlineData("2", false)]
    public void An_AI_is_known_by_its_name_in_the_room(string name, bool isKnown)
    {
        Load("""{ "name": "Anna Silvering of the Inn", "decks": ["A"] }""");
        Assert.Equal(isKnown, CharacterRegistry.Named(name) is not null);
    }

    [Theory]
    [InlineData("""{ "strength": " Hard", "brain": { "difficulty": "easy" }, "decks": ["A"] }""", "hard")]
    [InlineData("""{ "brain": { "difficulty": "EASY" }, "decks": ["A"] }""", "easy")]
    [InlineData("""{ "strength": "hard", "decks": [{ "path": "A", "brain": { "difficulty": "easy" } }] }""", "easy")]
    [InlineData("""{ "decks": ["A"] }""", null)]
    public void The_strength_is_the_characters_own_word_before_that_of_its_brain(string json, string? expected) =>
        Assert.Equal(expected, Load(json)!.StrengthWith("a"));

    [Theory]
    [InlineData("null", "file is empty")]
    [InlineData("", "file is empty")]
    [InlineData("""{ "voiceId": 4 }""", "voiceId must be a string or an array of strings, got Integer")]
    [InlineData("""{ "decks": [[]] }""", "deck entry must be a \"group/name\" string or a {path, brain} object, got StartArray")]
    [InlineData("""{ "name": [] }""", "")]
    public void A_broken_file_costs_only_its_character(string json, string problem)
    {
        Write("Bob", "{}");
        Write("Ann", json);
        var (found, problems) = CharacterFiles.Scan(folder.PathOf(CharacterRegistry.Root));

        Assert.Equal("Bob", Assert.Single(found).name);
        Assert.Contains($"Ann/character.json: {problem}", Assert.Single(problems));
    }

    [Fact]
    public async Task The_first_folder_keeps_a_deck_and_Loaded_waits_for_Init()
    {
        LoggedErrors.Expect("[KSTR characters]");
        Write("beta", """{ "decks": ["Shared"] }""");
        Write("Alpha", """{ "id": "other", "decks": ["shared"], "portrait": "addressable:anything" }""");
        Write("_groups", "{}");
        var loaded = CharacterRegistry.Loaded;
        Assert.False(loaded.IsCompleted);

        await CharacterRegistry.Init();

        Assert.True(loaded.IsCompleted);
        Assert.Equal(["Alpha", "beta"], CharacterRegistry.All().Select(character => character.id));
        Assert.Same(CharacterRegistry.ById("ALPHA"), CharacterRegistry.ForDeck("Shared"));
        Assert.Equal((true, false), (CharacterRegistry.HasArt("alpha"), CharacterRegistry.HasArt("beta")));
    }

    [Fact]
    public void The_log_says_why_an_opponent_does_not_appear_or_has_no_picture()
    {
        LoggedErrors.Expect("Bob/character.json.txt: ");
        var told = new ConcurrentQueue<string>();
        using var log = Log.ListenToAll(line => told.Enqueue(line.Text));
        folder.Write("Deck/Club/Chalk.zdk", "#main\n");
        Load("""{ "decks": ["Club/Chalk", "Club/Chlak"] }""");
        Load("""{ "deck": ["Club/Chalk"] }""");
        folder.Write("Data/Characters/Bob/character.json.txt", "{}");
        Load("""{ "decks": ["Club/Chalk"], "portrait": "portrait.png", "avatar": "portrait.png" }""");
        var file = folder.PathOf("Data/Characters/Ann/character.json");
        Assert.Equal([$"{file}: there is no deck 'Club/Chlak'", $"{file}: it names no deck", $"{file}: there is no picture 'portrait.png'"],
            told.Where(line => line.Contains(file, StringComparison.Ordinal)).Select(line => line[line.IndexOf(file, StringComparison.Ordinal)..]));
    }

    [Fact]
    public void Files_outside_the_characters_folder_are_out_of_reach()
    {
        LoggedErrors.Expect("leaves its folder");
        var ann = Load("""
            { "portrait": "..\\..\\config.conf", "avatar": "/etc/passwd", "voiceId": ["../x", "sn1"], "brain": { "rules": "sub/rules.json" },
              "decks": [{ "path": "A", "brain": { "rules": "C:rules.json" } }] }
            """)!;

        Assert.Equal((null, null, null, "sub/rules.json"), (ann.portrait, ann.avatar, ann.decks[0].brain!.rules, ann.brain.rules));
        Assert.Equal(["sn1"], ann.voiceIds);
    }

    [Fact]
    public void Name_and_biography_follow_the_language()
    {
        var ann = Load("""{ "bio": "Walks.", "translations": { "zh-CN": { "name": "安" } } }""")!;
        Assert.Equal("Ann", ann.DisplayName);
        Language.SetConfig(Language.SimplifiedChinese);
        Assert.Equal(("安", "Walks."), (ann.DisplayName, ann.DisplayBio));
    }

    [Theory]
    [InlineData("null")]
    [InlineData("\"a\"")]
    [InlineData("[\"a\",\"b\"]")]
    public void Lenient_properties_are_written_in_their_shortest_form(string voiceId)
    {
        var written = Json.Parse(Json.Write(Load($$$"""{ "voiceId": {{{voiceId}}}, "decks": [{ "path": "A" }, { "path": "B", "brain": {} }] }""")));

        Assert.Equal(voiceId, written["voiceId"]?.ToJsonString() ?? "null");
        Assert.StartsWith("""["A",{"path":"B","brain":{"executor":"Lucky",""", written["decks"]!.ToJsonString());
    }

    [Fact]
    public void Group_knobs_are_read_once()
    {
        folder.Write("Data/Characters/_groups/Hard.json", """{ "Knobs": { "greed": 2 } }""");
        folder.Write("Data/Characters/_groups/Broken.json", "{");

        Assert.Equal(2, CharacterRegistry.GroupKnobs("Hard/A")["greed"]);
        Assert.Same(CharacterRegistry.GroupKnobs("Hard/A"), CharacterRegistry.GroupKnobs("hard/B"));
        Assert.Empty(CharacterRegistry.GroupKnobs("Broken/A"));
        Assert.Empty(CharacterRegistry.GroupKnobs("Hard"));
    }

    private void Write(string id, string json) => folder.Write($"Data/Characters/{id}/character.json", json);

    private Character? Load(string json)
    {
        Write("Ann", json);
        CharacterRegistry.LoadFromDisk(null);
        return CharacterRegistry.ById("ann");
    }
}
