using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using CardType = Corvane3.Duel.ArcanSharp.CardType;

namespace Corvane3.Tools.Lab;

/// <summary>A laid table that asks the prompts which duels seldom reach, one after another. Options: hand (its size), language.</summary>
public sealed class PromptScene : DuelScene
{
    private const int Monsters = 3, ClosedZones = 0x0200_0010, AttackDirectlyText = 31, HollowVigilTurnkey = 82633039;

    public override string Name => "prompts";

    private static KelCore Core => Program.instance.kelcore;

    /// <summary>Takes a running game to a laid table that asks one prompt for each of the duel's popups.</summary>
    internal static void AskEveryPopup()
    {
        var hand = Lay(0, CardLocation.Hand, 4, OpenTable());
        Send(new SelectYesNo(0, AttackDirectlyText));
        Send(new SelectPosition(0, hand[0].Code, CardPosition.FaceUpAttack | CardPosition.FaceUpDefence));
        Send(new AnnounceRace(0, 1, (global::ArcanSharp.KelWrapper.Enums.CardRace)0xFFFFF));
        Send(new SortCard(0, [.. hand.Select(card => new ListedCard(card.Code, card.Place))]));
        Send(new AnnounceCard(0, [1]));
    }

    protected override void Begin(LabStage stage)
    {
        var codes = OpenTable();
        var (own, far) = (Lay(0, CardLocation.MonsterZone, Monsters, codes), Lay(1, CardLocation.MonsterZone, Monsters, codes));
        var hand = Lay(0, CardLocation.Hand, stage.Number("hand", 8), codes);
        Send(new FieldDisabled(ClosedZones));
        Core.Session.Dispatcher.MessageArrived += _ => Core.Session.Stage.SetTimeLimit(0, 120);

        Send(new SelectCounter(0, 1, 3, [.. own.Select(card => new ListedCounters(card.Code, card.Place, 2))]));
        Send(new SortCard(0, [.. hand.Take(4).Select(card => new ListedCard(card.Code, card.Place))]));
        Send(new SelectBattleCmd { Attackers = [new(own[0].Code, own[0].Place, direct: false)], CanEndTurn = true });
        Send(new SelectCard(0, cancelable: false, 1, 1, far.AsSpan(1)));
        AskForAnswer(far[0].Place, own[1].Place, hand[0]);
        Send(new AnnounceCard(0, [1]));
        Send(new AnnounceRace(0, 2, (global::ArcanSharp.KelWrapper.Enums.CardRace)0xFFFFF));
        Send(new SelectYesNo(0, AttackDirectlyText));
    }

    /// <summary>The second of a card's two effects aims at a card of the player, who could answer it.</summary>
    private static void AskForAnswer(CardPlace foe, CardPlace target, PlacedCard answer)
    {
        Send(new Chaining(HollowVigilTurnkey, foe, foe, HollowVigilTurnkey * Card.EffectTexts + 1, 1));
        Send(new BecomeTarget([target]));
        Send(new Chained(1));
        Send(new SelectChain(0, 1, 0, 0, [new ListedChainEffect(false, answer.Code, answer.Place, 0)]));
        Core.AddPackage(new Package(GameMessage.ChainEnd));
    }

    /// <summary>Begins a duel without a server, and returns monsters to lay out.</summary>
    private static Queue<int> OpenTable()
    {
        Core.Setup.condition = KelCore.Condition.Duel;
        Core.Setup.isFirst = true;
        Core.Setup.timeLimit = 180;
        Core.Setup.handler = _ => { };
        Program.instance.ShiftToServant(Core);
        Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        Send(new NewTurn(0));
        Send(new NewPhase(DuelPhase.Main1));
        return new Queue<int>(CardsManager.AnnounceSearch("", [1]).Where(card => card.HasType(CardType.Monster)).Select(card => card.Id));
    }

    private static PlacedCard[] Lay(int player, CardLocation location, int count, Queue<int> codes)
    {
        PlacedCard[] cards = [.. Enumerable.Range(0, count).Select(index => new PlacedCard(codes.Dequeue(), new CardPlace(player, location, index)))];
        foreach (var card in cards) Send(new Move(card.Code, new CardPlace(player, CardLocation.Deck, 0, CardPosition.FaceDownAttack), card.Place, 0));
        return cards;
    }

    private static void Send<T>(in T message) where T : IMessage<T>, allows ref struct => Core.AddPackage(Package.Of(message));
}
