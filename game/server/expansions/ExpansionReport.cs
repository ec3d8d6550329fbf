namespace Corvane3.Server;

/// <summary>What a file in the expansion folder brings.</summary>
/// <param name="File">Its name, such as "mine.zpk".</param>
/// <param name="Cards">How many cards its databases hold; null for a banlist.</param>
/// <param name="Problems">What is wrong with it, as its author reads it.</param>
public sealed record ExpansionReport(string File, int? Cards, IReadOnlyList<string> Problems);
