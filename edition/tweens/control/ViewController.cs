using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>The base of the edition's view controllers. By itself it has no transitions.</summary>
public class ViewController : Component
{
    public enum TransitionType { Push, Pop, Cover, Uncover, SwapIn, SwapOut, Max }

    public enum ViewStyle { Part, Full }

    public ViewStyle viewStyle { get; set; }

    public bool acceptBack { get; set; }

    public bool securitySingle031 { get; set; }

    public bool parallelTransition { get; set; }

    public bool uniqueView { get; set; }

    public ViewController? manager { get; set; }

    public virtual void TransitionStart(TransitionType type)
    {
    }

    /// <summary>True when the transition is over.</summary>
    public virtual bool TransitionUpdate(TransitionType type) => true;
}
