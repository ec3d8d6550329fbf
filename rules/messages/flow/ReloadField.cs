using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Sends the whole field at once to viewers who join a running duel. It is the last message of its batch.</summary>
public readonly record struct ReloadField(int Generation, FieldSide Player0, FieldSide Player1) : IMessage<ReloadField>
{
    public static GameMessage Id => GameMessage.ReloadField;

    /// <summary>What follows the second side tells of the chain; nobody needs it.</summary>
    public static ReloadField Read(scoped ref MessageReader from)
    {
        var field = new ReloadField(RuleByte.Read(ref from), FieldSide.Read(ref from), FieldSide.Read(ref from));
        from.Rest();
        return field;
    }

    public void Write(ref MessageWriter to)
    {
        RuleByte.Write(ref to, Generation);
        Player0.Write(ref to);
        Player1.Write(ref to);
    }
}
