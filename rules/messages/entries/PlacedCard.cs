using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>A card in a list, with its full place.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct PlacedCard(int Code, CardPlace Place);
