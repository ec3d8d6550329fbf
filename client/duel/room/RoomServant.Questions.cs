using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Server;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>The two questions before a duel: the hand, and who goes first.</summary>
public sealed partial class RoomServant
{
    /// <summary>How often a stranger's server may ask. That many ties in a row come once in 59,049 duels, and later questions leave time to go.</summary>
    private readonly TokenBucket questions = new(burst: 10, perSecond: 0.1);

    /// <summary>Counts questions; a popup closes when its number is no longer the current one.</summary>
    private int question;

    /// <summary>Who has to answer before the duel can begin, as far as this is known here.</summary>
    private RoomSeat? awaited;

    private bool ChoosesHand => origin != RoomOrigin.HandTest && (soloLockHand || !Config.Get(ClientOptions.AutoRPS));

    private bool IsAwaited => awaited == State.Self;

    private string? Awaited => HasBegun && !duelEnded && !IsAwaited && awaited is { } seat ? State[seat]?.name : null;

    public void StocMessage_SelectHand()
    {
        awaited = null;
        if (!ChoosesHand || !MayAsk())
        {
            ShowHand(Frame.Random.Next(Hands.Scissors, Hands.Paper + 1));
            return;
        }
        Ask<Popup.PopupRockPaperScissors>("Popup/PopupRockPaperScissors.prefab", popup =>
        {
            popup.args = [Loc.Text("Rock, Paper, Scissors")];
            popup.handAction = ShowHand;
        });
    }

    public void StocMessage_HandResult(HandResult hands)
    {
        CancelQuestion(); // the server has chosen for a player who took too long
        var hasNearWon = hands.Other % Hands.Paper + 1 == hands.Own;
        WaitFor(hands.Own == hands.Other ? null : State.TeamSeat(hasNearWon ? 0 : 1, 0));
        if (!State.Self.IsDuelist) return;
        if (hands.Own == hands.Other) MessageManager.Cast(Loc.Text("It's a tie. Once more!"), wanted: ChoosesHand);
        else if (hands.Own % Hands.Paper + 1 == hands.Other) MessageManager.Cast(Loc.Text("You lost the throw."), wanted: ChoosesHand);
    }

    public void StocMessage_SelectTp()
    {
        if (origin == RoomOrigin.HandTest || !MayAsk())
        {
            GoFirst(true);
            return;
        }
        WaitFor(State.Self);
        string[] texts = [IsBetweenDuels ? "Choose Your Turn" : "You Won the Throw", "Do you want to go first?", "Go First", "Go Second"];
        Ask<Popup.PopupYesOrNo>("Popup/PopupYesOrNo.prefab", popup =>
        {
            popup.args = [.. texts.Select(text => Loc.Text(text))];
            popup.args[1] += "\n" + Loc.Text("The first player neither draws nor attacks in the first turn.");
            popup.decideAction = () => GoFirst(true);
            popup.cancelAction = () => GoFirst(false);
        });
    }

    public void GoFirst(bool first) => TcpHelper.CtosMessage_TpResult(first);

    private void ShowHand(int hand)
    {
        TcpHelper.CtosMessage_HandResult(hand);
        WaitFor(State.TeamSeat(1, 0));
    }

    private void WaitFor(RoomSeat? seat)
    {
        awaited = seat;
        Realize();
    }

    /// <summary>Whether the player is to answer. A server that asks without end would keep them from all buttons, so it is answered for them.</summary>
    private bool MayAsk()
    {
        if (origin != RoomOrigin.Remote || questions.TryTake(TimeProvider.System)) return true;
        CancelQuestion();
        return false;
    }

    /// <summary>Asks the player with a popup. The server waits for the answer, so the popup cannot be dismissed.</summary>
    private void Ask<T>(string address, Action<T> prepare) where T : Popup.Popup
    {
        var number = ++question;
        Game.ui_.ShowPopup<T>(address, popup =>
        {
            prepare(popup);
            popup.cancelCallHide = false;
            CloseWhenStale(popup, number).Forget();
        });
    }

    /// <summary>Takes the question back. What it was about is decided, so that the others have nothing to answer either.</summary>
    private void CancelQuestion()
    {
        question++;
        awaited = null;
    }

    private async Task CloseWhenStale(Popup.Popup popup, int number)
    {
        await Frame.Next(); // it is shown after it has been prepared
        await Frame.Until(() => number != question || !popup.Alive());
        if (popup.Alive()) popup.Hide();
    }
}
