using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The server's packets about the duel, and the handover to the duel screen.</summary>
public sealed partial class RoomServant
{
    public void StocMessage_DuelStart()
    {
        Trace("DuelStart");
        (needSide, joinWithReconnect, duelEnded) = (false, true, false);
        if (Game.deckEditor.showing)
        {
            Game.deckEditor.Hide(NoHandover);
            if (origin != RoomOrigin.HandTest) MessageManager.Cast(InterString.Get("更换副卡组成功，请等待对手更换副卡组。"));
        }
        Hide(NoHandover);
        Game.ui_.HideExitButton(TransitionTime);
    }

    public void StocMessage_WaitingSide()
    {
        sideWaitingObserver = true;
        Realize();
        MessageManager.Cast(InterString.Get("请耐心等待双方玩家更换副卡组。"));
    }

    public void StocMessage_Replay(ReadOnlySpan<byte> file) => TcpHelper.AddRecordLine(new Package((GameMessage)DuelRecord.Replay, file));

    private void EndDuelByDisconnect() => duelEnded = true;
}
