using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class ClientCard
{
    // The bits of a card's status that the AI cares for.
    private const int NegatedStatus = 1;
    private const int ProcedureStatus = 8;
    private const int CannotAttackStatus = int.MinValue;

    /// <summary>Updates the values that the record contains; the others stay as they are.</summary>
    public void Update(in CardQuery card, Duel duel)
    {
        if (card.Has(Query.Code)) SetId(card.Code);
        if (card.Has(Query.Position))
        {
            Controller = duel.GetLocalPlayer(card.Place.Controller);
            Location = card.Place.Location;
            Sequence = card.Place.Sequence;
            Position = card.Place.Position;
        }
        if (card.Has(Query.Alias)) Alias = card.Alias;
        if (card.Has(Query.Type)) Type = card.Type;
        if (card.Has(Query.Level)) Level = card.Level;
        if (card.Has(Query.Rank)) Rank = card.Rank;
        if (card.Has(Query.Attribute)) Attribute = card.Attribute;
        if (card.Has(Query.Race)) Race = card.Race;
        if (card.Has(Query.Attack)) Attack = card.Attack;
        if (card.Has(Query.Defence)) Defense = card.Defence;
        if (card.Has(Query.BaseAttack)) BaseAttack = card.BaseAttack;
        if (card.Has(Query.BaseDefence)) BaseDefense = card.BaseDefence;
        if (card.Has(Query.OverlayCard))
        {
            Overlays.Clear();
            Overlays.AddRange(card.Overlays);
        }
        if (card.Has(Query.Owner)) Owner = duel.GetLocalPlayer(card.Owner);
        if (card.Has(Query.Status))
        {
            Disabled = card.Status & NegatedStatus;
            ProcCompleted = card.Status & ProcedureStatus;
            CannotAttack = (card.Status & CannotAttackStatus) != 0;
        }
        if (card.Has(Query.LScale)) LScale = card.LScale;
        if (card.Has(Query.RScale)) RScale = card.RScale;
        if (card.Has(Query.Link)) (LinkCount, LinkMarker) = (card.LinkRating, card.LinkMarker);
    }
}
