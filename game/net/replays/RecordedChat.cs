using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>A chat line in a duel record. Speakers 0 to 3 are seats, 7 is an observer, all others are the system.</summary>
public readonly record struct RecordedChat(int Speaker, string Text) : IMessage<RecordedChat>
{
    public static GameMessage Id => GameMessage.augur_chat;

    public static RecordedChat Read(scoped ref MessageReader from) => new(from.Int(), from.Text());

    public void Write(ref MessageWriter to)
    {
        to.Int(Speaker);
        to.Text(Text);
    }
}
