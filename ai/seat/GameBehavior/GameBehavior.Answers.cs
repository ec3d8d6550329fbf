using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net.FromClient;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    /// <summary>The answer to the current prompt, written by its handler.</summary>
    private MessageWriter _answer;

    private static bool IsQuestion(GameMessage message) => message.IsPrompt() || message == GameMessage.RockPaperScissors;

    /// <summary>Answers a prompt with its handler. If the handler throws or its answer is illegal, any legal answer is sent.</summary>
    private void Answer(ReadOnlySpan<byte> prompt, Handler handler)
    {
        var executor = _ai.Executor.GetType().Name;
        _answer.Clear();
        try
        {
            var body = new MessageReader(prompt[1..]);
            handler(ref body);
            Game.Guard.Check(executor, prompt, ref _answer);
        }
        catch (Exception failure)
        {
            Logger.WriteErrorLine($"Tick Error: {failure}");
            Game.Guard.StandIn(executor, prompt, ref _answer);
        }
        Server.SendPacket(new Response(_answer.Written));
    }

    /// <summary>Writes the chosen cards by their index in the prompt. If a card is offered twice, the first index is used.</summary>
    private void AnswerCards(IList<ClientCard> offered, IList<ClientCard> chosen)
    {
        Span<byte> indexes = stackalloc byte[chosen.Count];
        for (var i = 0; i < indexes.Length; i++) indexes[i] = (byte)offered.IndexOf(chosen[i]);
        new CardsAnswer(indexes).Write(ref _answer);
    }

    private int TakeSelectHint()
    {
        var hint = _select_hint;
        _select_hint = 0;
        return hint;
    }
}
