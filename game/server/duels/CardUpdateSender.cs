using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>
/// Tells viewers what cards have become. Attack, level and the like stand in no other message, so everybody needs fresh
/// records before they are asked. Only places whose records have changed are sent again.
/// </summary>
internal sealed class CardUpdateSender(IRulesDuel duel, IDuelAudience audience)
{
    private const Query Fields =
        Query.Code | Query.Position | Query.Alias | Query.Type | Query.Level | Query.Rank | Query.Attribute | Query.Race |
        Query.Attack | Query.Defence | Query.BaseAttack | Query.BaseDefence | Query.Reason | Query.ReasonCard | Query.OverlayCard |
        Query.Owner | Query.Status | Query.LScale | Query.RScale | Query.Link;

    /// <summary>What an effect can change at any time.</summary>
    private const CardLocation Living = CardLocation.Onfield | CardLocation.Hand;

    /// <summary>Where cards can be negated for a while.</summary>
    private const CardLocation Fallen = CardLocation.Grave | CardLocation.Removed;

    private static readonly CardLocation[] Locations =
    [
        CardLocation.MonsterZone, CardLocation.SpellZone, CardLocation.Hand, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra,
    ];

    private readonly MessageWriter[] lastSent = new MessageWriter[2 * Locations.Length];

    /// <summary>No message says what an extra deck holds at the start.</summary>
    private readonly CardLocation[] changed = [CardLocation.Extra, CardLocation.Extra];

    private MessageWriter packet;
    private MessageWriter before;
    private MessageWriter seenBefore;
    private bool isChaining;

    /// <summary>Clients show a pendulum summon from the moment that both scales are pointed at until they hear fresh records.</summary>
    private bool isPendulumSummon;

    /// <summary>Takes every message but prompts.</summary>
    public void Note(ReadOnlySpan<byte> message)
    {
        var body = new MessageReader(message[1..]);
        switch ((GameMessage)message[0])
        {
            case GameMessage.Hint when Hint.Read(ref body).Type == HintKind.Moment:
                ChangeBoth(CardLocation.MonsterZone); // effects run out without a message
                return;
            case GameMessage.Hint or GameMessage.Win:
                return;
            case GameMessage.NewTurn:
                ChangeBoth(Fallen);
                break;
            case GameMessage.Chaining:
                (isChaining, isPendulumSummon) = (true, false);
                break;
            case GameMessage.ChainEnd:
                isChaining = false;
                ChangeBoth(Fallen);
                break;
            case GameMessage.BecomeTarget:
                isPendulumSummon = !isChaining && AreScales(BecomeTarget.Read(ref body).Cards);
                break;
            case GameMessage.SpSummoned or GameMessage.NewPhase:
                isPendulumSummon = false;
                break;
            case GameMessage.Move:
                var move = Move.Read(ref body);
                Change(move.From);
                if (!move.To.IsNowhere) Forget(move.To.Controller & 1, move.To.Location); // it may be a copy of the card that lay there
                break;
            case GameMessage.ShuffleHand:
                Forget(ShuffleHand.Read(ref body).Player, CardLocation.Hand);
                break;
            case GameMessage.ShuffleExtra:
                Forget(ShuffleExtra.Read(ref body).Player, CardLocation.Extra);
                break;
            case GameMessage.TagSwap:
                Forget(TagSwap.Read(ref body).Player, CardLocation.Hand | CardLocation.Extra);
                break;
            case GameMessage.Battle:
                ForgetBoth(CardLocation.MonsterZone); // clients have taken values that may hold for this battle only
                break;
            case GameMessage.ShuffleSetCard:
                ForgetBoth(CardLocation.Onfield);
                break;
            case GameMessage.SwapGraveDeck or GameMessage.ReloadField:
                ForgetBoth(Living | CardLocation.Grave | CardLocation.Removed | CardLocation.Extra);
                break;
        }
        ChangeBoth(Living);
    }

    /// <summary>
    /// Sends the changed places before a prompt. A prompt to chain or a command prompt ends a pendulum summon, during which they are held back.
    /// </summary>
    public void SendBefore(GameMessage prompt)
    {
        if (prompt is GameMessage.SelectChain or GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd) isPendulumSummon = false;
        if (isChaining) ChangeBoth(CardLocation.MonsterZone | Fallen); // an effect may change values without a message, and then ask
        Send();
    }

    /// <summary>Tells every viewer the places that have changed since the last time.</summary>
    public void Send()
    {
        if (isPendulumSummon) return;
        for (var player = 0; player < 2; player++)
        {
            for (var i = 0; changed[player] != 0 && i < Locations.Length; i++)
                if ((changed[player] & Locations[i]) != 0) Send(player, Locations[i], ref lastSent[player * Locations.Length + i]);
            changed[player] = 0;
        }
    }

    private void Send(int player, CardLocation location, ref MessageWriter last)
    {
        var records = duel.QueryCards(player, location, Fields);
        if (records.SequenceEqual(last.Written)) return;
        before.Clear();
        before.Bytes(last.Written);
        last.Clear();
        last.Bytes(records);
        for (var viewer = 0; viewer <= Viewer.Everything; viewer++)
        {
            if (!audience.Has(viewer)) continue;
            packet.Clear();
            packet.Packet(StocMessage.GameMsg);
            packet.Message(new UpdateData(player, location, default));
            var head = packet.Length;
            Masking.WriteRecords(ref packet, last.Written, viewer);
            if (viewer == player || !IsAsBefore(viewer, packet.Written[head..])) audience.Send(viewer, packet.Written);
        }
    }

    /// <summary>Whether only hidden cards have changed. A packet that shows nothing new would still tell that, as when a bonus for warriors begins.</summary>
    private bool IsAsBefore(int viewer, ReadOnlySpan<byte> seen)
    {
        seenBefore.Clear();
        Masking.WriteRecords(ref seenBefore, before.Written, viewer);
        return seen.SequenceEqual(seenBefore.Written);
    }

    private static bool AreScales(ReadOnlySpan<CardPlace> cards) =>
        cards.Length == 2 && cards[0].Location == CardLocation.SpellZone && cards[1].Location == CardLocation.SpellZone;

    private void ChangeBoth(CardLocation locations)
    {
        for (var player = 0; player < 2; player++) changed[player] |= locations;
    }

    private void Change(CardPlace place)
    {
        if (!place.IsNowhere) changed[place.Controller & 1] |= place.Location;
    }

    /// <summary>Clients drop these records, so they are sent again even if nothing has changed.</summary>
    private void Forget(int player, CardLocation locations)
    {
        changed[player] |= locations;
        for (var i = 0; i < Locations.Length; i++)
            if ((locations & Locations[i]) != 0) lastSent[player * Locations.Length + i].Clear();
    }

    private void ForgetBoth(CardLocation locations)
    {
        Forget(0, locations);
        Forget(1, locations);
    }
}
