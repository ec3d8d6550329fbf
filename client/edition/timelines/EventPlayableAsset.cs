/*
 * Play gives each playing its own Player. On its first start the Player invokes the hand-off that
 * its label matches, raises the label on the director, and then sets a wait for each "WinStart"
 * entry. The `played` flag lives in the Player, so a second start of the same Player does nothing.
 */
using Corvane3;
using Corvane3.Duel;
using Corvane3.Engine.Motion;
using Corvane3.Loop;

namespace LumoSystem.Timeline;

/// <summary>Calls back into the duel by label, once in a playing. The label is also raised on the director, for summon scenes.</summary>
public sealed class EventPlayableAsset : TimelineClip
{
    public string label { get; set; } = "";

    public List<EventInfo> eventList { get; set; } = [];

    private static HandOffs HandOffs => Program.instance.kelcore.Session.HandOffs;

    protected override ClipPlayer Play(Director director, TimelineTrack track) => new Player(director, this);

    private sealed class Player(Director director, EventPlayableAsset asset) : ClipPlayer
    {
        private bool played;

        protected override void OnStart()
        {
            if (played) return;
            played = true;
            if (asset.label == "StartCard") HandOffs.startCard?.Invoke();
            if (asset.label == "Next") HandOffs.nextEventAction?.Invoke();
            director.Happened.Raise(asset.label);
            // The callback looks up endingAction when the wait completes, so an action assigned in
            // the meantime is the one called.
            foreach (var win in asset.eventList.Where(info => info.label == "WinStart"))
                Tween.Wait(win.time).For(director).OnComplete(() => HandOffs.endingAction?.Invoke());
        }
    }
}
