using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>Lights the rim of the mat whose player is expected to act. A burst of changes never cuts a transition short.</summary>
public sealed class PlayableGuide : Component
{
    public const string LABEL_TRIGGER_CHANGE = "Change", LABEL_TRIGGER_NOTICE = "Notice", LABEL_TRIGGER_OUT = "Out", LABEL_TRIGGER_END = "End";

    private const double TransitionTime = 1, NoticeTime = 10;

    private Marker[] markers = [];

    [Contract] public bool loaded => markers.Length > 0;

    public void Load(Node near, Node far) => markers = [new(near.GetOrAdd<Animator>()), new(far.GetOrAdd<Animator>())];

    public void Set(bool me)
    {
        for (var side = 0; side < markers.Length; side++) markers[side].Want(side == 0 == me);
    }

    public void End()
    {
        foreach (var marker in markers) marker.End();
    }

    protected override void OnFrame()
    {
        foreach (var marker in markers) marker.Step(Frame.Clock.DeltaOn(TimeKind.Real));
    }

    private sealed class Marker(Animator animator)
    {
        private bool isWanted, isShown;
        private double transitionLeft, shownFor;

        public void Want(bool show)
        {
            isWanted = show;
            Step(0);
        }

        public void End()
        {
            isWanted = isShown = false;
            animator.SetTrigger(LABEL_TRIGGER_END);
        }

        public void Step(double seconds)
        {
            transitionLeft -= seconds;
            shownFor = isWanted ? shownFor + seconds : 0;
            if (transitionLeft > 0) return;
            if (isShown != isWanted)
            {
                (isShown, transitionLeft) = (isWanted, TransitionTime);
                animator.SetTrigger(isShown ? LABEL_TRIGGER_CHANGE : LABEL_TRIGGER_OUT);
            }
            else if (shownFor > NoticeTime)
            {
                shownFor = 0;
                animator.SetTrigger(LABEL_TRIGGER_NOTICE);
            }
        }
    }
}
