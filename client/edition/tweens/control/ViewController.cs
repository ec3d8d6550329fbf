using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>The base of the edition's view controllers. By itself it has no transitions.</summary>
public class ViewController : Component
{
    public enum TransitionType { Push, Pop, Cover, Uncover, SwapIn, SwapOut, Max }

    public virtual void TransitionStart(TransitionType type)
    {
    }

    /// <summary>True when the transition is over.</summary>
    public virtual bool TransitionUpdate(TransitionType type) => true;
}
