using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.Tools.Lab;
using Kestrel.Bot;
using Move = Corvane3.Rules.Messages.Move;

namespace Corvane3.Tests.Tools;

/// <summary>What is advised in whole duels, with all decks of the library.</summary>
public sealed class AdviserTests : IClassFixture<ShippedContent>, IDisposable
{
    private readonly IDisposable visit;
    private readonly Dictionary<string, Adviser> advisers = [];
    private readonly List<string> failures = [];
    private int prompts, golds;

    public AdviserTests(ShippedContent content)
    {
        visit = content.Data.Enter();
        Assert.True(Auton.Program.InitDatas("cards.cdb"));
        GameClient.KSTR_PacketReceived += Follow;
    }

    public void Dispose()
    {
        GameClient.KSTR_PacketReceived -= Follow;
        visit.Dispose();
    }

    [Theory]
    [InlineData(RoomMode.Single)]
    [InlineData(RoomMode.Tag)]
    public void An_adviser_follows_each_seat_and_says_the_same_however_often_it_is_asked(RoomMode mode)
    {
        var options = new RoomOptions { Mode = mode };
        var decks = FollyDuels.GoldPlayers();
        using var engine = CardRules.Current();
        for (var i = 0; i < decks.Count; i += options.SeatCount)
        {
            advisers.Clear();
            AutonInfo[] players = [.. Enumerable.Range(i, options.SeatCount).Select(seat => Sit(decks[seat % decks.Count], $"{mode} {seat}", seat))];
            var setup = new RoomSetup(engine, new DeckValidator(DataFolder.Current.GameData, options)) { Seed = (uint)i };
            new SeatDuel(options, setup, new AnswerGuard(), players).Play();
        }
        Assert.True(failures.Count == 0, $"{failures.Count} prompts of {prompts}, first {failures.FirstOrDefault()}");
        Assert.True(golds > prompts, $"{golds} answers are good in {prompts} prompts");
    }

    [Fact]
    public void After_a_battle_the_advice_leaves_out_what_a_lost_monster_would_have_paid_for()
    {
        var plain = NamedCardsManager.GetAllCards().Where(card => card.Type == (CardType.Monster | CardType.Normal))
            .OrderByDescending(card => card.Attack).ToList();
        var (big, small) = (plain.First(card => card.Level == 6).Id, plain.First(card => card.Level == 4).Id);
        var (adviser, field) = (new Adviser(), new CardPlace(0, CardLocation.MonsterZone, 0));
        Package[] opening =
        [
            Package.Of(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0)), Package.Of(new NewTurn(0)), Package.Of(new NewPhase(DuelPhase.Main1)),
            Package.Of(new Draw(0, [big, small, small])), Package.Of(new ShuffleHand(0, [big, small, small])),
            Package.Of(new Move(small, new CardPlace(0, CardLocation.Hand, 2), field, 0)),
        ];
        foreach (var message in opening) adviser.Hear(message);
        ListedCard[] hand = [new(big, new ShortPlace(0, CardLocation.Hand, 0)), new(small, new ShortPlace(0, CardLocation.Hand, 1))];
        adviser.Advise(new SelectIdleCmd { Summons = hand, CanEnterBattlePhase = true, CanEndTurn = true });

