using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Fresh records of cards. Applying one twice does no harm.</content>
public sealed partial class DuelState
{
    private const int DisabledStatus = 0x1;
    private const int ProperlySummonedStatus = 0x8;
    private const int CannotAttackStatus = int.MinValue;

    private void Update(UpdateData update)
    {
        inPendulumSummon = false;
        var records = new MessageReader(update.Records);
        while (CardQuery.TryRead(ref records, out var query)) Update(null, query);
    }

    private void Update(UpdateCard update)
    {
        var record = new MessageReader(update.Record);
        if (CardQuery.TryRead(ref record, out var query)) Update(Cards.GCS_Get(Setup.ToGps(update.Place)), query);
    }

    private void Update(GameCard? card, in CardQuery query)
    {
        if (query.Has(Query.Position))
        {
            var place = Setup.ToGps(query.Place);
            card = Cards.GCS_Get(place);
            card?.p = place with { reason = card.p.reason };
        }
        if (card is null || query.Fields == 0) return;
        if (query.Has(Query.Status))
        {
            (card.Disabled, card.SemiNomiSummoned) = ((query.Status & DisabledStatus) != 0, (query.Status & ProperlySummonedStatus) != 0);
            card.CannotAttack = (query.Status & CannotAttackStatus) != 0;
        }
        if (query.Has(Query.EquipCard)) AddTarget(card, query.EquipTarget);
        foreach (var target in query.Targets) AddTarget(card, target);
        if (!query.Overlays.IsEmpty) SetCodes(card.overlays, query.Overlays);
        var isNewCode = query.Has(Query.Code) && query.Code > 0 && query.Code != card.data.Id;
        card.SetData(WithValues(isNewCode ? GameCard.Printed(query.Code) : card.CopyData(), query));
        if (query.Has(Query.Status)) NoteSummon(card);
    }

    private void AddTarget(GameCard card, CardPlace place)
    {
        if (Cards.GCS_Get(Setup.ToGps(place)) is { } target) card.AddTarget(target);
    }

    private static Card WithValues(Card record, in CardQuery query)
    {
        if (query.Has(Query.Alias)) record.Alias = query.Alias;
        if (query.Has(Query.Type)) record.Type = (int)query.Type;
        if (query.Has(Query.Level | Query.Rank | Query.Link)) record.Level = Math.Max(Math.Max(query.Level, query.Rank), query.LinkRating);
        if (query.Has(Query.Attribute)) record.Attribute = (int)query.Attribute;
        if (query.Has(Query.Race)) record.Race = (int)query.Race;
        if (query.Has(Query.Attack)) record.Attack = query.Attack;
        if (query.Has(Query.Defence)) record.Defense = query.Defence;
        if (query.Has(Query.BaseAttack)) record.rAttack = query.BaseAttack;
        if (query.Has(Query.BaseDefence)) record.rDefense = query.BaseDefence;
        if (query.Has(Query.Reason)) record.Reason = query.Reason;
        if (query.Has(Query.ReasonCard)) record.ReasonCard = query.ReasonCard;
        if (query.Has(Query.LScale)) record.LScale = query.LScale;
        if (query.Has(Query.RScale)) record.RScale = query.RScale;
        if (query.Has(Query.Link)) record.LinkMarker = (int)query.LinkMarker;
        return record;
    }
}
