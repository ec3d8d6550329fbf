using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Writes the duel log. It sees each message before the state does, and never waits.</summary>
/// <param name="write">Takes each entry.</param>
/// <param name="avatarOf">The picture of a side's duelist as it is shown now.</param>
public sealed partial class LogMessage(DuelSession session, Action<LogEntry> write, Func<int, LogEntry.Avatar> avatarOf) : MessageProcessor(session)
{
    private static readonly Dictionary<DuelPhase, string> PhaseTitles = new()
    {
        [DuelPhase.Draw] = "Draw Phase",
        [DuelPhase.Standby] = "Standby Phase",
        [DuelPhase.Main1] = "Main Phase 1",
        [DuelPhase.BattleStart] = "Battle Phase",
        [DuelPhase.Main2] = "Main Phase 2",
        [DuelPhase.End] = "End Phase",
    };

    /// <summary>A card was turned face-up in a spell zone. If its activation comes next, that is what the log tells, and it may come a little later.</summary>
    private LogEntry? turnedUp;

    public override Task Process(Package package)
    {
        if (turnedUp is { } entry && package.Id is not (GameMessage.UpdateData or GameMessage.UpdateCard))
        {
            turnedUp = null;
            if (package.Id != GameMessage.Chaining) Add(entry);
        }
        return base.Process(package);
    }

    protected override Task GameMessage_Start(Start message) => ResetState();

    protected override Task GameMessage_ReloadField(ReloadField message) => ResetState();

    protected override Task GameMessage_NewTurn(NewTurn message) => Add(new LogEntry.Turn(
        Loc.Text("Turn [?]", $"{State.turns + 1}"), Setup.LocalPlayer(message.Player), State.life0, State.life1, avatarOf(0), avatarOf(1)));

    protected override Task GameMessage_NewPhase(NewPhase message) =>
        PhaseTitles.TryGetValue(message.Phase, out var title) ? Add(new LogEntry.Phase(Loc.Text(title))) : Done;

    protected override Task GameMessage_Hint(Hint message)
    {
        var data = message.Data;
        var text = message.Type switch
        {
            HintKind.Card => Loc.Text("Effect applied: [?]", CardsManager.Get(data).Name ?? ""),
            HintKind.Code => Loc.Text("Card declared: [?]", CardsManager.Get(data).Name ?? ""),
            _ => HintTexts.Describe(message, Session),
        };
        return text is null ? Done : Add(new LogEntry.Note(text, message.Type is HintKind.Card or HintKind.Code ? data : 0));
    }

    protected override Task GameMessage_Damage(Damage message) => AddLifeChange("Damage", message.Player, -message.Amount);

    protected override Task GameMessage_Recover(Recover message) => AddLifeChange("Gain LP", message.Player, message.Amount);

    protected override Task GameMessage_PayLpCost(PayLpCost message) => AddLifeChange("Cost", message.Player, -message.Amount, indented: true);

    protected override Task GameMessage_LpUpdate(LpUpdate message) =>
        AddLifeChange("LP changed", message.Player, message.Total - State.Sides[Setup.LocalPlayer(message.Player)].Life);

    protected override Task GameMessage_AddCounter(AddCounter message) => AddCounterChange(message.Card, message.Type, message.Count);

    protected override Task GameMessage_RemoveCounter(RemoveCounter message) => AddCounterChange(message.Card, message.Type, -message.Count);

    protected override Task GameMessage_Attack(Attack message)
    {
        if (Find(message.Attacker) is not { } attacker) return Done;
        var target = CardAt(message.Target);
        return Add(new LogEntry.Attack(
            Loc.Text("Attack"), attacker.data.Id, attacker.p, target?.data.Id ?? 0, target?.p, avatarOf(1 - attacker.p.controller)));
    }

    protected override Task GameMessage_AttackDisabled() =>
        State.attackingCard is { } card ? AddCard("Attack negated", card.GetValidData().Id, null, card.p) : DebugNoCard();

    private Task AddLifeChange(string reason, int player, int change, bool indented = false)
    {
        var side = Setup.LocalPlayer(player);
        return Add(new LogEntry.LifeChange(Loc.Text(reason), side, change, State.Sides[side].Life + change, avatarOf(side)) { Indented = indented });
    }

    private Task AddCounterChange(CardPlace place, int kind, int change)
    {
        if (Find(place) is not { } card) return Done;
        var before = card.GetCounterCount(kind);
        return Add(new LogEntry.Counter(StringHelper.GetCounterName(kind), card.data.Id, card.p, kind, before, Math.Max(0, before + change)));
    }

    private Task AddCard(string reason, int code, GPS? from, GPS to) => Add(new LogEntry.SingleCard(Loc.Text(reason), code, from, to));

    /// <summary>Adds an entry to the log. What a resolving effect does is indented under it.</summary>
    private Task Add(LogEntry entry)
    {
        write(chainSolvingIndex > 0 && entry is not LogEntry.Chain ? entry with { Indented = true } : entry);
        return Done;
    }

    private GameCard? Find(CardPlace place)
    {
        var card = CardAt(place);
        if (card is null) DebugNoCard();
        return card;
    }

    /// <summary>Logs that a card was not found. Only a warning, since the state reports the same message as an error.</summary>
    private Task DebugNoCard()
    {
        Log.Warn($"[Duel Log]: Not found card for {Session.currentMessage}.");
        return Done;
    }
}
