using Corvane3.Engine.Scene;

namespace Corvane3;

/// <summary>Something that serves all screens. The central object starts each one in turn and steps it every frame, before the screens.</summary>
public abstract class Manager : Component
{
    public virtual void Initialize()
    {
    }

    public virtual void PerFrameFunction()
    {
    }
}
