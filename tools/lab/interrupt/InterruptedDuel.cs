using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Plays a written duel to its end or, if something happens in between, to the next free choice after that.</summary>
internal sealed class InterruptedDuel : IDisposable
{
    private const int MaxPrompts = 1_000;

    private readonly WrittenCards cards;
    private readonly Interruption? interruption;
    private readonly ManagedDuel duel;
    private readonly ScriptedPlayer script;
    private readonly RandomPlayer substitute;
    private readonly EventAudit events;
    private readonly TableAudit table;
    private readonly Dictionary<Card, int> before = [];
    private bool isInterrupted, isAccepted;

    /// <summary>The card that an effect is asked about.</summary>
    private Card? tried;

    public InterruptedDuel(WrittenCards cards, ManagedEngine engine, DuelText text, Interruption? interruption)
    {
        (this.cards, this.interruption) = (cards, interruption);
        duel = (ManagedDuel)engine.CreateDuel(1);
        duel.Problem = problem => Fault ??= problem.Split('\n')[0];
        (events, table) = (new EventAudit(duel), new TableAudit(duel));
        At(DuelEvent.ChainSolving, () => Interrupt(OccasionOf(duel.Chain.Solving!), duel.Chain.Solving));
        duel.OnLink(DuelEvent.ChainSolved, (link, _) => End(link));
        foreach (var what in new[] { DuelEvent.AttackDeclared, DuelEvent.DamageStepBegins, DuelEvent.DamageCalculating })
            At(what, () => Interrupt(OccasionOf(what, duel.Attacker!, duel.AttackTarget)));
        text.Begin(duel, cards.NameOf, cards.CodeOf);
        Account = new DuelAccount(cards.NameOf, ["I", "they"]);
        Account.TellBoard(duel);
        script = new ScriptedPlayer(cards.NameOf, cards.CodeOf);
        foreach (var line in text.Steps)
            if (line.StartsWith('>')) script.Enqueue(line[1..]);
        substitute = new RandomPlayer(1, cards, [.. cards.Codes]);
    }

    public DuelAccount Account { get; }

    public List<Occasion> Occasions { get; } = [];

    /// <summary>What cannot be right in any duel.</summary>
    public string? Fault { get; private set; }

    /// <summary>False if the written lines did not fit, so that nothing can be said about the duel.</summary>
    public bool IsAsWritten { get; private set; } = true;

    public string NameOf(int card) => cards.NameOf(duel.AllCards[card].Code);

    public bool IsOnField(int card) => duel.AllCards[card].IsOnField;

    /// <summary>Where each card lies.</summary>
    public IEnumerable<string> Outcome() => duel.AllCards.Select(card => $"{cards.NameOf(card.Code)} in {card.Location} of player {card.Controller}");

    public void Play()
    {
        byte[] prompt = [];
        for (var prompts = 0; duel.Process() is not DuelStatus.Ended and var status;)
        {
            foreach (var message in new MessageBatch(duel.TakeMessages()))
            {
                Account.Add(message);
                events.Hear(message);
                if (((GameMessage)message[0]).IsPrompt()) prompt = message.ToArray();
            }
            if (status == DuelStatus.Running) continue;
            if (prompts++ == MaxPrompts) Fault ??= "the duel does not end";
            if ((GameMessage)prompt[0] is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd)
            {
                LookAtTable();
                if (script.IsEmpty || Fault is not null || (isInterrupted && interruption!.Deed != Deed.Nothing)) return;
            }
            Answer(prompt);
        }
    }

    public void Dispose() => duel.Dispose();

    private void At(DuelEvent what, Func<Step> act) =>
        duel.Effects.Add(new Effect { Kind = EffectKind.Watcher, Event = what, Range = 0, Operation = _ => act() });

    private Occasion OccasionOf(Activation link) => new()
    {
        Name = $"{cards.NameOf(link.Card.Code)} resolves",
        Card = link.Card.Number,
        Targets = [.. link.Targets.Cards.ToArray().Select(target => target.Number)],
        NeedsItsCard = link.NeedsItsCard,
    };

    private static Occasion OccasionOf(DuelEvent what, Card attacker, Card? target) =>
        new() { Name = what.ToString(), Card = attacker.Number, Targets = target is null ? [] : [target.Number] };

