namespace Corvane3.Rules;

/// <summary>The one place where events are raised. They wait here until the chain asks which effects react to them.</summary>
internal sealed class EventQueue(EffectRegistry effects)
{
    private readonly Stack<RaisedEvent> free = new();
    private int moment;

    /// <summary>What happened since triggers were last looked for.</summary>
    public List<RaisedEvent> Fresh { get; private set; } = [];

    /// <summary>What players can respond to now.</summary>
    public List<RaisedEvent> Current { get; private set; } = [];

    public int LastMoment { get; private set; }

    /// <summary>What is raised from now on happens after what was raised before.</summary>
    public void NextMoment() => moment++;

    public void Raise(DuelEvent what, Card card, in Cause cause, int value = 0) => Add(what, card.Controller, value, cause)?.Cards.Add(card);

    public void Raise(DuelEvent what, CardGroup cards, in Cause cause, int value = 0)
    {
        if (cards.Count == 0 || Add(what, cards[0].Controller, value, cause) is not { } happening) return;
        foreach (var card in cards) happening.Cards.Add(card);
    }

    public void Raise(DuelEvent what, int player, in Cause cause, int value = 0) => Add(what, player, value, cause);

    /// <summary>What was fresh becomes current.</summary>
    public void Turn()
    {
        foreach (var old in Current) free.Push(old);
        Current.Clear();
        (Current, Fresh) = (Fresh, Current);
        LastMoment = moment;
    }

    private RaisedEvent? Add(DuelEvent what, int player, int value, in Cause cause)
    {
        if (!effects.Listens(what)) return null;
        if (!free.TryPop(out var happening)) happening = new RaisedEvent();
        happening.Set(what, player, value, cause, moment);
        Fresh.Add(happening);
        return happening;
    }
}
