/*
 * Runs the lab's trials over cards and looks at the fault texts that come back. One test samples
 * the pool and expects no text; another tries a single card on its own. The theory puts a faulty
 * script in place of one card's own, through OneScript, and expects a text that names the fault.
 * They share one WrittenCards and go through Trials.FaultsOf, which takes a card code.
 */
using Corvane3.Tools.Content;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>A short run of "lab trials", and cards with a fault that it has to find.</summary>
public class TrialsTests
{
    /// <summary>
    /// Static because xUnit builds the class anew for each test case, and an instance field would
    /// be made again for each row.
    /// </summary>
    private static readonly WrittenCards Cards = new(Places.Content);

    [Fact]
    public void A_part_of_the_pool_has_no_fault()
    {
        var cards = new TrialCards(Cards);
        var trials = new Trials(cards, count: 1);
        // Takes positions 0, 8, 16 and so on, so a fault in a card between them goes unseen here.
        // The two workers share one Trials and one TrialCards, so both must bear calls from two
        // threads.
        var faults = cards.All.Where((_, i) => i % 8 == 0).AsParallel().WithDegreeOfParallelism(2)
            .SelectMany(card => trials.FaultsOf(card).Select(fault => $"{cards.NameOf(card)}: {fault.Text}"));
        Assert.Equal("", string.Join('\n', faults));
    }

    /// <summary>On most boards two of them answer the same attack, and only one can stop it.</summary>
    [Fact]
    public void An_effect_is_judged_by_what_it_does_alone() =>
        Assert.Empty(new Trials(new TrialCards(Cards), count: 3).FaultsOf(Cards.CodeOf("Ferroserp Tail Lamp")));

    /// <summary>
    /// A row holds the expected text, the card whose script is replaced, and the script that
    /// replaces it.
    /// </summary>
    [Theory]
    [InlineData("does nothing, * nobody may search", "Smoke Children", """
        local function any(card) return card:IsMonster() end
        c:RegisterEffect(Effect.Activation{possible = aux.Exists(any, LOCATION_DECK), operation = function(_, p) aux.Search(p, any) end})
        """)]
    [InlineData("is paid with cards that are banished instead", "Smoke Children", """
        c:RegisterEffect(Effect.Activation{
          cost = {can = aux.Exists(nil, LOCATION_HAND), act = function(_, p) Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_HAND, 0)) end},
          operation = function(_, p) Duel.Recover(p, 500) end,
        })
        """)]
    [InlineData("and leaves", "The Puddle in Front of the Inn", """
        local wasHere
        c:RegisterEffect(Effect.Activation{})
        c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, range = 0, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, value = 100, filter = function()
          wasHere = wasHere or c:IsLocation(LOCATION_ONFIELD)
          return wasHere
        end})
        """)]
    [InlineData("special summon: offered only if", "The Ferryman Shakes His Head", """
        c:RegisterEffect(Effect.Activation{
          event = EVENT_SPECIAL_SUMMONED, condition = function(e, p) return e:GetEventCards():First():IsControler(p) end,
          operation = function(_, p) Duel.Draw(p, 1) end,
        })
        """)]
    [InlineData("takes away", "The Puddle in Front of the Inn", """
        c:RegisterEffect(Effect.Activation{})
        c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {1, 0}})
        """)]
    [InlineData("does only a part", "Chronofilch Ringleader", """
        local isThief = aux.IsChronofilchMonster
        c:RegisterEffect(Effect.Ignition({
          count = 1, key = 1, operation = function(_, p) if #aux.Search(p, isThief) > 0 then aux.SendFromDeck(p, isThief) end end,
        }, aux.Searches(isThief)))
        """)]
    [InlineData("there is no constant EVENT_TO_GRAVE", "Chronofilch Ringleader", """
        c:RegisterEffect(Effect.Trigger({event = EVENT_TO_GRAVE}, aux.Draws(1)))
        """)]
    [InlineData("is left to a second copy", "Chronofilch Ringleader", """
        c:RegisterEffect(Effect.Ignition({count = 1}, aux.Draws(1)))
        """)]
    [InlineData("is lost for a second copy", "Debtor Who Keeps Count", """
        c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.Draws(1)))
        """)]
    public void A_fault_is_found(string fault, string card, string effects)
    {
        var cards = new TrialCards(Cards, new OneScript(Cards, Cards.CodeOf(card), effects));
        var found = new Trials(cards, count: 4).FaultsOf(cards.CodeOf(card)).Select(one => one.Text).ToList();
        // A star splits the expected text into parts that must stand in the same fault, in any
        // order: "does nothing, * nobody may search" needs "does nothing, " and " nobody may
        // search". Without a star the text is one part. Further faults do no harm.
        Assert.Contains(found, text => fault.Split('*').All(part => text.Contains(part, StringComparison.Ordinal)));
    }
}
