using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Moves, summons, draws and revealed cards.</content>
public sealed partial class LogMessage
{
    private static readonly (MoveReason Reason, string Text)[] SummonTexts =
    [
        (MoveReason.Ritual, "Ritual Summon"), (MoveReason.Fusion, "Fusion Summon"), (MoveReason.Synchro, "Synchro Summon"),
        (MoveReason.Xyz, "Xyz Summon"), (MoveReason.Link, "Link Summon"), (MoveReason.Pendulum, "Pendulum Summon"),
    ];

    /// <summary>The card of the last move, until an entry has shown where it came from.</summary>
    private GameCard? lastMoveCard;

    protected override Task GameMessage_Move(Move message)
    {
        var (from, to, reason) = (Setup.ToGps(message.From), Setup.ToGps(message.To), (MoveReason)message.Reason);
        if (CardAt(message.From) is not { } card) return from.IsNowhere ? Done : DebugNoCard();
        lastMoveCard = card;
        var record = message.Code > 0 ? CardsManager.Get(message.Code) : card.data;
        if (IsToldLater(from, to, reason, record) || IsRoutine(from, to, reason, record)) return Done;
        lastMoveCard = null;
        var isCost = reason.HasFlag(MoveReason.Cost);
        if (isCost) Add(new LogEntry.Note(Loc.Text("Cost")) { Boxed = true });
        var text = Loc.Text(GetMoveReasonText(from, to, reason));
        var (start, end) = to.IsNowhere ? ((GPS?)null, from) : (from, to); // a token that vanishes is shown where it was
        return Add(new LogEntry.SingleCard(text, message.Code > 0 ? message.Code : record.Id, start, end) { Boxed = isCost });
    }

    protected override Task GameMessage_Set(Set message) => Find(message.Place) is { } card ? AddCard("Set@ui", card.data.Id, card.cacheP, card.p) : Done;

    protected override Task GameMessage_PosChange(PosChange message)
    {
        var place = Setup.ToGps(message.Place) with { position = message.Position };
        var isInSpellZone = place.InLocation(CardLocation.SpellZone);
        var code = message.Code != 0 ? message.Code : CardAt(message.Place)?.data.Id ?? 0;
        if (!isInSpellZone || place.IsFaceDown) return AddCard(isInSpellZone ? "Set@ui" : "Position changed", code, null, place);
        turnedUp = new LogEntry.SingleCard(Loc.Text("Position changed"), code, null, place);
        return Done;
    }

    protected override Task GameMessage_Swap(Swap message)
    {
        var (first, second) = (Setup.ToGps(message.First), Setup.ToGps(message.Second));
        var text = first.controller == second.controller ? "Moved" : "Control switched";
        AddCard(text, message.FirstCode, first, second with { position = first.position });
        return AddCard(text, message.SecondCode, second, first with { position = second.position });
    }

    protected override Task GameMessage_Summoning(Summoning message) => Find(message.Place) is { } card ? AddSummon("Normal Summon", message.Code, card) : Done;

    protected override Task GameMessage_FlipSummoning(FlipSummoning message) =>
        AddCard("Flip Summon", message.Code, null, Setup.ToGps(message.Place) with { position = CardPosition.FaceUpAttack });

    /// <summary>Logs a special summon. Its kind comes from the card's own move, so a token does not inherit the kind of the summon before it.</summary>
    protected override Task GameMessage_SpSummoning(SpSummoning message)
    {
        if (Find(message.Place) is not { } card) return Done;
        var kind = Array.Find(SummonTexts, kind => card.p.IsReason(kind.Reason)).Text;
        return AddSummon(kind ?? (State.inPendulumSummon ? "Pendulum Summon" : "Special Summon"), message.Code, card);
    }

    protected override Task GameMessage_UpdateData(UpdateData message) =>
        State.inPendulumSummon ? Add(new LogEntry.Note(Loc.Text("Pendulum Summon ended"))) : Done;

