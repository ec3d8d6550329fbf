using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>The one place where events are raised. They wait here until the chain asks which effects react to them.</summary>
internal sealed class EventQueue(EffectRegistry effects)
{
    private readonly Stack<RaisedEvent> free = new();
    private RaisedEvent? phase;
    private int witnesses;

    /// <summary>What happened since triggers were last looked for.</summary>
    public List<RaisedEvent> Fresh { get; } = [];

    /// <summary>What players can respond to now.</summary>
    public List<RaisedEvent> Current { get; } = [];

    public int Moment { get; private set; }

    public int LastMoment { get; private set; }

    /// <summary>What happens now only follows by itself from what happened before, and belongs to its moment.</summary>
    public bool IsAftermath { get; set; }

    /// <summary>The number of cards that have come to their places.</summary>
    public int Arrivals { get; private set; }

    /// <summary>Begins a new moment: events raised from now on happen after those before.</summary>
    public void NextMoment()
    {
        if (!IsAftermath) Moment++;
        Settle();
    }

    /// <summary>Takes back the moment that was begun for something that did nothing.</summary>
    public void DropMoment() => Moment--;

    /// <summary>Lets every card that has come to its place by now see the events from now on. Returns what <see cref="Raise"/> takes for that.</summary>
    public int Settle() => witnesses = Arrivals;

    /// <summary>Counts a card that comes to its place, and returns its number there.</summary>
    public int NextArrival() => ++Arrivals;

    /// <param name="witnesses">Only cards that came before this one see it; without it, those that were there when the moment began.</param>
    public void Raise(DuelEvent what, Card card, in Cause cause, int value = 0, int? witnesses = null) =>
        Add(what, card.Controller, value, cause, witnesses)?.Add(card);

    public void Raise(DuelEvent what, CardGroup cards, in Cause cause)
    {
        if (cards.Count == 0 || Add(what, cards[0].Controller, 0, cause) is not { } happening) return;
        foreach (var card in cards) happening.Add(card);
    }

    public void Raise(DuelEvent what, int player, in Cause cause, int value = 0) => Add(what, player, value, cause);

    /// <summary>Effects can react to a phase until <see cref="EndPhase"/>, also to what makes them possible only later in it.</summary>
    public void BeginPhase(int player, DuelPhase begun)
    {
        EndPhase();
        NextMoment();
        phase = Add(DuelEvent.PhaseBegins, player, (int)begun, Cause.Rule(player));
    }

    public void EndPhase()
    {
        var ended = phase;
        phase = null;
        if (ended is not null && Current.Remove(ended)) free.Push(ended);
    }

    /// <summary>Makes the fresh events the current ones.</summary>
    public void Turn()
    {
        Pass();
        Current.AddRange(Fresh);
        Fresh.Clear();
        LastMoment = Moment;
        Settle();
    }

    /// <summary>The chance to respond to the current events is over, except to the phase.</summary>
    public void Pass()
    {
        for (var i = Current.Count - 1; i >= 0; i--)
        {
            if (Current[i] == phase) continue;
            free.Push(Current[i]);
            Current.RemoveAt(i);
        }
    }

    private RaisedEvent? Add(DuelEvent what, int player, int value, in Cause cause, int? seenBy = null)
    {
        if (!effects.Listens(what)) return null;
        if (!free.TryPop(out var happening)) happening = new RaisedEvent();
        happening.Set(what, player, value, cause, Moment, seenBy ?? witnesses);
        Fresh.Add(happening);
        return happening;
    }
}
