namespace Corvane3.Tools.Lab;

/// <param name="Player">The player who did it, as the rules number them.</param>
internal sealed record FoundFolly(string Kind, int Player, int Turn, string What);