    protected override Task GameMessage_Draw(Draw message)
    {
        var hand = new GPS(Setup.LocalPlayer(message.Player), CardLocation.Hand, 0);
        var codes = Array.ConvertAll(message.Cards.ToArray(), code => code & ~Draw.Shown);
        var text = Loc.Text("Draw@ui");
        if (State.turns == 0 && codes.Length > 1) return Add(new LogEntry.OpeningDraw(text, codes, hand));
        if (codes.All(code => code == 0)) return Add(new LogEntry.SingleCard($"{text} x {codes.Length}", 0, null, hand));
        foreach (var code in codes) Add(new LogEntry.SingleCard(text, code, null, hand));
        return Done;
    }

    protected override Task GameMessage_ConfirmDecktop(ConfirmDecktop message)
    {
        foreach (var card in message.Cards) AddCard("Deck revealed", card.Code, null, Setup.ToGps(card.Place));
        return Done;
    }

    protected override Task GameMessage_ConfirmCards(ConfirmCards message)
    {
        foreach (var card in message.Cards)
        {
            var place = Setup.ToGps(card.Place);
            AddCard(place.InLocation(CardLocation.Hand) ? "Hand revealed" : place.IsOnField ? "Set card revealed" : "Revealed", card.Code, null, place);
        }
        return Done;
    }

    /// <summary>True if a summon, set or activation message follows, which makes the entry.</summary>
    private static bool IsToldLater(GPS from, GPS to, MoveReason reason, Card record)
    {
        if (!to.IsOnField) return false;
        var isFromHand = from.InLocation(CardLocation.Hand);
        if (to.IsFaceDown) return !from.IsOnField;
        if (to.InLocation(CardLocation.MonsterZone))
            return isFromHand || (reason.HasFlag(MoveReason.SpSummon) && from.location != CardLocation.MonsterZone);
        return isFromHand && (!record.HasType(CardType.Monster) || (record.HasType(CardType.Pendulum) && to.InPendulumSequence()));
    }

    /// <summary>True if a spent spell or trap leaves, material follows its host, or the deck is put in order.</summary>
    private static bool IsRoutine(GPS from, GPS to, MoveReason reason, Card record) =>
        (from.InLocation(CardLocation.SpellZone) && to.location != from.location && reason.HasFlag(MoveReason.Rule) && !record.HasType(CardType.Monster))
        || (from.IsOverlay && to.IsOverlay)
        || (from.location == CardLocation.Deck && to.location == CardLocation.Deck);

    private static string GetMoveReasonText(GPS from, GPS to, MoveReason reason) => (from.location, to.location) switch
    {
        _ when reason.HasFlag(MoveReason.Destroy) => "Destroyed",
        _ when reason.HasFlag(MoveReason.Release) => "Tributed",
        _ when reason.HasFlag(MoveReason.Battle) => "Destroyed in battle",
        _ when reason.HasFlag(MoveReason.Flip) => "Flip",
        _ when from.IsOnField && to.IsOnField && from.controller != to.controller => "Control switched",
        (CardLocation.Grave or CardLocation.Removed, CardLocation.Hand) => "Recovered",
        (CardLocation.Deck or CardLocation.Extra, CardLocation.Hand) => "Added",
        (CardLocation.SpellZone, CardLocation.SpellZone) or (CardLocation.MonsterZone, CardLocation.MonsterZone) => "Moved",
        (not CardLocation.Hand, CardLocation.SpellZone) => "Placed",
        (_, CardLocation.Hand or CardLocation.MonsterZone) => "Returned",
        _ => "Sent",
    };

    private Task AddSummon(string text, int code, GameCard card)
    {
        lastMoveCard = null;
        return AddCard(text, code, card.cacheP.IsNowhere || card.cacheP.IsSamePlace(card.p) ? null : card.cacheP, card.p);
    }
}
