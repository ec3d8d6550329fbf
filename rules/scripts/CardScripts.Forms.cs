namespace Corvane3.Rules;

/// <content>Cards whose effects are known from an earlier copy. Their scripts run when they are first needed.</content>
internal sealed partial class CardScripts
{
    private readonly Dictionary<Card, Sleeper> sleeping = new(capacity: 128);

    /// <summary>What the running script does for a card that nobody knows yet.</summary>
    private CardForm? recorded;

    private Card? recordedCard;

    /// <summary>The card whose script runs only for the functions, its effects that still wait for them, and how many have got theirs.</summary>
    private (Card? Card, ScriptedEffect[] Effects, int Count) woken;

    /// <summary>The running script registers effects that the card has already, and only brings their functions.</summary>
    public bool IsWaking(Card? card) => card is not null && card == woken.Card;

    public ScriptedEffect NextWoken() =>
        woken.Count < woken.Effects.Length ? woken.Effects[woken.Count++] : throw new ScriptUsageException("it has more effects than before");

    public void Record(Card? card, EffectForm effect)
    {
        if (recorded is null) return;
        recorded.Effects.Add(effect);
        recorded.IsIncomplete |= card != recordedCard;
    }

    public void RecordProperSummon(Card card)
    {
        if (recorded is null) return;
        recorded.NeedsProperSummon = true;
        recorded.IsIncomplete |= card != recordedCard;
    }

    /// <summary>Runs the script of a card that has its effects already, so that these have their functions.</summary>
    public void Wake(Card card)
    {
        if (state is null) TakeState(); // it may have them ready
        if (!sleeping.Remove(card, out var sleeper)) return;
        var before = woken;
        woken = (card, sleeper.Effects, 0);
        var (code, script) = ScriptOf(card);
        if (script.Chunk is not null) Learn(code, card, script);
        else if (script.Problem is not null) Duel.Report(script.Problem);
        if (woken.Count < sleeper.Effects.Length) sleeping[card] = sleeper; // it ran out of time or memory
        woken = before;
    }

    /// <summary>
    /// False when the card's script has to run. A stranger's may have changed what it does, and then a replay has to go the same way, whatever was played
    /// before.
    /// </summary>
    private bool AddKnownEffects(Card card)
    {
        if (state is { HasStranger: true } || library.FormOf(card.Code) is not { } form || !form.Fits(card.Printed)) return false;
        var effects = new ScriptedEffect[form.Effects.Count];
        for (var i = 0; i < effects.Length; i++)
        {
            effects[i] = new ScriptedEffect(this, card, card.Owner);
            Duel.Effects.Add(Registration.Make(Duel, card, null, form.Effects[i], effects[i]));
        }
        if (form.NeedsProperSummon) card.Set(CardStatus.NeedsProperSummon);
        var sleeper = new Sleeper(form, effects);
        if (!TryGiveFunctions(card, sleeper)) sleeping.Add(card, sleeper);
        return true;
    }

    /// <summary>Gives a card what the state has kept for one like it: the functions, and the number under which these know it.</summary>
    private bool TryGiveFunctions(Card card, Sleeper sleeper)
    {
        if (state is null || !state.ReadyCards.TryGetValue(sleeper.Form, out var copies)) return false;
        foreach (var (number, tables) in copies)
        {
            if (cards[number] is not null) continue;
            Name(card, number);
            for (var i = 0; i < tables.Length; i++) sleeper.Effects[i].Table = tables[i];
            return true;
        }
        return false;
    }

    /// <summary>The same for all cards that have joined. No script may have seen them, since their numbers change.</summary>
    private void GiveKeptFunctions()
    {
        foreach (var (card, sleeper) in sleeping)
            if (TryGiveFunctions(card, sleeper)) sleeping.Remove(card);
    }

    /// <summary>Wakes every such card, for the state to keep its functions.</summary>
    private void WakeToKeep(CardForm form)
    {
        foreach (var (card, sleeper) in sleeping.Where(entry => entry.Value.Form == form).ToArray())
        {
            if (state!.ReadyCount == ScriptState.MaxReadyCards) return;
            Name(card, state.ReadyCount++);
            Wake(card);
            if (!sleeping.ContainsKey(card)) state.Add(form, new ReadyCard(card.ScriptNumber, [.. sleeper.Effects.Select(effect => effect.Table)]));
        }
    }

    /// <summary>
    /// Runs a card's script, and records what it registers if the script is known to do no more than that. A stranger's script in the same duel may have
    /// changed what it calls, and that must not last.
    /// </summary>
    private void LearnAndRecord(int code, Card card, in CompiledScript script)
    {
        if (!script.IsTrusted)
        {
            foreach (var earlier in sleeping.Keys.ToArray()) Wake(earlier); // as if nobody had known them: this script may change what theirs call
            Learn(code, card, script);
            return;
        }
        if (state is null) TakeState(); // it runs scripts of its own, which must not be recorded
        var form = new CardForm(card.Printed);
        (recorded, recordedCard) = (form, card);
        form.IsIncomplete |= !Learn(code, card, script);
        (recorded, recordedCard) = (null, null);
        if (!state!.HasStranger) library.Add(card.Code, form);
    }

    private readonly record struct Sleeper(CardForm Form, ScriptedEffect[] Effects);
}
