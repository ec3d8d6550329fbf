using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>The first message of a duel record: who played, and under which generation of the rules.</summary>
public readonly record struct RecordedNames(RecordedSide Near, RecordedSide Far, int Generation) : IMessage<RecordedNames>
{
    private const int NameUnits = 50;

    /// <summary>That of records which do not tell theirs.</summary>
    private const int OldGeneration = 3;

    public static GameMessage Id => GameMessage.augur_name;

    public static RecordedNames Read(scoped ref MessageReader from) =>
        new(ReadSide(ref from), ReadSide(ref from), from.Left >= sizeof(int) ? from.Int() : OldGeneration);

    public void Write(ref MessageWriter to)
    {
        foreach (var name in (string[])[Near.Player, Near.Partner, Near.Shown, Far.Player, Far.Partner, Far.Shown]) to.FixedText(name, NameUnits);
        to.Int(Generation);
    }

    private static RecordedSide ReadSide(scoped ref MessageReader from) =>
        new(from.FixedText(NameUnits), from.FixedText(NameUnits), from.FixedText(NameUnits));
}
