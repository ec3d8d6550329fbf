using Corvane3.Engine.Drawing;

namespace Corvane3.Duel;

/// <summary>One entry of the duel log. It holds values only, since its row may be built long after the cards have moved on.</summary>
public abstract record LogEntry(string Text)
{
    /// <summary>A detail of the entry above it.</summary>
    public bool Indented { get; init; }

    /// <summary>Part of a cost.</summary>
    public bool Boxed { get; init; }

    /// <summary>A line of text, with the picture of a card if <paramref name="Code"/> is not 0.</summary>
    public sealed record Note(string Text, int Code = 0) : LogEntry(Text);

    public sealed record Turn(string Text, int Side, int Life0, int Life1, Avatar Near, Avatar Far) : LogEntry(Text);

    public sealed record Phase(string Text) : LogEntry(Text);

    /// <summary>What happened to one card. Code 0 is a hidden card.</summary>
    public sealed record SingleCard(string Text, int Code, GPS? From, GPS To) : LogEntry(Text);

    public sealed record OpeningDraw(string Text, IReadOnlyList<int> Codes, GPS To) : LogEntry(Text);

    public sealed record LifeChange(string Text, int Side, int Change, int Total, Avatar Player) : LogEntry(Text);

    /// <summary>A chain link, or with link 0 the end of the chain.</summary>
    public sealed record Chain(string Text, int Link = 0, int Code = 0, GPS Place = default) : LogEntry(Text);

    /// <summary><paramref name="Target"/> is null in a direct attack.</summary>
    public sealed record Attack(string Text, int Code, GPS From, int TargetCode, GPS? Target, Avatar Defender) : LogEntry(Text);

    public sealed record Counter(string Text, int Code, GPS Place, int Kind, int Before, int After) : LogEntry(Text);

    /// <summary>A duelist's picture at the time of the entry.</summary>
    public readonly record struct Avatar(Sprite? Face, Material? Frame);
}
