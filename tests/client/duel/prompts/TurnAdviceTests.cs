using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>Which way on is gold, and what the end of the turn asks about, with the cards and offers that a case names.</summary>
public sealed class TurnAdviceTests : IDisposable
{
    private const string Battle = nameof(DuelPhase.BattleStart), Main2 = nameof(DuelPhase.Main2), End = nameof(DuelPhase.End), Stay = "";

    private readonly TestFolder folder = new();
    private readonly DuelState state = new(new DuelSetup { condition = KelCore.Condition.Duel });
    private readonly TurnAdvice advice;
    private readonly List<int> good = [], attackers = [];
    private List<int> later = [];

    public TurnAdviceTests()
    {
        Config.Initialize();
        advice = new TurnAdvice(state);
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("Rider in hand: Summon", Stay, "summon “Rider”")] // also with an empty field
    [InlineData("Osk ready; Rider in hand: Summon", Stay, "attack with “Osk”, or summon “Rider”")] // it could attack, too
    [InlineData("Osk ready; Rider in hand", Battle, "attack with “Osk”")]
    [InlineData("Osk on field", End, "")]
    [InlineData("Osk ready; Pit in hand: SetSpell", Battle, "attack with “Osk”, or set “Pit”")] // a trap can wait
    [InlineData("Pit in hand: SetSpell", Stay, "set “Pit”")]
    [InlineData("Ford in hand: Activate, SetSpell; Osk ready", Stay, "attack with “Osk”, or activate “Ford”")]
    [InlineData("Eel in hand: Summon, SetMonster", Stay, "summon “Eel”")]
    [InlineData("Eel in hand: no Summon, SetMonster", Stay, "set “Eel”")]
    [InlineData("King in hand: Summon; Osk on field", Stay, "summon “King”")]
    [InlineData("King in hand: Summon; Osk ready", Battle, "attack with “Osk”, or summon “King”")] // its Tribute attacks first
    [InlineData("Colossus in extra: SpSummon; Osk ready; Osk ready", Battle, "attack with “Osk”, or summon “Colossus”")]
    [InlineData("Kiln ready: Activate", Stay, "attack with “Kiln”, or activate “Kiln”")]
    [InlineData("Ford in hand: no Activate, no SetSpell; Osk on field: ToDefensePosition", End, "")]
    [InlineData("Eel in hand: Summon; Osk in hand: Summon; Colossus in extra: SpSummon", Stay, "summon “Colossus” or “Eel”")]
    [InlineData("Osk in defense: ToAttackPosition; Ford in hand: Activate", Stay, "activate “Ford”, or turn “Osk” to Attack Position")]
    public void What_is_left_keeps_the_turn_from_ending(string table, string gold, string question)
    {
        Lay(table);
        Read();
        Assert.Equal((gold, question), (Gold, advice.Remind()));
    }

    [Fact]
    public void Who_wants_no_advice_sees_all_that_can_be_done_and_is_not_held_up()
    {
        Config.Set(ClientOptions.DuelAdvice, false);
        Lay("Osk ready; Ford in hand: no Activate");
        Read();
        Assert.Equal((Stay, ""), (Gold, advice.Remind()));
        var ford = state.Cards.Single(card => card.buttons.Count > 0);
        Assert.True(advice.Recommends(ford));
        Config.Set(ClientOptions.DuelAdvice, true); // over the same turn
        Assert.Equal((Battle, false), (Gold, advice.Recommends(ford)));
    }

    [Theory]
    [InlineData("Kiln on field: Activate", "activate “Kiln”")]
    [InlineData("Scale in hand: SetPendulum", "activate “Scale”")]
    [InlineData("Ford in hand: SetSpell", "set “Ford”")]
    [InlineData("Osk on field: ToAttackPosition", "turn “Osk” to Attack Position")]
    public void What_many_leave_out_is_asked_about_once_a_duel(string table, string question)
    {
        Lay(table);
        foreach (var (gold, asked) in new[] { (Stay, question), (End, "") })
        {
            Read();
            Assert.Equal((gold, asked), (Gold, advice.Remind()));
        }
    }

