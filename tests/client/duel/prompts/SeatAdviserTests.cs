/*
 * Plays duels headlessly by feeding host messages to a client session and checks what its adviser
 * recommends: which cards glow, which phase is gold, whether a prompt is merely an offer, and
 * whether the player is asked at all. Most tests set up a field through StartBeside, Tell or
 * NegateColumn, send one selection message, then call CatchUp before reading the session or the
 * popup. The messages must go out in the order a host would send them, because the adviser judges
 * from what it has heard so far. One test replays a seeded duel instead and compares the window
 * with a second adviser.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Bot;

namespace Corvane3.Tests.Client;

/// <summary>The advice in the window, with real cards.</summary>
public sealed class SeatAdviserTests : IDisposable
{
    /// <summary>
    /// Gust needs a card in the rival's spell zone to be worth playing, so tests that want it
    /// advised set one there first. Schoolmaster serves as the plain monster, with its attack given
    /// by each test.
    /// </summary>
    private const int Gust = 5318639, Schoolmaster = 35052053;

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so no case sees the duel of
    /// another, and Dispose ends it afterwards.
    /// </summary>
    private readonly TestDuel duel = new();

    public SeatAdviserTests() => Auton.Program.InitDatas("cards.cdb"); // so that the duel need not wait for it

    public void Dispose() => duel.Dispose();

    [Fact]
    public void What_glows_in_a_duel_is_what_the_adviser_says()
    {
        const double frameTime = 0.1;
        // The fixed seed keeps the record repeatable, which the thresholds at the end of the test
        // rely on.
        var record = SeededDuel.Record(seed: 3, viewer: 0, life: 4000);
        var (own, prompts, golds) = (new Adviser(), 0, 0);
        duel.Open();
        foreach (var package in record)
        {
            duel.Core.AddPackage(package);
            // The second adviser must hear each package, not just the prompts, since its advice
            // rests on the whole duel up to that point.
            own.Hear(package);
            duel.RunUntil(() => duel.Session.IsIdle || duel.Session.IsPromptOpen, frameTime);
            if (!duel.Session.IsPromptOpen) continue;
            // Other kinds of prompt yield null and are not compared, but they are still answered
            // below so that the replay can go on.
            IReadOnlyList<int>? good = package.Id switch
            {
                GameMessage.SelectIdleCmd => own.Advise(package.Read<SelectIdleCmd>()),
                GameMessage.SelectBattleCmd => own.Advise(package.Read<SelectBattleCmd>()),
                _ => null,
            };
            if (good is not null)
            {
                // A card must glow exactly when one of its buttons would send a recommended
                // answer, so both a missing and a surplus glow fail.
                Assert.All(duel.State.Cards, card =>
                    Assert.Equal(card.buttons.Any(button => button.response.Exists(good.Contains)), duel.Session.Controls.Advice.Recommends(card)));
                prompts++;
                golds += duel.State.Cards.Count(duel.Session.Controls.Advice.Recommends);
            }
            duel.Session.SendReturn(0);
        }
        // Guards against passing with nothing compared. The division is whole: with 7 prompts, 7 /
        // 2 is 3, so at least 4 glowing cards are needed.
        Assert.True(prompts > 5 && golds > prompts / 2, $"{golds} cards glow in {prompts} prompts");
    }

    /// <summary>
    /// With Smart, the question comes only if the rival has a card to hit and the column is not
    /// negated. With All, it comes even without a target.
    /// </summary>
    [Theory]
    [InlineData(KelCore.ChainCondition.Smart, false, false, false)]
    [InlineData(KelCore.ChainCondition.Smart, true, false, true)]
    [InlineData(KelCore.ChainCondition.Smart, true, true, false)]
    [InlineData(KelCore.ChainCondition.All, false, false, true)]
    public void Nobody_is_asked_about_what_could_only_hurt_him_unless_he_wants_it(
        KelCore.ChainCondition condition, bool hasTarget, bool isColumnNegated, bool isAsked)
    {
        duel.Start();
        duel.Session.chainCondition = condition;
        var set = new CardPlace(0, CardLocation.SpellZone, 1, CardPosition.FaceDownAttack);
        duel.Send(new Move(Gust, new CardPlace(0, CardLocation.Deck, 39), set, 0));
        // The Move gives only code and place; this adds that the set card is a spell.
        Tell(0, 1, new CardQuery { Fields = Query.Type, Type = ArcanSharp.KelWrapper.Enums.CardType.Spell }, CardLocation.SpellZone);
        var target = new CardPlace(1, CardLocation.SpellZone, 1, CardPosition.FaceDownAttack);
        // The code is 0 because the player cannot see what the rival sets.
        if (hasTarget) duel.Send(new Move(0, new CardPlace(1, CardLocation.Deck, 39), target, 0));
        if (isColumnNegated) NegateColumn(1);
        // The chain is not forced, so it may be declined without asking.
        duel.Send(new SelectChain(0, specialCount: 1, 0, 0, [new(forced: false, Gust, set, Gust << 4)]));
        duel.CatchUp();
        Assert.Equal(isAsked, duel.Session.IsPromptOpen);
        // Where no prompt opens, the session must have declined by itself, or the host would wait
        // for an answer.
        if (!isAsked) Assert.Equal(CardsAnswer.None, BitConverter.ToInt32(duel.NextAnswer()));
    }

    [Fact]
    public void A_judgement_that_takes_too_long_is_the_last_one_even_if_the_host_begins_another_duel()
    {
        duel.Start();
        // The order matters: no patience at all makes the first judgement run out, and the second
        // round has a full minute yet must still give no moves. Both rounds share one session, so
        // the new Start must not revive the adviser.
        foreach (var patience in new[] { TimeSpan.Zero, TimeSpan.FromMinutes(1) })
        {
            duel.Session.Adviser.Patience = patience;
            duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
            duel.Send(new Draw(0, [Schoolmaster]));
            duel.Send(new SelectIdleCmd { Summons = [new ListedCard(Schoolmaster, new(0, CardLocation.Hand, 0))], CanEndTurn = true });
            duel.CatchUp();
            Assert.Null(duel.Session.Adviser.Moves);
            duel.Session.SendReturn(0);
            // Takes the answer off, so that the next round begins with none waiting.
            duel.NextAnswer();
        }
    }

    /// <summary>To judge hundreds of answers, or a few by thousands of cards, would hold the window.</summary>
    [Theory]
    [InlineData(20, 15, 5, true)]
    [InlineData(255, 15, 5, false)]
    [InlineData(20, 5000, 5, false)]
    [InlineData(20, 15, 500, false)]
    public void Nobody_judges_more_answers_or_cards_than_a_player_can_have(int count, int extraDeck, int summoned, bool isJudged)
    {
        duel.Start();
        // A second Start replaces the deck sizes of the first, as the size of the extra deck is
        // what varies here.
        duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, extraDeck, 40, 15));
        duel.Send(new Draw(0, [Schoolmaster]));
        for (var i = 0; i < summoned; i++) duel.Send(new Summoning(0, new CardPlace(1, CardLocation.Deck, 0)));
        duel.Send(new SelectIdleCmd { Summons = [.. Enumerable.Repeat(new ListedCard(Schoolmaster, new(0, CardLocation.Hand, 0)), count)], CanEndTurn = true });
        duel.CatchUp();
        Assert.Equal(isJudged, duel.Session.Adviser.Moves is not null);
    }

    [Fact]
    public void All_copies_of_a_card_are_advised_alike()
    {
        const int copies = 5;
        StartBeside();
        int[] hand = [.. Enumerable.Repeat(Gust, copies)];
        duel.Send(new Draw(0, hand));
        duel.Send(new ShuffleHand(0, hand));
        // Gives Gust a target; without one there would be no reason to advise any copy.
        duel.Send(new Move(0, new CardPlace(1, CardLocation.Deck, 39), new CardPlace(1, CardLocation.SpellZone, 1, CardPosition.FaceDownAttack), 0));
        var effects = Enumerable.Range(0, copies).Select(i => new ListedEffect(Gust, new(0, CardLocation.Hand, i), Gust << 4));
        duel.Send(new SelectIdleCmd { Effects = [.. effects], CanEndTurn = true });
        duel.CatchUp();
        // An answer holds the index of the effect above the low 16 bits and 5 in them, so the five
        // copies give 5, 65541, 131077, 196613 and 262149. Order makes the sequence in which they
        // were found irrelevant.
        Assert.Equal(Enumerable.Range(0, copies).Select(i => i << 16 | 5), duel.Session.Adviser.Moves!.Answers.Order());
    }

    /// <summary>
    /// The 1500 attacker beats 1400 and survives, so battle comes first. Against 1500 both would
    /// fall, so no phase is gold while the special summon is open.
    /// </summary>
    [Theory]
    [InlineData(1400, DuelPhase.BattleStart)]
    [InlineData(1500, null)]
    public void A_monster_attacks_before_it_becomes_material_unless_it_would_fall(int rival, DuelPhase? gold)
    {
        const int whistleBlower = 215000, ferrow = 215160;
        StartBeside((whistleBlower, 0, 1, 1000), (Schoolmaster, 0, 2, 1500), (Schoolmaster, 1, 1, rival));
        duel.Send(new ShuffleExtra(0, [.. Enumerable.Repeat(ferrow, 15)]));
        duel.Send(new SelectIdleCmd { SpecialSummons = [new(ferrow, new(0, CardLocation.Extra, 0))], CanEnterBattlePhase = true, CanEndTurn = true });
        duel.CatchUp();
        Assert.Equal(gold, duel.Session.Controls.Advice.NextPhase);
    }

    /// <summary>
    /// int.MinValue sets only the top bit of the status, 0x80000000, which is negative in a signed
    /// int.
    /// </summary>
    [Theory]
    [InlineData(0, DuelPhase.BattleStart)]
    [InlineData(int.MinValue, DuelPhase.End)]
    public void Nobody_goes_on_to_battle_with_a_monster_that_an_effect_keeps_from_attacking(int status, DuelPhase gold)
    {
        StartBeside((Schoolmaster, 0, 1, 1500));
        Tell(0, 1, new CardQuery { Fields = Query.Status, Status = status });
        duel.Send(new SelectIdleCmd { CanEnterBattlePhase = true, CanEndTurn = true });
        duel.CatchUp();
        Assert.Equal(gold, duel.Session.Controls.Advice.NextPhase);
    }

    /// <summary>
    /// At 1500 against 1900 the monster should not stay in attack position. If it is still listed
    /// as an attacker, it has not attacked and can be turned in Main2; if it is not, nothing is
    /// left to do and the turn ends.
    /// </summary>
    [Theory]
    [InlineData(true, DuelPhase.Main2)]
    [InlineData(false, DuelPhase.End)]
    public void The_turn_goes_on_after_the_battle_for_a_monster_that_should_be_turned_down(bool hasNotAttacked, DuelPhase gold)
    {
        StartBeside((Schoolmaster, 0, 1, 1500), (Schoolmaster, 1, 1, 1900));
        var place = new ShortPlace(0, CardLocation.MonsterZone, 1);
        duel.Send(new SelectIdleCmd { PositionChanges = [new(Schoolmaster, place)], CanEnterBattlePhase = true, CanEndTurn = true });
        duel.CatchUp();
        // Closes the first prompt, so that the advice read at the end belongs to the battle
        // prompt.
        duel.Session.SendReturn(0);
        duel.Send(new NewPhase(DuelPhase.BattleStart));
        ListedAttacker[] attackers = hasNotAttacked ? [new(Schoolmaster, place, 0)] : [];
        duel.Send(new SelectBattleCmd { Attackers = attackers, CanEnterMainPhase2 = true, CanEndTurn = true });
        duel.CatchUp();
        Assert.Equal(gold, duel.Session.Controls.Advice.NextPhase);
    }

    /// <summary>
    /// IsOffer is true where neither answer is gold. Only the monster that is not negated, in
    /// Main1, gets a gold answer.
    /// </summary>
    [Theory]
    [InlineData(DuelPhase.Main1, false, false)]
    [InlineData(DuelPhase.Main1, true, true)]
    [InlineData(DuelPhase.End, false, true)]
    public void No_answer_is_gold_where_a_monster_is_negated_or_would_take_itself_back_as_the_turn_ends(DuelPhase phase, bool isNegated, bool isOffer)
    {
        const int angelus = 214120, negated = 1;
        duel.Start();
        var field = new CardPlace(0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack);
        duel.Send(new Move(angelus, new CardPlace(0, CardLocation.Deck, 39), field, 0));
        duel.Send(new NewPhase(phase));
        Tell(0, 1, new CardQuery { Fields = Query.Status, Status = isNegated ? negated : 0 });
        duel.Send(new SelectEffectYn(0, angelus, field, angelus << 4));
        duel.CatchUp();
        Assert.Equal(isOffer, ((PopupDuelSelectCard)duel.Hud.currentPopup!).Prompt.IsOffer);
    }

    /// <summary>
    /// With owner 0 the sole spell on the field is the player's own, so returning it gains nothing;
    /// with owner 1 it is the rival's.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void No_answer_is_gold_where_only_own_spells_would_be_returned(int owner, bool isOffer)
    {
        const int weathercock = 213280;
        StartBeside((weathercock, 0, 1, 2500));
        duel.Send(new Move(Gust, new CardPlace(owner, CardLocation.Deck, 30), new CardPlace(owner, CardLocation.SpellZone, 1, CardPosition.FaceDownAttack), 0));
        duel.Send(new SelectEffectYn(0, weathercock, new CardPlace(0, CardLocation.MonsterZone, 1), (weathercock << 4) + 2));
        duel.CatchUp();
        Assert.Equal(isOffer, ((PopupDuelSelectCard)duel.Hud.currentPopup!).Prompt.IsOffer);
    }

    /// <summary>
    /// The other monster is the one to give up: at 2600 it outweighs the 1600 blower and no answer
    /// is gold, while at 1400 it can be spared.
    /// </summary>
    [Theory]
    [InlineData(2600, true)]
    [InlineData(1400, false)]
    public void No_answer_is_gold_where_only_a_strong_monster_could_be_given_up(int attack, bool isOffer)
    {
        const int blower = 216000, oressa = 200180;
        StartBeside((blower, 0, 1, 1600), (oressa, 0, 2, attack));
        duel.Send(new SelectEffectYn(0, blower, new CardPlace(0, CardLocation.MonsterZone, 1), blower << 4));
        duel.CatchUp();
        Assert.Equal(isOffer, ((PopupDuelSelectCard)duel.Hud.currentPopup!).Prompt.IsOffer);
    }

    /// <summary>
    /// Plays out a whole chain in which the rival's card negates a column, counted from the
    /// player's side. The rival sits opposite, so column 1 is his zone 3, which leaves his zone 1
    /// free for a target.
    /// </summary>
    private void NegateColumn(int column)
    {
        const int fingerOnTheLips = 10045474;
        var place = new CardPlace(1, CardLocation.SpellZone, 4 - column, CardPosition.FaceUpAttack);
        duel.Send(new Move(fingerOnTheLips, new CardPlace(1, CardLocation.Deck, 38), place, 0));
        duel.Send(new Chaining(fingerOnTheLips, place, place, 0, 1));
        duel.Send(new ChainSolving(1));
        // Subtraction binds tighter than the shifts, and they tighter than the bar. For column 1
        // this is 0x100 << 3 | 0x1000000 << 1, or 0x2000800: one bit for the rival's zone 3 and
        // one for the player's zone 1.
        duel.Send(new Hint(HintKind.Zone, 1, 0x100 << 4 - column | 0x1000000 << column));
        duel.Send(new ChainSolved(1));
        duel.Send(GameMessage.ChainEnd);
    }

    /// <summary>Begins the player's first turn with a battle, with these monsters on the field.</summary>
    private void StartBeside(params ReadOnlySpan<(int Code, int Player, int Zone, int Attack)> monsters)
    {
        duel.Start();
        // The rival's turn comes first because nobody may battle in the opening turn of a duel.
        duel.Send(new NewTurn(1));
        duel.Send(new NewTurn(0));
        duel.Send(new NewPhase(DuelPhase.Main1));
        foreach (var (code, player, zone, attack) in monsters)
        {
            var field = new CardPlace(player, CardLocation.MonsterZone, zone, CardPosition.FaceUpAttack);
            // Zone 1 comes from deck place 39 and zone 2 from 38, so two monsters of one player
            // never leave from the same place. Zones must start at 1, as 40 lies past the end of a
            // 40-card deck.
            duel.Send(new Move(code, new CardPlace(player, CardLocation.Deck, 40 - zone), field, 0));
            Tell(player, zone, new CardQuery { Fields = Query.Attack, Attack = attack });
        }
    }

    /// <summary>
    /// Reports one value of a card already on the field, as the host would. Callers name in Fields
    /// the value they set, and the card must have been moved to that zone before.
    /// </summary>
    private void Tell(int player, int zone, in CardQuery card, CardLocation location = CardLocation.MonsterZone)
    {
        var record = new MessageWriter();
        // The writer goes by reference so that what the query writes is there when Written is
        // read.
        card.Write(ref record);
        duel.Send(new UpdateCard(new(player, location, zone), record.Written));
    }
}
