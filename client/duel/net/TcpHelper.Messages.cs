using ArcanSharp.Network.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Kestrel.Services;

namespace Corvane3;

/// <summary>One builder for each client message. Without a connection they send nothing.</summary>
public static partial class TcpHelper
{
    public static void CtosMessage_Response(byte[] answer) => tcpClient?.SendPacket(new Response(answer));

    /// <param name="key">Its name in the deck library; null keeps the last one, as after a side-deck change.</param>
    public static void CtosMessage_UpdateDeck(Deck submitted, DeckKey? key = null)
    {
        Link.Submitted = (submitted, key ?? Link.Submitted?.Key ?? DeckKey.Parse(""));
        tcpClient?.SendPacket(new UpdateDeck([.. submitted.Main, .. submitted.Extra], [.. submitted.Side]));
        CtosMessage_UpdateAppearanceFromCurrentDeck();
    }

    /// <summary>Announces the look of the submitted deck, else of the deck in use.</summary>
    public static void CtosMessage_UpdateAppearanceFromCurrentDeck()
    {
        if (Link.Submitted is var (submitted, key)) SendAppearance(submitted, key);
        else MultiplayerService.AdvertiseConfiguredDeck();
    }

    internal static void SendAppearance(Deck shown, DeckKey key) => CtosMessage_Chat(OnlineAppearanceSync.Encode(DeckAppearance.Of(shown, key)));

    /// <summary>Sends the choice of hand: 1 scissors, 2 rock, 3 paper.</summary>
    public static void CtosMessage_HandResult(int choice) => tcpClient?.SendPacket(new HandResult(choice));

    public static void CtosMessage_TpResult(bool goFirst) => tcpClient?.SendPacket(new TpResult(goFirst));

    public static void CtosMessage_LeaveGame()
    {
        Link.Submitted = null;
        tcpClient?.Send(CtosMessage.LeaveGame);
    }

    public static void CtosMessage_Surrender() => tcpClient?.Send(CtosMessage.Surrender);

    public static void CtosMessage_TimeConfirm() => tcpClient?.Send(CtosMessage.TimeConfirm);

    public static void CtosMessage_Chat(string text) => tcpClient?.SendPacket(new Chat(text));

    public static void CtosMessage_HsToDuelist() => tcpClient?.Send(CtosMessage.HsToDuelist);

    public static void CtosMessage_HsToObserver() => tcpClient?.Send(CtosMessage.HsToObserver);

    public static void CtosMessage_HsReady() => tcpClient?.Send(CtosMessage.HsReady);

    public static void CtosMessage_HsNotReady() => tcpClient?.Send(CtosMessage.HsNotReady);

    public static void CtosMessage_HsKick(int seat) => tcpClient?.SendPacket(new HsKick(seat));

    public static void CtosMessage_HsStart() => tcpClient?.Send(CtosMessage.HsStart);
}
