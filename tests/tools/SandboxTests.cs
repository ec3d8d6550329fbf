/*
 * Tests the sandbox from the draft and its JSON files through the generated Lua to edits in a
 * running duel. Editor tests change the draft and read its scenario or SandboxState.LastWarning.
 * Engine tests call Start, which runs the board in the host and passes on chains until another
 * question waits; then they answer with host.Response or change the field through edits, and look
 * at what was heard.
 */
using System.Text.Json.Nodes;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.Tools.Lab;
using Kestrel.Sandbox;
using Thimble;
using CardType = Corvane3.Duel.ArcanSharp.CardType;

namespace Corvane3.Tests.Tools;

/// <summary>Sandbox boards with the shipped cards: files, placement, search, and live edits on the real engine.</summary>
[CollectionDefinition(nameof(SandboxTests), DisableParallelization = true)] // the tests share one data folder
[Collection(nameof(SandboxTests))]
public sealed class SandboxTests : IClassFixture<ShippedContent>, IDisposable
{
    private const int Ox = 201060, Xyz = 216200, Fusion = 200160, Spell = 53129443, LevelEight = 89631139, Newest = 5;

    private readonly IDisposable visit;
    private readonly SandboxDraft draft = new();
    /// <summary>
    /// Packages in order of arrival; the last one is the question that waits for an answer, or the
    /// end of the duel.
    /// </summary>
    private readonly List<Package> heard = [];
    private readonly List<string> problems = [];
    private readonly Zephyro host;
    private readonly SandboxEdits edits;

    /// <summary>
    /// Runs anew for each test. English is set because the tests compare English texts, and Reset
    /// drops a warning left by an earlier test.
    /// </summary>
    public SandboxTests(ShippedContent content)
    {
        visit = content.Data.Enter();
        Config.Set(Language.ConfigName, Language.English);
        SandboxState.Reset();
        host = new Zephyro(CardRules.Current(), packet => heard.Add(Package.Parse(packet[1..])), problems.Add);
        edits = new SandboxEdits(host);
    }

    private static int Pendulum => CardsManager.GetAllCards().First(card => card.HasType(CardType.Pendulum) && !card.IsExtraCard()).Id;

    /// <summary>A short run of "lab boards".</summary>
    [Fact]
    public void Random_boards_load_as_saved_and_are_played_out_with_edits() => Assert.All(Enumerable.Range(1, 40), seed =>
    {
        using var board = new RandomBoard(seed);
        // Play returns null or an empty text if nothing went wrong; comparing text makes a failure
        // show the complaint.
        Assert.Equal("", board.Play() ?? "");
    });

    [Theory]
    [InlineData("first-steps", 0)]
    [InlineData("reading-the-extra-deck", 0)]
    [InlineData("under-attack", 1)]
    public void A_shipped_board_starts_and_its_steps_name_known_cards(string file, int firstPlayer)
    {
        var board = SandboxScenario.LoadFile(file)!;
        Start(board);
        Assert.Equal(firstPlayer, heard.Last(package => package.Id == GameMessage.NewTurn).Read<NewTurn>().Player);
        Assert.Equal(Newest, board.duelRule);
        Assert.NotEmpty(board.script);
        Assert.All(board.script, step => Assert.DoesNotContain('{', SandboxScenario.ExpandCardRefs(step.text)));
    }

    /// <summary>
    /// A missing duelRule is read as 4 while a new scenario starts with 5, so the two defaults must
    /// stay apart.
    /// </summary>
    [Fact]
    public void A_new_board_plays_by_the_newest_rules_and_one_without_the_field_by_those_of_its_time() =>
        Assert.Equal((Newest, 4), (draft.scenario.duelRule, SandboxScenario.Parse("{}").duelRule));