    [Theory]
    [InlineData("Osk ready; Rider in hand: Summon", "Osk on field: Battle; Rider in hand", Stay, "attack with “Osk”, or summon “Rider”")]
    [InlineData("Osk ready; Rider in hand: Summon", "Osk on field: no Battle; Rider in hand", Main2, "summon “Rider”")]
    [InlineData("Osk ready; Ford in hand: Activate", "Osk on field; Ford in hand", Main2, "activate “Ford”")]
    [InlineData("Osk ready; Pit in hand: SetSpell", "Osk on field; Pit in hand", Main2, "set “Pit”")]
    [InlineData("Osk ready; King in hand: Summon", "King in hand", End, "")] // its Tribute has fallen
    [InlineData("Osk ready; Rider in hand: Summon", "Osk on field; Rider on field", End, "")]
    [InlineData("Osk ready; Pit in hand: later SetSpell", "Osk on field; Pit in hand", Main2, "set “Pit”")]
    [InlineData("Osk ready: later ToDefensePosition", "Osk on field", Main2, "")]
    [InlineData("Osk ready; Ford in hand: no Activate", "Osk on field; Ford in hand", End, "")]
    [InlineData("Osk ready; Ford in hand", "Osk on field; Ford in hand; Pit in hand", Main2, "")] // drawn since
    [InlineData("Osk ready; Eel in hand: no SetMonster", "Osk on field; Eel in hand; Rider in hand", Main2, "")]
    [InlineData("Osk ready; Eel in hand", "Osk on field; Eel in hand; Rider in hand", End, "")] // one was summoned before
    [InlineData("Osk ready; Ford in hand", "Osk on field; Ford in hand", End, "")]
    [InlineData("Osk ready; Ford in hand", "Osk on field; Ford in hand; Eel opposite", Main2, "")] // turned up by the attack
    [InlineData("Osk ready; Hymn in hand", "Hymn in hand; Osk fallen", Main2, "")]
    [InlineData("Osk ready; Ford in hand", "Ford in hand; Osk fallen", End, "")] // it destroys monsters, and revives none
    [InlineData("Osk ready; Pit in hand", "Pit in hand; Osk fallen; Eel opposite", End, "")]
    [InlineData("Osk ready; Ford in hand: no Activate", "Osk on field; Ford in hand; Eel opposite", End, "")] // already judged
    [InlineData("Osk ready; Colossus in extra", "Osk on field; Eel on field; Colossus in extra", Main2, "")] // called by the attack
    [InlineData("Osk ready; Eel on field; Colossus in extra", "Osk on field; Eel on field; Colossus in extra", End, "")]
    [InlineData("Osk ready", "Osk on field; Eel on field", End, "")]
    public void The_battle_phase_remembers_what_the_main_phase_offered(string before, string now, string gold, string question)
    {
        Lay(before);
        Read();
        state.Cards.RemoveAll(_ => true);
        var remembered = later;
        Lay(now);
        later = remembered;
        Read(inBattle: true);
        Assert.Equal((gold, question), (Gold, advice.Remind()));
        Read(inBattle: true, canGoOn: false);
        Assert.Equal(gold == Stay ? Stay : End, Gold); // nothing more can be done this turn
    }

    [Theory]
    [InlineData("Rider in hand: Summon; Osk on field", Stay)]
    [InlineData("Osk in defense: ToAttackPosition; Rider on field", Stay)]
    [InlineData("Pit set: Activate; Osk on field", Stay)]
    [InlineData("Colossus in extra: SpSummon; Osk on field; Osk on field", Stay)]
    [InlineData("Kiln on field: Activate", Stay)]
    [InlineData("Osk on field: ToDefensePosition", Battle)]
    [InlineData("Osk in defense: ToAttackPosition", Stay)]
    [InlineData("Ford in hand", Stay)]
    public void A_puzzle_goes_on_to_battle_only_when_all_is_played_and_never_to_its_end(string table, string gold)
    {
        Lay(table);
        for (var time = 0; time < 2; time++)
        {
            advice.Read(inBattle: false, canGoOn: true, inPuzzle: true, good: null);
            Assert.Equal(gold, Gold);
            advice.Remind();
        }
    }

