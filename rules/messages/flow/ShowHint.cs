using System.Text;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A puzzle says something to the player, in UTF-8.</summary>
public readonly ref struct ShowHint(ReadOnlySpan<byte> text) : IMessage<ShowHint>
{
    public readonly ReadOnlySpan<byte> Text = text;

    public static GameMessage Id => GameMessage.ShowHint;

    /// <summary>Some engines end the text with a zero. No message has the number 0, so it cannot be the next one.</summary>
    public static ShowHint Read(scoped ref MessageReader from)
    {
        var text = from.Take(from.UnsignedShort());
        from.SkipZero();
        return new ShowHint(text);
    }

    public void Write(ref MessageWriter to)
    {
        to.Short(Text.Length);
        to.Bytes(Text);
    }

    public override string ToString() => Encoding.UTF8.GetString(Text);
}