    /// <summary>
    /// Each text would close a Lua string and call Debug.SetAIName if it were written into the
    /// script as it stands; an AiName message would give that away.
    /// </summary>
    [Theory]
    [InlineData("]]] Debug.SetAIName('run') --")]
    [InlineData("]]\nDebug.SetAIName('run') --[[")]
    [InlineData("\\\") Debug.SetAIName('run') --")]
    public void No_name_or_hint_runs_as_code(string text)
    {
        Start(new SandboxScenario { name = text, hint = text + new string('x', 10_000) });
        Assert.DoesNotContain(heard, package => package.Id == GameMessage.AiName);
        // Line breaks arrive as spaces. Only the beginning is compared, which leaves open how much
        // of the 10,000 letters gets through.
        Assert.StartsWith(text.Replace('\n', ' '), heard.Single(package => package.Id == GameMessage.ShowHint).Read<ShowHint>().ToString());
    }

    [Fact]
    public void A_careless_file_gets_the_ranges_of_the_editor_and_no_material_becomes_a_monster()
    {
        // The material for slot 1 comes before its monster and in lower case, that for slot 3 has
        // no monster at all, and zone 77 does not exist.
        var board = SandboxScenario.Parse($$"""
            {"name":null,"steps":["a",null],"opponent":null,"you":{"lifePoints":99999999,"deckPadding":1000000,"cards":[null,
              {"code":{{Ox}},"zone":"xyzmaterial","sequence":1},{"code":{{Xyz}},"zone":"MonsterZone","sequence":1},
              {"code":{{Ox}},"zone":"XyzMaterial","sequence":3},{"code":{{Spell}},"zone":"77"}] } }
            """);
        Start(board);
        Assert.Equal([0, Xyz, 0, 0, 0, 0, 0], edits.ReadZoneCodes(0, CardLocation.MonsterZone));
        // Life is cut from 99,999,999 to 9,999,999 and filler from 1,000,000 to 60; the one card
        // in the hand is the Spell from zone 77.
        Assert.Equal((9_999_999, 60, 1), (edits.LifePoints.Player0, edits.Count(0, CardLocation.Deck), edits.Count(0, CardLocation.Hand)));
        Assert.Equal(["a", ""], board.script.Select(step => step.text));
        Assert.Equal("your hand · your MZ · your material x2 · LP 9999999 / 8000", SandboxScenario.Summarize(board));
    }

    [Fact]
    public void Material_does_not_take_the_place_of_a_monster_whose_pack_is_gone()
    {
        const int gone = 7;
        // Code 7 is not in the card pool, so slot 2 stays empty and the Ox meant as its material
        // must be left out of the script.
        draft.scenario.you.Add(gone, SandboxZone.MonsterZone, 2).Add(Ox, SandboxZone.XyzMaterial, 2);
        Assert.DoesNotContain($"{Ox}", SandboxScenario.ToLua(draft.scenario));
    }

    [Fact]
    public void A_full_board_starts_with_as_much_filler_as_fits()
    {
        var board = new SandboxScenario();
        for (var i = 0; i < SandboxPlayerSpec.MaxCards; i++) board.you.Add(Ox, SandboxZone.Grave);
        board.you.deckPadding = SandboxPlayerSpec.MaxDeckPadding;
        Start(board);
        // Filler alone may reach 60, as the careless file shows, but next to 100 placed cards only
        // 20 fit: the two together stop at 120.
        Assert.Equal((100, 20), (edits.Count(0, CardLocation.Grave), edits.Count(0, CardLocation.Deck)));
    }

    [Fact]
    public void Files_outside_the_folder_are_neither_read_nor_deleted_and_a_broken_one_is_listed()
    {
        // The first file lies in the folder above the saved boards, where the name ../outside
        // would lead.
        var (outside, broken) = (DataFolder.Current.PathOf("Puzzle/outside.json"), DataFolder.Current.PathOf(SandboxScenario.PathForFile("broken")));
        File.WriteAllText(outside, "{}");
        File.WriteAllText(broken, "{");
        Assert.Null(SandboxScenario.LoadFile("../outside"));
        Assert.False(SandboxScenario.DeleteFile("../outside"));
        Assert.Equal("unreadable file", SandboxScenario.ListEntries().Single(entry => entry.file == "broken").summary);
        Assert.Null(SandboxScenario.LoadFile("broken"));
        Assert.StartsWith("saved board 'broken'", SandboxState.LastWarning);
    }

