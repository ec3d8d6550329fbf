using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>The server's turn clock.</content>
public sealed partial class DuelSession
{
    private bool needTimeConfirm;
    private bool isNearSideAsked;
    private bool isPartnerAsked;
    private int timeNotices;

    /// <summary>
    /// Whether the near side is the engine's player 0 for the server. The next duel of a match may have begun while this table still shows the last one: then
    /// its start waits in the queue.
    /// </summary>
    public bool IsFirstInNewestDuel =>
        Queue.packages.LastOrDefault(package => package.Id == GameMessage.Start)?.TryRead(out Start next) == true ? next.IsFirst : Setup.isFirst;

    /// <summary>The server has stopped the clock.</summary>
    public event Action? ClockPaused;

    /// <summary>A side's clock runs, with so many seconds left.</summary>
    public event Action<int, int>? ClockStarted;

    /// <summary>
    /// Starts the clock. The player's own starts only when the table has caught up with the prompt, so pictures cost no time. So does the
    /// partner's, which their client confirms. The opponent's is not confirmed: the server may be asking the player by then, and would
    /// start the wrong clock.
    /// </summary>
    public async Task TimeConfirmAsync(TimeLimit notice)
    {
        var number = ++timeNotices;
        (needTimeConfirm, isPartnerAsked) = (IsPromptOpen, false); // it is open already when the server only sets the clocks right
        RaiseGuarded(ClockPaused, nameof(ClockPaused));
        var side = SideInNewestDuel(notice.Player);
        isNearSideAsked = side == 0 && !Setup.InIgnoranceReplay;
        if (isNearSideAsked) await Frame.Until(() => needTimeConfirm || (isPartnerAsked && IsIdle) || number != timeNotices, Token);
        if (number != timeNotices) return;
        if (side == 0 && !isPartnerAsked) TcpHelper.CtosMessage_TimeConfirm();
        ClockStarted?.Invoke(side, notice.Seconds);
    }

    private int SideInNewestDuel(int player) => DuelSetup.LocalPlayer(player, IsFirstInNewestDuel);

    /// <summary>Notes whom a notice means: the message behind it is the prompt, or "waiting" for the partner of whoever gets the prompt.</summary>
    internal void NoteAsked(Package behindNotice)
    {
        if (isNearSideAsked) (isNearSideAsked, isPartnerAsked) = (false, Setup.isTag && behindNotice.Id == GameMessage.Waiting);
    }
}