        adviser.Hear(Package.Of(new Move(small, field, new CardPlace(0, CardLocation.Grave, 0), 0)));
        Assert.Equal([new MainPhaseAction(MainPhaseAction.MainAction.Summon, 1).ToValue()], adviser.AdviseLater());
    }

    [Fact]
    public void Beside_a_spell_that_is_worth_playing_now_neither_its_set_nor_a_turn_to_defense_glows()
    {
        const int ink = 210220, postscript = 210040, inkfeather = 11224103;
        var (adviser, deck) = (new Adviser(), new CardPlace(0, CardLocation.Deck, 0));
        Package[] opening =
        [
            Package.Of(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0)), Package.Of(new NewTurn(1)), Package.Of(new NewTurn(0)),
            Package.Of(new NewPhase(DuelPhase.Main1)), Package.Of(new Draw(0, [ink])), Package.Of(new ShuffleHand(0, [ink])),
            Package.Of(new Move(postscript, deck, new CardPlace(0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack), 0)),
            Package.Of(new Move(inkfeather, deck, new CardPlace(0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack), 0)),
            Package.Of(new Move(inkfeather, deck, new CardPlace(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack), 0)),
        ];
        foreach (var message in opening) adviser.Hear(message);
        var place = new ShortPlace(0, CardLocation.Hand, 0);
        var record = new MessageWriter();
        new CardQuery { Fields = Query.Type, Type = CardType.Spell | CardType.QuickPlay }.Write(ref record);
        adviser.Hear(Package.Of(new UpdateCard(place, record.Written)));
        ListedCard[] turnable = [new(postscript, new ShortPlace(0, CardLocation.MonsterZone, 0))];
        var good = adviser.Advise(new SelectIdleCmd
        {
            Effects = [new(ink, place, ink << 4)], SpellSets = [new(ink, place)], PositionChanges = turnable, CanEnterBattlePhase = true, CanEndTurn = true,
        });
        Assert.Equal([new MainPhaseAction(MainPhaseAction.MainAction.Activate, 0).ToValue()], good);
    }

    [Fact]
    public void A_monster_does_not_turn_to_defense_before_another_is_turned_up_that_clears_its_way()
    {
        const int flip = 44789585, attacker = 97396380, rival = 43096270;
        var (adviser, deck) = (new Adviser(), new CardPlace(0, CardLocation.Deck, 0));
        Package[] opening =
        [
            Package.Of(new Start(0, false, 5, 8000, 1500, 40, 0, 40, 0)), Package.Of(new NewTurn(1)), Package.Of(new NewTurn(0)),
            Package.Of(new NewPhase(DuelPhase.Main1)),
            Package.Of(new Move(flip, deck, new CardPlace(0, CardLocation.MonsterZone, 0, CardPosition.FaceDownDefence), 0)),
            Package.Of(new Move(attacker, deck, new CardPlace(0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack), 0)),
            Package.Of(new Move(rival, deck, new CardPlace(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack), 0)),
            Strength(0, 1, 1500), Strength(1, 0, 1900),
        ];
        foreach (var message in opening) adviser.Hear(message);
        ListedCard[] turnable = [new(flip, new ShortPlace(0, CardLocation.MonsterZone, 0)), new(attacker, new ShortPlace(0, CardLocation.MonsterZone, 1))];
        var good = adviser.Advise(new SelectIdleCmd { PositionChanges = turnable, CanEnterBattlePhase = true, CanEndTurn = true });
        Assert.Equal([new MainPhaseAction(MainPhaseAction.MainAction.Repos, 0).ToValue()], good);
    }

    [Theory]
    [InlineData(1900, MainPhaseAction.MainAction.ToBattlePhase)]
    [InlineData(1901, MainPhaseAction.MainAction.Summon)]
    public void Nothing_comes_before_a_battle_that_wins(int life, MainPhaseAction.MainAction good)
    {
        const int ditcher = 43096270;
        var adviser = new Adviser();
        Package[] opening =
        [
            Package.Of(new Start(0, false, 5, 8000, life, 40, 0, 40, 0)), Package.Of(new NewTurn(1)), Package.Of(new NewTurn(0)),
            Package.Of(new NewPhase(DuelPhase.Main1)), Package.Of(new Draw(0, [ditcher])), Package.Of(new ShuffleHand(0, [ditcher])),
            Package.Of(new Move(ditcher, new CardPlace(0, CardLocation.Deck, 0), new CardPlace(0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack), 0)),
            Strength(0, 0, 1900),
        ];
        foreach (var message in opening) adviser.Hear(message);
        ListedCard[] hand = [new(ditcher, new ShortPlace(0, CardLocation.Hand, 0))];
        var advice = adviser.Advise(new SelectIdleCmd { Summons = hand, CanEnterBattlePhase = true, CanEndTurn = true });
        Assert.Equal([new MainPhaseAction(good).ToValue()], advice);
    }

    private static Package Strength(int player, int zone, int attack)
    {
        var record = new MessageWriter();
        new CardQuery { Fields = Query.Attack, Attack = attack }.Write(ref record);
        return Package.Of(new UpdateCard(new ShortPlace(player, CardLocation.MonsterZone, zone), record.Written));
    }

    /// <summary>Tests that run beside this one have seats with other names.</summary>
    private AutonInfo Sit(string deck, string name, int seed)
    {
        var info = Contestant.Parse(deck).Sit(seed);
        info.Name = name;
        advisers.Add(info.Name, new Adviser());
        return info;
    }

    private void Follow(GameClient seat, byte[] packet)
    {
        if (!advisers.TryGetValue(seat.Username, out var adviser) || packet is not [(byte)StocMessage.GameMsg, var id, ..]) return;
        try
        {
            adviser.Hear(Package.Parse(packet.AsSpan(1)));
            var (first, again) = (Ask(), Ask());
            if (first != again) failures.Add($"{seat.DeckFile}, {(GameMessage)id}: {first}, then {again}");
        }
        catch (Exception failure)
        {
            failures.Add($"{seat.DeckFile}, {(GameMessage)id}: {failure}");
        }

        string Ask()
        {
            var body = new MessageReader(packet.AsSpan(2));
            return (GameMessage)id switch
            {
                GameMessage.SelectIdleCmd => Count(adviser.Advise(SelectIdleCmd.Read(ref body))),
                GameMessage.SelectBattleCmd => Count(adviser.Advise(SelectBattleCmd.Read(ref body))) + ", then " + Count(adviser.AdviseLater()),
                GameMessage.SelectChain => string.Join(' ', adviser.FindHarmful(SelectChain.Read(ref body))),
                GameMessage.SelectEffectYn => $"{adviser.IsHarmful(SelectEffectYn.Read(ref body))}",
                _ => "",
            };
        }
    }

    private string Count(IReadOnlyList<int> answers)
    {
        prompts++;
        golds += answers.Count;
        return string.Join(' ', answers.Order());
    }
}