    [Fact]
    public void The_draft_is_dirty_while_it_differs_from_its_file_and_a_new_name_makes_another_file()
    {
        draft.AddCard(0, Ox, "hand", 0, false, false);
        Assert.True(draft.IsDirty);
        draft.RemoveCard(0, 0);
        // Dirty means different from the saved content, so undoing a change by hand makes the
        // draft clean again.
        Assert.False(draft.IsDirty);
        foreach (var name in (string[])["Old", "New"])
        {
            draft.Edit(board => board.name = name);
            Assert.True(draft.Save());
        }
        // Saving as New leaves the file of Old in place, and the draft now belongs to the new
        // file, so it replaces no other. The name First Steps would lead to first-steps, the file
        // of a shipped board.
        Assert.Equal((true, true, false), (SandboxScenario.Exists("old"), SandboxScenario.Exists("new"), draft.WouldReplaceAnother));
        draft.Edit(board => board.name = "First Steps");
        Assert.True(draft.WouldReplaceAnother);
        draft.Revert();
        // Without its file the reverted draft counts as never saved, and so as dirty.
        draft.Delete("new");
        Assert.Equal((false, true, "“New” has never been saved. So."), (SandboxScenario.Exists("new"), draft.IsDirty, draft.UnsavedMessage("So.")));
    }

    [Fact]
    public void A_shipped_board_keeps_its_own_name_under_a_Chinese_title()
    {
        Config.Set(Language.ConfigName, Language.SimplifiedChinese);
        draft.Replace(SandboxScenario.LoadFile("under-attack")!, "under-attack");
        var title = draft.scenario.Title();
        // A title that was really changed is stored as typed; the unchanged translation leads back
        // to the stored name, so the draft matches its file again.
        draft.Rename(title + "2");
        Assert.Equal("腹背受敌2", draft.scenario.name);
        draft.Rename(title);
        Assert.Equal(("Under Attack", false), (draft.scenario.name, draft.IsDirty));
    }

    /// <summary>
    /// Each row adds one card to a board with an Xyz monster in slot 5, an Ox in slot 1 and a
    /// Pendulum card in spell slot 4. The players see the two shared zones mirrored: slot 6 of
    /// player 1 is slot 5 of player 0 and so is taken, while its slot 5 is free.
    /// </summary>
    [Theory]
    [InlineData(0, Fusion, "Hand", 0, "is an extra-deck monster")]
    [InlineData(0, Fusion, "extra", 0, null)]
    [InlineData(0, Spell, "Extra", 0, "does not belong")]
    [InlineData(0, Spell, "MonsterZone", 0, "is not a monster")]
    [InlineData(0, Spell, "FieldZone", 0, "is not a Field Spell")]
    [InlineData(0, Spell, "SpellTrapZone", 4, "already holds")]
    [InlineData(0, Spell, "SpellTrapZone", 0, null)]
    [InlineData(0, Ox, "MonsterZone", -1, "slot must be")]
    [InlineData(1, Ox, "MonsterZone", 6, "two seats share")]
    [InlineData(1, Ox, "MonsterZone", 5, null)]
    [InlineData(0, Ox, "XyzMaterial", 5, null)]
    [InlineData(0, Ox, "XyzMaterial", 1, "Only an XYZ")]
    [InlineData(0, Ox, "XyzMaterial", 2, "is empty")]
    [InlineData(0, Ox, "42", 0, "Unknown zone")]
    [InlineData(2, Ox, "Hand", 0, "Player must be")]
    [InlineData(0, 7, "Hand", 0, "not in the loaded card pool")]
    public void The_editor_places_a_card_or_says_why_not(int player, int code, string zone, int slot, string? refusal)
    {
        draft.scenario.you.Add(Xyz, SandboxZone.MonsterZone, 5).Add(Ox, SandboxZone.MonsterZone, 1);
        Assert.True(draft.AddCard(0, Pendulum, "SpellTrapZone", 4, false, false));
        Assert.Equal(refusal is null, draft.AddCard(player, code, zone, slot, false, false));
        // For an accepted card the refusal is null, and an empty text is contained in any warning.
        Assert.Contains(refusal ?? "", SandboxState.LastWarning ?? "");
    }