    [Fact]
    public void Where_nobody_advises_a_monster_that_cannot_attack_is_not_said_to_do_so()
    {
        Lay("Osk on field; Rider on field");
        state.Cards.First().CannotAttack = true;
        advice.Read(inBattle: false, canGoOn: true, inPuzzle: false, good: null);
        Assert.Equal("attack with “Rider”", advice.Remind());
    }

    [Theory]
    [InlineData("Kiln on field: Activate, no ToDefensePosition", true, true)]
    [InlineData("Moth in hand: no Activate, Summon", true, false)]
    [InlineData("Moth in hand: no Activate, no Summon", false, false)]
    [InlineData("Osk on field: Battle", true, false)]
    public void A_card_glows_if_one_of_its_answers_is_good_and_golden_if_that_is_an_effect(string table, bool glows, bool isGolden)
    {
        Lay(table);
        Read();
        var card = state.Cards.First();
        Assert.Equal((glows, isGolden), (advice.Recommends(card), card.hightYellow && !advice.IsWaste(card)));
    }

    private string Gold => advice.NextPhase?.ToString() ?? Stay;

    private void Read(bool inBattle = false, bool canGoOn = true) => advice.Read(inBattle, canGoOn, inPuzzle: false, new GoodMoves(good, attackers, later));

    /// <summary>
    /// Lays cards such as "Osk on field: Battle", with what a prompt offers on them behind the colon. Something speaks against what has a "no" before it, or,
    /// until the battle is over, a "later". A card that is "ready" has a good attack.
    /// </summary>
    private void Lay(string table)
    {
        good.Clear();
        attackers.Clear();
        later = [];
        var answer = 0;
        foreach (var (index, entry) in table.Split("; ").Index())
        {
            var (words, offers) = (entry.Split(": ")[0].Split(' '), entry.Split(": ") is [_, var list] ? list.Split(", ") : []);
            var (location, position) = words[^1] switch
            {
                "hand" => (CardLocation.Hand, CardPosition.FaceUpAttack),
                "extra" => (CardLocation.Extra, CardPosition.FaceDownDefence),
                "set" => (CardLocation.SpellZone, CardPosition.FaceDownAttack),
                "fallen" => (CardLocation.Grave, CardPosition.FaceUpAttack),
                "defense" => (CardLocation.MonsterZone, CardPosition.FaceUpDefence),
                _ => (CardLocation.MonsterZone, CardPosition.FaceUpAttack),
            };
            if (words[^1] == "ready") attackers.Add(index);
            var card = state.Cards.GCS_Create(new GPS(words[^1] == "opposite" ? 1 : 0, location, index, position));
            card.SetData(Record(words[0]));
            foreach (var offer in offers)
            {
                answer++;
                if (!offer.Contains(' ')) good.Add(answer);
                if (!offer.StartsWith("no ", StringComparison.Ordinal)) later.Add(answer);
                card.AddButton(answer, offer, Enum.Parse<ButtonType>(offer.Split(' ')[^1]));
            }
        }
    }

    private static Card Record(string name)
    {
        var (type, level) = name switch
        {
            "Eel" or "Moth" or "Osk" or "Rider" => (CardType.Monster, 4),
            "Kiln" => (CardType.Monster, 7),
            "King" => (CardType.Monster, 5),
            "Colossus" => (CardType.Monster | CardType.Synchro, 8),
            "Scale" => (CardType.Monster | CardType.Pendulum, 4),
            "Pit" => (CardType.Trap, 0),
            _ => (CardType.Spell, 0),
        };
        var category = name switch { "Ford" => CardDeeds.DestroysMonsters, "Hymn" => CardDeeds.SpecialSummons, _ => 0 };
        return new Card { Id = name.Sum(letter => letter), Name = name, Type = (int)type, Level = level, Attack = level * 400, Category = category };
    }
}
