using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using static Auton.Game.AI.Decks.FerroserpExecutor.CardId;

namespace Corvane3.Tests.Ai;

public class ExecutorTests
{
    [Fact]
    public void Activates_what_is_offered() =>
        Assert.Equal("Activate 98380593", Scene.For("Test").Lp(7999, 8000).Card(98380593, CardType.Spell).Hand(98380593).Idle(activate: 98380593));

    /// <summary>This deck summons the clerk only after it has used the spell.</summary>
    [Fact]
    public void Forgets_the_first_duel_of_a_match_in_the_second()
    {
        var spell = new SceneCard(WeldedOvernight, 0, CardLocation.Hand, 0, CardPosition.FaceDownDefence);
        var clerk = new SceneCard(FerroserpClaimsClerk, 0, CardLocation.Hand, 1, CardPosition.FaceDownDefence);
        var table = new SeatTable("Ferroserp", [SceneCards.Make(spell.Code, CardType.Spell), SceneCards.Make(clerk.Code)]);
        var offersSpell = new SelectIdleCmd { Effects = new ListedEffect[] { new(spell.Code, spell.Place, 0) }, CanEndTurn = true };
        var offersClerk = new SelectIdleCmd { Summons = new ListedCard[] { new(clerk.Code, clerk.Place) }, CanEndTurn = true };

        Begin();
        Assert.Equal(IdleCommand.Activate, Answer(offersSpell));
        Assert.Equal(IdleCommand.Summon, Answer(offersClerk));
        Begin();
        Assert.Equal(IdleCommand.EndTurn, Answer(offersClerk));

        void Begin()
        {
            table.Start();
            table.Tell(new NewTurn(0));
            table.Tell(new NewPhase(DuelPhase.Main1));
            table.Put(spell);
            table.Put(clerk);
        }

        IdleCommand Answer(SelectIdleCmd prompt) => CommandAnswer.From(BitConverter.ToInt32(table.Ask(prompt))).Idle;
    }
}