    [Fact]
    public void In_the_extra_deck_pendulum_monsters_are_face_up_or_can_be_turned()
    {
        var either = CardsManager.GetAllCards().First(card => card.HasType(CardType.Pendulum) && card.IsExtraCard()).Id;
        foreach (var code in new[] { Pendulum, Fusion, either }) Assert.True(draft.AddCard(0, code, "Extra", 0, false, false));
        Assert.Equal([true, false, false], FaceUp());
        // Turning all three up changes only the Pendulum monster of the extra deck: the Fusion
        // stays face down whatever the draft asks for.
        for (var index = 0; index < 3; index++) draft.SetCardState(0, index, faceDown: false, defense: false);
        Assert.Equal([true, false, true], FaceUp());

        IEnumerable<bool> FaceUp() => draft.scenario.you.cards.Select(card => SandboxScenario.CardLine(0, card).Contains("POS_FACEUP"));
    }

    [Fact]
    public void A_removed_monster_takes_only_its_own_material_along()
    {
        foreach (var side in (SandboxPlayerSpec[])[draft.scenario.you, draft.scenario.opponent])
            side.Add(Xyz, SandboxZone.MonsterZone, 2).Add(Ox, SandboxZone.XyzMaterial, 2).Add(Spell, SandboxZone.SpellTrapZone, 2);
        // Index 0 is your Xyz monster. Your Spell and the opponent's cards have the same slot
        // number 2 and must stay.
        draft.RemoveCard(0, 0);
        Assert.Equal("your S/T · their MZ · their S/T · their material", SandboxScenario.Summarize(draft.scenario));
    }

    [Theory]
    [InlineData("20106", true, false)]
    [InlineData("^causeway o", false, false)]
    [InlineData("cawseway ox", false, true)]
    public void The_search_takes_codes_patterns_and_typing_errors(string term, bool byCode, bool isFuzzy)
    {
        // 20106 is the beginning of the code 201060, ^ anchors a pattern, and only the misspelt
        // name needs the fuzzy search.
        var found = JsonNode.Parse(SandboxCardPool.SearchJson(term, searchId: byCode))!;
        var ox = found["cards"]!.AsArray().Single(card => (int)card!["code"]! == Ox)!;
        Assert.Equal((isFuzzy, "MONSTER LV4  1500/1900  #201060"), ((bool)found["fuzzy"]!, (string?)ox["typeLine"]));
    }

