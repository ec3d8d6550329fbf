/*
 * Runs the hand-off actions of the current duel session when an event clip starts. The clip's
 * label picks the start-card or next action and is raised on the director in any case, while each
 * "WinStart" entry of the list waits its own time and then runs the ending action.
 */
using Corvane3;
using Corvane3.Engine.Motion;
using Corvane3.Loop;

namespace LumoSystem.Timeline;

/// <summary>Calls back into the duel by label, once in a playing. The label is also raised on the director, for summon scenes.</summary>
public sealed class EventPlayableAsset : TimelineClip
{
    public string label { get; set; } = "";

    public List<EventInfo> eventList { get; set; } = [];

    private static HandOffs Actions => HandOffs.Of(Program.instance.kelcore.Session);

    protected override ClipPlayer Play(Director director, TimelineTrack track) => new Player(director, this);

    private sealed class Player(Director director, EventPlayableAsset asset) : ClipPlayer
    {
        private bool played;

        protected override void OnStart()
        {
            // The flag is not set back, so a later start of the same player does nothing.
            if (played) return;
            played = true;
            if (asset.label == "StartCard") Actions.startCard?.Invoke();
            if (asset.label == "Next") Actions.nextEventAction?.Invoke();
            director.Happened.Raise(asset.label);
            // The ending action is looked up when the wait is over, so one that is set in the
            // meantime still runs.
            foreach (var win in asset.eventList.Where(info => info.label == "WinStart"))
                Tween.Wait(win.time).For(director).OnComplete(() => Actions.endingAction?.Invoke());
        }
    }
}
