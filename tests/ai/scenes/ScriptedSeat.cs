/*
 * Wraps a SeatTable around a ScriptedExecutor and lays out the given cards. The constructor brings
 * the duel to the AI's first main phase, after which a test sets the executor's delegates. Choose
 * and AskNumber then send one prompt each and turn the reply into card codes or a number.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>A seat in the first main phase of a duel whose executor the test can reach.</summary>
internal sealed class ScriptedSeat
{
    public ScriptedSeat(params SceneCard[] field)
    {
        // One record per code, however often it lies on the field. Attack equals the code, so card
        // 1800 is stronger than card 1200.
        var cards = field.Select(card => card.Code).Distinct().Select(code => SceneCards.Make(code, attack: code));
        Table = new SeatTable("", cards, executor: (ai, duel) => Executor = new ScriptedExecutor(ai, duel));
        Table.Start();
        Table.Tell(new NewTurn(0));
        Table.Tell(new NewPhase(DuelPhase.Main1));
        foreach (var card in field) Table.Put(card);
        // Put tells only code and place; attack and the other values reach the AI here.
        Table.Refresh();
    }

    public SeatTable Table { get; }

    public ScriptedExecutor Executor { get; private set; } = null!;

    public Auton.Game.Duel Duel => Executor.Duel;

    public static SceneCard[] Row(int player, CardLocation location, params int[] codes) =>
        [.. codes.Select((code, i) => new SceneCard(code, player, location, i, CardPosition.FaceUpAttack))];

    /// <summary>Offers all cards of the field, and tells which were chosen.</summary>
    public int[] Choose(int min = 1, int max = 1, bool cancelable = false, int hint = 0)
    {
        if (hint != 0) Table.Tell(new Hint(HintKind.Select, 0, hint));
        PlacedCard[] offered = [.. Table.Field.Select(card => new PlacedCard(card.Code, card.Place))];
        CardsAnswer.TryRead(Table.Ask(new SelectCard(0, cancelable, min, max, offered)), out var chosen);
        // The answer holds indexes into offered: with 5 and 9 offered, index 1 gives 9.
        return [.. chosen.Indexes.ToArray().Select(index => offered[index].Code)];
    }

    public int AskNumber<T>(in T prompt) where T : IMessage<T>, allows ref struct => BitConverter.ToInt32(Table.Ask(prompt));
}