    /// <summary>
    /// Slot 5 is blocked by the opponent's Ox in slot 6, the same shared zone. A Spell may enter a
    /// monster zone here, which the editor refuses.
    /// </summary>
    [Theory]
    [InlineData(SandboxZone.MonsterZone, Spell, 0, "added to")]
    [InlineData(SandboxZone.MonsterZone, Ox, 1, "already occupied")]
    [InlineData(SandboxZone.MonsterZone, Ox, 5, "is blocked")]
    [InlineData(SandboxZone.Hand, Fusion, 0, "Use the Extra zone")]
    [InlineData(SandboxZone.Deck, Ox, 3, "deck sequence")]
    [InlineData(SandboxZone.SpellTrapZone, Spell, 5, "use FieldZone")]
    [InlineData(SandboxZone.PendulumZone, Ox, 0, "pendulum zone 1")]
    [InlineData(SandboxZone.PendulumZone, Ox, 1, "the core refused")]
    [InlineData(SandboxZone.XyzMaterial, Ox, 1, "attached as")]
    [InlineData(SandboxZone.XyzMaterial, Ox, 2, "is empty")]
    [InlineData((SandboxZone)42, Ox, 0, "unsupported zone 42")]
    public void A_live_add_tells_what_became_of_it(SandboxZone zone, int code, int slot, string told)
    {
        draft.scenario.you.Add(Xyz, SandboxZone.MonsterZone, 1).Add(Spell, SandboxZone.SpellTrapZone, 4);
        draft.scenario.opponent.Add(Ox, SandboxZone.MonsterZone, 6);
        Start(draft.scenario);
        Assert.Contains(told, edits.AddCard(0, code, zone, slot, false, false).message);
    }

    /// <summary>
    /// The summon is offered while the row is empty. With four slots filled the Ox still finds the
    /// fifth; with five it stays in the hand, and the engine asks again.
    /// </summary>
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    public void A_summon_that_was_offered_before_the_last_zone_was_filled_is_asked_afresh(int filled, int leftInHand)
    {
        draft.scenario.you.Add(Ox, SandboxZone.Hand);
        Start(draft.scenario);
        for (var slot = 0; slot < filled; slot++) edits.AddCard(0, Ox, SandboxZone.MonsterZone, slot, false, false);
        host.Response(BitConverter.GetBytes(new CommandAnswer(IdleCommand.Summon).Value));
        Assert.Equal((GameMessage.SelectIdleCmd, leftInHand), (heard[^1].Id, edits.Count(0, CardLocation.Hand)));
    }

    [Fact]
    public void Both_extra_zones_cannot_pay_for_a_summon_into_a_full_row()
    {
        for (var slot = 0; slot < SandboxPlacement.MonsterSlots; slot++) draft.scenario.you.Add(Ox, SandboxZone.MonsterZone, slot);
        draft.scenario.you.Add(LevelEight, SandboxZone.Hand);
        Start(draft.scenario);
        host.Response(BitConverter.GetBytes(new CommandAnswer(IdleCommand.Summon).Value));
        // Any two of these six free a place in the row, because just one monster from the extra
        // zones is among them; with all seven, both extra zones could pay.
        Assert.Equal(6, heard[^1].Read<SelectTribute>().Cards.Length);
    }

    [Fact]
    public void Every_edit_is_redrawn_and_no_life_ends_the_duel()
    {
        Start(draft.scenario);
        foreach (var life in (int[])[4000, 300, 0])
        {
            Assert.True(edits.SetLifePoints(1, life).ok);
            edits.DeliverReload();
            // The answer makes the engine go round once more: it asks the main phase question
            // again, or finds no life left and sends Win.
            host.Response(BitConverter.GetBytes(SandboxEdits.RedrawAnswer));
            Assert.Equal(life, heard.Last(package => package.Id == GameMessage.ReloadField).Read<ReloadField>().Player1.LifePoints);
            Assert.Equal(life > 0 ? GameMessage.SelectIdleCmd : GameMessage.Win, heard[^1].Id);
        }
    }

    public void Dispose()
    {
        host.Dispose();
        visit.Dispose();
    }

    /// <summary>Passes on every chain until a main phase is reached.</summary>
    private void Start(SandboxScenario board)
    {
        Assert.True(host.StartPuzzle(SandboxScenario.WriteLua(board)));
        while (heard[^1].Id == GameMessage.SelectChain) host.Response(BitConverter.GetBytes(CardsAnswer.None));
        // The host reports problems through a callback, so they would go unnoticed without this
        // check.
        Assert.Empty(problems);
    }
}
