using System.Security.Cryptography;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Keeps the unmasked messages of a duel, and puts them into words only when needed.</summary>
internal sealed class DuelAccount(Func<int, string> nameOf, IReadOnlyList<string> players)
{
    /// <summary>Where an update names the place of its cards. Only monsters are of interest.</summary>
    private const int LocationAt = 2;

    private const Query Values = Query.Code | Query.Position | Query.Level | Query.Attack | Query.Defence | Query.BaseAttack | Query.BaseDefence | Query.Status;

    /// <summary>The monsters as each resolved link has left them. Its messages come later.</summary>
    private readonly Queue<byte[]> resolved = new();

    private MessageWriter messages;

    /// <summary>Tells the duel from any other that went differently.</summary>
    public ulong Digest => BitConverter.ToUInt64(SHA256.HashData(messages.Written));

    /// <summary>Lets the account tell what each link has changed, even if it lasts only until the next prompt.</summary>
    public void Watch(IRulesDuel duel) => ((ManagedDuel)duel).OnLink(DuelEvent.ChainSolved, (_, _) =>
    {
        for (var player = 0; player < 2; player++)
        {
            MessageWriter update = default;
            update.Message(new UpdateData(player, CardLocation.MonsterZone, duel.QueryCards(player, CardLocation.MonsterZone, Values)));
            resolved.Enqueue(update.Written.ToArray());
        }
    });

    /// <summary>Begins the account of a duel that was laid out with what lies on the table.</summary>
    public void TellBoard(ManagedDuel duel)
    {
        MessageWriter told = default;
        told.Message(new Start(0, IsObserver: true, 5, duel.Table[0].LifePoints, duel.Table[1].LifePoints, 0, 0, 0, 0));
        foreach (var card in duel.AllCards)
            if (card.IsIn(CardLocation.Onfield | CardLocation.Grave | CardLocation.Hand)) told.Message(new Move(card.Code, default, card.Place, 0));
        foreach (var message in new MessageBatch(told.Written)) Add(message);
    }

    public void Add(ReadOnlySpan<byte> message)
    {
        if ((GameMessage)message[0] == GameMessage.UpdateData && (CardLocation)message[LocationAt] != CardLocation.MonsterZone) return;
        if ((GameMessage)message[0] == GameMessage.ChainSolved)
            for (var player = 0; player < 2 && resolved.TryDequeue(out var update); player++) Write(update);
        Write(message);
    }

    public List<string> Lines() => new DuelTeller(nameOf, players).Tell(messages.Written);

    private void Write(ReadOnlySpan<byte> message)
    {
        messages.Int(message.Length);
        messages.Bytes(message);
    }
}
