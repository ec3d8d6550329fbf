namespace Corvane3.Loop;

/// <summary>The parts of a frame, in the order in which they run.</summary>
public enum FramePhase
{
    Input,
    InterfaceEvents,
    Network,
    Managers,
    Screens,
    Components,
    Tweens,
    Continuations,
    LateSteps,
    Layout,
    Drawing,
    Destruction,
}
