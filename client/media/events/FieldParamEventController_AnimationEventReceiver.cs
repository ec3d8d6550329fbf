using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3;

namespace Birchen.InGameField;

/// <summary>Shows and hides parts of a companion when its animations say so.</summary>
public sealed class FieldParamEventController_AnimationEventReceiver : Component, IStub
{
    private bool hasComplained;

    [Contract] public Component? fieldParamEventController { get; set; }

    /// <summary>Shows or hides nodes for an animation: the event "wing_event" switches every node whose name contains "wing".</summary>
    [Contract] public void RaiseFromFieldCommandSetBool(BoolFieldEventCommandSet? boolFieldEventCommandSet)
    {
        if (boolFieldEventCommandSet is not { boolFieldEvent.name: var name, boolValue: var isShown })
        {
            if (!hasComplained) Log.Warn($"An animation of {Node.Name} raises an event without a command set.");
            hasComplained = true;
            return;
        }
        Switch(Node, name.Replace("_event", "", StringComparison.Ordinal), isShown);
    }

    private static void Switch(Node node, string key, bool isShown)
    {
        if (node.Name.Contains(key, StringComparison.Ordinal)) node.Active = isShown;
        foreach (var child in node.Children.ToList()) Switch(child, key, isShown);
    }
}
