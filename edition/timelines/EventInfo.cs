using Corvane3.Engine.Views;

namespace LumoSystem.Timeline;

/// <summary>An event that follows the start of an event clip after some seconds.</summary>
public sealed class EventInfo : IRecord
{
    public string label { get; set; } = "";

    public double time { get; set; }
}
