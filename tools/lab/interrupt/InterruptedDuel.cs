using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>
/// Plays a written duel to its end or, if something happens in between, to the next free choice after that. Then nobody does anything for some turns, so
/// that whatever was promised for later comes.
/// </summary>
internal sealed partial class InterruptedDuel : IDisposable
{
    private const int MaxPrompts = 1_000, TurnsAfter = 2;

    private readonly WrittenCards cards;
    private readonly Interruption? interruption;
    private readonly ManagedDuel duel;
    private readonly ScriptedPlayer script;
    private readonly RandomPlayer substitute;
    private readonly EventAudit events;
    private readonly TableAudit table;
    private bool isAccepted;

    /// <summary>0 until all is said.</summary>
    private int lastTurn;

    /// <summary>The card that an effect is asked about.</summary>
    private Card? tried;

    public InterruptedDuel(WrittenCards cards, ManagedEngine engine, DuelText text, Interruption? interruption)
    {
        (this.cards, this.interruption) = (cards, interruption);
        duel = (ManagedDuel)engine.CreateDuel(1);
        duel.Problem = problem => Fault ??= problem.Split('\n')[0];
        (events, table) = (new EventAudit(duel), new TableAudit(duel));
        WatchLinks();
        WatchBattles();
        WatchPhases();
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

    /// <summary>How much still waits for a phase in the end; null if somebody has won before.</summary>
    public int? Promises { get; private set; }

    public string NameOf(int card) => cards.NameOf(duel.AllCards[card].Code);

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
            var isFree = (GameMessage)prompt[0] is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd;
            if (isFree) LookAtTable();
            if (isFree && lastTurn == 0 && (script.IsEmpty || IsInterrupted)) lastTurn = duel.Turn + TurnsAfter;
            if (isFree && duel.Turn == lastTurn) LookAtPromises();
            if (Fault is not null || Promises is not null) return;
            if (isFree && lastTurn > 0) duel.Answer(new CommandAnswer(IdleCommand.EndTurn).Value);
            else Answer(prompt);
        }
    }

    public void Dispose() => duel.Dispose();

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
                IsAsWritten &= lastTurn > 0;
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

    /// <summary>All that was done for a while is over by now.</summary>
    private void LookAtPromises()
    {
        foreach (var card in duel.AllCards)
            if (card is { IsOnField: true, Lender: not null }) Fault ??= $"{cards.NameOf(card.Code)} is never given back";
        Promises = duel.Effects.WatchersOf(DuelEvent.PhaseBegins)!.Count(effect => effect.Card is null);
    }

    private static bool HasSomething(Card card) =>
        card.Counters.Count > 0 || card.Equipment.Count > 0 || card.LastingTargets.Count > 0 || card.Effects.Exists(effect => effect.WhileOnField == card);
}
