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

    public TurnAdviceTests()
    {
        Config.Initialize();
        advice = new TurnAdvice(state);
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("Rider in hand: Summon", Stay, "summon “Rider”")] // also with an empty field
    [InlineData("Osk on field; Rider in hand: Summon", Stay, "attack with “Osk”, or summon “Rider”")] // it could attack, too
    [InlineData("Osk on field; Rider in hand", Battle, "attack with “Osk”")]
    [InlineData("Osk in defense", End, "")]
    [InlineData("Osk on field; Moor opposite", End, "")]
    [InlineData("Osk on field; Moor hidden", Battle, "attack with “Osk”")] // most that are set are weaker
    [InlineData("Eel on field; Moor hidden", End, "")]
    [InlineData("Osk on field; Pit in hand: SetSpell", Battle, "attack with “Osk”, or set “Pit”")] // a trap can wait
    [InlineData("Pit in hand: SetSpell", Stay, "set “Pit”")]
    [InlineData("Ford in hand: Activate, SetSpell; Osk on field", Stay, "attack with “Osk”, or activate “Ford”")]
    [InlineData("Ford in hand: SetSpell", End, "")]
    [InlineData("King in hand; Moor in hand", End, "")] // nothing to tribute
    [InlineData("Osk on field; King in hand: Summon; Moor opposite", Stay, "summon “King”")]
    [InlineData("Colossus in extra: SpSummon; Osk on field; Osk on field; Moor opposite", Stay, "summon “Colossus”")]
    [InlineData("Colossus in extra: SpSummon; Osk on field; Osk on field", Battle, "attack with “Osk”, or summon “Colossus”")] // the two hit harder
    [InlineData("Colossus in extra: SpSummon; Osk on field; Osk in defense", Stay, "attack with “Osk”, or summon “Colossus”")]
    [InlineData("King in hand: Summon; Osk on field", Stay, "attack with “Osk”, or summon “King”")]
    [InlineData("Osk in extra: SpSummon; King on field; King on field; Moor opposite", End, "")] // weaker than what it takes
    [InlineData("Gale in hand: Activate; Osk in defense", End, "")] // it would hit an own monster
    [InlineData("Gale in hand: Activate; Osk in defense; Eel opposite", Stay, "activate “Gale”")]
    [InlineData("Moth in hand: Activate; Osk in defense", End, "")] // for the opponent's turn
    public void What_is_left_keeps_the_turn_from_ending(string table, string gold, string question)
    {
        Lay(table);
        advice.Read(inBattle: false, canGoOn: true, inPuzzle: false);
        Assert.Equal((gold, question), (Gold, advice.Remind()));
    }

    [Theory]
    [InlineData("Kiln on field: Activate; Moor opposite", "activate “Kiln”")]
    [InlineData("Scale in hand: SetPendulum", "activate “Scale”")]
    [InlineData("Osk in defense: ToAttackPosition", "turn “Osk” to Attack Position")]
    public void What_many_leave_out_is_asked_about_once_a_duel(string table, string question)
    {
        Lay(table);
        foreach (var (gold, asked) in new[] { (Stay, question), (End, "") })
        {
            advice.Read(inBattle: false, canGoOn: true, inPuzzle: false);
            Assert.Equal((gold, asked), (Gold, advice.Remind()));
        }
    }

    [Theory]
    [InlineData("Osk on field; Rider in hand: Summon", "Osk on field: Battle; Rider in hand", Stay, "attack with “Osk”, or summon “Rider”")]
    [InlineData("Osk on field; Rider in hand: Summon", "Osk on field; Rider in hand", Main2, "summon “Rider”")]
    [InlineData("Osk on field; Ford in hand: Activate", "Osk on field; Ford in hand", Main2, "activate “Ford”")]
    [InlineData("Osk on field; Pit in hand: SetSpell", "Osk on field; Pit in hand", Main2, "set “Pit”")]
    [InlineData("Osk on field; King in hand: Summon", "King in hand", End, "")] // its Tribute has fallen
    [InlineData("Osk on field; Rider in hand: Summon", "Osk on field; Rider on field", End, "")]
    [InlineData("Osk on field; Ford in hand", "Osk on field; Ford in hand; Rider in hand", Main2, "")] // drawn since
    [InlineData("Osk on field; Ford in hand", "Osk on field; Ford in hand", End, "")]
    public void The_battle_phase_remembers_what_the_main_phase_offered(string before, string now, string gold, string question)
    {
        Lay(before);
        advice.Read(inBattle: false, canGoOn: true, inPuzzle: false);
        state.Cards.RemoveAll(_ => true);
        Lay(now);
        advice.Read(inBattle: true, canGoOn: true, inPuzzle: false);
        Assert.Equal((gold, question), (Gold, advice.Remind()));
        advice.Read(inBattle: true, canGoOn: false, inPuzzle: false);
        Assert.Equal(gold == Stay ? Stay : End, Gold); // nothing more can be done this turn
    }

    [Theory]
    [InlineData("Rider in hand: Summon; Osk on field", Stay)]
    [InlineData("Osk in defense: ToAttackPosition; Rider on field", Stay)]
    [InlineData("Pit set: Activate; Osk on field", Stay)]
    [InlineData("Gale in hand: Activate; Osk on field", Stay)]
    [InlineData("Colossus in extra: SpSummon; Osk on field; Osk on field", Stay)]
    [InlineData("Kiln on field: Activate", Stay)]
    [InlineData("Osk on field: ToDefensePosition", Battle)]
    [InlineData("Osk on field; Moor opposite", Stay)]
    [InlineData("Ford in hand", Stay)]
    public void A_puzzle_goes_on_to_battle_only_when_all_is_played_and_never_to_its_end(string table, string gold)
    {
        Lay(table);
        for (var time = 0; time < 2; time++)
        {
            advice.Read(inBattle: false, canGoOn: true, inPuzzle: true);
            Assert.Equal(gold, Gold);
            advice.Remind();
        }
    }

    [Theory]
    [InlineData("Osk on field: ToDefensePosition", false)]
    [InlineData("Kiln on field: Activate, ToDefensePosition", true)]
    [InlineData("Osk in defense: ToAttackPosition", true)]
    [InlineData("Osk in defense: ToAttackPosition; Moor opposite", false)]
    [InlineData("Osk on field: Battle; Eel opposite", true)]
    [InlineData("Osk on field: Battle; Moor opposite", false)]
    [InlineData("Gale in hand: Activate; Osk on field", false)]
    [InlineData("Gale in hand: Activate; Eel opposite", true)]
    [InlineData("Coat in hand: Activate; Eel opposite", false)]
    [InlineData("Coat in hand: Activate; Osk on field", true)]
    [InlineData("Moth in hand: Activate; Eel opposite", false)]
    [InlineData("Moth in hand: Activate, Summon", true)]
    [InlineData("Osk in extra: SpSummon; King on field; Osk on field", false)]
    [InlineData("King in extra: SpSummon; Osk on field; Osk on field", true)]
    public void A_card_glows_when_something_is_gained_by_it(string table, bool glows)
    {
        Lay(table);
        advice.Read(inBattle: table.Contains(nameof(ButtonType.Battle), StringComparison.Ordinal), canGoOn: true, inPuzzle: false);
        Assert.Equal(glows, advice.Recommends(state.Cards.First()));
    }

    private string Gold => advice.NextPhase?.ToString() ?? Stay;

    /// <summary>Lays cards such as "Osk on field: Battle", with what a prompt offers on them behind the colon.</summary>
    private void Lay(string table)
    {
        foreach (var (index, entry) in table.Split("; ").Index())
        {
            var (words, offers) = (entry.Split(": ")[0].Split(' '), entry.Split(": ") is [_, var list] ? list.Split(", ") : []);
            var (side, location, position) = words[^1] switch
            {
                "hand" => (0, CardLocation.Hand, CardPosition.FaceUpAttack),
                "extra" => (0, CardLocation.Extra, CardPosition.FaceDownDefence),
                "set" => (0, CardLocation.SpellZone, CardPosition.FaceDownAttack),
                "defense" => (0, CardLocation.MonsterZone, CardPosition.FaceUpDefence),
                "opposite" => (1, CardLocation.MonsterZone, CardPosition.FaceUpAttack),
                "hidden" => (1, CardLocation.MonsterZone, CardPosition.FaceDownDefence),
                _ => (0, CardLocation.MonsterZone, CardPosition.FaceUpAttack),
            };
            var card = state.Cards.GCS_Create(new GPS(side, location, index, position));
            card.SetData(Record(words[0]));
            foreach (var offer in offers) card.AddButton(0, offer, Enum.Parse<ButtonType>(offer));
        }
    }

    private static Card Record(string name)
    {
        var (type, level, attack) = name switch
        {
            "Eel" or "Moth" => (CardType.Monster, 4, 900),
            "Osk" => (CardType.Monster, 4, 1700),
            "Rider" => (CardType.Monster, 4, 1900),
            "Kiln" => (CardType.Monster, 7, 2100),
            "King" => (CardType.Monster, 5, 2400),
            "Colossus" => (CardType.Monster | CardType.Synchro, 8, 2800),
            "Moor" => (CardType.Monster, 8, 2900),
            "Scale" => (CardType.Monster | CardType.Pendulum, 4, 1000),
            "Pit" => (CardType.Trap, 0, 0),
            "Coat" => (CardType.Spell | CardType.Equip, 0, 0),
            _ => (CardType.Spell, 0, 0),
        };
        const long destroysMonsters = 1 << 1, draws = 1 << 8;
        var category = name switch { "Gale" => destroysMonsters, "Moth" => draws, _ => 0 };
        return new Card { Id = name.Sum(letter => letter), Name = name, Type = (int)type, Level = level, Attack = attack, Category = category };
    }
}
