using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>What the players answer.</summary>
internal sealed partial class FollyWatch
{
    private byte[] prompt = [];
    private int hint;

    public void Answer(ReadOnlySpan<byte> answer)
    {
        if (prompt.Length == 0) return;
        var from = new MessageReader(prompt.AsSpan(1));
        switch ((GameMessage)prompt[0])
        {
            case GameMessage.SelectIdleCmd: Command(SelectIdleCmd.Read(ref from), CommandOf(answer)); break;
            case GameMessage.SelectBattleCmd: Command(SelectBattleCmd.Read(ref from), CommandOf(answer)); break;
            case GameMessage.SelectChain: Decline(SelectChain.Read(ref from), answer); break;
            case GameMessage.SelectCard:
                var cards = SelectCard.Read(ref from);
                Choose(cards.Player, hint, CardsAt(cards.Cards), answer);
                break;
            case GameMessage.SelectUnselect:
                var more = SelectUnselect.Read(ref from);
                Choose(more.Player, hint, CardsAt(more.Cards), answer); // giving one back is an index behind these
                break;
            case GameMessage.SelectTribute:
                var tributes = SelectTribute.Read(ref from);
                var offered = new List<Card?>();
                foreach (var card in tributes.Cards) offered.Add(At(card.Place));
                Choose(tributes.Player, HintMsg.Tribute, offered, answer);
                break;
            case GameMessage.SelectSum: Choose(SelectSum.Read(ref from), answer); break;
        }
        prompt = [];
    }

    private static CommandAnswer CommandOf(ReadOnlySpan<byte> answer) => CommandAnswer.From(answer.Length >= 4 ? BitConverter.ToInt32(answer) : answer[0]);

    private void Command(in SelectIdleCmd offered, CommandAnswer answer)
    {
        RememberTable();
        foreach (var folly in follies) folly.OnCommand(offered, answer);
        if (answer.Idle != IdleCommand.EndTurn) return;
        if (offered.CanEnterBattlePhase) EndAttacks(offered.Player, [.. MonstersOf(offered.Player).Where(CouldAttack)]);
        EndTurn(offered.Player);
    }

    private void Decline(in SelectChain offered, ReadOnlySpan<byte> answer)
    {
        if (offered.Effects.Length == 0 || BitConverter.ToInt32(answer) >= 0) return;
        var cards = new List<Card>();
        foreach (var effect in offered.Effects)
            if (At(effect.Place) is { } card) cards.Add(card);
        foreach (var folly in follies) folly.OnDeclined(offered.Player, cards);
    }

    private bool CouldAttack(Card card) => !Duel.Values.Is(Change.CannotAttack, card) && card.AttacksThisTurn == 0
        && (card.Position == CardPosition.FaceUpAttack || Duel.Summons.CanChangePosition(card));

    private void Command(in SelectBattleCmd offered, CommandAnswer answer)
    {
        RememberTable();
        mustAttack = !offered.CanEndTurn && !offered.CanEnterMainPhase2;
        if (answer.Battle is BattleCommand.Activate or BattleCommand.Attack) return;
        var able = new List<Card>();
        foreach (var card in offered.Attackers)
            if (At(card.Place) is { } attacker) able.Add(attacker);
        EndAttacks(offered.Player, able);
        if (answer.Battle != BattleCommand.EnterMainPhase2) EndTurn(offered.Player);
    }

    private void RememberTable()
    {
        standing.Clear();
        for (var player = 0; player < 2; player++)
            foreach (var card in MonstersOf(player)) standing[(player, card.Sequence)] = card;
    }

    private void EndAttacks(int player, List<Card> able)
    {
        foreach (var folly in follies) folly.OnAttacksOver(player, able);
    }

    private void EndTurn(int player)
    {
        foreach (var folly in follies) folly.OnTurnOver(player);
    }

    private List<Card?> CardsAt(ReadOnlySpan<PlacedCard> places)
    {
        var cards = new List<Card?>();
        foreach (var card in places) cards.Add(At(card.Place));
        return cards;
    }

    private void Choose(int player, int purpose, List<Card?> offered, ReadOnlySpan<byte> answer)
    {
        if (!CardsAnswer.TryRead(answer, out var read) || read.IsNone) return;
        var indexes = read.Indexes.ToArray();
        var chosen = indexes.Where(index => index < offered.Count).Select(index => offered[index]).OfType<Card>().ToList();
        var others = offered.OfType<Card>().Except(chosen).ToList();
        Tell(new CardChoice(player, purpose, chosen, _ => others));
    }

    private void Choose(in SelectSum sum, ReadOnlySpan<byte> answer)
    {
        if (!CardsAnswer.TryRead(answer, out var read) || read.IsNone) return;
        var indexes = read.Indexes[sum.FixedCards.Length..].ToArray(); // the cards already in come first
        var offered = new List<(Card Card, int Value)>();
        foreach (var summand in sum.Cards)
            if (At(summand.Place) is { } card) offered.Add((card, summand.First));
        if (offered.Count < sum.Cards.Length) return;
        var mayExceed = sum.MayExceed;
        var chosen = indexes.Select(index => offered[index].Card).ToList();
        Tell(new CardChoice(sum.Player, hint, chosen, card =>
        {
            var value = offered.Find(one => one.Card == card).Value;
            return [.. offered.Where(one => !chosen.Contains(one.Card) && (mayExceed ? one.Value >= value : one.Value == value)).Select(one => one.Card)];
        }));
    }

    private void Tell(CardChoice choice)
    {
        foreach (var folly in follies) folly.OnChoice(choice);
    }
}
