namespace Corvane3.Rules;

/// <summary>How an effect comes to apply.</summary>
internal enum EffectKind
{
    /// <summary>Playing the spell or trap card itself.</summary>
    Activation,

    /// <summary>Used by the turn player in a main phase while nothing else goes on.</summary>
    Ignition,

    /// <summary>Goes on a chain of its own accord after its event.</summary>
    Trigger,

    /// <summary>Used by either player whenever there is a chance to respond.</summary>
    Quick,

    /// <summary>Changes cards or players for as long as it applies. It is never activated.</summary>
    Continuous,

    /// <summary>Does something at once after its event, without being activated.</summary>
    Watcher,

    /// <summary>A way to special summon its card that starts no chain.</summary>
    SummonProcedure,
}
