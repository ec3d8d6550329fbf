using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Showing and hiding. Transitions are numbered, so that the completion of a superseded one is ignored.</summary>
public abstract partial class Servant
{
    private const float DuelTransitionTime = 0.4f;
    private int transition;

    /// <summary>Shows the screen; the argument is the depth of the previous screen.</summary>
    public virtual void Show(int preDepth)
    {
        if (showing) return;
        showing = true;
        earlySteps.Clear();
        ShowView(preDepth);
    }

    /// <summary>Hides the screen; the argument is the depth of the next screen.</summary>
    public virtual void Hide(int nextDepth)
    {
        if (!showing) return;
        showing = false;
        if (!hasPendingShow && servantUI.Alive())
        {
            ApplyHideArrangement(nextDepth);
            return;
        }
        hasPendingShow = inTransition = false;
    }

    public virtual void ApplyShowArrangement(int preDepth)
    {
        inTransition = true;
        Game.ui_.Raise(Node);
        if (preDepth == DuelDepth && Game.currentServant == this)
        {
            servantUI!.ShowEvent();
            After(DuelTransitionTime, AppearAtOnce);
            return;
        }
        servantUI!.Node.Active = true;
        servantUI.Show(cover: Depth < preDepth);
        ShowSurroundings(TransitionTime);
        After(TransitionTime, AfterShowingEvent);
    }

    public virtual void ApplyHideArrangement(int nextDepth)
    {
        inTransition = true;
        if (nextDepth == DuelDepth)
        {
            After(TransitionTime, servantUI!.ShutDown);
            return;
        }
        servantUI!.Hide(cover: Depth < nextDepth);
        After(TransitionTime, AfterHidingEvent);
    }

    /// <summary>Sets up the exit button, the header line and the backdrop for this screen.</summary>
    public void ShowSurroundings(float time)
    {
        var ui = Game.ui_;
        if (NeedExitButton || IsBehindMore) ui.ShowExitButton(time);
        else ui.HideExitButton(time);
        if (ShowLine || IsBehindMore) ui.ShowLine(time);
        else ui.HideLine(time);
        var alpha = Game.currentServant is { Depth: DuelDepth } ? SubBlackAlpha : BlackAlpha;
        if (alpha > 0) ui.ShowBlackBack(alpha, time);
        else ui.HideBlackBack(time);
    }

    private void AppearAtOnce()
    {
        servantUI!.Node.Active = true;
        servantUI.ResetUI();
        ShowSurroundings(0);
        servantUI.AfterShowEvent();
        AfterShowingEvent();
    }

    /// <summary>Schedules the end of the current transition on the real-time clock.</summary>
    private void After(float seconds, Action end)
    {
        var number = ++transition;
        Tween.Wait(seconds).For(this).OnRealTime().OnComplete(() =>
        {
            if (number != transition) return;
            inTransition = false;
            end();
        });
    }
}
