using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>A card that lies somewhere in a scene. Player 0 is the AI.</summary>
internal sealed record SceneCard(int Code, int Player, CardLocation Location, int Sequence, CardPosition Position)
{
    public bool IsNegated { get; init; }

    public CardPlace Place => new(Player, Location, Sequence, Position);

    public bool IsHiddenFromAI => Player == 1 && (Location == CardLocation.Hand || (Position & CardPosition.FaceDown) != 0);
}
