namespace Kestrel.Bot;

/// <summary>A card that the character does not activate.</summary>
internal sealed class UnwantedByCharacter : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Rules.responses.ChainPolicyOf(move.Card.Id) == ChainPolicy.Never ? "policy never" : null;
}
