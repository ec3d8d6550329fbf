namespace Corvane3.Rules;

/// <summary>Lets audits look on while links resolve. They have to come before the duel begins.</summary>
internal static class LinkWatch
{
    /// <summary>Calls back whenever this happens while a link resolves.</summary>
    public static void OnLink(this ManagedDuel duel, DuelEvent what, Action<Activation, RaisedEvent> look) => duel.Effects.Add(new Effect
    {
        Kind = EffectKind.Watcher,
        Event = what,
        Range = 0,
        Operation = use =>
        {
            if (duel.Chain.Solving is { } link) look(link, use.Event!);
            return default;
        },
    });
}
