using System.Runtime.CompilerServices;
using Corvane3.Duel;

namespace LumoSystem.Timeline;

/// <summary>What a duel leaves for the timelines of its scenes to run. An action that is not set does nothing.</summary>
public sealed class HandOffs
{
    private static readonly ConditionalWeakTable<DuelSession, HandOffs> BySession = [];

    /// <summary>Run at the end of a timeline.</summary>
    public Action? endingAction { get; set; }

    /// <summary>Run at the event "StartCard".</summary>
    public Action? startCard { get; set; }

    /// <summary>Run at the event "Next".</summary>
    public Action? nextEventAction { get; set; }

    public static HandOffs Of(DuelSession session) => BySession.GetOrCreateValue(session);
}
