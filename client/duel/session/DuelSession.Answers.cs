using System.Buffers.Binary;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>One prompt, one answer.</content>
public sealed partial class DuelSession
{
    private RunningMessage? prompt;
    private bool isAnswerTaken;

    /// <summary>A prompt for the local player begins, before its controls are made.</summary>
    public event Action? PromptOpened;

    /// <summary>The prompt was answered, or the duel ended first: its controls have to go.</summary>
    public event Action? PromptClosed;

    /// <summary>The engine waits for the local player, who has not answered yet.</summary>
    public bool IsPromptOpen => prompt is not null && !isAnswerTaken;

    /// <summary>The player has answered, and nothing has come since.</summary>
    public bool IsAnswerUnheard => Setup.IsContest && IsIdle && !IsPromptOpen && currentMessage.IsPrompt();

    /// <summary>True if the engine has refused an answer to this prompt, so that it must not be answered automatically.</summary>
    public bool IsRetry => Dispatcher.Retried is not null;

    /// <summary>Sends the answer after a delay in duel time, and closes the prompt. Only the first answer to a prompt counts.</summary>
    public void SendReturn(ReadOnlySpan<byte> answer, float delay = 0)
    {
        if (!IsPromptOpen) return;
        isAnswerTaken = true;
        SendReturnAsync(prompt!, answer.ToArray(), delay).Forget();
    }

    /// <inheritdoc cref="SendReturn(ReadOnlySpan{byte}, float)"/>
    public void SendReturn(int answer, float delay = 0)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, answer);
        SendReturn(bytes, delay);
    }

    /// <summary>Waits until the dispatcher's answered flag is raised, or the duel's end is queued.</summary>
    public async Task WaitForPlayer()
    {
        var message = Current;
        message.WaitsForPlayer = true;
        await Frame.Until(() => Dispatcher.playerResponed || Queue.IsEndQueued, Token);
        message.WaitsForPlayer = false;
    }

    internal void OpenPrompt()
    {
        (prompt, isAnswerTaken, needTimeConfirm) = (Current, false, true);
        Settle();
        RaiseGuarded(PromptOpened, nameof(PromptOpened));
    }

    internal void ClosePrompt()
    {
        if (prompt is null) return;
        prompt = null;
        State.ClosePrompt();
        RaiseGuarded(PromptClosed, nameof(PromptClosed));
        Dispatcher.playerResponed = true;
    }

    private async Task SendReturnAsync(RunningMessage answered, byte[] answer, float delay)
    {
        await Delay(delay);
        if (prompt != answered) return;
        try
        {
            Setup.handler?.Invoke(answer);
        }
        finally
        {
            ClosePrompt();
        }
    }
}
