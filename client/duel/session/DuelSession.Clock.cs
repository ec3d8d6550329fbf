using Corvane3.Loop;
using Corvane3.Net.FromServer;

namespace Corvane3.Duel;

/// <content>The server's turn clock.</content>
public sealed partial class DuelSession
{
    private bool needTimeConfirm;
    private int timeNotices;

    /// <summary>The server has stopped the clock.</summary>
    public event Action? ClockPaused;

    /// <summary>A side's clock runs, with so many seconds left.</summary>
    public event Action<int, int>? ClockStarted;

    /// <summary>Starts the clock. The player's own starts only when the table has caught up with the prompt, so pictures cost no time.</summary>
    public async Task TimeConfirmAsync(TimeLimit notice)
    {
        var number = ++timeNotices;
        needTimeConfirm = false;
        RaiseGuarded(ClockPaused, nameof(ClockPaused));
        var side = Setup.LocalPlayer(notice.Player);
        if (side == 0 && !Setup.InIgnoranceReplay) await Frame.Until(() => needTimeConfirm || number != timeNotices, Token);
        if (number != timeNotices) return;
        TcpHelper.CtosMessage_TimeConfirm();
        ClockStarted?.Invoke(side, notice.Seconds);
    }
}
