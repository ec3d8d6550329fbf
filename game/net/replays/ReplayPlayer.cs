namespace Corvane3.Net;

/// <summary>A player in a classic replay, with the deck in the order in which it was dealt to the engine.</summary>
public sealed record ReplayPlayer(string Name, IReadOnlyList<int> Main, IReadOnlyList<int> Extra);
