using ArcanSharp.Network.Enums;
using Auton.Game.AI;
using Corvane3.Net.FromServer;
using Client = Corvane3.Net.FromClient;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private const int FirstCountError = 0x60000000;
    private const int CodeOfError = 0x0FFFFFFF;
    private const int MaxSameHands = 3;
    private const int LastDuelist = 3;

    private static readonly TimeSpan Farewell = TimeSpan.FromMilliseconds(500);

    private void OnJoinGame(JoinGame room)
    {
        SetRule(room.Rule);
        SendDeck();
    }

    private void OnTypeChange(TypeChange type)
    {
        if (type.Seat > LastDuelist)
        {
            Game.Refusal = SeatProblem.RoomFull;
            Game.Close();
            return;
        }
        _room.Position = type.Seat;
        _room.IsHost = type.IsHost;
        _room.IsReady[type.Seat] = true;
        Server.Send(CtosMessage.HsReady);
    }

    private void OnPlayerEnter(HsPlayerEnter player)
    {
        if (player.Seat < _room.Names.Length) _room.Names[player.Seat] = player.Name;
    }

    /// <summary>Updates who sits where and who is ready. If the AI is the host, it starts the duel as soon as both players are ready.</summary>
    private void OnPlayerChange(HsPlayerChange player)
    {
        if (player.Seat > LastDuelist) return;
        switch (player.Change)
        {
            case PlayerChange.Ready: _room.IsReady[player.Seat] = true; break;
            case PlayerChange.NotReady: _room.IsReady[player.Seat] = false; break;
            case PlayerChange.Observe or PlayerChange.Leave: MovePlayer(player.Seat, null); break;
            case < PlayerChange.Observe: MovePlayer(player.Seat, (int)player.Change); break;
        }
        if (_room.IsHost && _room.IsReady[0] && _room.IsReady[1]) Server.Send(CtosMessage.HsStart);
    }

    private void MovePlayer(int seat, int? newSeat)
    {
        if (newSeat is { } target)
        {
            _room.Names[target] = _room.Names[seat];
            _room.IsReady[target] = false;
        }
        _room.Names[seat] = null;
        _room.IsReady[seat] = false;
    }

    private void OnSelectHand() => Server.Send(CtosMessage.HandResult, ChooseHand());

    private void OnSelectTp() => Server.Send(CtosMessage.TpResult, _ai.OnSelectHand() ? 1 : 0);

    /// <summary>Two seats that both show the same hand every time would tie for ever.</summary>
    private int ChooseHand() => _hand > 0 && _throws++ < MaxSameHands ? _hand : _ai.OnRockPaperScissors();

    /// <summary>Confirms the AI's own time limit, which starts its clock.</summary>
    private void OnTimeLimit(TimeLimit limit)
    {
        if (GetLocalPlayer(limit.Player) == 0) Server.Send(CtosMessage.TimeConfirm);
    }

    private void OnReplay(Replay replay) => Raise(KSTR_Replay, replay.File.ToArray());

    private void OnDuelEnd() => Game.After(Farewell, Game.Close);

    private void OnTeammateSurrender() => Game.After(Farewell, Game.Surrender);

    private void OnErrorMsg(ErrorMsg error)
    {
        if (error.Kind != ErrorKind.Deck) return;
        Game.Refusal = SeatProblem.DeckRefused;
        _ai.OnDeckError(error.Code < FirstCountError
            ? NamedCardsManager.GetCard(error.Code & CodeOfError)?.Name ?? "Unknown Card"
            : "DECK");
    }

    private void SendDeck()
    {
        if (Deck == null) throw new InvalidOperationException($"{Game.Username} has no deck to play.");
        int[] cards = [.. Deck.Cards.Concat(Deck.ExtraCards).Select(card => card.Id)];
        int[] side = [.. Deck.SideCards.Select(card => card.Id)];
        Server.SendPacket(new Client.UpdateDeck(cards, side));
        _ai.OnJoinGame();
    }
}
