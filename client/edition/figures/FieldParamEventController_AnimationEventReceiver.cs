using Corvane3.Engine.Scene;

namespace Birchen.InGameField;

/// <summary>Takes the events that animations of a companion raise.</summary>
public sealed class FieldParamEventController_AnimationEventReceiver : Component;