    private async Step Interrupt(Occasion occasion, Activation? link = null)
    {
        Occasions.Add(occasion);
        if (interruption?.Occasion == Occasions.Count - 1)
        {
            isInterrupted = true;
            var (card, old) = (duel.AllCards[interruption.Card], StateOf(duel.AllCards[interruption.Card]));
            var wasAccepted = interruption.Deed == Deed.Turn && link is not null && await Accepts(link, card);
            await interruption.Carry(duel, new Cause(MoveReason.Effect, 1 - (link?.Player ?? duel.TurnPlayer)));
            occasion.IsUnclear = interruption.Deed != Deed.Nothing && StateOf(card) == old;
            occasion.HasLostTurned = wasAccepted && !await Accepts(link!, card);
        }
        before.Clear();
        foreach (var card in duel.AllCards) before[card] = StateOf(card);
    }

    private void End(Activation link)
    {
        var occasion = Occasions[^1];
        occasion.IsUnclear |= duel.Chain.IsStopped(link);
        occasion.Touched = [.. before.Where(card => StateOf(card.Key) != card.Value).Select(card => card.Key.Number)];
    }

    /// <summary>Whether the effect could choose the card, if it were activated now.</summary>
    private async Step<bool> Accepts(Activation link, Card card)
    {
        using var trial = duel.Chain.Ask(link.Effect, link.Player, link.Event);
        trial.Activation.Label = link.Label;
        (tried, isAccepted) = (card, false);
        await duel.Chain.Run(link.Effect.Target, trial.Activation);
        tried = null;
        return isAccepted || trial.Activation.Targets.Cards.Contains(card);
    }

    private void Answer(byte[] prompt)
    {
        var kind = (GameMessage)prompt[0];
        if (tried is not null) isAccepted |= kind == GameMessage.SelectCard && Offers(prompt, tried);
        else
        {
            if (duel.Chain.Solving is not null && kind is GameMessage.SelectCard or GameMessage.SelectUnselect or GameMessage.SelectSum)
                Occasions[^1].HasChosen = true;
            try
            {
                duel.Answer(script.AnswerTo(prompt));
                return;
            }
            catch (NoAnswerException)
            {
                IsAsWritten = false;
            }
        }
        switch (kind)
        {
            case GameMessage.SelectChain: duel.Answer(Forced(prompt)); break;
            case GameMessage.SelectEffectYn: duel.Answer(0); break;
            case GameMessage.SelectYesNo: duel.Answer(1); break;
            default: duel.Answer(substitute.AnswerTo(prompt)); break;
        }
    }

    private static bool Offers(byte[] prompt, Card card)
    {
        var body = new MessageReader(prompt.AsSpan(1));
        foreach (var offered in SelectCard.Read(ref body).Cards)
            if (offered.Place == card.Place) return true;
        return false;
    }

    /// <summary>The first effect that has to be used, or -1.</summary>
    private static int Forced(byte[] prompt)
    {
        var body = new MessageReader(prompt.AsSpan(1));
        var effects = SelectChain.Read(ref body).Effects;
        for (var i = 0; i < effects.Length; i++)
            if (effects[i].IsForced) return i;
        return -1;
    }

    /// <summary>What happened to the card. Its values can change by themselves, and do not count.</summary>
    private static int StateOf(Card card)
    {
        var state = new HashCode();
        state.Add(card.Moves);
        state.Add(card.Controller);
        state.Add(card.Position);
        state.Add(card.IsOnField ? card.Sequence : 0);
        state.Add(card.Holder?.Number);
        state.Add(card.EquippedTo?.Number);
        state.Add(card.Equipment.Count);
        state.Add(card.Materials.Count);
        state.Add(card.Effects.Count(effect => effect.IsPassing));
        foreach (var counters in card.Counters) state.Add(counters);
        return state.ToHashCode();
    }

    /// <summary>Between chains, players and effects have learned the same, and nothing sticks to a card that has gone.</summary>
    private void LookAtTable()
    {
        Fault ??= table.FindFault(isIdle: true);
        if (events.FindFault() is { } missed) Fault ??= $"{missed.What} of {cards.NameOf(missed.Code)} is not what players were told";
        foreach (var card in duel.AllCards)
        {
            if (!card.IsOnField && HasSomething(card)) Fault ??= $"something sticks to it in {card.Location}: {cards.NameOf(card.Code)}";
            if (card.LastingTargets.Find(target => target.EquippedTo is not null && target.Printed.Is(CardType.Monster)) is { } equipment)
                Fault ??= $"{cards.NameOf(card.Code)} still holds what is equipment now: {cards.NameOf(equipment.Code)}";
        }
    }

    private static bool HasSomething(Card card) =>
        card.Counters.Count > 0 || card.Equipment.Count > 0 || card.LastingTargets.Count > 0 || card.Effects.Exists(effect => effect.WhileOnField == card);
}
